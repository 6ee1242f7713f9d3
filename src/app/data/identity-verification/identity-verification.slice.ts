/*
 * Keeps what is known of the applicant: personal details, two addresses and the last status of the
 * verification. The data comes in two ways, typed in through setAboutYouData and setAddresses, or
 * from the service through getProcessStatusSuccess, and both write the same fields, so the later
 * one wins. The selectors cut the state into the shapes the forms take and tell whether enough is
 * there to go on.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  createSelector,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { AuthActions } from '../../core/store/auth.actions';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { Address } from '../addresses/address';
import { addressHelpers } from '../addresses/address-helpers';
import { AddressType } from '../addresses/addresses';
import type { AboutYou, IdvRecord, IdvStatus } from './identity-verification';

interface Addresses {
  /** The address for letters. */
  primaryAddress: Address | null;
  residentialAddress: Address | null;
  /**
   * selectAddressFormData doesn't hand on the stored value but compares the two formatted
   * addresses, so its answer also fits addresses that came from the service.
   */
  sameAddress: boolean;
}

export const IdentityVerificationActions = createActionGroup({
  source: 'Identity Verification',
  events: {
    /** Asks the identity-verification service what it holds of the applicant. */
    GetProcessStatus: emptyProps(),
    GetProcessStatusSuccess: props<{ payload: IdvRecord }>(),
    GetProcessStatusError: props<{ error: string }>(),
    SetAboutYouData: props<{ payload: AboutYou }>(),
    SetAddresses: props<{ payload: Addresses }>(),
    ResetIdentityVerification: emptyProps(),
  },
});

const lookUp = operation({
  loading: 'getProcessStatusLoading',
  done: 'getProcessStatusLoaded',
  error: 'getProcessStatusError',
});

/**
 * Null stands for a question without an answer, which matters for the middle name: an empty one
 * counts as answered, null doesn't.
 */
const nobody: AboutYou = {
  additionalNames: [],
  dateOfBirth: null,
  firstName: null,
  gender: null,
  lastName: null,
  middleName: null,
};

/**
 * The state type is derived from this object, so the casts are needed: without them a field that
 * starts as null could hold nothing else.
 */
const initialState = {
  ...nobody,
  ...lookUp.idle,
  lastStatus: null as IdvStatus | null,
  primaryAddress: null as Address | null,
  residentialAddress: null as Address | null,
  sameAddress: false,
};
export type IdentityVerificationState = typeof initialState;

/**
 * A successful look-up replaces the person and does not merge: a first name that the record lacks
 * becomes null even if one was typed before.
 */
export const identityVerificationSlice = createFeature({
  name: StoreFeatureKey.identityVerification,
  reducer: createReducer(
    initialState,
    on(
      IdentityVerificationActions.resetIdentityVerification,
      AuthActions.logout,
      (): IdentityVerificationState => initialState,
    ),
    on(
      IdentityVerificationActions.setAboutYouData,
      IdentityVerificationActions.setAddresses,
      (state, { payload }): IdentityVerificationState => ({ ...state, ...payload }),
    ),
    on(IdentityVerificationActions.getProcessStatus, (state): IdentityVerificationState => ({
      ...state,
      ...lookUp.running,
    })),
    on(
      IdentityVerificationActions.getProcessStatusError,
      (state, { error }): IdentityVerificationState => ({ ...state, ...lookUp.failed(error) }),
    ),
    on(
      IdentityVerificationActions.getProcessStatusSuccess,
      (state, { payload: { lastStatus, idvDetail } }): IdentityVerificationState => {
        // Just the first entry counts. Without one, person is empty, the names become null and
        // both addresses are null.
        const { addresses = [], ...person } = idvDetail?.[0] ?? {};
        // With several addresses of one type the last wins: from residential A, primary B,
        // residential C it takes C as the residential address.
        const addressOf = (type: AddressType) =>
          addresses.findLast(({ addressType }) => addressType === type) ?? null;
        // The fields are named one by one, so whatever else the entry carries stays out of the
        // state.
        return {
          ...state,
          ...lookUp.succeeded,
          additionalNames: person.additionalNames ?? [],
          dateOfBirth: person.dateOfBirth ?? null,
          firstName: person.firstName ?? null,
          gender: person.gender ?? null,
          lastName: person.lastName ?? null,
          middleName: person.middleName ?? null,
          lastStatus,
          primaryAddress: addressOf(AddressType.Primary),
          residentialAddress: addressOf(AddressType.Residential),
        };
      },
    ),
  ),
  // additionalNames plays no part in the completeness check, so an empty list doesn't hold anybody
  // up.
  extraSelectors: ({ selectIdentityVerificationState }) => ({
    /** An empty middle name is an answer too. */
    selectAboutYouAndAddressCompleted: createSelector(
      selectIdentityVerificationState,
      (state) =>
        Boolean(
          state.firstName &&
          state.lastName &&
          state.gender &&
          state.dateOfBirth &&
          state.primaryAddress &&
          state.residentialAddress,
        ) && state.middleName !== null,
    ),
    selectAboutYouFormData: createSelector(
      selectIdentityVerificationState,
      ({ additionalNames, dateOfBirth, firstName, gender, lastName, middleName }): AboutYou => ({
        additionalNames,
        dateOfBirth,
        firstName,
        gender,
        lastName,
        middleName,
      }),
    ),
    selectAddressFormData: createSelector(
      selectIdentityVerificationState,
      ({ primaryAddress, residentialAddress }): Addresses => ({
        primaryAddress,
        residentialAddress,
        sameAddress:
          addressHelpers.formatAddress(primaryAddress) ===
          addressHelpers.formatAddress(residentialAddress),
      }),
    ),
  }),
});
