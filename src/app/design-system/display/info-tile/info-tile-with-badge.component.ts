/*
 * Lays out a tile with a heading and a badge on one line, up to two lines of secondary text, and a
 * link at the bottom. Each part is left out when its input is empty. The tile keeps no state:
 * inputs go straight to the template, and a click on the link goes back out to the parent, which
 * decides what happens.
 */
import { Component, input, output, ViewEncapsulation } from '@angular/core';
import { BadgeFontSize, BadgeTheme } from '../../../core/model/widgets';
import { BadgeComponent } from '../../foundation/badge/badge.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { LinkComponent } from '../../foundation/links/link.component';

/**
 * What the parent hands over for the badge. Only the label is required; the template fills in the
 * rest.
 */
export interface BadgeProperties {
  label: string;
  /**
   * Left out, it becomes `'default'`, as `fontSize` does.
   */
  theme?: BadgeTheme;
  fontSize?: BadgeFontSize;
  /**
   * Turned into a strict boolean with `!!`, so leaving it out means false, whatever the badge's
   * own default may be.
   */
  isCapitalized?: boolean;
}

@Component({
  selector: 'zt-info-tile-with-badge',
  encapsulation: ViewEncapsulation.None,
  imports: [BadgeComponent, IconComponent, LinkComponent],
  template: `
    <div class="zt-info-tile-with-badge zt-envelope--featured">
      <div class="zt-info-tile-with-badge__top">
        @if (header()) {
          <h4>{{ header() }}</h4>
        }
        @if (badgeProperties(); as badge) {
          <zt-badge
            [label]="badge.label"
            [theme]="badge.theme ?? 'default'"
            [fontSize]="badge.fontSize ?? 'default'"
            [isCapitalized]="!!badge.isCapitalized"
          />
        }
      </div>
      @if (subtext()) {
        <p class="font-secondary">{{ subtext() }}</p>
        @if (subtext2()) {
          <p class="font-secondary">{{ subtext2() }}</p>
        }
      }
      @if (linkText()) {
        <zt-link
          class="zt-info-tile-with-badge__link"
          [hasIcon]="false"
          (linkClick)="linkClick.emit($event)"
        >
          {{ linkText() }}
          @if (linkIcon()) {
            <zt-icon [iconName]="linkIcon()" />
          }
        </zt-link>
      }
    </div>
  `,
  styles: `
    zt-info-tile-with-badge {
      display: block;
    }
    .zt-info-tile-with-badge {
      padding: var(--zt-space-4);
      overflow-wrap: anywhere;
    }
    .zt-info-tile-with-badge__top {
      display: flex;
      flex-wrap: wrap;
      gap: var(--zt-space-1) var(--zt-space-3);
      align-items: flex-start;
      justify-content: space-between;
      overflow-wrap: break-word;
      h4 {
        flex: 1 1 0;
        min-width: min-content;
        max-width: 100%;
      }
    }
    .zt-info-tile-with-badge__link {
      display: inline-block;
      margin-top: var(--zt-space-2);
    }
  `,
})
export class InfoTileWithBadgeComponent {
  readonly header = input<string>();
  readonly subtext = input<string>();
  /**
   * Nested under `subtext` in the template: without a first line this one is not shown either.
   */
  readonly subtext2 = input<string>();
  /**
   * Decides whether there is a link at all; `linkIcon` alone draws nothing.
   */
  readonly linkText = input<string>();
  readonly linkIcon = input<string>();
  /**
   * Without it no badge is drawn, and the heading has the top line to itself.
   */
  readonly badgeProperties = input<BadgeProperties>();

  /**
   * Passes on the mouse event of the inner link unchanged, so the parent can still inspect it or
   * prevent its default. Nothing here navigates.
   */
  readonly linkClick = output<MouseEvent>();
}
