/*
 * Runs the guard twice against a stubbed count, first failing and then succeeding, to show that a
 * failure isn't remembered as an answer. The store and the guard are real, while the bank, the
 * customer id, the routing and the dialogs are stubs.
 */
import { ApplicationRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { of, throwError } from 'rxjs';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { CustomerIdService } from '../../../data/customer/customer-id.service';
import { TravelNotificationApiService } from '../../../data/travel-notifications/travel-notifications-api.service';
import { travelNotificationDailyLimitGuard } from './travel-notification.guard';

it('asks the bank again after a count that failed', async () => {
  // Each call shifts one reply off the list, so the second opening passes only if the guard really
  // asks again.
  const replies = [throwError(() => ({ status: 500 })), of({ dailyLimitReached: false })];
  const shown: string[] = [];
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideEffects(),
      {
        provide: TravelNotificationApiService,
        useValue: { getTravelNotificationCount: () => replies.shift() },
      },
      {
        provide: CustomerIdService,
        useValue: { withId: (call: (id: string) => unknown) => call('1') },
      },
      { provide: RoutingService, useValue: { navigateToRoot: async () => true } },
      {
        provide: DialogService,
        useValue: { show: ({ title }: { title: string }) => shown.push(title) },
      },
    ],
  });
  // The guard calls inject, which works only inside an injection context.
  const open = () =>
    TestBed.runInInjectionContext(() =>
      travelNotificationDailyLimitGuard({} as never, {} as never),
    );
  expect(await open()).toBe(false);
  // The guard answers false without waiting for the dialog, so the test lets the pending work
  // finish before it looks at the titles.
  await TestBed.inject(ApplicationRef).whenStable();
  expect(shown).toEqual(['Error']);
  expect(await open()).toBe(true);
});
