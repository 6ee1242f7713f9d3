/*
 * Keeps the country options in the store. Only the success action changes the state, so the list
 * stays empty until the effect has delivered the table.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { StoreFeatureKey } from '../store/store-feature-key';

interface CountryOption {
  label: string;
  /** Three-letter code. */
  value: string;
}

interface CountriesState {
  countries: CountryOption[];
}

const initialState: CountriesState = { countries: [] };

export const CountriesActions = createActionGroup({
  source: 'Countries',
  events: {
    GetCountries: emptyProps(),
    GetCountriesSuccess: props<{ payload: CountryOption[] }>(),
  },
});

/**
 * The payload replaces the list instead of being appended, so a second load leaves no duplicates.
 */
export const countriesSlice = createFeature({
  name: StoreFeatureKey.countries,
  reducer: createReducer(
    initialState,
    on(CountriesActions.getCountriesSuccess, (_, { payload }): CountriesState => ({
      countries: payload,
    })),
  ),
});

/**
 * The selector's name is derived from the state's field: renaming `countries` there renames it
 * too.
 */
export const { selectCountries } = countriesSlice;
