import { EnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { EngagementEffects } from './engagement.effects';

/** Creates the store of the push messages too, which tells the bank at each log-in where to reach this phone. */
export const provideNotificationsEffects = (): EnvironmentProviders =>
  provideEffects(EngagementEffects);
