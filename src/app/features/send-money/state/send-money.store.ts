import { computed, inject } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import {
  getState,
  patchState,
  signalStore,
  withComputed,
  withHooks,
  withMethods,
  withProps,
  withState,
} from '@ngrx/signals';
import { environment } from '../../../core/config/environment';
import { PaymentErrorCode } from '../../../core/errors/error-codes';
import { withReset } from '../../../core/store/with-reset';
import type { Account } from '../../../data/accounts/account';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import type { Contact } from '../../../data/contacts/contact';
import { contactsFeature } from '../../../data/contacts/contacts.slice';
import {
  limitPaymentText,
  settlementSystemForContactType,
} from '../../../data/payments/payment-helpers';
import { ContactType, InternalOrExternal, SettlementSystem } from '../../../data/payments/payments';
import type { ScheduledOptions } from '../schedule/scheduled-options';
import type { ValidatedReceiptData } from '../receipt/validated-receipt-data';
import { contactBpayDetails, contactBsbDetails, contactPayIdDetails } from './payee-details';
import {
  initialLookupState,
  initialSendMoneyState,
  noSchedule,
  operationOf,
  type PayeeLookup,
  type PaymentOperation,
  type SendMoneyDetails,
  type SendMoneyState,
} from './send-money-state';
import { isDirectEntryOnly, lookupFailure, withPayeeLookups } from './with-payee-lookups';
import { withPaymentOperations } from './with-payment-operations';

export interface SelectionResult {
  /** The other side was filled in too, since there was no choice. */
  didAutoFill: boolean;
  /** The account stood on the other side: the two changed places. */
  didSwap: boolean;
}

/** Digits of an account number. */
const longestDirectEntryNumber = 9;

const isBiller = (contact: Contact | null) => contact?.contactType === ContactType.biller;
const isPayIdContact = (contact: Contact | null) =>
  contact?.contactType === ContactType.payId || contact?.contactType === ContactType.payIdPhone;

