/*
 * Sits between the effects and the API calls, and brings the dashboard in line with the supported
 * modules on the way in; what is saved passes through unchanged.
 */
import { inject, Service } from '@angular/core';
import { map, Observable } from 'rxjs';
import type { CustomerPreferences, PartialCustomerPreferences } from './customer-preferences';
import { CustomerPreferencesApiService } from './customer-preferences-api.service';
import { completeDashboard } from './customer-preferences-document';

@Service()
export class CustomerPreferencesService {
  private readonly customerPreferencesApi = inject(CustomerPreferencesApiService);

  /** With a dashboard of the modules that this version has. */
  getCustomerPreferences(): Observable<PartialCustomerPreferences> {
    // The dashboard is completed even where nothing is stored, so the reply carries a full module
    // list, which replaces the default one in the later merge.
    return this.customerPreferencesApi.getCustomerPreferences().pipe(
      map(({ name, appPreferences }) => ({
        name,
        appPreferences: {
          ...appPreferences,
          dashboard: completeDashboard(appPreferences?.dashboard),
        },
      })),
    );
  }

  setCustomerPreferences(preferences: CustomerPreferences): Observable<void> {
    return this.customerPreferencesApi.setCustomerPreferences(preferences);
  }
}
