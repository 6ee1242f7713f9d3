/*
 * Lines up a heading, an optional count and any number of badges, with one round button pinned to
 * the end. `isHeaderLink` switches the button between two roles, changing its icon, its default
 * spoken label and its automation id together. Both roles report through the same output, so the
 * parent must know which one it asked for. The count is tested for truthiness: the number 0 shows
 * no count, while the string `'0'` does.
 */
import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';
import type { BadgeFontSize, BadgeTheme } from '../../../core/model/widgets';
import { BadgeComponent } from '../../foundation/badge/badge.component';
import { ButtonComponent } from '../../foundation/button/button.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { NotificationBadgeComponent } from '../notification-badge/notification-badge.component';

/**
 * One badge in the row. The label is also the tracking key of the loop, so labels should be unique
 * within one header; with duplicates Angular cannot tell the badges apart by key and warns in
 * development mode.
 */
export interface BadgeLabelItem {
  label: string;
  /**
   * Falls back to `'small'`, to suit the row beside the heading.
   */
  fontSize?: BadgeFontSize;
  /**
   * Takes precedence over the header's `badgeTheme`. With `badgeTheme` left at `'grey'`, a badge
   * without a theme is grey and one with its own theme keeps it.
   */
  theme?: BadgeTheme;
}

/** The heading of a module on a dashboard, and at its end the way to its page or to its settings. */
@Component({
  selector: 'zt-insight-module-header',
  imports: [BadgeComponent, ButtonComponent, IconComponent, NotificationBadgeComponent],
  encapsulation: ViewEncapsulation.None,
  template: `
    <div class="zt-insight-module-header" zt-automation-id="zt-insight-module-header">
      <h2 zt-automation-id="zt-insight-module-header-heading">{{ heading() }}</h2>
      @if (notificationLabel()) {
        <zt-notification-badge
          zt-automation-id="zt-notification-badge"
          [label]="notificationLabel()"
        />
      }
      @for (badge of badgeLabels(); track badge.label) {
        <zt-badge
          zt-automation-id="zt-badge"
          [isCapitalized]="false"
          [label]="badge.label"
          [fontSize]="badge.fontSize ?? 'small'"
          [theme]="badge.theme ?? badgeTheme()"
        />
      }
      @if (showAction()) {
        <zt-button
          class="zt-insight-module-header__action"
          [class.zt-insight-module-header__action--link]="isHeaderLink()"
          isTransparent
          isCircle
          noPadding
          [isBlock]="false"
          [ariaLabel]="actionLabel() || (isHeaderLink() ? 'See all: ' : 'Settings: ') + heading()"
          [attr.zt-automation-id]="
            'zt-insight-module-header-' + (isHeaderLink() ? 'link' : 'button')
          "
          (buttonClick)="headerClick.emit()"
        >
          <zt-icon [iconName]="isHeaderLink() ? 'chevron-right' : 'dots'" />
        </zt-button>
      }
    </div>
  `,
  styles: `
    zt-insight-module-header {
      display: block;
    }

    .zt-insight-module-header {
      display: flex;
      flex-wrap: wrap;
      gap: var(--zt-space-1) var(--zt-space-2);
      align-items: center;
      min-height: 44px;
      margin-bottom: var(--zt-space-1);

      // The action keeps its place while the heading breaks.
      position: relative;
      padding-inline-end: 44px;
    }

    .zt-insight-module-header > .zt-insight-module-header__action {
      position: absolute;
      inset: 0 -12px 0 0;
      display: flex;
      align-items: center;
      justify-content: flex-end;
      color: var(--zt-text-secondary);
    }

    // The whole heading leads to the page.
    .zt-insight-module-header__action--link .zt-button__button {
      position: static;
    }

    .zt-insight-module-header:has(.zt-insight-module-header__action--link :active) h2 {
      opacity: 0.6;
    }
  `,
})
export class InsightModuleHeaderComponent {
  /**
   * Also ends the default label of the action: for the heading "Cards" it reads "See all: Cards"
   * as a link and "Settings: Cards" otherwise. A given `actionLabel` replaces that whole phrase,
   * and the heading is not added to it, because `+` binds tighter than `||`.
   */
  readonly heading = input<string>('');
  /** A count beside the heading. */
  readonly notificationLabel = input<string | number>();
  /**
   * Drawn in array order. The empty default lets the loop run without a null check.
   */
  readonly badgeLabels = input<BadgeLabelItem[]>([]);
  /** For badges without a theme of their own. */
  readonly badgeTheme = input<BadgeTheme>('grey');
  /** The action leads to a page; otherwise it opens settings. */
  readonly isHeaderLink = input(true, { transform: booleanAttribute });
  /**
   * Removes the button, but the space reserved for it at the end of the row stays, so headings
   * break at the same width with or without it.
   */
  readonly showAction = input(true, { transform: booleanAttribute });
  /** What screen readers say of the action. */
  readonly actionLabel = input<string>();

  /**
   * Carries no value and fires in both roles of the button; navigating or opening settings is up
   * to the parent.
   */
  readonly headerClick = output<void>();
}
