/*
 * Wires the app together: routing, Ionic, HTTP, the store, and a set of tokens through which core
 * code reaches dialogs and features. Most of those tokens hold a function that imports its code
 * when called, which keeps that code out of the first download and spares core a static import of
 * it. Where a service is needed as well, a factory captures the injector first, because inject()
 * no longer works once an import has been awaited.
 */
import { LocationStrategy } from '@angular/common';
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import {
  ApplicationConfig,
  inject,
  Injector,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { REMOVE_STYLES_ON_COMPONENT_DESTROY } from '@angular/platform-browser';
import {
  provideRouter,
  RouteReuseStrategy,
  withComponentInputBinding,
  withDisabledInitialNavigation,
} from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { httpRequestInterceptor } from '../../core/api/http-request.interceptor';
import { MODAL_PAGES } from '../../core/overlays/modal-pages';
import { OPEN_WEB_PAGE } from '../../core/overlays/open-web-page';
import {
  GENERIC_DIALOG,
  IN_APP_LOADER,
  STEP_UP_DIALOG,
} from '../../core/overlays/overlay-components';
import { BrowserBackStrategy } from '../../core/routing/browser-back';
import { pageTransition } from '../../core/routing/page-transitions';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { coreEffects, coreReducers } from '../../core/store/core-state';
import { akamaiSensorInterceptor } from '../../device/akamai-sensor.interceptor';
import { SEND_MONEY, type SendMoneyStart } from '../../data/payments/send-money-start';
import { combineSlices } from './combine-slices';
import { ForgetfulStore } from './forgetful-store';
import { provideIonic } from './provide-ionic';
import { getResetStateReducer } from './reset.meta-reducer';
import { rootRoutes } from './root.routes';
import { wipeSecrets } from './wipe-secrets.meta-reducer';

/**
 * Order matters in places. ForgetfulStore has to follow provideStore, since the last provider of a
 * token wins. The first interceptor sees a request first and its response last, and wipeSecrets,
 * as the first meta-reducer, wraps the other. matchMedia is asked once, when this module loads, so
 * a later change of the motion setting has no effect until the app is loaded anew.
 */
export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    // Each style that comes or goes has the browser match all of them anew, while a page opens.
    { provide: REMOVE_STYLES_ON_COMPONENT_DESTROY, useValue: false },
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    { provide: LocationStrategy, useClass: BrowserBackStrategy },
    provideIonic({
      mode: 'ios',
      animated: !matchMedia('(prefers-reduced-motion: reduce)').matches,
      navAnimation: pageTransition(),
      useSetInputAPI: true,
      // It would go back behind the app's own navigation stack.
      swipeBackEnabled: false,
    }),
    // main.ts opens the first page.
    provideRouter(rootRoutes, withComponentInputBinding(), withDisabledInitialNavigation()),
    provideHttpClient(withInterceptors([httpRequestInterceptor, akamaiSensorInterceptor])),
    // A feature brings its slices with its routes: what stands here delays the first screen.
    provideStore(coreReducers, {
      metaReducers: [wipeSecrets, getResetStateReducer],
      reducerFactory: combineSlices,
    }),
    { provide: Store, useClass: ForgetfulStore },
    provideEffects(coreEffects),
    {
      provide: GENERIC_DIALOG,
      // The value is the function itself, so nothing is imported until somebody calls it. Further
      // calls get the module that is already loaded.
      useValue: () =>
        import('../../design-system/foundation/dialog/generic-dialog.component').then(
          (m) => m.GenericDialogComponent,
        ),
    },
    {
      provide: MODAL_PAGES,
      useValue: () => import('../home/modal-pages').then((m) => m.ModalPages),
    },
    {
      provide: SEND_MONEY,
      useFactory: (): SendMoneyStart => {
        const injector = inject(Injector);
        const whereabouts = inject(WhereaboutsService);
        // The service's class is known only after the import, so it is looked up then, through the
        // injector captured above.
        const flow = () =>
          import('../../features/send-money/state/send-money-navigation.service').then((m) =>
            injector.get(m.SendMoneyNavigationService),
          );
        return {
          startSendMoney: async (options) => {
            // Has to be noted before the await: taken afterwards, it would describe where the
            // customer is by then, not where they tapped.
            const isStillHere = whereabouts.note();
            const sendMoney = await flow();
            // If the customer has moved on while the code was loading, the flow does not open over
            // their new page. The promise then resolves with nothing done.
            if (isStillHere()) {
              await sendMoney.startSendMoney(options);
            }
          },
          repeatTransaction: async (repeated) => (await flow()).repeatTransaction(repeated),
        };
      },
    },
    {
      provide: STEP_UP_DIALOG,
      // The factory runs in an injection context, but the function that it returns is called
      // later, outside of it. Hence the injector is fetched here and handed on.
      useFactory: () => {
        const injector = inject(Injector);
        return () =>
          import('../../features/send-money/security-code/load-step-up-dialog').then((m) =>
            m.loadStepUpDialog(injector),
          );
      },
    },
    {
      provide: OPEN_WEB_PAGE,
      useFactory: () => {
        const injector = inject(Injector);
        return async (url: string) => {
          const { InAppBrowserService } =
            await import('../../design-system/foundation/links/in-app-browser.service');
          // The promise resolves once createLink has been called; what that returns is not
          // awaited.
          injector.get(InAppBrowserService).createLink(url);
        };
      },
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
