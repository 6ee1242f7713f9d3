import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { InsightsEffects } from './insights.effects';
import { insightsSlice } from './insights.slice';

export function provideInsightsState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(insightsSlice), provideEffects(InsightsEffects)]);
}
