import { DOCUMENT, inject } from '@angular/core';
import { App } from '@capacitor/app';
import { ScreenOrientation } from '@capacitor/screen-orientation';
import { Platform } from '@ionic/angular/platform';
import { first } from 'rxjs';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { BackButtonPriority } from '../../core/overlays/back-button-priority';
import { RoutingService } from '../../core/routing/routing.service';
import { FileCleanupService } from '../../core/storage/file-cleanup.service';
import { A11yService } from '../../device/a11y.service';
import { SplashScreenService } from '../../device/splash-screen.service';
import { TealiumService } from '../../device/tealium.service';
import { StatusBarService } from '../../design-system/foundation/theme/status-bar.service';

/** The first steps of the start on a phone; a browser does not load them. */
export const phoneSteps: (() => unknown)[] = [
  // The start screen of index.html goes on where the phone's own one ends.
  () => inject(SplashScreenService).hide(),
  // Each request tells the bank the version of the app.
  () => inject(AppMetadataService).loadDevice(),
  () => inject(StatusBarService).initSubscribers(),
  () => inject(A11yService).initialize(),
  goBackWithDeviceButton,
  lockPortrait,
  cleanUpFiles,
  startTagManager,
  endLastChat,
];

/** A feature flag may name further files. */
function cleanUpFiles(): void {
  const fileCleanupService = inject(FileCleanupService);
  inject(FeatureFlagService)
    .environmentFeatureFlagsInitialised$.pipe(first(Boolean))
    .subscribe(() => void fileCleanupService.initialize());
}

function startTagManager(): void {
  const tealiumService = inject(TealiumService);
  inject(FeatureFlagService)
    .environmentFeatureFlagsInitialised$.pipe(first(Boolean))
    .subscribe(() => void tealiumService.initialize());
}

/** The messenger keeps its customer while the app is closed, and would show their messages before a log-in. */
async function endLastChat(): Promise<void> {
  const { Intercom } = await import('../../device/intercom');
  // Where there is no messenger there are no messages.
  await Intercom.logout().catch(() => undefined);
}

/** Android's back button; on the last page it puts the app into the background, as other apps do. */
async function goBackWithDeviceButton(): Promise<void> {
  const routingService = inject(RoutingService);
  const platform = inject(Platform);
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
    await ScreenOrientation.lock({ orientation: 'portrait' });
  }
}
