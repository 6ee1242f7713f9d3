/*
 * Keeps the loaded categories together with the state of their request. Loading replaces the whole
 * list, while two smaller actions change a single tile in place, so a finished task shows at once
 * without a new request. These changes live only until the next load, when the list is mapped
 * again from the completed entries in the preferences.
 */
import { createFeature, createReducer, createSelector, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { Achievement, AchievementCategory } from './achievement';
import type { AchievementCategoryIds, ToDoTileId } from './achievements';
import { AchievementsActions } from './achievements.actions';

/**
 * The three names become state fields, which is why the feature below has selectors for them.
 */
const load = operation({
  loading: 'achievementsGetting',
  done: 'achievementsGotten',
  error: 'achievementsGetError',
});

const initialState = { achievements: [] as AchievementCategory[], ...load.idle };
type AchievementsState = typeof initialState;

/**
 * While loading and after an error the old list stays, so tiles do not vanish during a refresh.
 * Success builds the state from nothing but the list and the request fields; a field added to the
 * state has to be set there too.
 */
export const achievementsSlice = createFeature({
  name: StoreFeatureKey.achievements,
  reducer: createReducer(
    initialState,
    on(AchievementsActions.getAchievements, (state): AchievementsState => ({
      ...state,
      ...load.running,
    })),
    on(AchievementsActions.getAchievementsSuccess, (_, { payload }): AchievementsState => ({
      achievements: payload,
      ...load.succeeded,
    })),
    on(AchievementsActions.getAchievementsError, (state, { error }): AchievementsState => ({
      ...state,
      ...load.failed(error),
    })),
    on(AchievementsActions.markTaskAsDone, (state, { payload }): AchievementsState =>
      change(state, payload, { hasBeenAchieved: true }),
    ),
    on(AchievementsActions.updateAchievementTileText, (state, { payload }): AchievementsState => {
      const { tileHeader, tileSubtitle } = payload;
      return change(state, payload, { tileHeader, tileSubtitle });
    }),
    on(AchievementsActions.resetAchievements, (): AchievementsState => initialState),
  ),
});

export const {
  selectAchievements,
  selectAchievementsGetting,
  selectAchievementsGotten,
  selectAchievementsGetError,
} = achievementsSlice;

/** Whether there is an answer, also while it is asked for again. */
export const selectAchievementsResponded = createSelector(
  achievementsSlice.selectAchievementsState,
  ({ achievements, achievementsGotten, achievementsGetError }) =>
    achievements.length > 0 || achievementsGotten || !!achievementsGetError,
);

/**
 * Copies only the category and task that match and passes the other ones on as the same objects,
 * so what depends on them sees no change. If the category or task is not in the list, for example
 * before it has loaded, no tile changes.
 */
function change(
  state: AchievementsState,
  task: { achievementId: ToDoTileId; categoryIdSelection: AchievementCategoryIds },
  changes: Partial<Achievement>,
): AchievementsState {
  return {
    ...state,
    achievements: state.achievements.map((category) =>
      category.categoryId === task.categoryIdSelection
        ? {
            ...category,
            achievements: category.achievements.map((achievement) =>
              achievement.achievementId === task.achievementId
                ? { ...achievement, ...changes }
                : achievement,
            ),
          }
        : category,
    ),
  };
}
