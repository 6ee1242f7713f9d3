import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { patchState, signalStoreFeature, type, withMethods } from '@ngrx/signals';
import type { Observable } from 'rxjs';
import { PaymentErrorCode, PaymentLookupErrorCode } from '../../../core/errors/error-codes';
import { httpErrorHelpers } from '../../../core/errors/http-error-helpers';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { buildPayIdResolveRequest } from '../../../data/contacts/new-contact';
import { cleanDirectEntryText } from '../../../data/payments/payment-helpers';
import type {
  AccountValidationReply,
  BillerLookupReply,
  BsbLookupReply,
  PayIdLookupReply,
} from '../../../data/payments/payment-replies';
import { PaymentsApiService } from '../../../data/payments/payments-api.service';
import type { PayIdType } from '../../../data/payments/payments';
import {
  type BsbLookupDetails,
  failed as failedStatus,
  initialLookupState,
  type Lookup,
  running,
  type SendMoneyState,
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

/**
 * Who is behind a BSB, a biller code or a PayID. The newest look-up alone counts: a reply that comes after
 * the next one has begun writes nothing, and its promise never settles.
 */
export function withPayeeLookups() {
  return signalStoreFeature(
    { state: type<SendMoneyState>() },
    withMethods((store) => {
      const paymentsService = inject(PaymentsApiService);
      const audit = inject(Store).selectSignal(clientStorageSelectors.selectAudit);
      let newest = {};

      function lookUp<Reply>(
        name: Lookup,
        asked: Partial<SendMoneyState>,
        reply$: Observable<Reply>,
        settle: {
          next: (reply: Reply) => Partial<SendMoneyState>;
          error: (failed: unknown) => Partial<SendMoneyState>;
        },
      ): Promise<Reply> {
        const own = (newest = {});
        patchState(store, { ...initialLookupState, ...asked, ...running(name) });
        return new Promise((resolve, reject) => {
          const whileNewest =
            <Value>(write: (value: Value) => void) =>
            (value: Value) => {
              if (own === newest) {
                write(value);
              }
            };
          reply$.subscribe({
            next: whileNewest((reply: Reply) => {
              patchState(store, settle.next(reply));
              resolve(reply);
            }),
            error: whileNewest((failed: unknown) => {
              patchState(store, settle.error(failed));
              reject(failed);
            }),
          });
        });
      }

      const failure = (name: Lookup, failed: unknown) =>
        failedStatus(
          name,
          httpErrorHelpers.getErrorCode(failed),
          httpErrorHelpers.getErrorMessageByCode(failed),
        );

      return {
        resetLookupState(): void {
          newest = {};
          patchState(store, initialLookupState);
        },

        /** Null for a branch that takes direct entry only: the payment then goes that way. */
        async lookupBsb({ bsb }: BsbLookupDetails): Promise<BsbLookupReply | null> {
          const isDirectEntryOnly = (failed: unknown) =>
            httpErrorHelpers.getErrorCode(failed) === PaymentLookupErrorCode.BsbDoesNotSupportNpp;
          try {
            return await lookUp(
              'lookupBsb',
              { lookupBsbDetails: { bsb } },
              paymentsService.lookupBSB({ ...audit(), bsb }),
              {
                next: (lookupBsbResponse) => ({ lookupBsbResponse, ...succeeded('lookupBsb') }),
                error: (failed) => ({
                  ...failure('lookupBsb', failed),
                  ...(isDirectEntryOnly(failed) && {
                    lookupBsbSuccess: true,
                    lookupBsbResponse: (failed as { error: BsbLookupReply }).error,
                    ...cutForDirectEntry({
                      description: store.description(),
                      reference: store.reference(),
                    }),
                  }),
                }),
              },
            );
          } catch (failed) {
            if (isDirectEntryOnly(failed)) {
              return null;
            }
            throw failed;
          }
        },

        /** Compares the account's name. Never fails: without a comparison the payee can still be paid. */
        async validateBsbAccount(
          details: Required<BsbLookupDetails>,
        ): Promise<AccountValidationReply | null> {
          const { accountName, accountNumber, bsb } = details;
          const { authentication } = audit();
          const isInvalidBsb = (reply: AccountValidationReply) =>
            reply.matchResult === 'ERROR' && reply.errorCode === 'INVALID_BSB';
          try {
            const reply = await lookUp(
              'lookupBsb',
              { lookupBsbDetails: { accountName, accountNumber, bsb } },
              paymentsService.validateBsbAccount({
                accountName,
                accountNumber,
                audit: { authentication },
                bsb,
                purpose: 'PAYEE',
              }),
              {
                next: (lookupBsbResponse) => ({
                  lookupBsbResponse,
                  ...(isInvalidBsb(lookupBsbResponse)
                    ? failedStatus('lookupBsb', PaymentLookupErrorCode.BsbNotFound, 'Invalid BSB')
                    : succeeded('lookupBsb')),
                }),
                error: () => ({
                  lookupBsbResponse: {
                    errorCode: 'GENERIC',
                    matchResult: 'ERROR',
                    nppReachable: false,
                    supportingOsko: false,
                  },
                  ...succeeded('lookupBsb'),
                }),
              },
            );
            return isInvalidBsb(reply) ? null : reply;
          } catch {
            return null;
          }
        },

        lookupBpayBiller: (billerCode: string): Promise<BillerLookupReply> =>
          lookUp(
            'lookupBpayBiller',
            { lookupBpayBillerDetails: billerCode },
            paymentsService.lookupBpayBiller(billerCode),
            {
              next: (lookupBpayBillerResponse) => ({
                lookupBpayBillerResponse,
                ...succeeded('lookupBpayBiller'),
              }),
              error: (failed) => failure('lookupBpayBiller', failed),
            },
          ),

        /** A text as the customer typed it, or the request for it. */
        async lookupPayId(
          asked: string | { payId: string; type: PayIdType },
        ): Promise<PayIdLookupReply> {
          const request = typeof asked === 'string' ? buildPayIdResolveRequest(asked) : asked;
          if (!request) {
            throw new Error('No PayID');
          }
          const { payId, type: payIdType } = request;
          return lookUp(
            'lookupPayId',
            { lookupPayIdDetails: { payId, type: payIdType } },
            paymentsService.lookupPayId({ ...audit(), payId, type: payIdType }),
            {
              next: (lookupPayIdResponse) => ({ lookupPayIdResponse, ...succeeded('lookupPayId') }),
              error: (failed) => failure('lookupPayId', failed),
            },
          );
        },

        isInvalidBsb: (): boolean =>
          store.lookupBsbErrorCode() === PaymentLookupErrorCode.BsbNotFound,
        isErrorInvalidBillerCode: (): boolean =>
          store.lookupBpayBillerErrorCode() === PaymentErrorCode.matrixInvalidBillerCode,
      };
    }),
  );
}
