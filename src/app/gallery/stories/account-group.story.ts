/*
 * Shows the account group in four states side by side: the bank's own accounts, another bank's
 * accounts with an error, a group in the middle of a drag with balances loading, and a group
 * without accounts. The accounts come from shared sample data.
 */
import { Component } from '@angular/core';
import { AccountGroupComponent } from '../../design-system/display/account-group/account-group.component';
import { otherBankAccounts, sampleAccounts } from './sample-data';

@Component({
  selector: 'story-account-group',
  imports: [AccountGroupComponent],
  template: `
    <zt-account-group isVorneskBank canOrder [accounts]="own" />
    <zt-account-group
      header="Quorrel"
      providerId="3"
      showAccountErrorIcon
      showExternalAccountError
      [accounts]="others"
    />
    <zt-account-group
      isVorneskBank
      hasChevron
      availableBalanceLoading
      draggingFrom="3"
      draggingTo="1"
      [accounts]="[own[2], own[0]]"
    />
    <zt-account-group header="Nothing yet" providerId="3" canManageLinkType="text" />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-4);
    }
  `,
})
export class AccountGroupStory {
  /**
   * The third group picks entries 2 and 0, so the sample list needs at least three accounts.
   */
  protected readonly own = sampleAccounts;
  protected readonly others = otherBankAccounts;
}
