import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { occupationSlice } from './occupation.slice';
import { OccupationEffects, ReferenceDataEffects } from './reference-data.effects';
import { referenceDataSlice } from './reference-data.slice';

/** The routes of sign-up need it too: its questions come before any log-in. */
export function provideReferenceDataState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(referenceDataSlice),
    provideState(occupationSlice),
    provideEffects(ReferenceDataEffects, OccupationEffects),
  ]);
}
