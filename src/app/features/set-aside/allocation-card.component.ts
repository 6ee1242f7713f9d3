/*
 * Shows one account with its share, its projected balance and a badge for its type, above whatever
 * the parent projects into the card. The share and the balance come in as finished texts; nothing
 * is calculated or formatted here.
 */
import { Component, computed, input } from '@angular/core';
import { accountHelpers } from '../../data/accounts/account-helpers';
import type { Account } from '../../data/accounts/account';
import { BadgeComponent } from '../../design-system/foundation/badge/badge.component';

/** An account and its share of the pay; the field for the share is the content. */
@Component({
  selector: 'mb-allocation-card',
  imports: [BadgeComponent],
  host: { class: 'zt-envelope--featured' },
  template: `
    <div class="line">
      <h2 class="h4">{{ account().label }}</h2>
      <strong>{{ allocationDesc() }}</strong>
    </div>
    <div class="line">
      <span class="font-secondary">{{ projectedBalance() }}</span>
      <zt-badge theme="grey" fontSize="small" [isCapitalized]="false" [label]="typeText()" />
    </div>
    <ng-content />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-2);
      padding: var(--zt-space-4);
    }

    .line {
      display: flex;
      gap: var(--zt-space-3);
      align-items: center;
      justify-content: space-between;
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class AllocationCardComponent {
  /**
   * Required, so reading it before the parent has bound it throws. typeText is computed lazily and
   * first reads it on rendering.
   */
  readonly account = input.required<Account>();
  /** What share it is. */
  readonly allocationDesc = input('');
  /** What the balance will be. */
  readonly projectedBalance = input('');

  /**
   * Follows the account: a new one from the parent changes the badge as well.
   */
  protected readonly typeText = computed(() => {
    const { isJointAccount, type } = this.account();
    return accountHelpers.getAccountTypeText(isJointAccount, type);
  });
}
