/*
 * Names the events around the setup tasks: loading the list, changing one tile in it and clearing
 * it.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { AchievementCategory } from './achievement';
import type { AchievementCategoryIds, ToDoTileId } from './achievements';

/**
 * Both ids are needed to find a tile, because the reducer looks for the category first and then
 * for the task inside it.
 */
interface Task {
  achievementId: ToDoTileId;
  categoryIdSelection: AchievementCategoryIds;
}

export const AchievementsActions = createActionGroup({
  source: 'Achievements',
  events: {
    GetAchievements: emptyProps(),
    GetAchievementsSuccess: props<{ payload: AchievementCategory[] }>(),
    GetAchievementsError: props<{ error: string }>(),

    /** Shows a task as done. What is remembered are the completed ones of the preferences. */
    MarkTaskAsDone: props<{ payload: Task }>(),
    UpdateAchievementTileText: props<{
      payload: Task & { tileHeader: string; tileSubtitle: string };
    }>(),

    ResetAchievements: emptyProps(),
  },
});
