/*
 * Decides which sign-up page comes next and opens it. A public method shows the loading page,
 * dispatches a request and waits on the store until the effects have brought an answer or an
 * error. The first unmet milestone then picks the page; those about identity first ask the
 * identity service, which can lead to one more round of hydrating and new milestones. A Way goes
 * along through all these steps and says how to leave on failure and whether the next page becomes
 * the root. A logout or reset of the app ends a wait with null, after which nothing more is
 * opened.
 */
import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { filter, firstValueFrom, takeUntil } from 'rxjs';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { appStoreButtonClickHandler } from '../../core/config/app-store';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { FeatureErrorCode } from '../../core/errors/error-codes';
import { DialogService } from '../../core/overlays/dialog.service';
import { OPEN_WEB_PAGE } from '../../core/overlays/open-web-page';
import type { NavigationState } from '../../core/routing/navigation-entry';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { AppActions } from '../../core/store/app.actions';
import { AuthActions } from '../../core/store/auth.actions';
import { identityManagementSlice } from '../identity-management/identity-management.slice';
import { IdvStatus } from '../identity-verification/identity-verification';
import {
  IdentityVerificationActions,
  identityVerificationSlice,
} from '../identity-verification/identity-verification.slice';
import { onboardingSelectors } from '../onboarding/onboarding.selectors';
import { ResetSignUpService } from '../onboarding/reset-sign-up.service';
import { OnboardingOrchestratorActions } from './onboarding-orchestrator.actions';
import {
  onboardingOrchestratorSlice,
  OnboardingOrchestratorState,
} from './onboarding-orchestrator.slice';
import { milestones, OnboardingMilestone, OnboardingUserDetails } from './user-details';

/**
 * The Record type demands a page for every milestone, so a new one does not compile until it is
 * added here. Both milestones of expected account activity share a page. The three in
 * identityMilestones are caught earlier by openMilestone, which lets the identity status choose.
 */
const milestoneToPageMap: Record<OnboardingMilestone, PageKey> = {
  termsAndConditionsAccepted: PageKey.OnboardingJoinTerms,
  referralCodeProvided: PageKey.OnboardingCampaignCodePage,
  aboutYouCompleted: PageKey.IdentityVerificationAboutYouPage,
  addressProvided: PageKey.IdentityVerificationYourAddressPage,
  kycCompleted: PageKey.IdentityVerificationLoaderPage,
  foreignCitizenshipDeclared: PageKey.OnboardingComplianceCitizenshipPage,
  foreignTaxResidencyDeclared: PageKey.OnboardingComplianceYourTaxResidencyPage,
  occupationDeclared: PageKey.OnboardingComplianceEmploymentStatusPage,
  natureAndPurposeOfRelationshipDeclared: PageKey.OnboardingComplianceLegalBitIntroPage,
  taxDetailsProvided: PageKey.OnboardingComplianceTaxDetailsPage,
  jurisdictionSourceOfWealthDeclared: PageKey.OnboardingComplianceSourceOfWealthPage,
  accountSourceOfFundsDeclared: PageKey.OnboardingComplianceSpendSaveIntroPage,
  incomingExpectedAccountActivityDeclared: PageKey.OnboardingComplianceExpectedAccountActivityPage,
  outgoingExpectedAccountActivityDeclared: PageKey.OnboardingComplianceExpectedAccountActivityPage,
};

/** Where a person ends up when the next question can't be found out. */
type Leave = () => Promise<void>;

/**
 * Passed on unchanged from the public method to the last step, also through a hydration in
 * between, so a failure late in the chain still leaves in the way that suits the first caller.
 */
interface Way {
  leave: Leave;
  /** The next question has none before it to return to. */
  routeAsRoot?: boolean;
}

/**
 * The common shape to which updating and hydrating reduce their own three state fields, so that
 * sendAndNavigate can wait for either.
 */
