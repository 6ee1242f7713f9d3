/*
 * Draws a row with a title, optional icon, badge, sub text and link, and a switch. The state flows
 * one way: `checked` goes down to the switch, and the switch's answer goes up through
 * `toggleEvent` without being stored here. A click anywhere in the row reaches the host's
 * listener, which passes it to the switch's button unless it began on a link or button. The other
 * inputs choose what is drawn and which style classes apply.
 */
import { booleanAttribute, Component, input, output } from '@angular/core';
import { BadgeFontSize, BadgeTheme } from '../../../core/model/widgets';
import { SwitchButtonComponent } from '../../display/switch-button/switch-button.component';
import { BadgeComponent } from '../badge/badge.component';
import { IconComponent } from '../icon/icon.component';
import { LinkExternalComponent } from '../links/link-external.component';
import { RippleComponent } from '../ripples/ripple.component';

/**
 * The link at the end of the sub text. Without `hasIcon` it is drawn with no icon, as the template
 * turns a missing value into `false`.
 */
export interface ToggleTileLink {
  text: string;
  href: string;
  hasIcon?: boolean;
}

/** A setting that is on or off. It asks for the change with `toggleEvent`; the page sets `checked`. */
@Component({
  selector: 'zt-toggle-tile',
  imports: [
    BadgeComponent,
    IconComponent,
    LinkExternalComponent,
    RippleComponent,
    SwitchButtonComponent,
  ],
  host: { '(click)': 'passOn($event)' },
  template: `
    <div
      class="zt-toggle-tile zt-envelope-item"
      [class.zt-toggle-tile--align-top]="alignTop()"
      [class.zt-toggle-tile--no-bg]="!whiteBackground()"
      [class.zt-toggle-tile--no-padding]="noPadding()"
      [class.zt-toggle-tile--left-switch]="leftSwitch()"
    >
      @if (iconName()) {
        <div zt-automation-id="zt-toggle-tile__icon-container">
          <zt-icon isLarge [iconName]="iconName()" [hasRoundedBox]="iconInBox()" />
        </div>
      }
      <div class="zt-toggle-tile__text">
        <h2 class="zt-toggle-tile__title">
          {{ title() }}
          @if (badgeLabel()) {
            <zt-badge
              [label]="badgeLabel()"
              [isCapitalized]="badgeLabelCapitalized()"
              [theme]="badgeTheme()"
              [fontSize]="badgeFontSize()"
            />
          }
        </h2>
        @if (subText()) {
          <p class="zt-toggle-tile__sub-text">
            {{ subText() }}
            @if (link(); as link) {
              <zt-link-external
                zt-automation-id="zt-toggle-tile-link"
                [hasIcon]="!!link.hasIcon"
                [linkHref]="link.href"
              >
                {{ link.text }}
              </zt-link-external>
            }
          </p>
        }
      </div>
      <zt-switch-button
        class="zt-toggle-tile__switch"
        zt-automation-id="zt-toggle-tile-switch"
        [label]="title()"
        [checked]="checked()"
        [loading]="loading()"
        (toggledSwitch)="toggleEvent.emit($event)"
      />
      <zt-ripple />
    </div>
  `,
  styles: `
    :host {
      display: block;
    }

    :host:not(:first-of-type) {
      margin-top: 4px;
    }

    .zt-toggle-tile {
      display: flex;
      gap: 14px;
      align-items: center;
      min-height: 58px;
      padding: var(--zt-space-3) var(--zt-space-4);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
    }

    .zt-toggle-tile__text {
      flex: 1;
      min-width: 0;
    }

    .zt-toggle-tile__title {
      font: 500 1rem/1.35 var(--zt-font-family);
      letter-spacing: normal;
    }

    .zt-toggle-tile__sub-text {
      margin-top: 2px;
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
    }

    .zt-toggle-tile--align-top {
      align-items: flex-start;
    }

    // The first line stands beside the middle of the switch.
    .zt-toggle-tile--align-top .zt-toggle-tile__text {
      padding-top: 4px;
    }

    .zt-toggle-tile--no-bg {
      background: none;
    }

    .zt-toggle-tile--no-bg .zt-toggle-tile__title {
      font-weight: 400;
    }

    .zt-toggle-tile--no-padding {
      gap: var(--zt-space-3);
      padding: 0;
      border-radius: 0;
      overflow: visible; // nothing stands between the switch's focus ring and the edge
    }

    .zt-toggle-tile--left-switch .zt-toggle-tile__switch {
      order: -1;
    }
  `,
})
export class ToggleTileComponent {
  /**
   * The tile does not change this itself: if the page ignores `toggleEvent`, the input stays as it
   * was. As with the other flags here, `booleanAttribute` lets a bare attribute count as true and
   * the text "false" as false.
   */
  readonly checked = input(false, { transform: booleanAttribute });
  /**
   * Serves twice, as the heading and as the switch's label.
   */
  readonly title = input<string>();
  readonly iconName = input<string>();
  /**
   * Has an effect only together with `iconName`, since the icon is not drawn without it.
   */
  readonly iconInBox = input(false, { transform: booleanAttribute });
  /**
   * An empty text removes the whole paragraph, and the link with it.
   */
  readonly subText = input<string>();
  /** Shown after the sub text, and only with it. */
  readonly link = input<ToggleTileLink>();
  /**
   * The badge exists only while this has text; the three inputs after it merely style it.
   */
  readonly badgeLabel = input<string>();
  readonly badgeLabelCapitalized = input(false, { transform: booleanAttribute });
  readonly badgeTheme = input<BadgeTheme>(BadgeTheme.orange);
  readonly badgeFontSize = input<BadgeFontSize>(BadgeFontSize.small);
  /**
   * Goes straight to the switch. `passOn` does not look at it, so a tap on the row still reaches
   * the button, and the switch decides what comes of it.
   */
  readonly loading = input(false, { transform: booleanAttribute });
  /**
   * Off by default, which takes the background away and also sets the title in weight 400 instead
   * of 500.
   */
  readonly whiteBackground = input(false, { transform: booleanAttribute });
  /**
   * Moves the switch by CSS `order` alone. In the document it still follows the text, so the
   * keyboard reaches a link in the sub text first.
   */
  readonly leftSwitch = input(false, { transform: booleanAttribute });
  /**
   * Suits a text of several lines: the items line up at the top instead of the middle.
   */
  readonly alignTop = input(false, { transform: booleanAttribute });
  /**
   * Takes away the rounded corners as well as the padding, for a tile that sits inside another
   * frame.
   */
  readonly noPadding = input(false, { transform: booleanAttribute });

  /** The state that the customer asks for. */
  readonly toggleEvent = output<boolean>();

  /** The whole row is the switch's target, but for the link in it. */
  protected passOn({ target, currentTarget }: Event): void {
    // The click made below bubbles up to this same listener. For a tap on the title, the second
    // pass has the button as its target and stops here; without this test the clicks would go
    // round endlessly. A tap straight on the switch also stops here, so it is not counted twice.
    if (!(target as Element).closest('a, button')) {
      (currentTarget as Element).querySelector('button')?.click();
    }
  }
}
