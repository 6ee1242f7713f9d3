/*
 * Gives pages and effects their views of the customer state, most of them straight from the slice.
 * Only selectCustomerDetails looks at the device copy, and it takes that copy whole instead of
 * merging it field by field with the slice. A change that reaches only the slice is therefore seen
 * by the single-field selectors but not by that one, until the effects have stored it.
 */
import { createSelector } from '@ngrx/store';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { AddressType } from '../addresses/addresses';
import { customerDetailsSlice } from './customer-details.slice';

/**
 * createFeature derives these names from the fields of the slice's state, so renaming a field
 * there breaks the matching line here.
 */
export const {
  selectEmailVerified: selectCustomerEmailVerified,
  selectFirstName: selectCustomerFirstName,
  selectFatcaCrsProvided: selectCustomerFatcaCrsProvided,
  selectMobileNumber: selectCustomerMobileNumber,
  selectEmail: selectCustomerEmail,
  selectGetCustomerDetailsError,
  selectExternalCustomerNumber,
  selectAddresses: selectCustomerAddresses,
  selectUpdateAddressLoading,
  selectUpdateAddressError,
  selectUpdateAddressSuccess,
  selectUpdateEmailLoading,
  selectUpdateEmailError,
  selectUpdateEmailSuccess,
  selectEditAddressEnabled,
  selectFinancialCrime: selectCustomerFinancialCrime,
} = customerDetailsSlice;

/** The last reply of the back end, from the device until there is a new one. */
export const selectCustomerDetails = createSelector(
  clientStorageSelectors.selectGetUnsecureClientStorageByKey('cachedCustomerDetails'),
  customerDetailsSlice.selectCustomerDetailsState,
  (cached, details) => cached ?? details,
);

/**
 * The input is the whole slice, so a new object comes out whenever anything in it changes, even a
 * loading flag. Compare the names and not the object.
 */
export const selectCustomerNames = createSelector(
  customerDetailsSlice.selectCustomerDetailsState,
  ({ additionalNames, firstName, lastName, middleName }) => ({
    additionalNames,
    firstName,
    lastName,
    middleName,
  }),
);

/**
 * Builds one selector for each type, each remembering its own last result. It gives undefined
 * where the customer has no address of that type.
 */
const selectAddressOf = (type: AddressType) =>
  createSelector(selectCustomerAddresses, (addresses) =>
    addresses.find(({ addressType }) => addressType === type),
  );
/** The mailing address. */
export const selectPrimaryAddress = selectAddressOf(AddressType.Primary);
export const selectResidentialAddress = selectAddressOf(AddressType.Residential);

/**
 * createFeature makes selectors for the top-level fields only; the parts of this nested object
 * need the ones written out below.
 */
const { selectUserPayIdRegistration } = customerDetailsSlice;
export const selectUserPayIdRegistrationLoading = createSelector(
  selectUserPayIdRegistration,
  ({ userPayIdRegistrationLoading }) => userPayIdRegistrationLoading,
);
/**
 * The selector after this one compares the error with null and doesn't test whether it is truthy,
 * so even an empty message ends the check.
 */
export const selectUserPayIdRegistrationError = createSelector(
  selectUserPayIdRegistration,
  ({ userPayIdRegistrationError }) => userPayIdRegistrationError,
);
/** The check has ended, well or badly. */
export const selectUserPayIdRegistrationDone = createSelector(
  selectUserPayIdRegistration,
  ({ userPayIdRegistrationLoaded, userPayIdRegistrationError }) =>
    userPayIdRegistrationLoaded || userPayIdRegistrationError !== null,
);
/**
 * Null means unknown: no check yet, one under way, or one that failed. False is a real answer.
 */
export const selectIsEmailTessalyRegistered = createSelector(
  selectUserPayIdRegistration,
  ({ isEmailTessalyRegistered }) => isEmailTessalyRegistered,
);