interface Outcome {
  done: boolean;
  error: string | null;
  code: string | null;
}

/** What the identity service may know more of than the app does. */
const identityMilestones: OnboardingMilestone[] = [
  'aboutYouCompleted',
  'addressProvided',
  'kycCompleted',
];

/**
 * Leads a person who joins from one question to the next: the bank says after each answer what is still
 * missing. So a sign-up can go on from any page, and after a restart.
 */
@Service()
export class OnboardingOrchestratorService {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly resetSignUpService = inject(ResetSignUpService);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly openWebPage = inject(OPEN_WEB_PAGE);

  /**
   * An arrow function, because it is handed around as a value and still needs its `this`. The
   * dialog waits for the navigation, so it does not open over a page that is being left.
   */
  private readonly goBackWithError: Leave = async () => {
    await this.routingService.navigateBackward();
    await this.dialogService.show(DefaultErrorDialog);
  };

  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  private readonly consentGiven = this.store.selectSignal(
    onboardingOrchestratorSlice.selectUserCreditBureauConsentGiven,
  );
  private readonly savedConsent = this.store.selectSignal(
    onboardingSelectors.selectOnboardingCreditBureauConsent,
  );
  private readonly typedEmail = this.store.selectSignal(
    identityManagementSlice.selectIdentityManagementEmail,
  );
  private readonly savedEmail = this.store.selectSignal(onboardingSelectors.selectOnboardingEmail);
  private readonly identity = this.store.selectSignal(
    identityVerificationSlice.selectIdentityVerificationState,
  );
  private readonly identityGiven = this.store.selectSignal(
    identityVerificationSlice.selectAboutYouAndAddressCompleted,
  );

  /** For a login that was just made, and for a person who comes back: neither has a page to return to. */
  async startOrResume(): Promise<void> {
    await this.showLoading();
    // Dispatched without waiting for the outcome: the navigation below watches for milestones and
    // for the errors of both possible requests.
    this.verifyUserDetailIdAndGetMilestones();
    // Going back is no option here, so a failure makes the welcome back page the new root before
    // the dialog is shown.
    const leave = async () => {
      await this.routingService.navigateForward(PageKey.OnboardingWelcomeBackPage, {
        routeAsRoot: true,
      });
      await this.dialogService.show(DefaultErrorDialog);
    };
    await this.computeOnboardingNavigation({ leave, routeAsRoot: true });
  }

  /** Sends the answers of one page and opens the next. */
  async patchDataAndNavigate(request: OnboardingUserDetails): Promise<void> {
    await this.sendAndNavigate(
      OnboardingOrchestratorActions.updateUserDetails({ request }),
      (state) => ({
        done: state.userDetailsUpdateSuccess,
        error: state.userDetailsUpdateError,
        code: state.userDetailsUpdateErrorCode,
      }),
    );
  }

  /** After a passed identity check. `leave` is for a page to which nobody can return. */
  hydrateUserDetailsAndNavigate(leave = this.goBackWithError): Promise<void> {
    return this.hydrate({ leave });
  }

  private async hydrate(way: Way): Promise<void> {
    await this.sendAndNavigate(
      OnboardingOrchestratorActions.hydrateUserDetailsWithIdvDetails(),
      (state) => ({
        done: state.userDetailsHydrateWithIdvDataSuccess,
        error: state.userDetailsHydrateWithIdvDataError,
        code: state.userDetailsHydrateWithIdvDataErrorCode,
      }),
      way,
    );
  }

