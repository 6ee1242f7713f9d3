/*
 * Bundles the insights and announcements slices with three effects classes into one set of
 * environment providers. Angular accepts such a set for the application or for a route, but not in
 * a component's own providers.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { AnnouncementsEffects } from './announcements.effects';
import { announcementsSlice } from './announcements.slice';
import { FinishedToDosEffects } from './finished-to-dos.effects';
import { InsightsEffects } from './insights.effects';
import { insightsSlice } from './insights.slice';

export function provideInsightsState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(insightsSlice),
    provideState(announcementsSlice),
    provideEffects(InsightsEffects, AnnouncementsEffects, FinishedToDosEffects),
  ]);
}
