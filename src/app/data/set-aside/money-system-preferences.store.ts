import { inject } from '@angular/core';
import { tapResponse } from '@ngrx/operators';
import { patchState, signalStore, withMethods, withState } from '@ngrx/signals';
import { rxMethod } from '@ngrx/signals/rxjs-interop';
import { Store } from '@ngrx/store';
import { concatMap, map, switchMap, tap } from 'rxjs';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { onceAtATime } from '../../core/store/once-at-a-time';
import { operation } from '../../core/store/operation';
import { withReset } from '../../core/store/with-reset';
import {
  type SamePayment,
  UnconfirmedPaymentsService,
} from '../payments/unconfirmed-payments.service';
import { MoneySystemPreferencesService } from './money-system-preferences.service';
import type { SetAsideAllocation, SplitIncomePreference } from './set-aside';

const load = operation({
  loading: 'moneySystemPreferencesLoading',
  done: 'moneySystemPreferencesLoaded',
  error: 'moneySystemPreferencesLoadError',
});
const update = operation({
  loading: 'moneySystemPreferencesUpdating',
  done: 'moneySystemPreferencesUpdated',
  error: 'moneySystemPreferencesUpdateError',
});
const split = operation({
  loading: 'isIncomeSplitting',
  done: 'isIncomeSplit',
  error: 'incomeSplitError',
});

/** The pay that is split, and how much of it goes where. */
export interface IncomeSplit {
  transactionId: string;
  sourceAccountId: string;
  /** Dollars by the id of the account that receives them. */
  amounts: { accountId: string; amount: number }[];
}

export interface SplitOutcome {
  /** How many of the payments. */
  failed: number;
  /** Some of them may have been made by an earlier try; those are not made again. */
  isRepeated: boolean;
}

const initialState = {
  /** The first one counts. */
  moneySystemPreferences: [] as SplitIncomePreference[],
  ...load.idle,
  ...update.idle,
  ...split.idle,
  incomeSplitFailedPayments: 0,
};

/** The split of pays that the bank remembers, and the one that is made now. */
export const MoneySystemPreferencesStore = signalStore(
  { providedIn: 'root' },
  withState(initialState),
  withReset(),
  withMethods((store, service = inject(MoneySystemPreferencesService), slices = inject(Store)) => {
    const audit = slices.selectSignal(clientStorageSelectors.selectAudit);
    const { getErrorMessage } = httpErrorHelpers;
    const unconfirmed = inject(UnconfirmedPaymentsService);
    return {
      getMoneySystemPreferences: rxMethod<void>(
        switchMap(() => {
          patchState(store, load.running);
          const before = store.moneySystemPreferences();
          return service.getMoneySystemPreferences().pipe(
            tapResponse({
              next: (loaded) => {
                // What was remembered meanwhile is newer than this answer.
                const known = store.moneySystemPreferences();
                patchState(store, {
                  moneySystemPreferences: known === before ? loaded : known,
                  ...load.succeeded,
                });
              },
              error: (failed) => patchState(store, load.failed(getErrorMessage(failed))),
            }),
          );
        }),
      ),

      /** Takes the place of the split that the bank remembers, if there is one. */
      rememberSplit: rxMethod<SetAsideAllocation>(
        concatMap((allocation) => {
          patchState(store, update.running);
          // Another device may have made one: of a second one nobody would ever hear.
          return service.getMoneySystemPreferences().pipe(
            switchMap(([{ splitIncomePreferenceId: id = '' } = {}]) =>
              id
                ? service
                    .updateMoneySystemPreferences(allocation, id)
                    .pipe(map(() => ({ ...allocation, splitIncomePreferenceId: id })))
                : service.createMoneySystemPreferences(allocation),
            ),
            tapResponse({
              next: (saved) =>
                patchState(store, {
                  moneySystemPreferences: [saved],
                  moneySystemPreferencesLoaded: true,
                  ...update.succeeded,
                }),
              error: (failed) =>
                patchState(store, {
                  ...update.failed(getErrorMessage(failed)),
                  // The bank may have it all the same.
                  moneySystemPreferencesLoaded: false,
                }),
            }),
          );
        }),
      ),

      /**
       * Moves the money, and rejects when all payments may have failed. Until a whole split is confirmed, the same
       * payment again has the same id, whatever else is in the next try.
       */
      splitIncomePayment: onceAtATime((income: IncomeSplit) => {
        const payments = paymentsOf(income);
        const earlierIds = payments.map((payment) => unconfirmed.earlierIdOf(payment, ''));
        const allocations = income.amounts.map((one, index) => {
          const requestPaymentId = earlierIds[index] ?? crypto.randomUUID();
          unconfirmed.keep(payments[index], requestPaymentId);
          return { ...one, requestPaymentId };
        });
        const isRepeated = earlierIds.some(Boolean);
        patchState(store, { ...split.running, incomeSplitFailedPayments: 0 });
        return service
          .splitIncomePayment(income.sourceAccountId, {
            allocations,
            batchId: crypto.randomUUID(),
            audit: audit(),
          })
          .pipe(
            map(({ error }): SplitOutcome => ({ failed: error?.length ?? 0, isRepeated })),
            tap({
              next: ({ failed: incomeSplitFailedPayments }) => {
                if (incomeSplitFailedPayments === 0) {
                  payments.forEach((payment) => unconfirmed.settle(payment));
                }
                patchState(store, { ...split.succeeded, incomeSplitFailedPayments });
              },
              error: (failed) => patchState(store, split.failed(getErrorMessage(failed))),
            }),
          );
      }),

      resetIncomeSplitState(): void {
        patchState(store, { ...split.idle, incomeSplitFailedPayments: 0 });
      },
    };
  }),
);

/** The same share of another pay is another payment. */
const paymentsOf = ({ transactionId, sourceAccountId, amounts }: IncomeSplit): SamePayment[] =>
  amounts.map(({ accountId, amount }) => ({
    accountId: sourceAccountId,
    amount,
    payee: `${transactionId} ${accountId}`,
  }));
