import { DOCUMENT, ErrorHandler, inject, Injector, runInInjectionContext } from '@angular/core';
import { NavigationError, Router } from '@angular/router';
import { Capacitor } from '@capacitor/core';
import { Store } from '@ngrx/store';
import {
  catchError,
  delay,
  EMPTY,
  filter,
  first,
  fromEvent,
  startWith,
  switchMap,
  timer,
} from 'rxjs';
import { environment } from '../../core/config/environment';
import { CmsActions } from '../../core/content/cms.actions';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { DialogService } from '../../core/overlays/dialog.service';
import { GENERIC_DIALOG } from '../../core/overlays/overlay-components';
import { OverlayControllers } from '../../core/overlays/overlay-controllers';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { SessionManagerService } from '../../core/session/session-manager.service';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { appUnavailableSlice } from '../../core/store/app-unavailable.slice';
import { HealthActions, healthCheckSlice } from '../../core/store/health-check.slice';
import { AkamaiBMP } from '../../device/akamai-bmp.service';
import { NetworkService } from '../../device/network.service';
import { SplashScreenService } from '../../device/splash-screen.service';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { UpgradePromptsService } from '../../features/upgrade/upgrade-prompts.service';
import { openedWith } from '../landing/opened-with';

/** Milliseconds until the bank is asked again whether it is there, and by which each further pause is longer. */
const healthCheckPause = 5000;

/**
 * The second half of the start, when the first page is there. A step that fails is reported and holds up
 * no other. All of it loads with the first screen: a step that is more than a few lines, or needs a
 * library, imports it when it runs. What only phones need is in phone-start-up.ts.
 */
const steps: (() => unknown)[] = [
  () => inject(Store).dispatch(HealthActions.getHealth()),
  () => void inject(FeatureFlagService).initialiseEnvironmentFeatureFlags().subscribe(),
  () => inject(SplashScreenService).setWindowHeight(),
  () => inject(ClientLogErrorsService).enableMessageSending(),
  () => inject(UpgradePromptsService).checkVersion(),
  () => inject(SessionManagerService).initialize(),
  startTracking,
  () => inject(Store).dispatch(CmsActions.initializeCmsData()),
  showWhenUnavailable,
  repeatHealthCheck,
  () => inject(NetworkService).watch(),
  () => inject(AkamaiBMP).initialize(environment.api),
  loadDialogsAhead,
  loadLogInAhead,
  tellOfMissingPages,
  followLinks,
];

export async function startDeviceServices(firstPage: Promise<unknown>): Promise<void> {
  const injector = inject(Injector);
  if (Capacitor.isNativePlatform()) {
    await take((await import('./phone-start-up')).phoneSteps, injector);
  }
  await firstPage;
  await take(steps, injector);
}

async function take(steps: (() => unknown)[], injector: Injector): Promise<void> {
  for (const step of steps) {
    try {
      await runInInjectionContext(injector, step);
    } catch (error) {
      injector.get(ErrorHandler).handleError(error);
    }
  }
}

async function followLinks(): Promise<void> {
  if (openedWith === '/' && !Capacitor.isNativePlatform()) {
    return; // In a browser only the page's own address can be a link.
  }
  const injector = inject(Injector);
  const { DeeplinkService } = await import('../links/deeplink.service');
  await injector.get(DeeplinkService).initialize(openedWith);
  if (Capacitor.isNativePlatform()) {
    const { followPushTaps } = await import('../links/push-taps');
    await runInInjectionContext(injector, followPushTaps);
  }
}

/** Soon after the first tap: the first dialog may have to say that there is no connection any more. */
function loadDialogsAhead(): void {
  const overlayControllers = inject(OverlayControllers);
  const loadGenericDialog = inject(GENERIC_DIALOG);
  fromEvent(inject(DOCUMENT), 'click', { capture: true })
    .pipe(first(), delay(500))
    .subscribe(() => void Promise.allSettled([overlayControllers.popovers(), loadGenericDialog()]));
}

/** While the customer types who they are, the next steps arrive: a tap then waits for nobody but the bank. */
function loadLogInAhead(): void {
  const router = inject(Router);
  router.events
    .pipe(
      startWith(null),
      first(() => router.url.includes('login')),
      delay(500),
      switchMap(() => import('../home/fetch-log-in-pages')),
      switchMap((m) => m.fetchLogInPages(router.config)),
      catchError(() => EMPTY), // the tap asks for them again
    )
    .subscribe();
}

/** In a browser a page is a file of its own, which may not arrive. Without a word the tap would do nothing. */
function tellOfMissingPages(): void {
  const dialogService = inject(DialogService);
  inject(Router)
    .events.pipe(filter((event) => event instanceof NavigationError))
    .subscribe(() => void dialogService.show(DefaultErrorDialog));
}

/** The bank can switch off log-ins at any time. */
function showWhenUnavailable(): void {
  const routingService = inject(RoutingService);
  const whereabouts = inject(WhereaboutsService);
  const open = () =>
    routingService.navigateForward(PageKey.AppUnavailablePage, { routeAsRoot: true });
  inject(Store)
    .select(appUnavailableSlice.selectReason)
    .pipe(filter(Boolean))
    .subscribe(async () => {
      // The outcome of what is on its way comes first, and the page that tells it.
      const isAwaited = routingService.loadingPageShown && routingService.isAboveTabs();
      if (isAwaited || !(await open())) {
        await whereabouts.atRest();
        await open();
      }
    });
}

/** Log-in and sign-up wait for the first health check that succeeds, so there has to be one. */
function repeatHealthCheck(): void {
  const store = inject(Store);
  store
    .select(healthCheckSlice.selectHealthGetError)
    .pipe(
      filter(Boolean),
      switchMap((_, failures) => timer((failures + 1) * healthCheckPause)),
    )
    .subscribe(() => store.dispatch(HealthActions.getHealth()));
}

/** Nothing waits for it: an outside service may be slow to start. */
function startTracking(): void {
  const trackingService = inject(TrackingService);
  inject(Store)
    .select(clientStorageSelectors.selectStorageGotten)
    .pipe(first(Boolean))
    .subscribe(() => void trackingService.initialize());
}
