import { inject } from '@angular/core';
import { tapResponse } from '@ngrx/operators';
import { patchState, signalStore, withMethods, withState } from '@ngrx/signals';
import { rxMethod } from '@ngrx/signals/rxjs-interop';
import { switchMap, tap } from 'rxjs';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { onceAtATime } from '../../core/store/once-at-a-time';
import { operation } from '../../core/store/operation';
import { withReset } from '../../core/store/with-reset';
import { holdsUpdate } from './payment-limit-rules';
import {
  PaymentLimitDetails,
  PaymentLimits,
  PaymentLimitStep,
  PaymentLimitsUpdate,
  PaymentLimitType,
} from './payment-limits';
import { PaymentLimitsApiService } from './payment-limits-api.service';

const load = operation({
  loading: 'paymentLimitsLoading',
  done: 'paymentLimitsLoaded',
  error: 'paymentLimitsError',
});
const update = operation({
  loading: 'updatePaymentLimitsLoading',
  done: 'updatePaymentLimitsLoaded',
  error: 'updatePaymentLimitsError',
});

const initialState = {
  /** As they were when they were last read: a payment or midnight changes them. */
  paymentLimits: null as PaymentLimits | null,
  ...load.idle,
  ...update.idle,
  updatePaymentLimitsResponse: null as PaymentLimits | null,
};

/** How much may leave the customer's accounts in a day, for the settings and for send money. */
export const PaymentLimitsStore = signalStore(
  { providedIn: 'root' },
  withState(initialState),
  withReset(),
  withMethods((store, api = inject(PaymentLimitsApiService)) => ({
    /** A failed load leaves the limits that are known. */
    getPaymentLimits: rxMethod<void>(
      switchMap(() => {
        patchState(store, load.running);
        const updatedBefore = store.updatePaymentLimitsResponse();
        return api.getPaymentLimits().pipe(
          tapResponse({
            next: (loaded) => {
              // A limit that was changed meanwhile is newer than this answer.
              const updated = store.updatePaymentLimitsResponse();
              const paymentLimits = updated === updatedBefore ? loaded : updated;
              patchState(store, { paymentLimits, ...load.succeeded });
            },
            error: (failed) =>
              patchState(store, load.failed(httpErrorHelpers.getErrorMessage(failed))),
          }),
        );
      }),
    ),

    /** Rejects unless the limit has changed. Without an answer it looks whether it has. */
    updatePaymentLimits: onceAtATime((wanted: PaymentLimitsUpdate) => {
      patchState(store, update.running);
      const held$ = api
        .getPaymentLimits()
        .pipe(tap((paymentLimits) => patchState(store, { paymentLimits })));
      return api.updatePaymentLimits(wanted).pipe(
        orAsk(held$, (limits) => (holdsUpdate(limits, wanted) ? limits : undefined)),
        tap({
          next: (paymentLimits) =>
            patchState(store, {
              paymentLimits,
              updatePaymentLimitsResponse: paymentLimits,
              ...update.succeeded,
            }),
          error: (failed) =>
            patchState(store, update.failed(httpErrorHelpers.getErrorMessage(failed))),
        }),
      );
    }),

    paymentLimitDetails: (type: PaymentLimitType): PaymentLimitDetails | null =>
      store.paymentLimits()?.[groupOf(type)] ?? null,

    paymentLimitSteps: (type: PaymentLimitType): PaymentLimitStep[] =>
      store.paymentLimits()?.limitSteps[groupOf(type)] ?? [],

    /** Forgets the limits too; the last reply to an update stays. */
    resetLoadingState(): void {
      const { updatePaymentLimitsResponse } = store;
      patchState(store, {
        ...initialState,
        updatePaymentLimitsResponse: updatePaymentLimitsResponse(),
      });
    },
  })),
);

const groupOf = (type: PaymentLimitType) =>
  type === PaymentLimitType.Bpay ? 'bpay' : 'externalTransfer';
