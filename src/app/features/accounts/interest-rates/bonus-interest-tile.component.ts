/*
 * Tells the holder of a savings account how far this month's deposits are from bringing bonus
 * interest. The amount still to pay in is derived from the insights in the store, and the active
 * state and the message follow from it. An empty message keeps the whole tile off the page;
 * otherwise the template shows the call-out leading to the rate breakdown, or an offer to open a
 * Spend account when one is needed first. The flags are read once at construction, so only account
 * and store data change a tile that is already shown.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TZDate } from '@date-fns/tz';
import { Store } from '@ngrx/store';
import { format } from 'date-fns';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { selectInsightsInterest } from '../../../data/insights/insights.selectors';
import { SpendAccountOpener } from '../../../data/products/spend-account-opener.service';
import { ActionTileComponent } from '../../../design-system/display/action-tile/action-tile.component';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import { LottieAnimationFile } from '../../../design-system/foundation/assets/lottie-animation-file';
import { shownAmount } from '../figures/shown-amount';
import { RateBreakdownService } from './rate-breakdown.service';

const animations = [
  LottieAnimationFile.TileConfetti,
  LottieAnimationFile.TileExpand,
  LottieAnimationFile.TileRotate,
];

/** Whether this month's deposits bring bonus interest, on accounts that can earn it. */
@Component({
  selector: 'mb-bonus-interest-tile',
  imports: [ActionTileComponent, CallOutTileComponent],
  template: `
    @if (message(); as message) {
      @if (canEarn()) {
        <zt-call-out-tile
          buttonText="View your rate breakdown"
          [animation]="animation"
          [animationAllowDarkTheme]="false"
          [animationAutoplay]="isActive()"
          [badgeText]="hasWelcomeBonusRate() ? 'Welcome Bonus Rate' : undefined"
          [description]="message"
          (buttonClick)="openBreakdown()"
          (animationClick)="trackReplay()"
        />
      } @else {
        <zt-action-tile
          expanded
          iconName="percentage"
          title="Want to earn bonus interest?"
          description="Open a Spend account now"
          (tileClick)="spendAccountOpener.open()"
        />
      }
    }
  `,
  styles: `
    zt-call-out-tile,
    zt-action-tile {
      display: block;
      margin-bottom: var(--zt-space-4);
    }
  `,
})
export class BonusInterestTileComponent {
  private readonly store = inject(Store);
  protected readonly spendAccountOpener = inject(SpendAccountOpener);
  private readonly trackingService = inject(TrackingService);
  private readonly rateBreakdownService = inject(RateBreakdownService);

  readonly account = input.required<Account>();

  /**
   * Math.random() stays below 1, so the index runs from 0 to 2: 0.5 gives 1.5, floored to 1, the
   * expand animation. It is drawn once per tile and therefore holds while the signals change.
   */
  protected readonly animation = animations[Math.floor(Math.random() * animations.length)];

  /**
   * Fields initialise from top to bottom, so this must stay above the three that read flags.
   */
  private readonly flags = inject(FeatureFlagService);
  private readonly hasPromotionRates = this.flags.isFeatureEnabled('promotionRates');
  private readonly isOn =
    this.hasPromotionRates || this.flags.isFeatureEnabled('accountInterestTiers');
  /**
   * When this is off, canEarn holds without a look at the accounts.
   */
  private readonly needsSpend = this.flags.isFeatureEnabled('customerPricing', true);

  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly interest = this.store.selectSignal(selectInsightsInterest);

  /** Dollars to pay in yet; none while the bank has not told. */
  private readonly remaining = computed(() => {
    // Without insights, the empty object leaves both values undefined, which ends in null below.
    const { activationAmount, monthTotalCredit } = this.interest() ?? {};
    // The test is for undefined and not for falsiness, since a month with no deposits is a valid
    // 0: 1000 - 0 leaves 1000. Paying in more than needed goes negative: 1000 - 1200 is -200.
    return activationAmount === undefined || monthTotalCredit === undefined
      ? null
      : activationAmount - monthTotalCredit;
  });
  /**
   * Zero counts as reached. An unknown remainder is read as 1, so the tile cannot claim success
   * before the figures are there.
   */
  protected readonly isActive = computed(() => (this.remaining() ?? 1) <= 0);
  protected readonly message = computed(() => {
    const account = this.account();
    const remaining = this.remaining();
    // Savings accounts that offset another one get no tile either.
    if (
      !this.isOn ||
      account.type !== AccountType.Savings ||
      account.offsetTo ||
      remaining === null
    ) {
      return '';
    }
    if (this.isActive()) {
      // The month is the one in Sydney, whatever time zone the device is in; around midnight at a
      // month's end the two can differ.
      return `Bonus interest activated for ${format(TZDate.tz('Australia/Sydney'), 'MMMM')}!`;
    }
    // The active case has returned above, so the amount is greater than zero here.
    const amount = shownAmount(remaining, account);
    return this.hasPromotionRates
      ? `You have ${amount} left to deposit to activate bonus interest for this month.`
      : `Activate bonus interest for this month by depositing ${amount}.`;
  });
  protected readonly canEarn = computed(
    () => !this.needsSpend || this.accounts().some(({ type }) => type === AccountType.Transaction),
  );
  protected readonly hasWelcomeBonusRate = computed(
    () => this.hasPromotionRates && !!this.account().depositProductData?.promotion,
  );

  protected openBreakdown(): void {
    void this.rateBreakdownService.open(this.account(), 'Interest rate tile');
  }

  protected trackReplay(): void {
    this.trackingService.trackButton('Interest rate tile', 'Animation replayed');
  }
}
