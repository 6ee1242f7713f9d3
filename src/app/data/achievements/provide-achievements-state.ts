/*
 * Registers the achievements slice together with the two effect classes that work with it.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { AchievementsEffects } from './achievements.effects';
import { achievementsSlice } from './achievements.slice';
import { EarnedAchievementsEffects } from './earned-achievements.effects';

/**
 * EnvironmentProviders fit an injector or a route, and the compiler refuses them in a component.
 */
export function provideAchievementsState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(achievementsSlice),
    provideEffects(AchievementsEffects, EarnedAchievementsEffects),
  ]);
}
