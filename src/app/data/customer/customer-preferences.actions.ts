import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { PayCycle } from '../insights/pay-day';
import type {
  CustomerPreferences,
  PartialAppPreferences,
  PartialCustomerPreferences,
} from './customer-preferences';

const text = props<{ payload: string }>;
const whole = props<{ payload: CustomerPreferences }>;

export const CustomerPreferencesActions = createActionGroup({
  source: 'CustomerPreferences',
  events: {
    /** Takes the copy on the device while it is less than a day old, unless the load is forced. */
    GetCustomerPreferences: (options?: { forceGet: boolean }) => ({ options }),
    GetCustomerPreferencesSuccess: props<{ payload: PartialCustomerPreferences }>(),
    GetCustomerPreferencesError: text(),
    ResetGetCustomerPreferences: emptyProps(),

    /** What changes a setting: carries only the parts that change, with their lists whole. */
    SetPartialAppPreferences: props<{ payload: PartialAppPreferences }>(),
    SetPartialCustomerPreferences: props<{ payload: PartialCustomerPreferences }>(),
    SetCustomerPreferences: whole(),
    SyncCustomerPreferences: whole(),
    SyncCustomerPreferencesSuccess: whole(),
    SyncCustomerPreferencesError: text(),
    ResetSyncCustomerPreferences: emptyProps(),

    UpdateCustomerNickname: text(),
    UpdateCustomerNicknameSuccess: text(),
    UpdateCustomerNicknameError: text(),
    UpdateCustomerNicknameReset: emptyProps(),

    /** The active pay cycle has changed, or is gone: what follows it takes its periods. */
    SyncAppFeatureFrequencyWithPayCycle: props<{ payload?: PayCycle }>(),

    ResetCustomerPreferencesState: emptyProps(),
  },
});
