/*
 * Lists the consequences of closing, worded for the kind of account and for a partner if it is
 * shared. The action button doesn't open a fixed page: it hands the account id to
 * CloseAccountService, which loads balance and transactions afresh and decides between the balance
 * page, the reason page and a dialog. The texts follow the selected account as signals.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ExternalLink } from '../../../core/content/external-link';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { InternalTransactionAccountTypes } from '../../../data/accounts/accounts';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { CloseAccountService } from './close-account.service';
import { ClosingPointsComponent } from './closing-points.component';

@Component({
  selector: 'page-account-close-what-happens-after',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ClosingPointsComponent, LinkExternalComponent],
  template: `
    <zt-action-page heading="What happens when you close this account" (action)="next()">
      <ul mb-closing-points>
        @if (account()?.isJointAccount) {
          <li>This account will also be closed for {{ partner() }}</li>
        }
        <li>Go to Settings to see your closed account statements.</li>
        <li>PayIDs linked to this account will be closed.</li>
        <li>Scheduled payments from this account will be cancelled.</li>
        <li>
          @if (hasCard()) {
            Your Visa Debit card attached to this account will be cancelled.
          } @else {
            <p>
              You'll lose any interest accrued this month as per our
              <zt-link-external [linkHref]="generalTerms">General Terms</zt-link-external>
            </p>
          }
        </li>
      </ul>
    </zt-action-page>
  `,
})
export class AccountCloseWhatHappensAfterPage {
  private readonly closeAccount = inject(CloseAccountService);

  protected readonly generalTerms = ExternalLink.generalTerms;
  protected readonly account = inject(Store).selectSignal(selectSelectedInternalAccount);
  /**
   * Chooses between two texts: types in InternalTransactionAccountTypes get the line about the
   * card, others the one about lost interest. `!!type` makes the result false, not undefined,
   * while there is no account.
   */
  protected readonly hasCard = computed(() => {
    const type = this.account()?.type;
    return !!type && InternalTransactionAccountTypes.includes(type);
  });
  /**
   * Takes the first related member only. A missing or empty list leaves `partner` undefined, and
   * the general wording stands in for the name.
   */
  protected readonly partner = computed(() => {
    const [partner] = this.account()?.relatedMembers ?? [];
    return partner
      ? stringHelpers.formatFirstLastName(partner.firstName, partner.lastName)
      : 'your partner-in-finance';
  });

  protected next(): void {
    const account = this.account();
    // Without a selected account there is no id to check, so the button does nothing.
    if (account) {
      this.closeAccount.check(account.id);
    }
  }
}
