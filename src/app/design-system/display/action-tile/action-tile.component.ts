/*
 * Draws a link with icon, title, description and projected content, and up to two icon buttons
 * next to it. The buttons are siblings of the link, not children, so pressing one does not also
 * emit `tileClick`. Everything shown comes from inputs and each press leaves through its own
 * output. The tile keeps no state, so opening a menu or removing the tile is up to the owner.
 */
import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { TileAdditionalOption } from '../../../core/model/widgets';
import { BadgeComponent } from '../../foundation/badge/badge.component';
import { ButtonComponent } from '../../foundation/button/button.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { LinkComponent } from '../../foundation/links/link.component';

/**
 * A tile that starts something, with room for a menu and for a button that takes it away. Several of them inside
 * the class `zt-action-tiles` are the rows of one tile.
 */
@Component({
  selector: 'zt-action-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [BadgeComponent, ButtonComponent, IconComponent, LinkComponent],
  template: `
    <div
      class="zt-action-tile-wrapper"
      [class.zt-action-tile-wrapper--has-secondary-action]="hasSecondaryAction()"
      [class.zt-action-tile-wrapper--has-dismiss-action]="hasDismissAction()"
    >
      <zt-link
        class="zt-action-tile"
        isBlock
        linkClass="zt-action-tile__link"
        [class.zt-action-tile--expanded]="expanded()"
        [attr.zt-automation-id]="automationId()"
        [hasIcon]="false"
        (linkClick)="tileClick.emit()"
      >
        @if (iconName()) {
          <zt-icon class="zt-action-tile__icon" hasRoundedBox isBlock [iconName]="iconName()" />
        }
        <span class="zt-action-tile__texts">
          <span class="zt-action-tile__title">
            <span role="heading" aria-level="2" zt-automation-id="zt-action-tile-title">
              {{ title() }}
            </span>
            @if (isBeta()) {
              <zt-badge
                label="Beta"
                theme="orange"
                zt-automation-id="zt-action-tile-beta-badge"
                [isCapitalized]="false"
              />
            }
          </span>
          <span
            class="zt-action-tile__description font-secondary"
            zt-automation-id="zt-action-tile-description"
          >
            {{ description() }}
          </span>
          <ng-content />
        </span>
      </zt-link>
      @if (hasSecondaryAction()) {
        <zt-button
          isTransparent
          noPadding
          buttonClass="zt-action-tile__button"
          zt-automation-id="zt-action-tile-secondary-action"
          [isBlock]="false"
          [ariaLabel]="'View more actions' + (title() ? ' for ' + title() : '')"
          (buttonClick)="secondaryActionClick.emit()"
        >
          <i class="zt-ico zt-ico-dots" aria-hidden="true"></i>
        </zt-button>
      }
      @if (hasDismissAction()) {
        <zt-button
          isTransparent
          noPadding
          buttonClass="zt-action-tile__button"
          zt-automation-id="zt-action-tile-dismiss-action"
          [isBlock]="false"
          [ariaLabel]="dismissLabel()"
          (buttonClick)="dismissActionClick.emit()"
        >
          <i class="zt-ico zt-ico-x" aria-hidden="true"></i>
        </zt-button>
      }
    </div>
  `,
  styleUrl: './action-tile.component.scss',
})
export class ActionTileComponent {
  /**
   * Also completes the label of the menu button: with "Savings" it reads "View more actions for
   * Savings", without a title just "View more actions".
   */
  readonly title = input<string>();
  readonly description = input<string>();
  /**
   * Without a name the icon is left out altogether, and the texts are the link's only content.
   */
  readonly iconName = input<string>();
  /** The icon stands beside the text instead of above it. */
  readonly expanded = input(false, { transform: booleanAttribute });
  /**
   * Only `BETA` is looked at here; other options in the list change nothing in this tile.
   */
  readonly additionalOptions = input<readonly TileAdditionalOption[]>();
  /**
   * Goes on the link only. The two buttons have fixed ids, so among several tiles they must be
   * found through their own tile.
   */
  readonly automationId = input('zt-action-tile-link');
  /**
   * Thanks to `booleanAttribute` the bare attribute counts as true and the string "false" as
   * false.
   */
  readonly hasSecondaryAction = input(false, { transform: booleanAttribute });
  /**
   * Independent of `hasSecondaryAction`: with both set, the menu button comes first and the
   * wrapper carries both modifier classes.
   */
  readonly hasDismissAction = input(false, { transform: booleanAttribute });
  /**
   * The button holds nothing but a hidden icon, so this is its whole name for screen readers.
   * Unlike the menu's label it does not take in the title.
   */
  readonly dismissLabel = input('Dismiss tile');

  readonly tileClick = output<void>();
  readonly secondaryActionClick = output<void>();
  /**
   * Only reports the press: the tile stays until the owner stops rendering it.
   */
  readonly dismissActionClick = output<void>();

  /**
   * Undefined without a list, which the template treats as false. It is worked out again when the
   * input gets another array; pushing into the same one goes unnoticed.
   */
  protected readonly isBeta = computed(() =>
    this.additionalOptions()?.includes(TileAdditionalOption.BETA),
  );
}
