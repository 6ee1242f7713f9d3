/*
 * Holds the customer's details with the progress of the calls that read and change them. The
 * fields fall into two groups: those the bank's reply owns, which each reply replaces as a whole,
 * and those of this session, such as the save flags, which a reply leaves alone. Every change
 * comes in as an action; the effects send the successes and errors and read the new state
 * afterwards to update the device copy.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { CustomerAddress, FinancialCrimeRefresh, TaxResidency } from './customer-details';
import { CustomerDetailsActions } from './customer-details.actions';

/**
 * Serves both as the starting values and as the base under each reply. A field the reply lacks
 * falls back to its value here: with middleName 'Jo' in the state, a reply of just a firstName
 * leaves middleName null. The same holds for emailVerified, which then counts as true, and for
 * financialCrime. Put nothing in here that has to outlive a reload.
 */
const noDetails = {
  additionalNames: [] as string[],
  addresses: [] as CustomerAddress[],
  chatHmac: null as string | null,
  customerId: null as string | null,
  dateCreated: null as string | null,
  dateOfBirth: null as string | null,
  editAddressEnabled: false,
  email: null as string | null,
  emailVerified: true,
  externalCustomerNumber: null as number | string | null,
  fatcaCrsProvided: null as boolean | null,
  financialCrime: { refreshRemainingDays: null, refreshStatus: null } as FinancialCrimeRefresh,
  firstName: null as string | null,
  growthId: null as string | null,
  lastName: null as string | null,
  middleName: null as string | null,
  mobileNumber: null as string | null,
  occupationId: null as string | number | null,
};

/**
 * These names become keys of the state, and the selectors take them apart by the same names, so
 * both have to change together. This check lives in the nested userPayIdRegistration; the two
 * saves below spread theirs at the top level.
 */
const payIdCheck = operation({
  loading: 'userPayIdRegistrationLoading',
  done: 'userPayIdRegistrationLoaded',
  error: 'userPayIdRegistrationError',
});
/**
 * A failed save changes these flags only, so the addresses stay as they were.
 */
const addressUpdate = operation({
  loading: 'updateAddressLoading',
  done: 'updateAddressSuccess',
  error: 'updateAddressError',
});
/**
 * The names have to differ from those of the address save, as both sets lie side by side in one
 * object.
 */
const emailUpdate = operation({
  loading: 'updateEmailLoading',
  done: 'updateEmailSuccess',
  error: 'updateEmailError',
});

/**
 * The casts matter because the state's type is taken from this object: a bare null would allow
 * nothing but null later on.
 */
const initialState = {
  ...noDetails,
  getCustomerDetailsError: null as string | null,
  /** The bank has answered for this session, or failed to. */
  financialCrimeResponded: false,
  /** Null while nobody has asked. */
  userPayIdRegistration: {
    ...payIdCheck.idle,
    isEmailTessalyRegistered: null as boolean | null,
  },
  ...addressUpdate.idle,
  ...emailUpdate.idle,
  /** As last saved in the app; the bank doesn't send them back. */
  foreignTaxDetails: [] as TaxResidency[],
  setForeignTaxDetailsError: null as string | null,
};
/**
 * Written out as the return type of each reducer below, it makes the compiler refuse a misspelt
 * key in the object literal, which `on` alone would let through.
 */
type CustomerDetailsState = typeof initialState;

/**
 * A load clears the last error but keeps the details, so a page isn't emptied meanwhile. In its
 * success the order of the spreads decides: the old state, then the blanks, then the reply. Since
 * the blanks hold no save flags, a reload can't end a running save. The PayID reducers replace
 * their nested object whole, which is why they name isEmailTessalyRegistered each time. A failed
 * status check counts as responded but leaves financialCrime untouched. After a failed tax
 * declaration fatcaCrsProvided is null, not its earlier value.
 */
