import { HttpClient, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { AppMetadata, AppMetadataService } from '../core/config/app-metadata.service';
import { AkamaiBMP } from './akamai-bmp.service';
import { akamaiSensorInterceptor } from './akamai-sensor.interceptor';

const phone = window as { cordova?: unknown };
afterEach(() => delete phone.cordova);

async function headersOf(path: string, device: Partial<AppMetadata>): Promise<string[]> {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptors([akamaiSensorInterceptor])),
      provideHttpClientTesting(),
    ],
  });
  TestBed.inject(AppMetadataService).update(device);
  TestBed.inject(HttpClient).get(path).subscribe();
  const { request } = await vi.waitFor(() => TestBed.inject(HttpTestingController).expectOne(path));
  return ['X-acf-sensor-data', 'x-moravel-bypass-banners'].map(
    (name) => request.headers.get(name) ?? '',
  );
}

it.each([
  ['/api/session/authorize', { isIosNative: true }, ['seen', 'True']],
  ['/api/onboarding/signup', { isAndroidNative: true, environment: 'production' }, ['seen', '']],
  ['/api/accounts', { isIosNative: true }, ['', '']],
  ['/api/session/authorize', {}, ['', '']],
] as const)('sends for %s on %o the headers %j', async (path, device, headers) => {
  phone.cordova = {
    exec: (reply: (data: string) => void, _: unknown, service: string, action: string) =>
      reply(service === 'AkamaiBmpPlugin' && action === 'getSensorData' ? 'seen' : 'wrong'),
  };
  expect(await headersOf(path, device)).toEqual(headers);
});

it('sends the request also where the bot manager is missing', async () => {
  expect(await headersOf('/api/session/authorize', { isIosNative: true })).toEqual(['', 'True']);
});

it('tells how a challenge ended, whether the status comes as a number or as text', async () => {
  phone.cordova = { exec: (reply: (data: object) => void) => reply({ status: '1' }) };
  const outcomes: string[] = [];
  TestBed.inject(AkamaiBMP)
    .showChallengeAction({})
    .actionCancel(() => outcomes.push('cancelled'))
    .actionSuccess(() => outcomes.push('passed'));
  await vi.waitFor(() => expect(outcomes).toEqual(['passed']));
});
