/*
 * Runs the identity check behind a loading page and opens the page that fits its outcome. The
 * check is dispatched to the store and awaited; an unfavourable reply is thrown as a code, so that
 * it takes the same path as a failed call. Success and failure both end by resetting the check's
 * error and setting the current page. Where a person has to stop, the page is also kept in client
 * storage under onboardingFailed, until a later check succeeds.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { FeatureErrorCode } from '../../core/errors/error-codes';
import { DialogService } from '../../core/overlays/dialog.service';
import type { NavigationState } from '../../core/routing/navigation-entry';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { ClientStorageKey } from '../../core/storage/client-storage-key';
import { injectSuccess } from '../../core/store/outcome';
import { TealiumService } from '../../device/tealium.service';
import {
  onboardingEvent,
  TealiumKycCompleteFlag,
  TealiumOnboardingPageName,
} from '../../device/telemetry/onboarding-data-layer';
import { checkFailure, pageAfterRejection } from './identity-check-outcome';
import { OnboardingErrorCode } from './onboarding-codes';
import { OnboardingActions } from './onboarding.actions';
import { onboardingSelectors } from './onboarding.selectors';

/** What the tag manager hears of each end of a check; of faults it hears nothing. */
const flagOf: Partial<Record<string, string | null>> = {
  [OnboardingErrorCode.rejected]: TealiumKycCompleteFlag.Reject,
  [OnboardingErrorCode.acceptedButSanctionsInProgress]: null,
  [OnboardingErrorCode.acceptedButSanctionsFailed]: TealiumKycCompleteFlag.Reject,
  [OnboardingErrorCode.customerKYCFailed]: TealiumKycCompleteFlag.Reject,
  [OnboardingErrorCode.kycUnavailable]: null,
};

