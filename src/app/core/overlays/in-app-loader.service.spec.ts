/*
 * Runs the loader service against real Ionic popovers and real timers, once with a short wait and
 * once with a long one.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { InAppLoaderService } from './in-app-loader.service';
import { IN_APP_LOADER } from './overlay-components';

@Component({ template: 'Just a sec...' })
class TestLoaderComponent {}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

it('lies over the page at once, and is seen only when the wait is long', async () => {
  // The service calls this when its timer fires, and the test DOM may lack it.
  HTMLElement.prototype.animate ??= vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: IN_APP_LOADER, useValue: async () => TestLoaderComponent },
    ],
  });
  const service = TestBed.inject(InAppLoaderService);

  const short = await service.show();
  expect(short.classList).not.toContain('overlay-hidden');
  await short.dismiss();
  // Longer than the 300 ms of the service: an opacity still at 0 shows that the dismissal cleared
  // the timer.
  await wait(400);
  expect(short.style.opacity).toBe('0');

  const long = await service.show();
  expect(long.style.opacity).toBe('0');
  await wait(400);
  expect(long.style.opacity).toBe('');
  await long.dismiss();
});
