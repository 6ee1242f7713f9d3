/*
 * Makes a customer of a person at the end of sign-up, loads their accounts and opens the
 * confirmation page. Two kinds of sign-up share these steps, and a Road holds what differs between
 * them: the creating call, the selector that tells whether it has succeeded, and the page for
 * failure. Control runs from start through loadAccounts to confirm, and a failed creation or load
 * ends in fail. The created flag lives in the store, so a later try can pick up at the accounts.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { filter, firstValueFrom, merge } from 'rxjs';
import { FeatureErrorCode } from '../../core/errors/error-codes';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { injectSuccess } from '../../core/store/outcome';
import { TealiumService } from '../../device/tealium.service';
import {
  onboardingEvent,
  TealiumCustomerBlockedFlag,
  TealiumOnboardingPageName,
} from '../../device/telemetry/onboarding-data-layer';
import { AccountsActions } from '../accounts/accounts.actions';
import { customerDetailsSlice } from '../customer/customer-details.slice';
import { OnboardingOrchestratorActions } from '../onboarding-orchestrator/onboarding-orchestrator.actions';
import { onboardingOrchestratorSlice } from '../onboarding-orchestrator/onboarding-orchestrator.slice';
import { PayIdActions } from '../pay-id/pay-id.slice';
import { buildCreateCustomerRequestV3 } from './create-customer-request';
import { OnboardingActions } from './onboarding.actions';
import { onboardingSelectors } from './onboarding.selectors';
import { ResetSignUpService } from './reset-sign-up.service';

interface TaxInput {
  taxNumber?: string | null;
  taxExemptionReason?: string | null;
}

/** Who has collected the answers: the app, or the bank itself. */
interface Road {
  /**
   * A function and not a promise, so nothing is dispatched until the loading page calls it.
   */
  create: () => Promise<unknown>;
  selectCreated: (state: object) => boolean;
  failurePage: PageKey;
  /** The tag manager hears of the first try alone. */
  isRetry?: boolean;
}

const loadingText = 'Creating your accounts...';

/**
 * The end of every sign-up: makes the person a customer, and only then loads what customers see. If that
 * load fails, the next try does not create anybody again.
 */
