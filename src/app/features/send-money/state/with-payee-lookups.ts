import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { patchState, signalStoreFeature, type, withMethods } from '@ngrx/signals';
import { catchError, finalize, map, type Observable, of, startWith, Subscription } from 'rxjs';
import { PaymentErrorCode, PaymentLookupErrorCode } from '../../../core/errors/error-codes';
import { httpErrorHelpers } from '../../../core/errors/http-error-helpers';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import {
  cleanDirectEntryText,
  isConfirmationOfPayeeResponse,
} from '../../../data/payments/payment-helpers';
import type { BsbLookupReply } from '../../../data/payments/payment-replies';
import { PaymentsApiService } from '../../../data/payments/payments-api.service';
import type { PayIdType } from '../../../data/payments/payments';
import {
  type BsbLookupDetails,
  failed as failedStatus,
  initialLookupState,
  type Lookup,
  type PayeeLookup,
  running,
  type SendMoneyState,
  type StatusMessage,
  succeeded,
} from './send-money-state';

/** The texts in the form that direct entry carries. */
export const cutForDirectEntry = ({
  description,
  reference,
}: Pick<SendMoneyState, 'description' | 'reference'>) => ({
  description: description && cleanDirectEntryText(description),
  reference: reference && cleanDirectEntryText(reference),
});

/** The payee's bank takes no real-time payments. */
export const isDirectEntryOnly = ({
  lookupBsbErrorCode: code,
  lookupBsbResponse: reply,
}: PayeeLookup): boolean =>
  code === PaymentLookupErrorCode.BsbDoesNotSupportNpp ||
  (isConfirmationOfPayeeResponse(reply) && !reply.nppReachable);

/** The bank knows nobody under these details. */
const notFound: readonly string[] = [
  PaymentLookupErrorCode.BsbNotFound,
  PaymentLookupErrorCode.PayIdNotFound,
  PaymentErrorCode.matrixInvalidBillerCode,
];

export interface LookupFailure {
  code: string;
  message: StatusMessage;
  /** False when nobody was found; true when the question itself failed. */
  isUnexpected: boolean;
}

/** Why the payee can't be paid on any way. */
export function lookupFailure(lookup: PayeeLookup): LookupFailure | null {
  const { lookupBpayBillerErrorCode, lookupBsbErrorCode, lookupPayIdErrorCode } = lookup;
  const code = lookupBpayBillerErrorCode || lookupBsbErrorCode || lookupPayIdErrorCode || '';
  const message =
    lookup.lookupBpayBillerErrorMessage ||
    lookup.lookupBsbErrorMessage ||
    lookup.lookupPayIdErrorMessage;
  return (code || message) && !isDirectEntryOnly(lookup)
    ? { code, message, isUnexpected: !notFound.includes(code) }
    : null;
}

/**
 * Who is behind a BSB, a biller code or a PayID. Each look-up emits what is asked, then what has come of it,
 * and never fails. It changes nothing: what it tells belongs to the payee it is about, and becomes part of the
 * payment with them.
 */
export function withPayeeLookups() {
  return signalStoreFeature(
    { state: type<SendMoneyState>() },
    withMethods((store) => {
      const paymentsService = inject(PaymentsApiService);
      const audit = inject(Store).selectSignal(clientStorageSelectors.selectAudit);
      let followed = Subscription.EMPTY;

      const lookUp = <Reply>(
        name: Lookup,
        asked: Partial<PayeeLookup>,
        reply$: Observable<Reply>,
        found: (reply: Reply) => Partial<PayeeLookup>,
        despite: (failed: unknown) => Partial<PayeeLookup> = () => ({}),
      ): Observable<PayeeLookup> =>
        reply$.pipe(
          map((reply) => ({ ...succeeded(name), ...found(reply) })),
          catchError((failed: unknown) =>
            of({
              ...failedStatus(
                name,
                httpErrorHelpers.getErrorCode(failed),
                httpErrorHelpers.getErrorMessageByCode(failed),
              ),
              ...despite(failed),
            }),
          ),
          startWith(running(name)),
          map((stage) => ({ ...initialLookupState, ...asked, ...stage })),
        );

      return {
        /** What comes in later about the payee is no longer wanted. */
        resetLookupState(): void {
          followed.unsubscribe();
          patchState(store, initialLookupState);
        },

        /** Looks up the payee of this payment. Resolves when that has ended, whichever way. */
        followLookup(lookup$: Observable<PayeeLookup>): Promise<void> {
          followed.unsubscribe();
          return new Promise((ended) => {
            followed = lookup$.pipe(finalize(ended)).subscribe((lookup) => {
              const { description, reference } = store;
              patchState(store, {
                ...lookup,
                ...(isDirectEntryOnly(lookup) &&
                  cutForDirectEntry({ description: description(), reference: reference() })),
              });
            });
          });
        },

        lookupBsb: ({ bsb }: BsbLookupDetails): Observable<PayeeLookup> =>
          lookUp(
            'lookupBsb',
            { lookupBsbDetails: { bsb } },
            paymentsService.lookupBSB({ ...audit(), bsb }),
            (lookupBsbResponse) => ({ lookupBsbResponse }),
            // The branch exists, and goes back to the bank with a payment by direct entry.
            (failed) =>
              httpErrorHelpers.getErrorCode(failed) === PaymentLookupErrorCode.BsbDoesNotSupportNpp
                ? {
                    lookupBsbSuccess: true,
                    lookupBsbResponse: (failed as { error: BsbLookupReply }).error,
                  }
                : {},
          ),

        /** Compares the account's name. Without a comparison the payee can still be paid. */
        validateBsbAccount({
          accountName,
          accountNumber,
          bsb,
        }: Required<BsbLookupDetails>): Observable<PayeeLookup> {
          const { authentication } = audit();
          return lookUp(
            'lookupBsb',
            { lookupBsbDetails: { accountName, accountNumber, bsb } },
            paymentsService.validateBsbAccount({
              accountName,
              accountNumber,
              audit: { authentication },
              bsb,
              purpose: 'PAYEE',
            }),
            (lookupBsbResponse) => ({
              lookupBsbResponse,
              ...(lookupBsbResponse.matchResult === 'ERROR' &&
                lookupBsbResponse.errorCode === 'INVALID_BSB' &&
                failedStatus('lookupBsb', PaymentLookupErrorCode.BsbNotFound, 'Invalid BSB')),
            }),
            () => ({
              lookupBsbResponse: {
                errorCode: 'GENERIC',
                matchResult: 'ERROR',
                nppReachable: false,
                supportingOsko: false,
              },
              ...succeeded('lookupBsb'),
            }),
          );
        },

        lookupBpayBiller: (billerCode: string): Observable<PayeeLookup> =>
          lookUp(
            'lookupBpayBiller',
            { lookupBpayBillerDetails: billerCode },
            paymentsService.lookupBpayBiller(billerCode),
            (lookupBpayBillerResponse) => ({ lookupBpayBillerResponse }),
          ),

        lookupPayId: (lookupPayIdDetails: {
          payId: string;
          type: PayIdType;
        }): Observable<PayeeLookup> =>
          lookUp(
            'lookupPayId',
            { lookupPayIdDetails },
            paymentsService.lookupPayId({ ...audit(), ...lookupPayIdDetails }),
            (lookupPayIdResponse) => ({ lookupPayIdResponse }),
          ),
      };
    }),
  );
}
