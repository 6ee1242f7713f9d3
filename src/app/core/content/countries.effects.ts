/*
 * Answers a request for countries by importing the table on demand and dispatching it as options,
 * with the name as label and the code as value. Requests that arrive during a running import are
 * dropped.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { exhaustMap, map } from 'rxjs';
import { CountriesActions } from './countries.slice';

@Service()
export class CountriesEffects {
  private readonly actions$ = inject(Actions);

  readonly getCountries$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CountriesActions.getCountries),
      exhaustMap(() => import('./country-table')),
      map(({ CountryTable }) =>
        CountriesActions.getCountriesSuccess({
          payload: CountryTable.map(({ code, name }) => ({ label: name, value: code })),
        }),
      ),
    ),
  );
}
