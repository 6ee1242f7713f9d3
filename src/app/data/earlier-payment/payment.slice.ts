/*
 * Keeps one payment of the earlier pay flow, from the chosen payee to the receipt or the error,
 * and derives what the pages show from it. Actions from the pages fill in payee, payer and texts;
 * the effects answer look-ups and payments with further actions, which the same reducer stores.
 * Account and PayID look-ups share settlementSystem, so the latest of them decides it, and the
 * request builders later read it to choose between real-time payment and direct entry.
 */
import { createFeature, createReducer, createSelector, on } from '@ngrx/store';
import type { ErrorText } from '../../core/errors/error-code-message';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { Account } from '../accounts/account';
import { contactsFeature } from '../contacts/contacts.slice';
import type { BsbLookupReply, PayIdLookupReply, PaymentReply } from '../payments/payment-replies';
import { defaultContactNameMaxLength, PaymentType, SettlementSystem } from '../payments/payments';
import { EarlierPaymentActions as Actions } from './payment.actions';
import type { PaymentPayee } from './payment-payee';

/**
 * Starting a payment returns to these values except for preSelectedPayer, and a reset returns to
 * them entirely, so a field added here is cleared by both without further code. The preselected
 * payer is only remembered: the reducer doesn't copy it to selectedPayer, which is what the
 * request builders read, so SelectPayer has to follow. The casts widen each null to the type that
 * the field holds later.
 */
const initialState = {
  paymentType: null as PaymentType | null,
  addingNewPayee: false,
  saveSelectedPayeeAsContact: true,
  repeatPayment: false,

  selectedPayee: null as PaymentPayee | null,
  selectedPayer: null as Account | null,
  /** The paying account that was chosen before the flow began. */
  preSelectedPayer: null as Account | null,
  amount: null as number | null,
  description: null as string | null,
  /** Direct entry carries this text, a real-time payment the next. */
  reference: null as string | null,
  endToEndId: null as string | null,
  /** None: the payment goes by direct entry. */
  settlementSystem: null as SettlementSystem | null,

  bsb: null as string | null,
  bsbLooking: false,
  bsbLookupError: null as string | null,
  resolutionData: null as BsbLookupReply | null,
  payId: null as string | null,
  payIdLooking: false,
  payIdLookupError: null as string | null,
  payIdDetail: null as PayIdLookupReply | null,
  bpayBillerNameLooking: false,
  bpayBillerNameLookupError: null as string | null,

  paymentCreating: false,
  paymentCreateError: null as string | ErrorText | null,
  paymentReceipt: null as PaymentReply | null,
};
/**
 * Derived from the values above, so the two can't drift apart. The reducers name it as their
 * return type, which makes a misspelt field written out in one of them fail to compile.
 */
export type PaymentState = typeof initialState;

/** Nobody answered a look-up: the payee may exist. */
export const LookupNoAnswerError = 'NoAnswer';

/**
 * Lays the fields over the chosen payee, or begins a payee when there is none, because spreading
 * null adds nothing. What isn't named stays, contactId included. A key that is present but
 * undefined would still overwrite the old value, which is why the biller look-up spreads in a name
 * or variableCrn only when the reply has one.
 */
const withPayee = (state: PaymentState, fields: PaymentPayee): PaymentState => ({
  ...state,
  selectedPayee: { ...state.selectedPayee, ...fields },
});

/**
 * Spread before the fields that differ, since the later key wins: a new look-up sets bsbLooking to
 * true after it, and a success brings its own settlementSystem after it. In the other order both
 * would be lost. resolutionData isn't among these; starting a look-up clears it separately, so it
 * is already null when an error arrives.
 */
const noBsb = { bsbLooking: false, bsbLookupError: null, settlementSystem: null };
/**
 * payIdLooking is left out, so whoever spreads this sets it as well. A found PayID lands in
 * payIdDetail and not in selectedPayee, yet buildPayment takes the resolved fields from
 * selectedPayee: the details must be handed over with SelectPayee before the payment is built.
 */
const noPayId = { payIdDetail: null, payIdLookupError: null, settlementSystem: null };

