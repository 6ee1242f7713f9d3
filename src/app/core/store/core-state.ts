import { CmsEffects } from '../content/cms.effects';
import { CountriesEffects } from '../content/countries.effects';
import { countriesSlice } from '../content/countries.slice';
import { ClientStorageEffects } from '../storage/client-storage.effects';
import { clientStorageSlice } from '../storage/client-storage.slice';
import { appUnavailableSlice } from './app-unavailable.slice';
import { authSlice } from './auth.slice';
import { deeplinkSlice } from './deeplink.slice';
import { HealthCheckEffects } from './health-check.effects';
import { healthCheckSlice } from './health-check.slice';
import { httpInterceptorSlice } from './http-interceptor.slice';
import { routeSlice } from './route.slice';
import { tokensSlice } from './tokens.slice';
import { UiEffects } from './ui.effects';
import { uiSlice } from './ui.slice';

/** The core's slices and effects, for the root store. */
export const coreReducers = {
  [appUnavailableSlice.name]: appUnavailableSlice.reducer,
  [authSlice.name]: authSlice.reducer,
  [clientStorageSlice.name]: clientStorageSlice.reducer,
  [countriesSlice.name]: countriesSlice.reducer,
  [deeplinkSlice.name]: deeplinkSlice.reducer,
  [healthCheckSlice.name]: healthCheckSlice.reducer,
  [httpInterceptorSlice.name]: httpInterceptorSlice.reducer,
  [routeSlice.name]: routeSlice.reducer,
  [tokensSlice.name]: tokensSlice.reducer,
  [uiSlice.name]: uiSlice.reducer,
};

export const coreEffects = [
  ClientStorageEffects,
  CmsEffects,
  CountriesEffects,
  HealthCheckEffects,
  UiEffects,
];
