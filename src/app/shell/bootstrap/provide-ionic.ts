/*
 * Registers one config under Ionic's token and, in an app initializer, marks the root element and
 * hands the same object to Ionic's core, so that Angular's side and the web components work from
 * the same settings.
 */
import {
  EnvironmentProviders,
  makeEnvironmentProviders,
  provideAppInitializer,
} from '@angular/core';
import { AngularDelegate, ConfigToken, provideComponentInputBinding } from '@ionic/angular/common';
import type { provideIonicAngular } from '@ionic/angular/provide';
import { initialize } from '@ionic/core/components';

/**
 * Read from the signature of a type-only import, which leaves nothing of that function in the
 * bundle.
 */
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
