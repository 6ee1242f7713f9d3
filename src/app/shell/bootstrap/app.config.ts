import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { ApplicationConfig, provideBrowserGlobalErrorListeners } from '@angular/core';
import { provideRouter, RouteReuseStrategy, withComponentInputBinding } from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { httpRequestInterceptor } from '../../core/api/http-request.interceptor';
import { GENERIC_DIALOG, IN_APP_LOADER } from '../../core/overlays/overlay-components';
import { coreEffects, coreReducers } from '../../core/store/core-state';
import { akamaiSensorInterceptor } from '../../device/akamai-sensor.interceptor';
import { getResetStateReducer } from './reset.meta-reducer';
import { rootRoutes } from './root.routes';

export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    provideIonicAngular({
      mode: 'ios',
      animated: !matchMedia('(prefers-reduced-motion: reduce)').matches,
      useSetInputAPI: true,
      // It would go back behind the app's own navigation stack.
      swipeBackEnabled: false,
    }),
    provideRouter(rootRoutes, withComponentInputBinding()),
    provideHttpClient(withInterceptors([httpRequestInterceptor, akamaiSensorInterceptor])),
    // A feature brings its slices with its routes: what stands here delays the first screen.
    provideStore(coreReducers, { metaReducers: [getResetStateReducer] }),
    provideEffects(coreEffects),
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
