import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { ErrorText } from '../../core/errors/error-code-message';
import type { Account } from '../accounts/account';
import type { PaymentFailure } from '../payments/payment-failure';
import type {
  BillerLookupReply,
  BsbLookupReply,
  PayIdLookupReply,
  PaymentReply,
} from '../payments/payment-replies';
import type { BpayRequest, PaymentRequest } from '../payments/payment-requests';
import type { PaymentType, PayIdType, SettlementSystem } from '../payments/payments';
import type { PaymentPayee } from './payment-payee';

const payload = <T>() => props<{ payload: T }>();

/** The steps of the earlier pay flow. */
export const EarlierPaymentActions = createActionGroup({
  source: 'Transactions',
  events: {
    /** Begins a payment; a paying account that was chosen before stays. */
    StartTransaction: emptyProps(),
    ResetPaymentState: emptyProps(),
    /** The payee is entered in this flow, not taken from the address book. */
    'Add AddingNewPayee': emptyProps(),
    SavePayeeAsContact: payload<boolean>(),
    SetRepeatPayment: payload<boolean>(),

    PreSelectPayer: payload<Account>(),
    ResetPreSelectedPayer: emptyProps(),
    SelectPayer: payload<Account>(),
    SelectPayee: payload<PaymentPayee>(),
    SetPaymentType: payload<PaymentType>(),
    SetPayeeNickname: payload<string>(),
    SetPayIdNickname: payload<string>(),
    SetBillerCode: payload<string>(),
    SetBillerNickname: payload<string>(),
    SetBillerReferenceNumber: payload<string>(),

    SetPaymentAmount: payload<number>(),
    SetPaymentDescription: payload<string | null>(),
    SetPaymentEndToEndId: payload<string>(),
    SetSettlementSystem: payload<SettlementSystem>(),
    ConfirmTransactionDetails: payload<{
      amount: number;
      description: string;
      reference: string;
    }>(),

    LookupBSB: payload<string>(),
    LookupBSBSuccess: payload<{
      resolutionData: BsbLookupReply;
      settlementSystem: SettlementSystem;
    }>(),
    /** With the empty text for any failure but an invalid BSB: the payment is possible all the same. */
    LookupBSBError: payload<string>(),
    LookupBSBErrorReset: emptyProps(),
    LookupBSBReset: emptyProps(),

    LookupPayId: payload<{ payId: string; type: PayIdType }>(),
    LookupPayIdSuccess: payload<PayIdLookupReply>(),
    /** `LookupNoAnswerError` for silence; whatever else says that there is nobody. */
    LookupPayIdError: payload<string>(),

    LookupBPayBillerName: payload<string>(),
    LookupBPayBillerNameSuccess: payload<BillerLookupReply>(),
    /** As for a PayID. */
    LookupBPayBillerNameError: payload<string>(),

    CreatePayment: payload<
      PaymentRequest & {
        accountId: string;
        bankId: string;
        /** The bank may ask for a security code, and then saves the payee. */
        newPayee: { savePayeeAsContact: boolean; payeeAccountName: string };
      }
    >(),
    CreateBPayPayment: payload<BpayRequest & { accountId: string }>(),
    /** With the customer's code the bank has saved a new payee, too. */
    CreatePaymentSuccess: payload<{
      amount: number;
      receipt: PaymentReply;
      withCode?: boolean;
    }>(),
    CreatePaymentError: props<PaymentFailure<string | ErrorText>>(),
    CreatePaymentReset: emptyProps(),
  },
});
