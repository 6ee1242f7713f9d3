/*
 * Tests how the limits store settles doubtful answers, with a stubbed API service in place of
 * HTTP. One group lets the update fail and checks whether the promise resolves; the other case
 * lets a load finish after an update that began later.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideMockActions } from '@ngrx/effects/testing';
import { NEVER, of, Subject, throwError } from 'rxjs';
import type { PaymentLimits } from './payment-limits';
import { PaymentLimitsApiService } from './payment-limits-api.service';
import { PaymentLimitsStore } from './payment-limits.store';

const limits = (standing: number): PaymentLimits => {
  const details = {
    currentEffectiveLimit: { dailyAmount: standing },
    defaultLimit: { dailyAmount: standing },
    currentDailyUsage: 0,
  };
  return {
    externalTransfer: details,
    bpay: details,
    limitSteps: { externalTransfer: [], bpay: [] },
  };
};

// Status 0 is how Angular reports that no response came: the store then reads the limits and
// compares the default with 10,000. A 400 rejects although the limits read 10,000, because a clear
// refusal is final.
it.each([
  ['no answer, but done', 0, 10_000, true],
  ['no answer, and not done', 0, 5000, false],
  ['a clear no', 400, 10_000, false],
])('%s', async (_, status, standing, isUpdated) => {
  TestBed.configureTestingModule({
    providers: [
      provideMockActions(NEVER),
      {
        provide: PaymentLimitsApiService,
        useValue: {
          updatePaymentLimits: () => throwError(() => new HttpErrorResponse({ status })),
          getPaymentLimits: () => of(limits(standing)),
        },
      },
    ],
  });
  const store = TestBed.inject(PaymentLimitsStore);
  const outcome = store.updatePaymentLimits({ externalTransferLimit: 10_000 }).then(
    () => true,
    () => false,
  );
  expect(await outcome).toBe(isUpdated);
});

it('keeps a new limit when an older answer comes late', () => {
  const asked = new Subject<PaymentLimits>();
  TestBed.configureTestingModule({
    providers: [
      provideMockActions(NEVER),
      {
        provide: PaymentLimitsApiService,
        useValue: { updatePaymentLimits: () => of(limits(10_000)), getPaymentLimits: () => asked },
      },
    ],
  });
  const store = TestBed.inject(PaymentLimitsStore);
  // The load must start first, so that it notes the last update reply, still null. The update then
  // answers at once with 10,000, and the late 5000 is dropped because that reply has changed
  // meanwhile.
  store.getPaymentLimits();
  void store.updatePaymentLimits({ externalTransferLimit: 10_000 });
  asked.next(limits(5000));
  expect(store.paymentLimits()).toEqual(limits(10_000));
});
