/*
 * Turns messages from the identity service into analytics events and into steps of the app.
 * Tracking messages are looked up in two tables, one for each analytics service, while the results
 * gathered so far are kept in a field and sent along. Redirect messages open a link, offer a call
 * or end the check, and the event name then decides how much of the sign-up is forgotten. The
 * gathered results live as long as the service instance, so a new loader page starts with none.
 */
import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { OPEN_WEB_PAGE } from '../../../core/overlays/open-web-page';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { AuthActions } from '../../../core/store/auth.actions';
import { TokensActions } from '../../../core/store/tokens.slice';
import { TealiumService } from '../../../device/tealium.service';
import {
  AnalyticsEventType,
  TrackingContentId,
  TrackingEventName,
} from '../../../device/telemetry/analytics-names';
import {
  onboardingEvent,
  TealiumCustomerBlockedFlag,
  TealiumKycCompleteFlag,
  TealiumOnboardingPageName,
} from '../../../device/telemetry/onboarding-data-layer';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ResetSignUpService } from '../../../data/onboarding/reset-sign-up.service';
import {
  IdvRedirect,
  IdvTrack,
  MoravelIdvOnRedirectType,
  MoravelIdvRedirectEvent,
  MoravelIdvTrackingEventIds,
} from '../../../data/identity-verification/idv-messages';
import { CallUsService } from '../../settings/public-widgets';

const { IdentityReviewPage, TaxDetailsPage } = TealiumOnboardingPageName;
/**
 * The three KYC outcomes share a page name and a key and differ only in the flag's value.
 */
const kycEvent = (flag: string) => onboardingEvent(IdentityReviewPage, { kyc_complete_flag: flag });

/** What analytics hears of an outcome. */
const eventNames: Partial<Record<MoravelIdvTrackingEventIds, TrackingEventName>> = {
  [MoravelIdvTrackingEventIds.UNABLE_TO_JOIN_FRAUD]: TrackingEventName.FraudFail,
  [MoravelIdvTrackingEventIds.DVS_UNAVAILABLE]: TrackingEventName.DvsUnavailable,
  [MoravelIdvTrackingEventIds.ID_LIMIT_REACHED]: TrackingEventName.MaxAttemptsFail,
  [MoravelIdvTrackingEventIds.KYC_PASSED]: TrackingEventName.IdvSuccess,
  [MoravelIdvTrackingEventIds.UNABLE_TO_JOIN_VEVO]: TrackingEventName.UnableToJoinVevo,
  [MoravelIdvTrackingEventIds.ID_VERIFICATION_FAILED]: TrackingEventName.IdVerificationFail,
};
/**
 * Has fewer entries than eventNames: UNABLE_TO_JOIN_VEVO and ID_VERIFICATION_FAILED have a
 * tracking name but no data layer event. The objects are built once for the whole module, so track
 * copies them and must not change them.
 */
const dataLayerEvents = {
  [MoravelIdvTrackingEventIds.UNABLE_TO_JOIN_FRAUD]: onboardingEvent(TaxDetailsPage, {
    edb_customer_blocked_flag: TealiumCustomerBlockedFlag.Reject,
  }),
  [MoravelIdvTrackingEventIds.DVS_UNAVAILABLE]: kycEvent(TealiumKycCompleteFlag.DvsUnavailable),
  [MoravelIdvTrackingEventIds.ID_LIMIT_REACHED]: kycEvent(TealiumKycCompleteFlag.Reject),
  [MoravelIdvTrackingEventIds.KYC_PASSED]: kycEvent(TealiumKycCompleteFlag.Accept),
};

/** Does what the page of the identity service asks of the app. The page with its frame provides it. */
@Injectable()
export class IdvEventsService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly resetSignUpService = inject(ResetSignUpService);
  private readonly callUsService = inject(CallUsService);
  private readonly trackingService = inject(TrackingService);
  private readonly tealiumService = inject(TealiumService);
  private readonly openWebPage = inject(OPEN_WEB_PAGE);

  /** Each event tells the earlier results of the check, too. */
  private dataLayer: Record<string, unknown> = {};

  /**
   * The two lookups are independent. KYC_PASSED is found in both tables and sent twice, once to
   * each service; ID_VERIFICATION_FAILED is sent once, and an event in neither table is dropped
   * without an error.
   */
  track({ eventId, data }: IdvTrack): void {
    // A loaded page is a page view, not an outcome, so it skips both tables and leaves the
    // gathered results alone. A missing page name is sent as an empty one.
    if (eventId === MoravelIdvTrackingEventIds.CUSTOM_PAGE_LOADED) {
      this.trackingService.trackNamedEvent(AnalyticsEventType.pageView, data?.pageName ?? '');
      return;
    }
    if (eventId in dataLayerEvents) {
      const event = dataLayerEvents[eventId as keyof typeof dataLayerEvents];
      // Newer values win, and older keys stay: with { a: 1, b: 2 } held and { b: 3 } arriving, {
      // a: 1, b: 3 } goes out. A new object is made each time, so events sent earlier keep their
      // own content.
      this.dataLayer = { ...this.dataLayer, ...event.dataLayer };
      this.tealiumService.track({ ...event, dataLayer: this.dataLayer });
    }
    // The table is partial, so the name can be undefined; the check below keeps such events from
    // being sent.
    const name = eventNames[eventId];
    if (name) {
      void this.trackingService.trackEvent(name, { contentId: TrackingContentId.Onboarding });
    }
  }

  /**
   * Only a page redirect uses the event name and only an external link uses the address. A type
   * without a case does nothing.
   */
  redirect({ type, eventName, url }: IdvRedirect): void {
    switch (type) {
      case MoravelIdvOnRedirectType.PAGE_REDIRECT:
        this.leave(eventName);
        break;
      case MoravelIdvOnRedirectType.EXTERNAL_LINK:
        // A link message without an address is ignored, and the person stays in the check.
        if (url) {
          this.openWebPage(url);
        }
        break;
      case MoravelIdvOnRedirectType.CALL_US:
        void this.callUsService.openActionSheet();
        break;
    }
  }

  /**
   * Sorts the ways out by how final they are: fraud forgets the progress and leaves a mark on the
   * device, a foreign passport or too many attempts only forgets the progress, and the rest keeps
   * it.
   */
  private leave(eventName?: MoravelIdvRedirectEvent): void {
    switch (eventName) {
      case MoravelIdvRedirectEvent.UNABLE_TO_JOIN_FRAUD:
        void this.resetSignUpService.forgetProgress();
        // Written after the device has forgotten all else.
        this.store.dispatch(
          ClientStorageActions.setClientStorageItems({
            payload: { onboardingBlocked: PageKey.OnboardingBlockedPage },
          }),
        );
        break;
      case MoravelIdvRedirectEvent.UNABLE_TO_JOIN_FOREIGN_PASSPORT:
      case MoravelIdvRedirectEvent.ID_LIMIT_REACHED:
        // Unlike the fraud case, no onboardingBlocked entry is written here.
        void this.resetSignUpService.forgetProgress();
        break;
      // Also taken when the message carries no event name at all, so an unknown reason never wipes
      // the sign-up.
      default:
        // The registers don't answer: the person can go on another day.
        this.store.dispatch(AuthActions.resetAuthState());
        this.store.dispatch(TokensActions.clearTokens());
        // Auth state and tokens are cleared before this, so the welcome page opens without the old
        // login. As the new root, it leaves no way back into the check.
        void this.routingService.navigateForward(PageKey.OnboardingWelcomeBackPage, {
          routeAsRoot: true,
        });
    }
  }
}
