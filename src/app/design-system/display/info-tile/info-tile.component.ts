/*
 * Draws an icon column beside a text column, with an optional heading above both. The icon column
 * holds either the named icon or the projected content, never both. `text` is bound as HTML and so
 * passes through Angular's sanitizer, while `header` and `subText` are interpolated as plain text.
 * With neither icon nor content the column is empty, and the style sheet hides it so that its gap
 * goes too.
 */
import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';
import { IconComponent } from '../../foundation/icon/icon.component';

/**
 * An icon beside a text. Without `icon` the tile's own content stands there; content marked
 * `zt-info-tile-bottom` stands below the texts.
 */
@Component({
  selector: 'zt-info-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [IconComponent],
  template: `
    <div class="zt-info-tile">
      @if (header()) {
        <p class="zt-info-tile__header h4">{{ header() }}</p>
      }
      <div
        class="zt-info-tile__content"
        [class.zt-info-tile__content--center]="isCenter()"
        [class.zt-info-tile__content--icon-right]="iconRight()"
      >
        <div class="zt-info-tile__icon">
          @if (icon()) {
            <zt-icon [iconName]="icon()" [isFilled]="isIconFilled()" (click)="iconClick.emit()" />
          } @else {
            <ng-content />
          }
        </div>
        <div class="zt-info-tile__texts">
          <p [innerHTML]="text()"></p>
          @if (subText()) {
            <p class="font-secondary">{{ subText() }}</p>
          }
          <ng-content select="[zt-info-tile-bottom]" />
        </div>
      </div>
    </div>
  `,
  styles: `
    zt-info-tile {
      display: block;
    }
    .zt-info-tile {
      padding: var(--zt-space-3) 0;
    }
    .zt-info-tile__header {
      margin-bottom: var(--zt-space-2);
    }
    .zt-info-tile__content {
      display: flex;
      gap: 14px;
    }
    .zt-info-tile__content--center {
      align-items: center;
    }
    .zt-info-tile__content--icon-right {
      flex-direction: row-reverse;
    }
    .zt-info-tile__icon {
      flex: none;
      font-size: 1.25rem;
      &:empty {
        display: none;
      }
    }
    .zt-info-tile__texts {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class InfoTileComponent {
  readonly header = input<string>();
  /**
   * Once this is set, content projected without the bottom attribute is not shown.
   */
  readonly icon = input<string>();
  /**
   * Reverses the row by CSS alone; the icon stays first in the document, and so in reading order.
   */
  readonly iconRight = input(false, { transform: booleanAttribute });
  /** Mark-up. */
  readonly text = input<string>();
  readonly subText = input<string>();
  /**
   * Centres the icon and the texts against each other vertically; the text itself stays aligned as
   * before.
   */
  readonly isCenter = input(false, { transform: booleanAttribute });
  /**
   * Reaches the named icon alone and has no effect on projected content.
   */
  readonly isIconFilled = input(false, { transform: booleanAttribute });

  /**
   * Fires for clicks on the named icon. Projected content has to handle its own clicks, as the
   * listener sits on `zt-icon`.
   */
  readonly iconClick = output<void>();
}