/** The one payment or transfer that the customer is preparing, from the first page to the receipt. */
export const SendMoneyStore = signalStore(
  { providedIn: 'root' },
  withState<SendMoneyState & { _swapCount: number }>({ ...initialSendMoneyState, _swapCount: 0 }),
  withProps((store) => ({ _state: computed(() => getState(store)) })),
  withComputed((store) => {
    const {
      fromInternalAccount: from,
      internalOrExternal: kind,
      toExternalContact: contact,
    } = store;
    const isExternalPayment = computed(() => kind() === InternalOrExternal.EXTERNAL);
    const isBpay = computed(() => isExternalPayment() && isBiller(contact()));
    const operation = computed(() =>
      operationOf({
        internalOrExternal: kind(),
        isBpay: isBpay(),
        isScheduled: store.isScheduled(),
        otp: store.otp(),
      }),
    );
    /** By the fields of the request behind the prepared payment. */
    const status = <Suffix extends 'ErrorCode' | 'ErrorMessage' | 'Loading' | 'Success'>(
      suffix: Suffix,
    ) =>
      computed(() => {
        const name = operation();
        return (name && store[`${name}${suffix}`]()) as
          SendMoneyState[`${PaymentOperation}${Suffix}`] | null;
      });
    const processSendMoneyErrorCode = status('ErrorCode');

    const settlementSystem = computed((): SettlementSystem | null => {
      if (kind() === InternalOrExternal.INTERNAL) {
        return SettlementSystem.InternalTransfer;
      }
      const payee = contact();
      if (!isExternalPayment() || !payee) {
        return null;
      }
      if (store.isScheduled()) {
        return isBiller(payee) ? SettlementSystem.BPay : SettlementSystem.DE;
      }
      const noRealTime =
        processSendMoneyErrorCode() ===
          PaymentErrorCode.specifiedNPPOverlayNotSupportedByRecipient ||
        isDirectEntryOnly(store._state());
      return payee.contactType === ContactType.bsbAccount && noRealTime
        ? SettlementSystem.DE
        : settlementSystemForContactType(payee.contactType);
    });

    return {
      isExternalPayment,
      isInternalTransfer: computed(() => kind() === InternalOrExternal.INTERNAL),
      isBpay,
      isPayId: computed(() => isExternalPayment() && isPayIdContact(contact())),
      isDE: computed(() => isExternalPayment() && settlementSystem() === SettlementSystem.DE),
      settlementSystem,
      swapCount: computed(() => store._swapCount()),

      externalContactBsbDetails: computed(() => contactBsbDetails(contact())),
      externalContactBpayDetails: computed(() => contactBpayDetails(contact())),
      externalContactPayIdDetails: computed(() => contactPayIdDetails(contact())),
      /** The biller was saved without one, and the customer has not typed it yet. */
      lacksBillNumber: computed(
        () => isBpay() && !contactBpayDetails(contact())?.bpayCrn && !store.reference(),
      ),

      /** The payee's bank takes direct entry only, which doesn't carry a number this long. */
      isUnpayable: computed(
        () =>
          !store.isScheduled() &&
          settlementSystem() === SettlementSystem.DE &&
          (contactBsbDetails(contact())?.accountNumber ?? '').length > longestDirectEntryNumber,
      ),
      /** The account or the payee that the customer still has to choose. */
      missingSide: computed((): 'from' | 'to' | null =>
        !from() ? 'from' : !(contact() ?? store.toInternalAccount()) ? 'to' : null,
      ),

      processSendMoneyErrorCode,
      processSendMoneyErrorMessage: status('ErrorMessage'),
      processSendMoneyLoading: status('Loading'),
      processSendMoneySuccess: status('Success'),

      lookupFailure: computed(() => lookupFailure(store._state())),
      lookupLoading: computed(
        () =>
          store.lookupBpayBillerLoading() || store.lookupBsbLoading() || store.lookupPayIdLoading(),
      ),
      /** The bank has been asked about the payee, and would say nothing else now. */
      hasLookedUpContact: computed(() => {
        const lookup = store._state();
        const isAsked =
          lookup.lookupBsbDetails ?? lookup.lookupBpayBillerDetails ?? lookup.lookupPayIdDetails;
        return !!isAsked && !lookupFailure(lookup)?.isUnexpected;
      }),

      scheduledOptions: computed((): ScheduledOptions => ({
        endDate: store.scheduledEndDate(),
        frequency: store.scheduledFrequency(),
        isFrequencySelected: store.isScheduled(),
        numberOfTransfers: store.scheduledNumberOfTransfers(),
        transferDate: store.scheduledTransferDate(),
      })),
      sendMoneyDetails: computed((): SendMoneyDetails => ({
        ...store._state(),
        settlementSystem: settlementSystem(),
      })),
    };
  }),
  withReset(),
  withProps((store) => ({
    processSendMoneyErrorMessage$: toObservable(store.processSendMoneyErrorMessage),
    processSendMoneySuccess$: toObservable(store.processSendMoneySuccess),
  })),
  withPayeeLookups(),
  withPaymentOperations(),
  withMethods((store) => {
    const ownAccounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);

    /** In a transfer the two accounts change places. */
    function switchInternalFromAndToAccounts(): void {
      if (store.isInternalTransfer()) {
        patchState(store, (state) => ({
          fromInternalAccount: state.toInternalAccount,
          toInternalAccount: state.fromInternalAccount,
          _swapCount: state._swapCount + 1,
        }));
      }
    }

    const swapped = (): SelectionResult => {
      switchInternalFromAndToAccounts();
      return { didAutoFill: false, didSwap: true };
    };

    /** Who is paid: an own account in a transfer, else a contact. */
    function selectTo(
      payee: Account | Contact,
      isNewContact = false,
      lookup: PayeeLookup = initialLookupState,
    ): SelectionResult {
      if (store.isInternalTransfer()) {
        const account = payee as Account;
        if (account.id === store.fromInternalAccount()?.id) {
          return swapped();
        }
        patchState(store, { toInternalAccount: account });
        return { didAutoFill: false, didSwap: false };
      }
      const contact = payee as Contact;
      const earlier = store.toExternalContact();
      const network = isDirectEntryOnly(lookup)
        ? SettlementSystem.DE
        : settlementSystemForContactType(contact.contactType);
      const cut = (text: string | null) => text && limitPaymentText(network, text);
      // A bill's number is nobody else's reference, and a reference is no bill's number.
      const isAnother = !earlier || !isSamePayee(earlier, contact);
      const dropsReference = isAnother && (isBiller(earlier) || isBiller(contact));
      const payers = ownAccounts().filter(({ type }) =>
        accountHelpers.canAccountPayToExternal(type),
      );
      const didAutoFill = payers.length === 1;
      // The same one may have been looked up again, after a check that got no answer.
      if (isAnother || lookup !== initialLookupState) {
        store.resetLookupState();
        patchState(store, lookup);
      }
      patchState(store, {
        toExternalContact: contact,
        isNewContact,
        // Asked once for each new payee.
        addNewContactToAddressBook: false,
        description: cut(store.description()),
        reference: dropsReference ? null : cut(store.reference()),
        ...(isPayIdContact(contact) && noSchedule),
        ...(didAutoFill && { fromInternalAccount: payers[0] }),
      });
      return { didAutoFill, didSwap: false };
    }

    return {
      switchInternalFromAndToAccounts,

      patchSendMoneyDetails: (details: Partial<SendMoneyState>): void => patchState(store, details),

      resetAllSendMoneyState(): void {
        // A look-up that is still on its way belongs to the last payment.
        store.resetLookupState();
        patchState(store, { ...initialSendMoneyState, _swapCount: 0 });
      },

      patchScheduledOptions({
        endDate,
        frequency,
        numberOfTransfers,
        transferDate,
      }: Omit<ScheduledOptions, 'isFrequencySelected'>): void {
        patchState(store, {
          isScheduled: !!transferDate,
          scheduledTransferDate: transferDate,
          scheduledFrequency: frequency,
          scheduledEndDate: endDate,
          scheduledNumberOfTransfers: numberOfTransfers,
        });
      },

      /** Who pays. An account that can't pay others is left out of a payment to somebody. */
      selectFrom(account: Account): SelectionResult {
        if (store.isInternalTransfer()) {
          if (account.id === store.toInternalAccount()?.id) {
            return swapped();
          }
          const others = ownAccounts().filter(({ id }) => id !== account.id);
          const didAutoFill = ownAccounts().length === 2 && others.length === 1;
          patchState(store, {
            fromInternalAccount: account,
            ...(didAutoFill && { toInternalAccount: others[0] }),
          });
          return { didAutoFill, didSwap: false };
        }
        if (store.isExternalPayment() && accountHelpers.canAccountPayToExternal(account.type)) {
          patchState(store, { fromInternalAccount: account });
        }
        return { didAutoFill: false, didSwap: false };
      },

      selectTo,

      /** The customer has confirmed whom they entered: until then the earlier payee stays. */
      acceptNewPayee(addNewContactToAddressBook: boolean): void {
        const newPayee = store.newPayee();
        if (newPayee) {
          const { contact, lookup, reference } = newPayee;
          selectTo(contact, true, lookup);
          patchState(store, reference ? { reference } : {});
        }
        patchState(store, { addNewContactToAddressBook });
      },

      /** The customer's own account, typed as somebody else's. */
      isInternalAccount: (bsb: string | undefined, accountNumber: string | undefined): boolean =>
        !!accountNumber &&
        bsb === environment.ownBsb &&
        ownAccounts().some(({ number }) => number === accountNumber),

      setValidatedReceiptData: (validatedReceiptData: ValidatedReceiptData): void =>
        patchState(store, { validatedReceiptData }),
      getValidatedReceiptData: (): ValidatedReceiptData | null => store.validatedReceiptData(),
    };
  }),
  withHooks((store, globalStore = inject(Store)) => ({
    onInit(): void {
      /** What another phone has closed or deleted is to be chosen anew, but not while the money moves. */
      const isSent = () => store.processSendMoneyLoading() || store.processSendMoneySuccess();
      // Own accounts have the balance that was loaded last.
      globalStore
        .select(accountsFeature.selectInternalAccounts)
        .pipe(takeUntilDestroyed())
        .subscribe((accounts) => {
          // An answer without any account says nothing about this one.
          const isClosed = accounts.length > 0 && !isSent();
          const renewed = (known: Account | null) =>
            accounts.find(({ id }) => id === known?.id) ?? (isClosed ? null : known);
          patchState(store, ({ fromInternalAccount, toInternalAccount }) => ({
            fromInternalAccount: renewed(fromInternalAccount),
            toInternalAccount: renewed(toInternalAccount),
          }));
        });
      // A saved payee is as the address book has them: renamed by now, or gone.
      globalStore
        .select(contactsFeature.selectContacts)
        .pipe(takeUntilDestroyed())
        .subscribe((contacts) => {
          const id = store.toExternalContact()?.contactId;
          if (id && !isSent()) {
            const contact = contacts.find(({ contactId }) => contactId === id) ?? null;
            patchState(store, { toExternalContact: contact });
          }
        });
    },
  })),
);

const isSamePayee = (one: Contact, other: Contact) =>
  one.contactId
    ? one.contactId === other.contactId
    : JSON.stringify(one.paymentMethods) === JSON.stringify(other.paymentMethods);
