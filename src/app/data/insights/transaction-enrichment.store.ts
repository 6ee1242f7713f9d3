/*
 * Asks the bank once per call whether enrichment is available and keeps the answer in a root-wide
 * signal store. The request marks the state as running, then patches in either the reply or the
 * failure. Readers use the two computed signals, which combine that state with the release flag.
 */
import { computed, inject } from '@angular/core';
import { tapResponse } from '@ngrx/operators';
import { patchState, signalStore, withComputed, withMethods, withState } from '@ngrx/signals';
import { rxMethod } from '@ngrx/signals/rxjs-interop';
import { pipe, switchMap, tap } from 'rxjs';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { operation } from '../../core/store/operation';
import { withReset } from '../../core/store/with-reset';
import { InsightsApiService } from './insights-api.service';

const load = operation({
  loading: 'enrichmentServicesAvailableLoading',
  done: 'enrichmentServicesAvailableLoaded',
  error: 'enrichmentServicesAvailableLoadError',
});

/**
 * Whether the bank knows category and merchant of this customer's transactions. With them the home page
 * shows the cash flow; without, "In & Out" and the spending footprint.
 */
export const TransactionEnrichmentStore = signalStore(
  { providedIn: 'root' },
  withState({ enrichmentServicesAvailable: false, ...load.idle }),
  withComputed((store, flags = inject(FeatureFlagService)) => {
    // A function rather than a stored value, so the flag is asked again whenever a computed signal
    // is evaluated.
    const isReleased = () => flags.isFeatureEnabled('cashFlowReleased');
    // With the flag off both signals are false, so whoever waits for loading to end gets "not
    // available" without a request.
    return {
      isCashFlowAvailable: computed(() => isReleased() && store.enrichmentServicesAvailable()),
      isCashFlowAvailableLoading: computed(
        () => isReleased() && store.enrichmentServicesAvailableLoading(),
      ),
    };
  }),
  withReset(),
  withMethods((store, api = inject(InsightsApiService)) => ({
    getEnrichmentServicesAvailable: rxMethod<void>(
      pipe(
        tap(() => patchState(store, load.running)),
        switchMap(() =>
          api.getEnrichmentServicesAvailable().pipe(
            tapResponse({
              // A reply that lacks the field counts as "not available".
              next: (reply) =>
                patchState(store, {
                  enrichmentServicesAvailable: reply.enrichmentServicesAvailable ?? false,
                  ...load.succeeded,
                }),
              // A failure is also an answer: not available, and loaded. The loaded field stands
              // after the spread so that it wins over whatever the spread sets. Handling the error
              // inside the inner stream keeps the method usable for later calls.
              error: (failed) =>
                patchState(store, {
                  enrichmentServicesAvailable: false,
                  ...load.failed(httpErrorHelpers.getErrorMessage(failed)),
                  enrichmentServicesAvailableLoaded: true,
                }),
            }),
          ),
        ),
      ),
    ),
  })),
);
