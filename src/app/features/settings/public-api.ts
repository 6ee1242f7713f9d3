/*
 * Gathers what other features may use of the customer's details and preferences, and offers one
 * function that registers both state slices with their effects.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CustomerDetailsEffects } from './state/customer-details.effects';
import { customerDetailsSlice } from './state/customer-details.slice';
import { CustomerPreferencesEffects } from './state/customer-preferences.effects';
import { customerPreferencesSlice } from './state/customer-preferences.slice';

export { CallUsService } from './help/call-us.service';
export {
  CustomerDetailsActions,
  customerDetailsSlice,
  selectCustomerDetails,
} from './state/customer-details.slice';
export { CustomerPreferencesActions } from './state/customer-preferences.actions';
export {
  getDashboardModulePosition,
  isDashboardModuleEnabled,
} from './state/customer-preferences-document';
export * from './state/customer-preferences.selectors';

/** Who the customer is, and how the customer likes the app. */
export function provideCustomerState(): EnvironmentProviders {
  // The result fits an environment injector, such as the application's or a route's, and is
  // refused by the compiler in a component's providers. The slices are listed ahead of the effects
  // that work with them.
  return makeEnvironmentProviders([
    provideState(customerDetailsSlice),
    provideState(customerPreferencesSlice),
    provideEffects(CustomerDetailsEffects, CustomerPreferencesEffects),
  ]);
}
