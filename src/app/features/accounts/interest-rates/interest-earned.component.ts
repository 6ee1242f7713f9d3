/*
 * Shows the interest an account was paid in this and the last financial year, both figures being
 * computed again when the account input changes. Under the accountInterestTiers flag it adds a
 * link, with a badge while the breakdown is new, that hands the account to RateBreakdownService.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import {
  ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import type { Account } from '../../../data/accounts/account';
import { BadgeComponent } from '../../../design-system/foundation/badge/badge.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { FiguresComponent } from '../figures/figures.component';
import { shownAmount } from '../figures/shown-amount';
import { RateBreakdownService } from './rate-breakdown.service';

/** The breakdown is new until it has been seen, and to nobody after this day. */
const newUntil = new Date('2024-07-30');

/** What a Save account earned, and the way to how it earns more. */
@Component({
  selector: 'mb-interest-earned',
  imports: [BadgeComponent, FiguresComponent, LinkComponent],
  template: `
    <mb-figures heading="Interest earned" [figures]="figures()">
      @if (hasBreakdown()) {
        <zt-link [hasIcon]="false" (linkClick)="openInterestRateBreakdownPage()">
          View your rate breakdown
          <zt-badge theme="orange" [isCapitalized]="false" [label]="isNew() ? 'New' : null" />
        </zt-link>
      }
    </mb-figures>
  `,
  styles: `
    zt-link {
      display: block;
      margin-top: var(--zt-space-3);
    }
  `,
})
export class InterestEarnedComponent {
  private readonly rateBreakdown = inject(RateBreakdownService);
  private readonly featureFlagService = inject(FeatureFlagService);

  readonly account = input.required<Account>();

  protected readonly hasBreakdown = computed(() =>
    this.featureFlagService.isFeatureEnabled('accountInterestTiers'),
  );
  /**
   * This is a signal, called in the template. It reads the same INTEREST_TIER_BADGE key that the
   * breakdown page exposes as badgeKey, so the two must keep sharing it.
   */
  protected readonly isNew = inject(ElementEngagementService).getElementEngagementValue(
    ElementEngagementKey.INTEREST_TIER_BADGE,
    true,
    newUntil,
  );
  protected readonly figures = computed(() => {
    // An account without interest data still gets both rows, because the empty object leaves each
    // figure undefined.
    const { creditInterest = {} } = this.account();
    // A missing figure becomes 0 and is shown as a zero amount. The default covers undefined only,
    // not null.
    const amount = (value = 0) => shownAmount(value, this.account());
    return [
      { label: 'This financial year', amount: amount(creditInterest.interestPaidYtd) },
      { label: 'Last financial year', amount: amount(creditInterest.interestPaidLastYear) },
    ];
  });

  protected openInterestRateBreakdownPage(): void {
    // The second argument names this place in the analytics, apart from the tile, which passes its
    // own.
    void this.rateBreakdown.open(this.account(), 'Account details');
  }
}
