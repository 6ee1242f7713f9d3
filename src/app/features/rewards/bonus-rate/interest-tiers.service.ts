/*
 * Decides whether to show the sheet about the bonus rate and fills it with figures from a feature
 * flag. The flag must be on and complete, its expiry date must lie ahead, and the customer must
 * not have dismissed this announcement. Only then is the page loaded and handed to the action
 * sheet service, along with the function that removes the announcement on confirmation.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { isFuture, parseISO } from 'date-fns';
import { ExternalLink } from '../../../core/content/external-link';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { AnnouncementsActions } from '../../../data/insights/announcements.slice';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';

/** The figures as they are shown. */
const fields = [
  'expiryDate',
  'tier1InterestRate',
  'tier1MinimumRange',
  'tier1MaximumRange',
  'depositRequirement',
] as const;
/**
 * Derived from the list above, so a name added there is required by the type and by the check at
 * run time alike.
 */
type SavingsBonusRateConfig = Record<(typeof fields)[number], string>;

/**
 * Looked up among the dismissed tiles and sent along on confirmation, so both places must use the
 * same id. Under a new id, earlier dismissals would no longer be found.
 */
const actionId = 'savings-bonus-rate-action-sheet-alert-id';

/** Tells of a new bonus rate, until the customer has got it. */
@Service()
export class InterestTiersService {
  private readonly store = inject(Store);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);

  async handleSavingBonusRateActionSheet(): Promise<void> {
    const config = this.getSavingsBonusRateActionSheetFlagValue();
    const isDismissed = this.storage().dismissedAnnouncementTiles?.includes(actionId);
    // A date that cannot be parsed is not in the future, so it hides the sheet too. A day without
    // a time means its first moment in local time, so on that day the sheet is already gone.
    if (!config || !isFuture(parseISO(config.expiryDate)) || isDismissed) {
      return;
    }
    const { SavingsBonusRateActionPage } = await import('./savings-bonus-rate-action.page');
    await this.actionSheetService.create({
      page: SavingsBonusRateActionPage,
      title: 'Hit your goals easy with our new bonus interest rate!',
      subTitles: ['Boost your savings without jumping through a lot of hoops.'],
      todos: [
        {
          icon: 'bonus-interest',
          title: `Earn up to ${config.tier1InterestRate} p.a. bonus interest on savings up to ${config.tier1MaximumRange}`,
        },
        {
          icon: 'eligibility',
          title: `Deposit ${config.depositRequirement} monthly into your Moravel accounts to activate`,
        },
      ],
      submitTitle: 'OK, got it',
      contentExternalLinkText: 'Read more on rate changes',
      contentExternalLinkUrl: ExternalLink.moravelRemovePayFromSaveBonusInterestTiers,
      // Runs on confirmation only; closing the sheet by cancel dispatches nothing.
      applyFn: () => this.store.dispatch(AnnouncementsActions.removeAnnouncement({ actionId })),
    });
  }

  private getSavingsBonusRateActionSheetFlagValue(): SavingsBonusRateConfig | null {
    if (!this.featureFlagService.isFeatureEnabled('savingsBonusRateActionSheet')) {
      return null;
    }
    const config = this.featureFlagService.getFeatureFlagJsonValue<SavingsBonusRateConfig | null>(
      'savingsBonusRateActionSheet',
      null,
    );
    // The type argument above checks nothing at run time, so each field is tested here. A rate
    // given as the number 5 rejects the whole config, while the text "5%" passes.
    return config && fields.every((field) => typeof config[field] === 'string') ? config : null;
  }
}
