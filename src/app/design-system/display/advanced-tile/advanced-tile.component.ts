/*
 * Shows a title above a text, which goes through `breakAddress`, and at the right an icon button
 * if the tile is clickable. The button is positioned statically so that its `::before` stretches
 * over the tile and not just over the button; links and buttons among the texts are raised above
 * that layer to stay usable. These rules reach into the button's own markup, which works only
 * because encapsulation is off.
 */
import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';
import { ButtonComponent } from '../../foundation/button/button.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { BreakAddressPipe } from '../../foundation/pipes/break-address.pipe';

/** A value that the customer can change, a row of the tile that it shares with its like. Content marked `zt-advanced-tile-bottom` stands below it. */
@Component({
  selector: 'zt-advanced-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [BreakAddressPipe, ButtonComponent, IconComponent],
  template: `
    <div class="zt-advanced-tile" [class]="tileClass()">
      <div class="zt-advanced-tile__texts">
        <p class="font-secondary">{{ title() }}</p>
        <p>{{ text() | breakAddress }}</p>
        <ng-content select="[zt-advanced-tile-bottom]" />
      </div>
      @if (isClickable()) {
        <zt-button
          isLink
          isSmall
          isTransparent
          [isBlock]="false"
          [loading]="isLoading()"
          [ariaLabel]="rightButtonLabel()"
          (buttonClick)="optionSelected.emit($event)"
        >
          <zt-icon
            [iconName]="rightButtonIcon()"
            [iconLabel]="rightButtonLabel()"
            [isOutlined]="rightButtonOutlined()"
            [isFilled]="rightButtonFilled()"
            [isSmall]="rightButtonIsSmall()"
          />
        </zt-button>
      }
    </div>
  `,
  styles: `
    @use '../../../../styles/hairline' as *;

    zt-advanced-tile {
      display: block;
    }
    zt-advanced-tile + zt-advanced-tile {
      @include hairline;
    }
    .zt-advanced-tile {
      position: relative;
      display: flex;
      gap: var(--zt-space-3);
      align-items: center;
      padding: var(--zt-space-3) var(--zt-space-4);
    }
    .zt-advanced-tile__texts {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }
    // The whole tile takes the tap, except where it holds a link.
    .zt-advanced-tile .zt-button__button {
      position: static;
      &::before {
        position: absolute;
        inset: 0;
        content: '';
      }
    }
    .zt-advanced-tile__texts a,
    .zt-advanced-tile__texts button {
      position: relative;
      z-index: 1;
    }
  `,
})
export class AdvancedTileComponent {
  /**
   * Has no `booleanAttribute`, unlike the other flags, so it is switched off with a binding:
   * `[isClickable]="false"`. Without the button nothing in this tile emits `optionSelected`.
   */
  readonly isClickable = input(true);
  /**
   * Handed to the button, so it shows nothing while `isClickable` is false.
   */
  readonly isLoading = input(false, { transform: booleanAttribute });
  readonly rightButtonIcon = input('edit');
  /**
   * Names both the button and the icon in it, so a change of `rightButtonIcon` usually calls for a
   * new label too.
   */
  readonly rightButtonLabel = input('Edit');
  readonly rightButtonOutlined = input(false, { transform: booleanAttribute });
  readonly rightButtonFilled = input(false, { transform: booleanAttribute });
  readonly rightButtonIsSmall = input(false, { transform: booleanAttribute });
  readonly title = input<string>();
  /**
   * Null is accepted and passed to the pipe as it is.
   */
  readonly text = input<string | null>();
  /**
   * Added to the class `zt-advanced-tile`, not put in its place, so the layout and the tap area
   * remain.
   */
  readonly tileClass = input('');

  /**
   * Passes on the button's event, also when the tap landed elsewhere on the tile, since the
   * button's layer covers it.
   */
  readonly optionSelected = output<MouseEvent>();
}
