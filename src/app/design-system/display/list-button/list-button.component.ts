/*
 * Holds the settings of one menu row as signal inputs, looks up two optional templates in the
 * projected content, and reports taps. Nothing is stored between taps: `selected`, `disabled` and
 * the badge values belong to the parent, which has to change them itself in answer to
 * `buttonClick`.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  booleanAttribute,
  Component,
  contentChild,
  input,
  output,
  TemplateRef,
  ViewEncapsulation,
} from '@angular/core';
import { BadgeFontSize, BadgeTheme } from '../../../core/model/widgets';
import { BadgeComponent } from '../../foundation/badge/badge.component';
import { RippleComponent } from '../../foundation/ripples/ripple.component';
import { NotificationBadgeComponent } from '../notification-badge/notification-badge.component';

/**
 * The full-width tappable row of menus. Templates named `iconLeft` and `subText` replace the icon
 * and the second line; an element with the attribute `content-end` stands at the row's very end.
 */
@Component({
  selector: 'zt-list-button',
  encapsulation: ViewEncapsulation.None,
  imports: [BadgeComponent, NgTemplateOutlet, NotificationBadgeComponent, RippleComponent],
  templateUrl: './list-button.component.html',
  styleUrl: './list-button.component.scss',
})
export class ListButtonComponent {
  /**
   * A flag, separate from the template of the same name, which is looked up in the content below.
   */
  readonly iconLeft = input(false, { transform: booleanAttribute });
  readonly iconName = input<string>();
  readonly isLargeIcon = input(false, { transform: booleanAttribute });
  readonly secondaryIconName = input<string>();
  readonly isLarge = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
  /**
   * Has no boolean transform, unlike its neighbours, so it needs a real binding such as
   * `[showIcon]="false"`; the plain attribute `showIcon="false"` would pass a non-empty string,
   * which is truthy. The same goes for `showRipple`.
   */
  readonly showIcon = input(true);
  readonly showRipple = input(true);
  readonly selected = input(false, { transform: booleanAttribute });
  readonly notificationBadge = input<number>();
  /** `info` and `warning` have colours of their own. */
  readonly variant = input<string>();
  readonly secondaryCopy = input<string>();
  readonly subText = input<string>();
  readonly badgeLabel = input<string>();
  readonly badgeLabelCapitalized = input<boolean>();
  readonly badgeTheme = input<BadgeTheme>();
  readonly badgeFontSize = input<BadgeFontSize>();

  readonly buttonClick = output<void>();

  /**
   * Matches an `ng-template` by its reference name, `#iconLeft`; the signal is undefined when the
   * caller supplies none.
   */
  protected readonly contentIconLeft = contentChild<TemplateRef<unknown>>('iconLeft');
  protected readonly contentSubText = contentChild<TemplateRef<unknown>>('subText');

  /**
   * Checks `disabled` at the moment of the tap, so a disabled row stays silent even if a click
   * still reaches this handler.
   */
  protected handleClick(): void {
    if (!this.disabled()) {
      this.buttonClick.emit();
    }
  }
}
