/*
 * Explains in a modal which balances earn which bonus rate for the account it is given. Two
 * sources feed it: the account's deposit product, from which the standard rates, the limit, the
 * explanation and the promotional offer are derived, and the store, which gives the activation
 * amount and the customer's other accounts. Those other accounts decide whether a combined balance
 * may be shown and whether the offer lists an end for each account. The promotionRates flag
 * switches between the two ways of presenting rates. Derived values are empty or null when their
 * data is lacking, so the template can leave the part out.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { ExternalLink } from '../../../core/content/external-link';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { calculateTotal } from '../../../core/helpers/exact-arithmetic';
import { formatters } from '../../../core/helpers/formatters';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { ElementEngagementDirective } from '../../../core/storage/element-engagement.directive';
import { ElementEngagementKey } from '../../../core/storage/element-engagement.service';
import type { Account } from '../../../data/accounts/account';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { rateBreakdownHelper } from '../../../data/accounts/rate-breakdown';
import { selectInsightsInterest } from '../../../data/insights/insights.selectors';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import { AccordionItemComponent } from '../../../design-system/foundation/accordion/accordion-item.component';
import { AccordionComponent } from '../../../design-system/foundation/accordion/accordion.component';
import { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { BadgeComponent } from '../../../design-system/foundation/badge/badge.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { shownAmount } from '../figures/shown-amount';
import { RateTiersComponent } from './rate-tiers.component';

/**
 * Taken off the helper, these are called without it as their receiver, so they must not use this.
 */
const { formatAmount, formatExpiryDate, formatInterest, getStandardBonusRates, getTierRange } =
  rateBreakdownHelper;

/** How a Save account earns bonus interest. */
@Component({
  selector: 'page-interest-rate-breakdown',
  imports: [
    AccordionComponent,
    AccordionItemComponent,
    BadgeComponent,
    CallOutTileComponent,
    ElementEngagementDirective,
    LinkExternalComponent,
    PageComponent,
    RateTiersComponent,
  ],
  templateUrl: './interest-rate-breakdown.page.html',
  styleUrl: './interest-rate-breakdown.page.scss',
})
export class InterestRateBreakdownPage {
  static readonly modalName = PageKey.InterestRateBreakdownPage;

  private readonly store = inject(Store);
  private readonly modalService = inject(ModalService);

  /**
   * RateBreakdownService passes the account under this same name, so the two have to be renamed
   * together.
   */
  readonly account = input.required<Account>();

  protected readonly badgeKey = ElementEngagementKey.INTEREST_TIER_BADGE;
  protected readonly lightBulb = AssetImage.lightBulb;
  protected readonly links = ExternalLink;
  protected readonly offerColours = ['#dfb2ff', 'var(--zt-color-orange)'];

  protected readonly hasPromotionRates =
    inject(FeatureFlagService).isFeatureEnabled('promotionRates');
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly interest = this.store.selectSignal(selectInsightsInterest);

  /** Whole dollars; the bank may not have told them yet. */
  protected readonly activationAmount = computed(() => this.interest()?.activationAmount);

  private readonly savings = computed(() =>
    this.accounts().filter(({ type }) => type === AccountType.Savings),
  );
  /** Others may hold some of the savings or borrow against them: then no sum is the customer's own. */
  private readonly hasLoansOrJointSavings = computed(() =>
    this.accounts().some(
      ({ type, isJointAccount }) =>
        type === AccountType.Loan || (type === AccountType.Savings && isJointAccount),
    ),
  );
  protected readonly combinedSavingsBalance = computed(() => {
    // A savings account whose balance is not known counts as 0 in the sum.
    const balances = this.savings().map(({ balance }) => balance?.available ?? 0);
    // Null means that there is no sum to show: one loan or one joint savings account is enough,
    // and so is having no savings account.
    if (this.hasLoansOrJointSavings() || !balances.length) {
      return null;
    }
    // The first savings account stands for all of them in the formatting; the check above ensures
    // that it exists.
    const text = shownAmount(calculateTotal(balances), this.savings()[0]);
    // The split counts on a text that ends in a point and two digits: $1,234.56 gives $1,234 and
    // .56.
    return { dollars: text.slice(0, -3), cents: text.slice(-3) };
  });

  private readonly product = computed(() => this.account().depositProductData);
  protected readonly standardRates = computed(() => {
    const groups = getStandardBonusRates(this.product()?.interestTiers);
    // With promotion rates every group is kept, however many there are.
    if (this.hasPromotionRates) {
      return groups;
    }
    // Otherwise it is two groups or nothing: three are cut to the first two, and a single one
    // gives an empty list, which also empties the limit and the explanation.
    return groups.length > 1 ? groups.slice(0, 2) : [];
  });
  /** The balance up to which there is bonus interest. */
  protected readonly limit = computed(() => {
    // The groups are taken to be in rising order, so the last one's maximum is the limit. An empty
    // list has no last entry and gives an empty text.
    const last = this.standardRates().at(-1);
    return last ? formatAmount(getTierRange(last.ranges).max) : '';
  });

  protected readonly explanation = computed(() => {
    // Each group is reduced to its formatted rate and to the lowest and highest balance of its
    // ranges.
    const [first, second] = this.standardRates().map(({ rate, ranges }) => ({
      rate: formatInterest(rate),
      ...getTierRange(ranges),
    }));
    const amount = (dollars: number) => shownAmount(dollars, this.account());
    // The sentences compare two tiers, so fewer than two groups give no text. If there is a second
    // group there is also a first, which makes reading first fine here.
    return second
      ? `Your savings up to and including ${amount(first.max)} earn ${first.rate}% p.a. ` +
          `Your savings from ${amount(second.min)} to ${amount(second.max)} earn ${second.rate}% p.a. ` +
          `Your savings over ${formatAmount(second.max)} do not earn bonus interest.`
      : '';
  });

  protected readonly offer = computed(() => {
    const { interestTiers, promotion } = this.product() ?? {};
    // This runs before the checks below, so the helper has to accept undefined for both arguments.
    const rates = rateBreakdownHelper.getPromoRates(promotion?.promotionTiers, interestTiers);
    // An offer needs the flag, an expiry date, a promotion still active by that date and at least
    // one rate.
    if (
      !this.hasPromotionRates ||
      !promotion?.promotionExpiryDate ||
      !rateBreakdownHelper.isPromoRatesActive(promotion.promotionExpiryDate) ||
      !rates.length
    ) {
      return null;
    }
    // The extra rate is read from the first promotion tier alone. The assertion rests on non-empty
    // rates having come from existing tiers.
    const [{ additionalPromotionalInterestRate: extra }] = promotion.promotionTiers!;
    return {
      rates,
      heading: rateBreakdownHelper.getRatePeriodMessage(promotion),
      ends: formatExpiryDate(promotion.promotionExpiryDate),
      extra: formatInterest(extra),
      /** Each account has an end of its own when others hold them too. */
      accounts: this.hasLoansOrJointSavings()
        ? this.savings().flatMap(({ id, label, number = '', depositProductData }) => {
            const expiry = depositProductData?.promotion?.promotionExpiryDate;
            const shown = formatters.numberMaskFormatter(number, NumberMaskKind.FourDigits);
            // In flatMap an empty array adds nothing, so accounts without a promotion end drop out
            // of the list.
            return expiry ? { id, label, number: shown, ends: formatExpiryDate(expiry) } : [];
          })
        : [],
    };
  });

  protected closeModal(): void {
    void this.modalService.dismiss();
  }
}
