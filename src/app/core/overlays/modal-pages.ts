/*
 * Lets one area open a sheet of another by name, without importing it. The injected function
 * yields a table of loaders, and the service picks one from it and runs it; showing the page is
 * left to the caller.
 */
import { inject, InjectionToken, Service } from '@angular/core';
import type { ModalPage } from './modal.service';
import { SecondTapService } from './second-tap.service';

/** The sheets that any area may open by name. */
export type ModalPageName =
  | 'AboutOffsetAccountsPage'
  | 'AccountDetailsShare'
  | 'AccountOffsetsVisibilityPage'
  | 'AccountSelector'
  | 'ActionSheetManageContactPage'
  | 'AddToWallet'
  | 'BiometricsActionSheet'
  | 'DateSelector'
  | 'Default'
  | 'EnablePasskey'
  | 'FeatureRatingPage'
  | 'MBFinancialCrimeInLifeHalfwayModal'
  | 'MBFinancialCrimeInLifeNearEndModal'
  | 'OffsetAccountBreakdown'
  | 'PasswordToPasskey'
  | 'PayCycleConfirmation'
  | 'PayCycleSetup'
  | 'PaymentLimitsPage'
  | 'PaymentSelector'
  | 'SavingsBonusRateAction'
  | 'SendMoneyContactSelector'
  | 'SendMoneyEntryPage'
  | 'SendMoneyNewContactEntryPage'
  | 'Socials'
  | 'TemporaryPaymentLimitsConfirmPage';

/**
 * Partial, so a name may have no loader and the lookup must be checked.
 */
export type ModalPageLoaders = Partial<Record<ModalPageName, () => Promise<ModalPage>>>;

/**
 * A function with a promise, so that the table itself can load late. Without a provider it is
 * empty, and every name is refused.
 */
export const MODAL_PAGES = new InjectionToken<() => Promise<ModalPageLoaders>>('The sheets', {
  factory: () => () => Promise.resolve({}),
});

/**
 * Brings a sheet of another area, loaded when it is first opened:
 *
 *     await actionSheetV2Service.create({ page: await modalPages.load('PaymentLimitsPage'), isModal: true });
 */
@Service()
export class ModalPagesService {
  private readonly loaders = inject(MODAL_PAGES);
  private readonly secondTap = inject(SecondTapService);

  async load(name: ModalPageName): Promise<ModalPage> {
    // Comes before the first await, so that the time spent loading also counts as waiting for the
    // last tap's answer.
    this.secondTap.expectChange();
    const load = (await this.loaders())[name];
    if (!load) {
      throw new Error(`${name} is missing in the shell's modal-pages.ts`);
    }
    return load();
  }
}