/** What the customer enters in the earlier pay flow, and what becomes of it. */
export const paymentSlice = createFeature({
  name: StoreFeatureKey.payment,
  reducer: createReducer(
    initialState,

    on(Actions.startTransaction, ({ preSelectedPayer }): PaymentState => ({
      ...initialState,
      preSelectedPayer,
    })),
    on(Actions.resetPaymentState, (): PaymentState => initialState),
    on(Actions.addAddingNewPayee, (state): PaymentState => ({
      ...state,
      addingNewPayee: true,
      saveSelectedPayeeAsContact: true,
    })),
    on(Actions.savePayeeAsContact, (state, { payload }): PaymentState => ({
      ...state,
      saveSelectedPayeeAsContact: payload,
    })),
    on(Actions.setRepeatPayment, (state, { payload }): PaymentState => ({
      ...state,
      repeatPayment: payload,
    })),

    on(Actions.preSelectPayer, (state, { payload }): PaymentState => ({
      ...state,
      preSelectedPayer: payload,
    })),
    on(Actions.resetPreSelectedPayer, (state): PaymentState => ({
      ...state,
      preSelectedPayer: null,
    })),
    on(Actions.selectPayer, (state, { payload }): PaymentState => ({
      ...state,
      selectedPayer: payload,
    })),
    on(Actions.selectPayee, (state, { payload }): PaymentState => ({
      ...state,
      selectedPayee: payload,
      addingNewPayee: state.addingNewPayee && !payload?.contactId,
    })),
    on(Actions.setPaymentType, (state, { payload }): PaymentState => ({
      ...state,
      paymentType: payload,
    })),
    on(Actions.setPayeeNickname, (state, { payload: payeeNickname }): PaymentState =>
      withPayee(state, { payeeNickname }),
    ),
    on(Actions.setPayIdNickname, (state, { payload: payIdNickname }): PaymentState =>
      withPayee(state, { payIdNickname }),
    ),
    on(Actions.setBillerCode, (state, { payload: bpayBillerCode }): PaymentState =>
      withPayee(state, { bpayBillerCode }),
    ),
    on(Actions.setBillerNickname, (state, { payload: bpayBillerNickname }): PaymentState =>
      withPayee(state, { bpayBillerNickname }),
    ),
    on(Actions.setBillerReferenceNumber, (state, { payload: bpayReferenceNumber }): PaymentState =>
      withPayee(state, { bpayReferenceNumber }),
    ),

    on(Actions.setPaymentAmount, (state, { payload }): PaymentState => ({
      ...state,
      amount: payload,
    })),
    on(Actions.setPaymentDescription, (state, { payload }): PaymentState => ({
      ...state,
      description: payload,
    })),
    on(Actions.setPaymentEndToEndId, (state, { payload }): PaymentState => ({
      ...state,
      endToEndId: payload,
    })),
    on(Actions.setSettlementSystem, (state, { payload }): PaymentState => ({
      ...state,
      settlementSystem: payload,
    })),
    on(Actions.confirmTransactionDetails, (state, { payload }): PaymentState => ({
      ...state,
      ...payload,
    })),

    on(Actions.lookupBSB, (state, { payload: bsb }): PaymentState => ({
      ...state,
      ...noBsb,
      bsb,
      bsbLooking: true,
      resolutionData: null,
    })),
    on(Actions.lookupBSBSuccess, (state, { payload }): PaymentState => ({
      ...state,
      ...noBsb,
      ...payload,
    })),
    on(Actions.lookupBSBError, (state, { payload }): PaymentState => ({
      ...state,
      ...noBsb,
      bsbLookupError: payload,
    })),
    on(Actions.lookupBSBErrorReset, (state): PaymentState => ({
      ...state,
      bsbLooking: false,
      bsbLookupError: null,
    })),
    on(Actions.lookupBSBReset, (state): PaymentState => ({
      ...state,
      ...noBsb,
      resolutionData: null,
    })),

    on(Actions.lookupPayId, (state, { payload: { payId } }): PaymentState => ({
      ...state,
      ...noPayId,
      payId,
      payIdLooking: true,
    })),
    on(Actions.lookupPayIdSuccess, (state, { payload }): PaymentState => ({
      ...state,
      payIdLooking: false,
      payIdDetail: payload,
      settlementSystem: SettlementSystem.NPP,
    })),
    on(Actions.lookupPayIdError, (state, { payload }): PaymentState => ({
      ...state,
      ...noPayId,
      payIdLooking: false,
      payIdLookupError: payload,
    })),

    // Another code: what the earlier biller was called, and the reference there, go.
    on(Actions.lookupBPayBillerName, (state, { payload: code }): PaymentState => ({
      ...state,
      bpayBillerNameLooking: true,
      bpayBillerNameLookupError: null,
      selectedPayee:
        state.selectedPayee?.bpayBillerCode === code
          ? state.selectedPayee
          : { bpayBillerCode: code },
    })),
    on(Actions.lookupBPayBillerNameSuccess, (state, { payload: biller }): PaymentState => ({
      ...withPayee(state, {
        ...(biller.variableCrn !== undefined && { variableCrn: biller.variableCrn }),
        ...(biller.billerName && {
          bpayBillerName: biller.billerName,
          bpayBillerNickname: biller.billerName,
        }),
      }),
      bpayBillerNameLooking: false,
    })),
    on(Actions.lookupBPayBillerNameError, (state, { payload }): PaymentState => ({
      ...state,
      bpayBillerNameLooking: false,
      bpayBillerNameLookupError: payload,
    })),

    on(Actions.createPayment, Actions.createBPayPayment, (state): PaymentState => ({
      ...state,
      paymentCreating: true,
      paymentCreateError: null,
      paymentReceipt: null,
    })),
    on(Actions.createPaymentSuccess, (state, { payload: { receipt } }): PaymentState => ({
      ...state,
      paymentCreating: false,
      paymentReceipt: receipt,
    })),
    on(Actions.createPaymentError, (state, { payload }): PaymentState => ({
      ...state,
      paymentCreating: false,
      paymentCreateError: payload,
    })),
    on(Actions.createPaymentReset, (state): PaymentState => ({
      ...state,
      paymentCreateError: null,
      paymentReceipt: null,
    })),
  ),
});

