import { DOCUMENT, ErrorHandler, inject, Injector, runInInjectionContext } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Platform } from '@ionic/angular/platform';
import { Store } from '@ngrx/store';
import { filter, first, switchMap, timer } from 'rxjs';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { environment } from '../../core/config/environment';
import { CmsActions } from '../../core/content/cms.actions';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { BackButtonPriority } from '../../core/overlays/back-button-priority';
import { GENERIC_DIALOG } from '../../core/overlays/overlay-components';
import { OverlayControllers } from '../../core/overlays/overlay-controllers';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { SessionManagerService } from '../../core/session/session-manager.service';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { FileCleanupService } from '../../core/storage/file-cleanup.service';
import { appUnavailableSlice } from '../../core/store/app-unavailable.slice';
import { HealthActions, healthCheckSlice } from '../../core/store/health-check.slice';
import { StatusBarService } from '../../design-system/foundation/theme/status-bar.service';
import { A11yService } from '../../device/a11y.service';
import { AkamaiBMP } from '../../device/akamai-bmp.service';
import { NetworkService } from '../../device/network.service';
import { SplashScreenService } from '../../device/splash-screen.service';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { UpgradePromptsService } from '../../features/upgrade/public-api';

/** Milliseconds until the bank is asked again whether it is there. */
const healthCheckPause = 5000;

/**
 * The second half of the start, while the landing page plays. A step that fails is reported and holds up
 * no other. All of it loads with the first screen: a step that is more than a few lines, or needs a
 * library, imports it when it runs.
 */
const steps: (() => unknown)[] = [
  // The start screen of index.html goes on where the phone's own one ends.
  () => inject(SplashScreenService).hide(),
  () => inject(SplashScreenService).setWindowHeight(),
  () => inject(StatusBarService).initSubscribers(),
  () => inject(AppMetadataService).loadDevice(),
  () => inject(ClientLogErrorsService).enableMessageSending(),
  () => inject(UpgradePromptsService).checkVersion(),
  () => inject(SessionManagerService).initialize(),
  startTracking,
  () => inject(Store).dispatch(CmsActions.initializeCmsData()),
  showWhenUnavailable,
  repeatHealthCheck,
  () => inject(NetworkService).watch(),
  () => inject(A11yService).initialize(),
  goBackWithDeviceButton,
  lockPortrait,
  () => inject(AkamaiBMP).initialize(environment.api),
  () => inject(FileCleanupService).initialize(),
  loadDialogsAhead,
];

export async function startDeviceServices(): Promise<void> {
  const injector = inject(Injector);
  const errorHandler = inject(ErrorHandler);
  for (const step of steps) {
    try {
      await runInInjectionContext(injector, step);
    } catch (error) {
      errorHandler.handleError(error);
    }
  }
}

/** So that the first dialog does not keep the customer waiting, when the start is long over. */
function loadDialogsAhead(): void {
  const overlayControllers = inject(OverlayControllers);
  const loadGenericDialog = inject(GENERIC_DIALOG);
  setTimeout(async () => {
    await Promise.allSettled([overlayControllers.popovers(), loadGenericDialog()]);
  }, 8000);
}

/** The bank can switch off log-ins at any time. */
function showWhenUnavailable(): void {
  const routingService = inject(RoutingService);
  inject(Store)
    .select(appUnavailableSlice.selectReason)
    .pipe(filter(Boolean))
    .subscribe(
      () => void routingService.navigateForward(PageKey.AppUnavailablePage, { routeAsRoot: true }),
    );
}

/** Log-in and sign-up wait for the first health check that succeeds, so there has to be one. */
function repeatHealthCheck(): void {
  const store = inject(Store);
  store
    .select(healthCheckSlice.selectHealthGetError)
    .pipe(
      filter(Boolean),
      switchMap(() => timer(healthCheckPause)),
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

/** Android's back button; on the last page it puts the app into the background, as other apps do. */
async function goBackWithDeviceButton(): Promise<void> {
  const routingService = inject(RoutingService);
  const platform = inject(Platform);
  if (!Capacitor.isNativePlatform()) {
    return;
  }
  const { App } = await import('@capacitor/app');
  // Without a listener the web view goes back by itself, behind the app's own stack.
  await App.addListener('backButton', () => undefined);
  platform.backButton.subscribeWithPriority(BackButtonPriority.Default, async () => {
    if (!(await routingService.navigateBackward())) {
      await App.minimizeApp();
    }
  });
}

async function lockPortrait(): Promise<void> {
  const { isAndroidNative } = inject(AppMetadataService).metadata;
  const window = inject(DOCUMENT).defaultView!;
  const isPhone = Math.min(window.screen.width, window.screen.height) < 600;
  if (isAndroidNative && isPhone) {
    const { ScreenOrientation } = await import('@capacitor/screen-orientation');
    await ScreenOrientation.lock({ orientation: 'portrait' });
  }
}
