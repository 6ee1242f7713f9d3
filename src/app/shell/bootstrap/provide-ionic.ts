import {
  EnvironmentProviders,
  makeEnvironmentProviders,
  provideAppInitializer,
} from '@angular/core';
import { AngularDelegate, ConfigToken, provideComponentInputBinding } from '@ionic/angular/common';
import type { provideIonicAngular } from '@ionic/angular/provide';
import { initialize } from '@ionic/core/components';
// @ts-expect-error Ionic has no types for its inner files.
import { startKeyboardAssist } from '@ionic/core/components/p-D7-vHX0A.js';

/**
 * `ion-app` asks for this by itself, in four files, one after the other. Named here, all but the first come with
 * the app. After an update of Ionic its name stands in `@ionic/core/components/ion-app.js`.
 */
void startKeyboardAssist;

type IonicConfig = Parameters<typeof provideIonicAngular>[0];

/** Ionic's own `provideIonicAngular` without its overlays, which are a sixth of the app's first file. */
export function provideIonic(config: IonicConfig): EnvironmentProviders {
  return makeEnvironmentProviders([
    { provide: ConfigToken, useValue: config },
    provideAppInitializer(() => {
      document.documentElement.classList.add('ion-ce');
      initialize(config);
    }),
    provideComponentInputBinding(),
    AngularDelegate,
  ]);
}