/** Runs the identity check of a person who joins, from wherever it is asked for, and leads on by its outcome. */
@Service()
export class OnboardingKycService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly tealiumService = inject(TealiumService);
  private readonly successOf = injectSuccess();

  private readonly state = this.store.selectSignal(onboardingSelectors.selectOnboardingState);

  /** `retry` after the registers did not answer: if they still don't, the person stays on that page. */
  async checkKycAvailability(retry: boolean, loadingText = 'Just a sec...'): Promise<void> {
    await this.routingService.navigateToLoading({
      loadingText,
      // Whatever check throws reaches errorAction, where it is treated as a string: one of the
      // codes, or the message of a failure that has none.
      load: () => this.check(),
      loadedAction: () => this.handleKycSuccess(),
      errorAction: (error) => this.handleKycError(error as string, retry),
    });
  }

  /** Also where the document has no attempt left. */
  async handleRejectedError(): Promise<void> {
    // Rests on the state as the check left it, so the counts and the result must be booked by
    // then.
    const state = this.state();
    const page = pageAfterRejection(state);
    await this.openAsRoot(page, {
      previousIdValid: !!state.customerIdValidateResult?.documentVerificationSystemPassed,
    });
    // Only this page is remembered, as no document is left to offer; the other pages still let the
    // person try again.
    if (page === PageKey.OnboardingIdentityCheckFailurePage) {
      this.saveOnboardingFailedStatus(page);
    }
  }

  private async check(): Promise<void> {
    const { payload } = await this.successOf(
      OnboardingActions.validateCustomerIdV2(),
      OnboardingActions.validateCustomerIdSuccess,
      OnboardingActions.validateCustomerIdError,
    );
    // The success action only says that an answer came. With the overall outcome passed, sanctions
    // not passed and sanctions in progress, for example, checkFailure gives
    // acceptedButSanctionsInProgress, which is thrown; an empty string means passed and lets the
    // method end normally.
    const failure = checkFailure(payload);
    if (failure) {
      throw failure;
    }
  }

  /**
   * Without a flag the event is still sent, only with no kyc_complete_flag in it.
   */
  handleTealiumEvent(flag?: string | null): void {
    this.tealiumService.track(
      onboardingEvent(
        TealiumOnboardingPageName.IdentityReviewPage,
        flag ? { kyc_complete_flag: flag } : {},
      ),
    );
  }

  private async handleKycSuccess(): Promise<void> {
    this.handleTealiumEvent(TealiumKycCompleteFlag.Accept);
    // Forgets the page that an earlier failed check may have stored, which would otherwise outlast
    // the success.
    this.store.dispatch(
      ClientStorageActions.deleteClientStorageItems({
        payload: [ClientStorageKey.onboardingFailed],
      }),
    );
    await this.openAsRoot(PageKey.OnboardingTaxDetailsPage);
    this.finish(PageKey.OnboardingTaxDetailsPage);
  }

  private async handleKycError(error: string, retry: boolean): Promise<void> {
    // Asks for the key, not the value: sanctions in progress has the entry null and is tracked
    // without a flag, while a wanted second ID has no entry and is not tracked.
    if (error in flagOf) {
      this.handleTealiumEvent(flagOf[error]);
    }
    switch (error) {
      case OnboardingErrorCode.rejected:
        await this.handleRejectedError();
        break;
      case OnboardingErrorCode.acceptedButSanctionsInProgress:
        await this.stopAt(PageKey.OnboardingSanctionPage);
        break;
      case OnboardingErrorCode.acceptedButSanctionsFailed:
        await this.stopAt(PageKey.OnboardingIdentityCheckFailurePage);
        break;
      case OnboardingErrorCode.customerKYCFailed:
        await this.routingService.navigateForward(PageKey.OnboardingIdReusePage);
        break;
      case OnboardingErrorCode.kycUnavailable:
        // On a first check the person is moved to the suspended page, which is remembered; on a
        // retry they go back to where they asked from and see an error.
        if (retry) {
          await this.goBackWithError();
        } else {
          await this.stopAt(PageKey.OnboardingSuspendedPage);
        }
        break;
      case FeatureErrorCode.OnboardingSecondId:
        // Whoever has none can go back and show another first one.
        await this.routingService.navigateForward(PageKey.OnboardingYourSecondIdPage, {
          routeOptions: { state: { customerIdValidationFailed: true } },
        });
        // Stored before the dialog is awaited, so the page is remembered even if the app is closed
        // while the message is open.
        this.saveOnboardingFailedStatus(PageKey.OnboardingYourSecondIdPage);
        await this.dialogService.show({ message: 'Please provide a second ID.', type: 'info' });
        break;
      // Takes in every failure without a code of its own, such as a plain message; nothing is
      // stored for it.
      default:
        await this.goBackWithError();
    }
    // Reached after each case, so the current page becomes the review whichever page was opened.
    this.finish(PageKey.OnboardingIdentityReviewPage);
  }

  private async goBackWithError(): Promise<void> {
    // Leaves the loading page first, so that the dialog appears over the page the person came
    // from.
    await this.routingService.navigateBackward();
    await this.dialogService.show(DefaultErrorDialog);
  }

  /** Whoever leaves the app here comes back to this page. */
  private async stopAt(page: PageKey): Promise<void> {
    await this.openAsRoot(page);
    this.saveOnboardingFailedStatus(page);
  }

  /**
   * Opens the page as the new root, unlike the ID reuse and second ID pages, which are opened
   * without that option.
   */
  private openAsRoot(page: PageKey, state?: NavigationState): Promise<boolean> {
    return this.routingService.navigateForward(page, {
      routeAsRoot: true,
      routeOptions: { state },
    });
  }

  private saveOnboardingFailedStatus(page: PageKey): void {
    this.store.dispatch(
      ClientStorageActions.setClientStorageItems({ payload: { onboardingFailed: page } }),
    );
  }

  private finish(currentPage: PageKey): void {
    // Clears the outcome of this check from the store so that the next one doesn't start with an
    // old error.
    this.store.dispatch(OnboardingActions.validateCustomerIdErrorReset());
    this.store.dispatch(OnboardingActions.setCurrentPage({ payload: currentPage }));
  }
}
