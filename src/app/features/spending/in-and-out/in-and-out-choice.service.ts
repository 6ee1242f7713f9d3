/*
 * Turns the customer's stored choice into signals and sends changes of it on to `InAndOutService`.
 * The trend page and the details page both inject this service, so they read the same
 * `preferences` and `accountIds`. Each change method sends an analytics event first and then hands
 * over just the fields it deals with. The event needs the page's name because the calls look the
 * same from either page.
 */
import { computed, inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { selectInternalTransactionAndSavingAccountsIds } from '../../../data/accounts/accounts.selectors';
import { keepOwnAccounts } from '../../../data/accounts/own-choice';
import type { PeriodPreferences } from '../../../data/customer/customer-preferences';
import { selectInOutPreferences } from '../../../data/customer/customer-preferences.selectors';
import { payCycleLabel } from '../../../data/customer/preference-values';
import { InAndOutService } from '../../../data/insights/in-and-out.service';
import { getGaDetails } from '../periods/account-choice';

/** The accounts and periods of "In & Out", which the customer can change on each of its pages. */
@Service()
export class InAndOutChoiceService {
  private readonly store = inject(Store);
  private readonly inAndOutService = inject(InAndOutService);
  private readonly trackingService = inject(TrackingService);
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly ownAccounts = this.store.selectSignal(
    selectInternalTransactionAndSavingAccountsIds,
  );

  readonly preferences = this.store.selectSignal(selectInOutPreferences);
  /** None means all. */
  readonly accountIds = computed(() =>
    keepOwnAccounts(this.preferences().accounts ?? [], this.ownAccounts()),
  );

  /** The page's name goes into the analytics event. */
  changePeriod(preference: PeriodPreferences, page: string): void {
    const { frequency, frequencyPreferenceIsPayCycle, value } = preference;
    // With a pay cycle the label alone is tracked, without frequency and value, though all three
    // fields are still saved below.
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.SelectOption,
      `In & Out ${page} Frequency`,
      frequencyPreferenceIsPayCycle ? payCycleLabel : `${frequency}: ${value}`,
    );
    void this.inAndOutService.setNewPreferences({
      frequency,
      frequencyPreferenceIsPayCycle,
      value,
    });
  }

  changeAccounts(accounts: string[], page: string): void {
    // What goes out is counts per account type, not ids. With two accounts of type A and one of
    // type B, choosing one A gives `{"selected":{"A":1},"unselected":{"A":1,"B":1}}`.
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.SelectOption,
      `In & Out ${page} Save Account Picker Selection`,
      getGaDetails(this.accounts(), accounts),
    );
    // An empty list is passed on as it is and stands for all accounts.
    void this.inAndOutService.setNewPreferences({ accounts });
  }
}
