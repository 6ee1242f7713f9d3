import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, map, Subscription } from 'rxjs';
import { AppLogger } from '../../core/config/app-logger.service';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { environmentHelpers } from '../../core/config/environment-helpers';
import { AnalyticsParameterKey } from '../../core/model/analytics';
import { DialogService } from '../../core/overlays/dialog.service';
import { ModalService } from '../../core/overlays/modal.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { UiActions } from '../../core/store/ui.slice';
import { AnalyticsCategory, AnalyticsEventType, TrackingEventName } from './analytics-names';
import { AppsflyerService } from './appsflyer.service';
import type { EventParameters } from './event-parameters';
import { FirebaseAnalyticsService } from './firebase-analytics.service';
import { withoutTypedNumbers } from './typed-text';

/** What was used, the chosen value, and where or why. */
export type AnalyticsParameters = Partial<Record<AnalyticsParameterKey, string | number | boolean>>;

/** The collector cuts longer names. */
const maxNameLength = 40;
const actionTooLong =
  'Action must be <= 40 characters in length to show in GA. Please shortnen the action';
const eventTooLong =
  'Event must be <= 40 characters in length to show in GA. Please shorten the event';

/**
 * The one way to analytics. Screens and modals are reported without a call. Nothing fails towards the
 * caller, and nobody needs to wait. Never put a password, a code, a token or an account into an event: what the
 * customer typed goes through `withoutTypedNumbers` first.
 */
@Service()
export class TrackingService {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly logger = inject(AppLogger);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly appsflyerService = inject(AppsflyerService);
  private readonly firebaseAnalyticsService = inject(FirebaseAnalyticsService);
  private readonly dialogService = inject(DialogService);
  private readonly modalService = inject(ModalService);
  private readonly routingService = inject(RoutingService);

  private serviceAvailable = false;
  private subscriptions = new Subscription();

  /** Called once, when client storage has been read. What is tracked earlier is dropped. */
  async initialize(): Promise<void> {
    await this.appsflyerService.initialize();
    this.serviceAvailable = true;
    await this.setUsername('UKN');
    this.initSubscribers();
    this.actions$
      .pipe(ofType(UiActions.logInCounter, UiActions.passkeyLogInCounter))
      .subscribe(({ payload }) => void this.trackLogin(payload));
  }

  initSubscribers(): void {
    this.killSubscription();
    const username$ = this.store.select(
      clientStorageSelectors.selectGetUnsecureClientStorageByKey('username'),
    );
    const modals$ = this.modalService.modalDisplayed$.pipe(
      filter((name) => name !== PageKey.ActionSheetPage),
    );
    const screens$ = this.routingService.routeChanged().pipe(map(({ url }) => withoutQuery(url)));

    this.subscriptions = username$.subscribe((name) => void this.setUsername(name ?? ''));
    this.subscriptions.add(screens$.subscribe((url) => void this.trackView(url)));
    this.subscriptions.add(modals$.subscribe((name) => void this.trackView(name)));
  }

  /** Ends the reports of screens, modals and the user id. */
  killSubscription(): void {
    this.subscriptions.unsubscribe();
  }

  /** An event for the attribution service and the collector. */
  trackEvent(
    name: TrackingEventName,
    params: EventParameters = {},
    { sendAppsFlyer = true, sendFirebase = true } = {},
  ): Promise<void> {
    return this.attempt('trackEvent', async () => {
      if (sendAppsFlyer) {
        await this.appsflyerService.trackEvent(name, params);
      }
      if (sendFirebase) {
        await this.firebaseAnalyticsService.trackEvent(name, params);
      }
    });
  }

  trackAnonymousEvent(
    category: AnalyticsCategory,
    action: string,
    label: string,
    extra = '',
  ): void {
    void this.attempt('trackAnonymousEvent', async () => {
      if (!(await this.isRefused(action, actionTooLong))) {
        await this.firebaseAnalyticsService.trackEventV2(category, action, label, extra);
      }
    });
  }

  /** A button was pressed. The details say where, or what for. */
  trackButton(name: string, details?: string): void {
    this.trackNamedEvent(AnalyticsEventType.buttonClick, name, details);
  }

  trackNamedEvent(event: AnalyticsEventType, name: string, details?: string): void {
    this.trackAnonymousEventV2(event, {
      [AnalyticsParameterKey.Name]: name,
      ...(details && { [AnalyticsParameterKey.Details]: details }),
    });
  }

  trackAnonymousEventV2(name: AnalyticsEventType, params: AnalyticsParameters = {}): void {
    void this.attempt('trackAnonymousEventV2', async () => {
      if (!(await this.isRefused(name, eventTooLong))) {
        await this.firebaseAnalyticsService.trackEventV3(name, params);
      }
    });
  }

  async trackView(screenName: string): Promise<void> {
    if (screenName) {
      await this.attempt('trackView', () =>
        this.firebaseAnalyticsService.trackView(withoutTypedNumbers(screenName)),
      );
    }
  }

  async setUsername(userId: string): Promise<void> {
    if (userId) {
      await this.attempt('setUsername', async () => {
        await this.appsflyerService.setUserId(userId);
        await this.firebaseAnalyticsService.setUserId(userId);
      });
    }
  }

  private async trackLogin(count: number): Promise<void> {
    if (count > 0) {
      await this.trackEvent(count === 1 ? TrackingEventName.FirstLogin : TrackingEventName.Login);
    }
  }

  /** True: a mistake of ours, which only the builds for customers and staff let pass. */
  private async isRefused(name: string, advice: string): Promise<boolean> {
    const { environment } = this.appMetadataService.metadata;
    if (
      name.length <= maxNameLength ||
      environmentHelpers.isProductionOrStaffEnvironment(environment)
    ) {
      return false;
    }
    await this.dialogService.show({ type: 'error', message: `${advice}: ${name}` });
    return true;
  }

  private async attempt(operation: string, call: () => Promise<void>): Promise<void> {
    if (!this.serviceAvailable) {
      return;
    }
    try {
      await call();
    } catch (error) {
      this.logger.error(`TrackingService.${operation}()`, error);
    }
  }
}

/** A query may hold what a link was sent with. The loading page carries one in its path. */
function withoutQuery(url: string): string {
  return url.replace(/(\?|%3F).*/i, '');
}
