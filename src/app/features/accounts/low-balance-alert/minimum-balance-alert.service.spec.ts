/*
 * Runs one scenario for each way that saving a low-balance alert can end, and checks the requests
 * sent, the page being left and the dialog shown. The accounts state and its effects are real and
 * HTTP is under test control, while dialogs, push settings, routing and tracking are simple
 * objects driven by the row's data. The steps follow the order of the save: consent, request,
 * navigation, dialog.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import type { LoadingRequest } from '../../../core/routing/loading-manager.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { provideAccountsState } from '../../../data/accounts/provide-accounts-state';
import { PushNotificationStore } from '../../../data/notifications/push-notification.store';
import { MinimumBalanceAlertService } from './minimum-balance-alert.service';

/**
 * The state of the phone in one row; what a row leaves out falls back to the defaults in the
 * test's parameters.
 */
interface Phone {
  permitted?: boolean;
  alertsOn?: boolean;
  /** To the question whether messages shall come; null when it was tapped away. */
  answer?: 'Enable' | null;
  accountId?: string | null;
  isRefused?: boolean;
}

// After the name and the phone come the number of POST requests expected and a part of the
// dialog's message, where undefined means no dialog at all.
it.each<[string, Phone, number, string | undefined]>([
  ['permitted and wanted', { alertsOn: true }, 1, 'Done'],
  ['permitted, then wanted', { answer: 'Enable' }, 1, 'Done'],
  ['the question is tapped away', { answer: null }, 0, undefined],
  ['not permitted', { permitted: false }, 0, 'Please allow notifications'],
  ['no account', { alertsOn: true, accountId: null }, 0, 'Something seems'],
  ['refused by the bank', { alertsOn: true, isRefused: true }, 1, 'Something seems'],
])(
  'sets an alert only where its messages can come: %s',
  async (_, { permitted = true, alertsOn = false, answer, isRefused, ...more }, calls, message) => {
    // The default replaces undefined but not null, so the row without an account really passes
    // null.
    const { accountId = 'spend' } = more;
    const show = vi.fn<(dialog: DialogData) => Promise<void>>(() => Promise.resolve());
    const left = vi.fn(() => Promise.resolve());
    // These functions read the alertsOn variable at each call, so enabling push in the middle of a
    // save is seen by the checks that come after it.
    const push = {
      enableAllPushNotifications: () => (alertsOn = true),
      fetchPushToken: async () => false,
      hasPermission: () => permitted,
      hasPushUpdatedSuccess: () => alertsOn,
      isPushUpdateInProgress: () => false,
      pushNotificationPreferences: () => ({
        pushEnabled: alertsOn,
        pushMinimumBalanceAlert: alertsOn,
      }),
    };
    const routingService = {
      navigateBackward: left,
      navigateBackToPageInHistory: left,
      // Loads at once and hands the result to loadedAction or a rejection to errorAction, without
      // a loading page.
      navigateToLoading: ({ load, loadedAction, errorAction }: LoadingRequest) =>
        load?.().then(loadedAction, errorAction),
    };
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideStore(),
        provideEffects(),
        provideAccountsState(),
        { provide: DialogService, useValue: { show, query: () => Promise.resolve(answer) } },
        { provide: PushNotificationStore, useValue: push },
        { provide: RoutingService, useValue: routingService },
        { provide: TrackingService, useValue: { trackAnonymousEvent: vi.fn() } },
      ],
    });
    TestBed.inject(MinimumBalanceAlertService).save({ accountId, amount: 50, isEditAlert: false });
    const http = TestBed.inject(HttpTestingController);
    if (calls) {
      // The request goes out only after the awaited consent, hence the wait. The account id is not
      // part of the body.
      const request = await vi.waitFor(() => http.expectOne(({ method }) => method === 'POST'));
      expect(request.request.body).toEqual({ amount: 50 });
      // With 400 the effect reports an error, which must end in the general error dialog.
      request.flush({}, isRefused ? { status: 400, statusText: 'Bad' } : undefined);
      // A refusal makes the state fetch the alerts again; unanswered, that request would fail the
      // verify below.
      if (isRefused) {
        http.expectOne('/api/accounts/minimum-balance-alerts').flush([]); // another device may have set one
      }
    }
    // Both ways of going back share this one mock, so the check holds for every outcome.
    await vi.waitFor(() => expect(left).toHaveBeenCalled());
    // Fails on any request left open, which is how rows with 0 calls show that nothing was sent.
    http.verify();
    // The dialog comes after the awaited navigation, so it may not be there yet when the page has
    // been left.
    await vi.waitFor(() =>
      message
        ? expect(show.mock.lastCall?.[0].message).toContain(message)
        : expect(show).not.toHaveBeenCalled(),
    );
  },
);