  private verifyUserDetailIdAndGetMilestones(): void {
    // Both branches end in milestones: with a stored id they are asked for directly, without one
    // the effect asks for them once the record is created.
    const { userDetailId } = this.storage();
    if (userDetailId) {
      this.store.dispatch(OnboardingOrchestratorActions.getUserMilestones({ userDetailId }));
      return;
    }
    const consents = {
      // Who comes back before the bank had a record has given it on another day.
      creditBureau: this.consentGiven() || !!this.savedConsent(),
      eKYC: true,
      feesAndLimits: true,
      generalTerms: true,
      privacyPolicy: true,
    };
    // The email from identity management goes before the saved one; the fixed text is sent when
    // both are null or undefined.
    const email = this.typedEmail() ?? this.savedEmail() ?? 'email-not-supplied';
    this.store.dispatch(
      OnboardingOrchestratorActions.createUserDetails({ request: { consents, email } }),
    );
  }

  /**
   * The common path of updating and hydrating: send, wait for the outcome, then either turn back
   * or go on to the next question.
   */
  private async sendAndNavigate(
    action: Action,
    outcomeOf: (state: OnboardingOrchestratorState) => Outcome,
    way: Way = { leave: this.goBackWithError },
  ): Promise<void> {
    await this.showLoading();
    this.store.dispatch(action);
    // The current state is tested at once, not just later changes. This counts on the reducer
    // clearing the old outcome when it takes the action: a success left from the page before would
    // end the wait too early.
    const state = await this.waitFor((current) => {
      const { done, error } = outcomeOf(current);
      return done || !!error;
    });
    // An error outweighs a success. A null state means that the session has ended, and then
    // neither branch runs.
    if (state && outcomeOf(state).error) {
      await this.turnBack(outcomeOf(state).code, way.leave);
    } else if (state) {
      await this.computeOnboardingNavigation(way);
    }
  }

  private async computeOnboardingNavigation(way: Way): Promise<void> {
    // The creation error is watched as well, because after a failed creation no milestones are
    // ever requested and the wait would not end.
    const state = await this.waitFor(
      ({ userMilestones, userMilestonesGetError, userDetailsCreateError }) =>
        !!(userMilestones || userMilestonesGetError || userDetailsCreateError),
    );
    if (!state) {
      return;
    }
    const { userMilestones, userMilestonesGetErrorCode, userDetailsCreateErrorCode } = state;
    if (userMilestones) {
      // The order of the milestones list is the order of the questions. If occupationDeclared is
      // the only one unmet, it is found and leads to OnboardingComplianceEmploymentStatusPage; if
      // all are met, find gives undefined and the customer can be created.
      const next = milestones.find((milestone) => !userMilestones[milestone]);
      await this.openMilestone(next, way);
    } else {
      await this.turnBack(userMilestonesGetErrorCode || userDetailsCreateErrorCode, way.leave);
    }
  }

  /** Another try helps neither an application that has expired nor an app that is too old. */
  private async turnBack(errorCode: string | null, leave: Leave): Promise<void> {
    // These two codes have their own ending and pass over `leave`; any other code, and null, goes
    // through it.
    if (errorCode === FeatureErrorCode.OnboardingUserDetailsExpired) {
      await this.resetSignUpService.endExpired();
    } else if (errorCode === FeatureErrorCode.OnboardingVersionOutdated) {
      await this.routingService.navigateBackward();
      await this.displayOnboardingForcedUpgradeDialog();
    } else {
      await leave();
    }
  }

  private async openMilestone(milestone: OnboardingMilestone | undefined, way: Way): Promise<void> {
    if (!milestone) {
      await this.open(PageKey.OnboardingCreateCustomerPage, way);
    } else if (identityMilestones.includes(milestone)) {
      await this.openIdentityPage(way);
    } else {
      await this.open(milestoneToPageMap[milestone], way);
    }
  }

