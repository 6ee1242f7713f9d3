/*
 * Takes a returning person back into a half-finished sign-up in two steps. The first logs in with
 * a passkey, then sets up the identity feature flags, then loads the saved progress into the
 * store, waiting for each before starting the next. The second chooses one page from client
 * storage and the onboarding state. It waits for none of that loading itself and decides on what
 * the store holds when it is called, so it belongs after the first.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import type { NavigationEntry } from '../../../core/routing/navigation-entry';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { AuthActions } from '../../../core/store/auth.actions';
import { injectSuccess } from '../../../core/store/outcome';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { OnboardingKycService } from '../../../data/onboarding/onboarding-kyc.service';
import {
  filterOptionalResumableStep,
  onboardingPageSequence,
} from '../../../data/onboarding/onboarding-page-sequence';
import { onboardingSelectors } from '../../../data/onboarding/onboarding.selectors';
import { injectLegalQuestions } from '../../../data/reference-data/load-legal-questions';
import { RemoteStorageActions } from '../../../data/saved-progress/remote-storage.slice';

/**
 * A page outside the sequence, or null, gives -1, which compares as lying before every page in it.
 */
const positionOf = (page: PageKey | null) =>
  onboardingPageSequence.findIndex(({ appPage }) => appPage === page);

/** Lets a person who comes back go on where they stopped. */
@Service()
export class ResumeSignUpService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly onboardingOrchestratorService = inject(OnboardingOrchestratorService);
  private readonly onboardingKycService = inject(OnboardingKycService);
  private readonly loadLegalQuestions = injectLegalQuestions();
  private readonly successOf = injectSuccess();

  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  private readonly state = this.store.selectSignal(onboardingSelectors.selectOnboardingState);

  /** Logs the person in and fetches their answers. Fails with what the bank or the phone says. */
  async logInAndLoad(): Promise<void> {
    const deviceUuid = this.storage().deviceUuid ?? '';
    this.store.dispatch(AuthActions.resetLoginWithPasskey());
    // The first action starts the exchange; the other two are the outcomes that end the wait.
    await this.successOf(
      AuthActions.getPasskeyChallenge(),
      AuthActions.sendPasskeyChallengeSuccess,
      AuthActions.verifyPasskeyChallengeError,
    );
    // Must finish before openPage, which reads a flag to choose between two flows. Only the first
    // value is awaited.
    await firstValueFrom(this.featureFlagService.initialiseIdentityFeatureFlags());
    await this.successOf(
      RemoteStorageActions.loadRemoteStorage({ payload: deviceUuid }),
      RemoteStorageActions.loadRemoteStorageSuccess,
      RemoteStorageActions.loadRemoteStorageError,
    );
    // The state is read after the load above, so it can include the restored page. The comparison
    // is strict: with the intro page at index 10, a saved page at 11 loads the questions, while 10
    // or an unknown page at -1 does not.
    if (positionOf(this.state().currentPage) > positionOf(PageKey.OnboardingLegalBitIntroPage)) {
      await this.loadLegalQuestions();
    }
  }

  /** Opens the page on which the person stopped, with those before it as the way back. */
  async openPage(): Promise<void> {
    const { onboardingBlocked, onboardingFailed, userDetailId } = this.storage();
    const { currentPage, customerIdValidateResult, isHomeloanApplicant, mobileNumber } =
      this.state();
    // The order of the cases is the rule: a block wins over a failure, and a failure over any
    // saved page.
    if (onboardingBlocked) {
      await this.openAsRoot(onboardingBlocked);
    } else if (onboardingFailed === PageKey.OnboardingSuspendedPage) {
      await this.onboardingKycService.checkKycAvailability(false);
    } else if (onboardingFailed === PageKey.OnboardingYourSecondIdPage) {
      // The second ID page is put on top of the normal way to the identity review, so going back
      // leads to that review.
      await this.routingService.setNavigationStackAndNavigate([
        ...this.wayTo(PageKey.OnboardingIdentityReviewPage),
        { url: onboardingFailed, isRoot: false },
      ]);
    } else if (onboardingFailed) {
      await this.openAsRoot(onboardingFailed);
    } else if (!mobileNumber && !userDetailId) {
      // Nothing was saved: the bank could not reach this customer.
      await this.openAsRoot(PageKey.IdentityManagementMobilePage);
    } else if (
      !isHomeloanApplicant &&
      this.featureFlagService.isFeatureEnabled('enableOnboardingV2')
    ) {
      // Home loan applicants never come here, even with the flag on; they continue with the page
      // sequence below.
      await this.onboardingOrchestratorService.startOrResume();
    } else if (customerIdValidateResult && !customerIdValidateResult.overallOutcomePassed) {
      const navigationOptions = { state: { customerIdValidationFailed: true } };
      await this.routingService.setNavigationStackAndNavigate([
        { url: PageKey.OnboardingYourIdPage, isRoot: true, navigationOptions },
      ]);
    } else if (currentPage && positionOf(currentPage) >= 0) {
      await this.routingService.setNavigationStackAndNavigate(this.wayTo(currentPage));
    } else {
      // A saved page outside the sequence has no way back to build, so it opens alone. With no
      // saved page the sign-up starts at the referral code.
      await this.openAsRoot(currentPage ?? PageKey.OnboardingReferralCodePage);
    }
  }

  private wayTo(page: PageKey): Pick<NavigationEntry, 'url' | 'isRoot'>[] {
    // The end of slice is exclusive, hence the + 1: a page at index 3 takes the entries 0 to 3.
    // Filtering comes before numbering, so the first step that remains is the root even when
    // optional ones before it drop out.
    return onboardingPageSequence
      .slice(0, positionOf(page) + 1)
      .filter((step) => filterOptionalResumableStep(step, this.state()))
      .map(({ appPage }, index) => ({ url: appPage, isRoot: index === 0 }));
  }

  private openAsRoot(page: string): Promise<boolean> {
    return this.routingService.navigateForward(page, { routeAsRoot: true });
  }
}
