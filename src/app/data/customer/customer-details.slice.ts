import {
  createActionGroup,
  createFeature,
  createReducer,
  createSelector,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import type { CustomerAddress, CustomerDetails, FinancialCrimeRefresh } from './customer-details';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { StoreFeatureKey } from '../../core/store/store-feature-key';

const text = props<{ payload: string }>;
const refresh = props<{ payload: FinancialCrimeRefresh }>;

export const CustomerDetailsActions = createActionGroup({
  source: 'CustomerDetails',
  events: {
    GetCustomerDetails: emptyProps(),
    GetCustomerDetailsSuccess: props<{ payload: CustomerDetails }>(),
    GetCustomerDetailsError: text(),
    GetCustomerFinancialCrimeStatus: emptyProps(),
    GetCustomerFinancialCrimeStatusSuccess: refresh(),
    GetCustomerFinancialCrimeStatusError: text(),
    ResetCustomerDetailsState: emptyProps(),
  },
});

const initialState = {
  additionalNames: [] as string[],
  addresses: [] as CustomerAddress[],
  customerId: null as string | null,
  dateCreated: null as string | null,
  dateOfBirth: null as string | null,
  editAddressEnabled: false,
  email: null as string | null,
  emailVerified: true,
  externalCustomerNumber: null as number | string | null,
  fatcaCrsProvided: null as boolean | null,
  financialCrime: { refreshRemainingDays: null, refreshStatus: null } as FinancialCrimeRefresh,
  /** The bank has answered for this session, or failed to. */
  financialCrimeResponded: false,
  firstName: null as string | null,
  lastName: null as string | null,
  middleName: null as string | null,
  mobileNumber: null as string | null,
  occupationId: null as string | number | null,
  getCustomerDetailsError: null as string | null,
};
type CustomerDetailsState = typeof initialState;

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
      ({ financialCrimeResponded }, { payload }): CustomerDetailsState => ({
        ...initialState,
        ...payload,
        financialCrimeResponded,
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
    on(CustomerDetailsActions.resetCustomerDetailsState, (): CustomerDetailsState => initialState),
  ),
});

/** The last reply of the back end, from the device until there is a new one. */
export const selectCustomerDetails = createSelector(
  clientStorageSelectors.selectGetUnsecureClientStorageByKey('cachedCustomerDetails'),
  customerDetailsSlice.selectCustomerDetailsState,
  (cached, details) => cached ?? details,
);
