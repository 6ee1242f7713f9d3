import type { HttpInterceptorFn } from '@angular/common/http';
import { inject, Injector } from '@angular/core';
import { from, switchMap } from 'rxjs';
import { AppMetadataService } from '../core/config/app-metadata.service';
import { environment } from '../core/config/environment';
import { environmentHelpers } from '../core/config/environment-helpers';

const protectedPaths = [
  '/identity',
  '/login-options',
  '/security-question',
  '/welcome',
  '/onboarding',
  '/session',
  '/challenge',
];

/** Milliseconds. Then the request goes without the data: the back end may refuse it, but nobody waits for ever. */
const sensorTimeLimit = 5000;

/** On a phone, requests around login and sign-up carry what the bot manager has seen. */
export const akamaiSensorInterceptor: HttpInterceptorFn = (request, next) => {
  const { isAndroidNative, isIosNative, environment: name } = inject(AppMetadataService).metadata;
  if (
    !(isAndroidNative || isIosNative) ||
    !protectedPaths.some((path) => request.urlWithParams.includes(path))
  ) {
    return next(request);
  }
  const bypass = environment.bypassAkamai && !environmentHelpers.isProductionEnvironment(name);
  return from(getSensorData(inject(Injector))).pipe(
    switchMap((data) =>
      next(
        request.clone({
          setHeaders: {
            ...(data && { 'X-acf-sensor-data': data }),
            ...(bypass && { 'x-moravel-bypass-banners': 'True' }),
          },
        }),
      ),
    ),
  );
};

async function getSensorData(injector: Injector): Promise<string | undefined> {
  const { AkamaiBMP } = await import('./akamai-bmp.service');
  return new Promise((resolve) => {
    injector.get(AkamaiBMP).getSensorData(resolve);
    setTimeout(resolve, sensorTimeLimit);
  });
}
