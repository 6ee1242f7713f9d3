/*
 * Declares the messages that pages, effects and the customer slice exchange about the customer's
 * details. Most requests have a success and an error partner: a page sends the request, an effect
 * answers with one of the two, and the reducer records all three. Whatever an action carries lies
 * under `payload`, which lets effects and reducers unpack them all alike.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type {
  ChosenAddress,
  CustomerAddress,
  CustomerDetails,
  FinancialCrimeRefresh,
  TaxResidency,
} from './customer-details';

/**
 * Left uncalled on purpose: this is `props` with its type filled in, and each event calls it for a
 * definition of its own. It serves error messages and email addresses alike.
 */
const text = props<{ payload: string }>;
const refresh = props<{ payload: FinancialCrimeRefresh }>;
const residencies = props<{ payload: TaxResidency[] }>;

export const CustomerDetailsActions = createActionGroup({
  source: 'CustomerDetails',
  events: {
    /** The copy on the device shows first, so its success can come twice. */
    GetCustomerDetails: emptyProps(),
    GetCustomerDetailsSuccess: props<{ payload: CustomerDetails }>(),
    GetCustomerDetailsError: text(),

    GetCustomerFinancialCrimeStatus: emptyProps(),
    GetCustomerFinancialCrimeStatusSuccess: refresh(),
    GetCustomerFinancialCrimeStatusError: text(),
    SetFinancialCrimeStatus: refresh(),

    /** Is the email address a PayID at this bank? */
    GetUserPayIdRegistration: emptyProps(),
    GetUserPayIdRegistrationSuccess: props<{ payload: { isEmailTessalyRegistered: boolean } }>(),
    GetUserPayIdRegistrationError: text(),

    UpdateCustomerAddress: props<{ payload: ChosenAddress }>(),
    /** Carries all addresses as they are now. */
    UpdateCustomerAddressSuccess: props<{ payload: CustomerAddress[] }>(),
    UpdateCustomerAddressError: text(),
    UpdateCustomerAddressReset: emptyProps(),

    UpdateCustomerEmail: text(),
    UpdateCustomerEmailSuccess: text(),
    UpdateCustomerEmailError: text(),
    UpdateCustomerEmailReset: emptyProps(),

    SetForeignTaxDetails: residencies(),
    SetForeignTaxDetailsSuccess: residencies(),
    SetForeignTaxDetailsError: text(),

    ResetCustomerDetailsState: emptyProps(),
  },
});
