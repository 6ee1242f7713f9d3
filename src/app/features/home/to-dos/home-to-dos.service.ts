/*
 * Builds the list of to-do tiles as a computed signal, from the records in the store and the app's
 * own ones. Once the needed responses are in, list() picks the own records that are asked for now,
 * joins them with the others, sorts by weight and lets each one's kind make the tile. remove()
 * changes nothing in the list itself: it dispatches, and the list follows the store. An effect
 * stores whether there were tiles, which areExpected reads while tiles is still null.
 */
import { computed, effect, inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { selectAllAccountsResponded } from '../../../data/accounts/accounts.selectors';
import { AchievementActionService } from '../../../data/achievements/achievement-action.service';
import {
  builtInToDoRecords,
  firstToDoIds,
  type HomeToDo,
} from '../../../data/insights/home-to-dos';
import {
  selectAchievements,
  selectAchievementsGetting,
  selectAchievementsResponded,
} from '../../../data/achievements/achievements.slice';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { selectAllTodos, selectTodosKnown } from '../../../data/insights/insights.selectors';
import { HomeAnalyticsAction } from '../home-analytics';
import { toDoKinds } from './to-do-kinds';
import type { ToDoKind } from './to-do-kind';
import type { HomeToDoTile } from './to-do-tile';

/** What is asked of the customer, by the bank and by the app, the heaviest first. */
@Service()
export class HomeToDosService {
  private readonly store = inject(Store);
  private readonly trackingService = inject(TrackingService);

  /**
   * Each factory runs once, here in a field initialiser, because it calls inject(). Called later
   * from a computed it would throw for lack of an injection context.
   */
  private readonly kinds: Partial<Record<string, ToDoKind>> = Object.fromEntries(
    Object.entries(toDoKinds).map(([name, createKind]) => [name, createKind()]),
  );
  /**
   * The records from the store, in the order that decides between equal weights.
   */
  private readonly asked = this.store.selectSignal(selectAllTodos);
  private readonly dismissed = this.store.selectSignal(
    clientStorageSelectors.selectDismissedToDoTiles,
  );
  /**
   * Undefined when nothing has been stored yet, which differs from false: areExpected takes
   * undefined as yes.
   */
  private readonly hadToDos = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('skeletonTodos'),
  );
  private readonly achievements = this.store.selectSignal(selectAchievements);
  private readonly areSetUpTasksForCustomer = inject(AchievementActionService).areForCustomer;
  /** Who has the tasks of setting up the app finds them there, also those that were ticked off by hand. */
  private readonly hasSetUpTasks = computed(
    () => this.achievements().length > 0 && this.areSetUpTasksForCustomer(),
  );
  /**
   * Used with the next field so that achievements hold the list back only while they are being
   * fetched. If they were never asked for, the list doesn't wait for them.
   */
  private readonly achievementsLoading = this.store.selectSignal(selectAchievementsGetting);
  private readonly achievementsResponded = this.store.selectSignal(selectAchievementsResponded);
  private readonly accountsResponded = this.store.selectSignal(selectAllAccountsResponded);
  private readonly known = this.store.selectSignal(selectTodosKnown);

  /** Null until accounts and to-dos are known: some to-dos speak of accounts. */
  readonly tiles = computed(() =>
    this.accountsResponded() &&
    this.known() &&
    (this.achievementsResponded() || !this.achievementsLoading())
      ? this.list()
      : null,
  );

  /** Until then: on a new device most customers have some. */
  readonly areExpected = computed(() => this.hadToDos() !== false);

  constructor() {
    // So that the next log-in keeps a place for them, or none.
    effect(() => {
      // While tiles is null nothing is written, or each start would store that there are none
      // before the answers arrive.
      const tiles = this.tiles();
      // The comparison of the length comes first, then its result is compared with the stored
      // value. With 3 tiles and nothing stored, true differs from undefined and is written; with
      // true stored already, nothing is dispatched.
      if (tiles && tiles.length > 0 !== this.hadToDos()) {
        const payload = { skeletonTodos: tiles.length > 0 };
        this.store.dispatch(ClientStorageActions.setClientStorageItems({ payload }));
      }
    });
  }

  remove(id: string): void {
    // Looked up before the dispatch, while the tile is still in the list, since the event needs
    // its name. An id that isn't listed is not tracked, but is still dispatched below.
    const todo = this.tiles()?.find((tile) => tile.id === id);
    if (todo) {
      this.trackingService.trackAnonymousEvent(
        AnalyticsCategory.toDoTiles,
        HomeAnalyticsAction.dismissToDo,
        todo.name,
      );
    }
    this.store.dispatch(InsightsActions.removeTodo({ payload: id }));
  }

  private list(): HomeToDoTile[] {
    // A kind without isAsked counts as not asked for. The signals that isAsked reads are tracked
    // by the computed, so the list changes with them.
    const ownToDos = builtInToDoRecords.filter(({ actionName }) =>
      this.kinds[actionName]?.isAsked?.(),
    );
    const isFirst = ({ actionId }: HomeToDo) => firstToDoIds.includes(actionId);
    // Sorting is stable, so this order decides between equal weights: the app's first ones, then
    // those from the store, then the app's others.
    return [
      ...ownToDos.filter(isFirst),
      ...this.asked(),
      ...ownToDos.filter((todo) => !isFirst(todo)),
    ]
      .sort((a, b) => b.weight - a.weight)
      .flatMap((todo) => {
        // Names may come in lower case: bonus_interest_action finds BONUS_INTEREST_ACTION. A name
        // without an entry gives undefined here and drops out below.
        const kind = this.kinds[todo.actionName.toUpperCase()];
        // False for a set-up task that has its place elsewhere, undefined without a kind, null
        // when the kind has nothing to do. All three end as an empty array, which flatMap removes.
        const tile = !(kind?.isSetUpTask && this.hasSetUpTasks()) && kind?.tile(todo);
        // Dismissal goes by actionId, so two records of the same kind are hidden separately. For a
        // tile that can't be dismissed the stored list is ignored.
        return tile && (tile.cannotDismiss || !this.dismissed()?.includes(todo.actionId))
          ? { id: todo.actionId, name: todo.actionName, ...tile }
          : [];
      });
  }
}
