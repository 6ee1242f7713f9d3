/*
 * Explains the three data sharing badges: enabled, pending approval and disabled. The badges come
 * from the same shared constants that the grouping of accounts uses, so the labels here match
 * those on the account list. The page keeps no state and loads nothing; cancelling goes back to
 * the previous page.
 */
import { Component, inject } from '@angular/core';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { BadgeComponent } from '../../../design-system/foundation/badge/badge.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import {
  BadgePropertiesDisabled,
  BadgePropertiesEnabled,
  pendingApprovalBadge,
} from '../data-sharing-badges';

@Component({
  selector: 'page-open-data-sharing-definitions',
  hostDirectives: [HideTabBarDirective],
  imports: [BadgeComponent, PageComponent],
  template: `
    <zt-page
      bigHeading
      hideBackButton
      showCancelButton
      heading="What do the labels mean?"
      (cancelEvent)="closeAction()"
    >
      <dl>
        @for (definition of definitions; track definition.text) {
          <div>
            <dt>
              <zt-badge
                [label]="definition.badge.label"
                [theme]="definition.badge.theme"
                [fontSize]="definition.badge.fontSize"
                [isCapitalized]="definition.badge.isCapitalized"
              />
            </dt>
            <dd>{{ definition.text }}</dd>
          </div>
        }
      </dl>
    </zt-page>
  `,
  styles: `
    dl {
      display: grid;
      gap: var(--zt-space-6);
      margin: var(--zt-space-2) 0 0;
    }

    dd {
      margin: var(--zt-space-2) 0 0;
    }
  `,
})
export class OpenDataSharingDefinitionsPage {
  private readonly routingService = inject(RoutingService);

  /**
   * Pairs each badge with its meaning, in the order shown. The template tracks the rows by `text`,
   * so the texts must differ from one another. A badge state added to `getDisclosureBadgeData`
   * needs a row here too, or the customer meets a label that goes unexplained.
   */
  protected readonly definitions = [
    {
      badge: BadgePropertiesEnabled,
      text: 'Your shared account is enabled for data sharing, and either account holder can approve open banking requests.',
    },
    {
      badge: pendingApprovalBadge,
      text: 'Your partner-in-finance needs to approve data sharing on your shared account.',
    },
    {
      badge: BadgePropertiesDisabled,
      text: "You or your partner-in-finance disabled data sharing so your shared account won't receive open banking requests.",
    },
  ];

  /**
   * The page hides the back button, so the cancel button in its header leads here instead. Going
   * back returns to wherever the customer opened the page from.
   */
  protected closeAction(): void {
    void this.routingService.navigateBackward();
  }
}