  /** The identity service remembers how far a person came, also on another day. */
  private async openIdentityPage(way: Way): Promise<void> {
    // Has to be read before the dispatch, as the answer may change lastStatus. It keeps the flow
    // from going round in circles: a first PASS hydrates and asks for milestones again, and if
    // these still name an identity step, PASS is already known and the citizenship page opens
    // instead of another hydration.
    const wasTaken = this.identity().lastStatus === IdvStatus.PASS;
    this.store.dispatch(IdentityVerificationActions.getProcessStatus());
    // As with the onboarding state, a loaded flag or error from an earlier request would satisfy
    // this at once, so the reducer has to clear both when the new request starts.
    const known = await this.firstOf(
      identityVerificationSlice.selectIdentityVerificationState,
      ({ getProcessStatusLoaded, getProcessStatusError }) =>
        getProcessStatusLoaded || !!getProcessStatusError,
    );
    if (!known) {
      return;
    }
    // Checked before the status, since after a failed request lastStatus says nothing new.
    if (known.getProcessStatusError) {
      await way.leave();
      return;
    }
    switch (known.lastStatus) {
      case IdvStatus.FAIL:
        await this.open(PageKey.IdentityVerificationCheckFailurePage, way, {
          errorType: 'idCheckError',
        });
        break;
      case IdvStatus.PASS:
        // The bank may not have heard of it yet. If it has, and asks all the same, the questions go on.
        await (wasTaken
          ? this.open(PageKey.OnboardingComplianceCitizenshipPage, way)
          : this.hydrate(way));
        break;
      case IdvStatus.RESUMABLE:
        await this.open(PageKey.IdentityVerificationLoaderPage, way);
        break;
      // For any other status, or none, what the person has entered in the app decides: with
      // personal details and address complete the check can go on, otherwise it begins with the
      // first page.
      default:
        await this.open(
          this.identityGiven()
            ? PageKey.IdentityVerificationLoaderPage
            : PageKey.IdentityVerificationAboutYouPage,
          way,
        );
    }
  }

  /**
   * The one way to the next page, so that routeAsRoot is not forgotten in a branch. Without it in
   * the Way the value is undefined and left to the routing service.
   */
  private open(page: PageKey, { routeAsRoot }: Way, state?: NavigationState): Promise<boolean> {
    return this.routingService.navigateForward(page, { routeAsRoot, routeOptions: { state } });
  }

  private async displayOnboardingForcedUpgradeDialog(): Promise<void> {
    // The handler is made for the app at hand from its metadata; links it creates are opened
    // through the injected openWebPage, whose promise nobody waits for.
    const openStore = appStoreButtonClickHandler(this.appMetadataService, {
      createLink: (url) => void this.openWebPage(url),
    });
    await this.dialogService.show(
      {
        title: 'To continue signing up your app needs an update',
        message:
          "Update the Moravel app in the app store. If you've started signing up, your progress is saved.",
        type: 'info',
        icon: 'refresh',
        withButtons: true,
        // A role keeps the dialog open.
        buttons: [{ text: 'OK, go to app store', role: 'store', handler: openStore }],
      },
      {},
      { backdropDismiss: false },
    );
  }

  private async showLoading(): Promise<void> {
    // A run can come here twice, as when an update leads to the identity step and that to a
    // hydration. The check keeps it from navigating to the loading page again.
    if (!this.routingService.loadingPageShown) {
      await this.routingService.navigateToLoading();
    }
  }

  private waitFor(predicate: (state: OnboardingOrchestratorState) => boolean) {
    return this.firstOf(onboardingOrchestratorSlice.selectOnboardingOrchestratorState, predicate);
  }

  /** Nothing when the session ends first: nobody is left to be led on. */
  private firstOf<State>(
    selector: (state: object) => State,
    predicate: (state: State) => boolean,
  ): Promise<State | null> {
    const ended$ = this.actions$.pipe(ofType(AuthActions.logout, AppActions.resetState));
    // select gives the current state on subscribing, so an answer that is already there is not
    // missed. When ended$ fires first, the stream completes without a value; firstValueFrom would
    // then reject, but defaultValue makes it resolve to null, which the callers test for.
    return firstValueFrom(this.store.select(selector).pipe(filter(predicate), takeUntil(ended$)), {
      defaultValue: null,
    });
  }
}
