import { provideHttpClient } from '@angular/common/http';
import { ApplicationConfig, provideBrowserGlobalErrorListeners } from '@angular/core';
import { provideRouter, RouteReuseStrategy, withComponentInputBinding } from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { GENERIC_DIALOG, IN_APP_LOADER } from '../../core/overlays/overlay-components';
import { rootRoutes } from './root.routes';

export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    provideIonicAngular({ mode: 'ios', useSetInputAPI: true, swipeBackEnabled: false }),
    provideRouter(rootRoutes, withComponentInputBinding()),
    provideHttpClient(),
    provideStore(),
    provideEffects(),
    {
      provide: GENERIC_DIALOG,
      useValue: () =>
        import('../../design-system/foundation/dialog/generic-dialog.component').then(
          (m) => m.GenericDialogComponent,
        ),
    },
    {
      provide: IN_APP_LOADER,
      useValue: () =>
        import('../../design-system/foundation/loader/in-app-loader.component').then(
          (m) => m.InAppLoaderComponent,
        ),
    },
  ],
};