@Service()
export class AccountCreationService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly tealiumService = inject(TealiumService);
  private readonly resetSignUpService = inject(ResetSignUpService);
  private readonly successOf = injectSuccess();

  private readonly state = this.store.selectSignal(onboardingSelectors.selectOnboardingState);
  private readonly creationErrorCode = this.store.selectSignal(
    onboardingOrchestratorSlice.selectCustomerCreateErrorCode,
  );
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);

  /**
   * The request is built from the state at the moment create runs, not when this field is set up.
   * That is how it comes to include the tax data that createAccount dispatches just before.
   */
  private readonly withAnswers: Road = {
    create: () =>
      this.successOf(
        OnboardingActions.createCustomerV3({ payload: buildCreateCustomerRequestV3(this.state()) }),
        OnboardingActions.createCustomerSuccess,
        OnboardingActions.createCustomerError,
      ),
    selectCreated: onboardingSelectors.selectOnboardingCreated,
    failurePage: PageKey.OnboardingCreateAccountFailurePage,
  };
  private readonly byApplication: Road = {
    create: () =>
      this.successOf(
        OnboardingOrchestratorActions.createCustomer(),
        OnboardingOrchestratorActions.createCustomerSuccess,
        OnboardingOrchestratorActions.createCustomerError,
      ),
    selectCreated: onboardingOrchestratorSlice.selectCustomerCreateSuccess,
    failurePage: PageKey.OnboardingErrorPage,
  };

  /** With the last answer, which may be that there is none. */
  createAccount(taxInput: TaxInput): void {
    // The dispatch has to come before start, because the request reads these values back from the
    // store. The number type goes along even when a reason was given and taxNumber is null.
    const payload = { ...processTaxInfo(taxInput), taxNumberType: 'Tax File Number' };
    this.store.dispatch(OnboardingActions.setTfnData({ payload }));
    this.start(this.withAnswers);
  }

  tryAgain(): void {
    this.start(this.withAnswers);
  }

  /** The bank holds all answers already. */
  createCustomer(): void {
    this.start(this.byApplication);
  }

  createCustomerAgain(): void {
    // A copy, so the shared road keeps reporting to the tag manager when createCustomer is called
    // again.
    this.start({ ...this.byApplication, isRetry: true });
  }

  private start(road: Road): void {
    // Say the customer was created but the accounts failed to load: the flag is true on the next
    // try, so it skips create and goes straight to loadAccounts. The flag is read once per call
    // and not watched.
    if (this.store.selectSignal(road.selectCreated)()) {
      void this.loadAccounts(road);
      return;
    }
    void this.routingService.navigateToLoading({
      loadingText,
      load: road.create,
      loadedAction: () => this.loadAccounts(road),
      errorAction: () => this.fail(road),
    });
  }

  private loadAccounts(road: Road): Promise<unknown> {
    return this.routingService.navigateToLoading(
      {
        loadingText,
        animated: false,
        load: () => this.getAccounts(),
        loadedAction: () => this.confirm(road),
        errorAction: () => this.fail(road),
      },
      PageKey.AuthenticationLoadingPage,
    );
  }

  private async getAccounts(): Promise<void> {
    // They come with the pages of customers, of which the loading page is the first.
    await firstValueFrom(this.routingService.routeNavigationEnd());
    // The store does not replay actions to those who subscribe later. Dispatched before the
    // customer pages have brought what handles it, this action would be lost, and neither its
    // success nor its error would follow.
    await this.successOf(
      AccountsActions.getInternalAccounts({ forceRefresh: true }),
      AccountsActions.getInternalAccountsSuccess,
      AccountsActions.getInternalAccountsError,
    );
  }

  /**
   * Goes on with the first truthy value, be it the customer's ID or the error of reading their
   * details. Empty values from before the answer are filtered out, and an ID that is already in
   * the store lets it through at once. An error does not hold back the confirmation page, but one
   * of the two has to arrive. The PayID lookup is only started here; its result is not awaited.
   */
  private async confirm(road: Road): Promise<void> {
    this.track(TealiumCustomerBlockedFlag.Accept, road);
    // The bank looks for PayIDs by the customer's number.
    await firstValueFrom(
      merge(
        this.store.select(customerDetailsSlice.selectCustomerId),
        this.store.select(customerDetailsSlice.selectGetCustomerDetailsError),
      ).pipe(filter(Boolean)),
    );
    this.store.dispatch(PayIdActions.getPayIdAliasAvailability());
    await this.openAsRoot(PageKey.OnboardingConfirmationPage);
  }

  /**
   * Serves a failed creation and a failed load of accounts alike. An expired application goes
   * first: it ends the sign-up through resetSignUpService and opens no page from here, even if a
   * blocked page is stored.
   */
  private async fail(road: Road): Promise<void> {
    const { onboardingBlocked } = this.storage();
    if (onboardingBlocked !== PageKey.OnboardingBlockedPage) {
      this.track(TealiumCustomerBlockedFlag.Reject, road); // that page tells it itself
    }
    if (this.creationErrorCode() === FeatureErrorCode.OnboardingUserDetailsExpired) {
      await this.resetSignUpService.endExpired();
      return;
    }
    // onboardingBlocked holds the key of a page when it is set, and that page outranks the road's
    // own. Without it, an application held by the bank ends on OnboardingErrorPage and a sign-up
    // with answers on OnboardingCreateAccountFailurePage.
    await this.openAsRoot(onboardingBlocked || road.failurePage);
  }

  /**
   * Accepted and rejected customers are both reported under the tax details page, whichever road
   * they took; only the flag differs.
   */
  private track(flag: string, { isRetry }: Road): void {
    if (!isRetry) {
      const { TaxDetailsPage } = TealiumOnboardingPageName;
      const data = { edb_customer_blocked_flag: flag };
      this.tealiumService.track(onboardingEvent(TaxDetailsPage, data));
    }
  }

  private openAsRoot(page: string): Promise<boolean> {
    return this.routingService.navigateForward(page, { routeAsRoot: true });
  }
}

/** A reason to have no number outweighs a number. */
export function processTaxInfo({ taxNumber, taxExemptionReason }: TaxInput) {
  // Only digits are kept, so '123 456 789' becomes '123456789'. A number that is missing or has no
  // digits becomes null, and so does an empty reason. At most one of the two fields is therefore
  // filled.
  return taxExemptionReason
    ? { taxExemptionReason, taxNumber: null }
    : { taxExemptionReason: null, taxNumber: taxNumber?.replace(/\D/g, '') || null };
}