export const customerDetailsSlice = createFeature({
  name: StoreFeatureKey.customerDetails,
  reducer: createReducer(
    initialState,

    on(CustomerDetailsActions.getCustomerDetails, (state): CustomerDetailsState => ({
      ...state,
      getCustomerDetailsError: null,
    })),
    on(
      CustomerDetailsActions.getCustomerDetailsSuccess,
      (state, { payload }): CustomerDetailsState => ({
        ...state,
        ...noDetails,
        ...payload,
        getCustomerDetailsError: null,
      }),
    ),
    on(
      CustomerDetailsActions.getCustomerDetailsError,
      (state, { payload }): CustomerDetailsState => ({
        ...state,
        getCustomerDetailsError: payload,
      }),
    ),

    on(
      CustomerDetailsActions.getCustomerFinancialCrimeStatusSuccess,
      (state, { payload }): CustomerDetailsState => ({
        ...state,
        financialCrime: payload,
        financialCrimeResponded: true,
      }),
    ),
    on(
      CustomerDetailsActions.getCustomerFinancialCrimeStatusError,
      (state): CustomerDetailsState => ({ ...state, financialCrimeResponded: true }),
    ),
    on(
      CustomerDetailsActions.setFinancialCrimeStatus,
      (state, { payload }): CustomerDetailsState => ({ ...state, financialCrime: payload }),
    ),

    on(CustomerDetailsActions.getUserPayIdRegistration, (state): CustomerDetailsState => ({
      ...state,
      userPayIdRegistration: { ...payIdCheck.running, isEmailTessalyRegistered: null },
    })),
    on(
      CustomerDetailsActions.getUserPayIdRegistrationSuccess,
      (state, { payload }): CustomerDetailsState => ({
        ...state,
        userPayIdRegistration: { ...payIdCheck.succeeded, ...payload },
      }),
    ),
    on(
      CustomerDetailsActions.getUserPayIdRegistrationError,
      (state, { payload }): CustomerDetailsState => ({
        ...state,
        userPayIdRegistration: { ...payIdCheck.failed(payload), isEmailTessalyRegistered: null },
      }),
    ),

    on(CustomerDetailsActions.updateCustomerAddress, (state): CustomerDetailsState => ({
      ...state,
      ...addressUpdate.running,
    })),
    on(
      CustomerDetailsActions.updateCustomerAddressSuccess,
      (state, { payload }): CustomerDetailsState => ({
        ...state,
        ...addressUpdate.succeeded,
        addresses: payload,
      }),
    ),
    on(
      CustomerDetailsActions.updateCustomerAddressError,
      (state, { payload }): CustomerDetailsState => ({
        ...state,
        ...addressUpdate.failed(payload),
      }),
    ),
    on(CustomerDetailsActions.updateCustomerAddressReset, (state): CustomerDetailsState => ({
      ...state,
      ...addressUpdate.idle,
    })),

    on(CustomerDetailsActions.updateCustomerEmail, (state): CustomerDetailsState => ({
      ...state,
      ...emailUpdate.running,
    })),
    on(
      CustomerDetailsActions.updateCustomerEmailSuccess,
      (state, { payload }): CustomerDetailsState => ({
        ...state,
        ...emailUpdate.succeeded,
        email: payload,
        emailVerified: false,
      }),
    ),
    on(
      CustomerDetailsActions.updateCustomerEmailError,
      (state, { payload }): CustomerDetailsState => ({ ...state, ...emailUpdate.failed(payload) }),
    ),
    on(CustomerDetailsActions.updateCustomerEmailReset, (state): CustomerDetailsState => ({
      ...state,
      ...emailUpdate.idle,
    })),

    on(CustomerDetailsActions.setForeignTaxDetails, (state): CustomerDetailsState => ({
      ...state,
      setForeignTaxDetailsError: null,
    })),
    on(
      CustomerDetailsActions.setForeignTaxDetailsSuccess,
      (state, { payload }): CustomerDetailsState => ({
        ...state,
        fatcaCrsProvided: true,
        foreignTaxDetails: payload,
        setForeignTaxDetailsError: null,
      }),
    ),
    on(
      CustomerDetailsActions.setForeignTaxDetailsError,
      (state, { payload }): CustomerDetailsState => ({
        ...state,
        fatcaCrsProvided: null,
        foreignTaxDetails: [],
        setForeignTaxDetailsError: payload,
      }),
    ),

    on(CustomerDetailsActions.resetCustomerDetailsState, (): CustomerDetailsState => initialState),
  ),
});