/** The code of the service that pays within seconds. */
const oskoService = 'x2p1';

/**
 * Adds derived values to the selectors that the feature generates. The display name takes the
 * first text that isn't empty, so a PayID with the name 'Priya Nair' and the nickname 'Pri' gives
 * 'Pri'; without a payee it is empty, and a long one is cut to the limit for contact names. The
 * contact is found by id in the current list, so it follows edits there and is undefined for a
 * payee without contactId or one no longer listed.
 */
export const paymentSelectors = {
  ...paymentSlice,

  /** Under this name the bank saves a new payee. */
  selectPayeeDisplayName: createSelector(
    paymentSlice.selectSelectedPayee,
    paymentSlice.selectPaymentType,
    (payee, type) =>
      (
        (type === PaymentType.BPay
          ? payee?.bpayBillerName
          : payee?.payIdNickname || payee?.name || payee?.accountName) ?? ''
      ).slice(0, defaultContactNameMaxLength),
  ),

  /** The payee as the address book has them now. */
  selectPayeeContact: createSelector(
    paymentSlice.selectSelectedPayee,
    contactsFeature.selectContacts,
    (payee, contacts) =>
      payee?.contactId
        ? contacts.find(({ contactId }) => contactId === payee.contactId)
        : undefined,
  ),

  selectIsOsko: createSelector(
    paymentSlice.selectPaymentState,
    ({ paymentType, payIdDetail, resolutionData, settlementSystem }) => {
      // The result of the other kind of look-up may still be in the state, so the payment type
      // picks the one that counts. A bill, or no type yet, has none and gives false.
      const found =
        paymentType === PaymentType.BSB
          ? resolutionData
          : paymentType === PaymentType.PayId
            ? payIdDetail
            : null;
      // With 'x2p1' among the services this is true under NPP, but turns false once a refusal has
      // set DE, although the look-up result still lists the service.
      return settlementSystem !== SettlementSystem.DE && !!found?.services?.includes(oskoService);
    },
  ),
};
