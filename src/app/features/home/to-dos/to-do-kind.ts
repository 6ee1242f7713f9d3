import type { HomeToDo } from '../../../data/insights/home-to-dos';
import type { HomeToDoTile } from './to-do-tile';

/** How one kind of to-do looks, what its tap does, and when the app asks for it by itself. */
export interface ToDoKind {
  /** Null where there is nothing to do after all. */
  tile: (todo: HomeToDo) => Omit<HomeToDoTile, 'id' | 'name'> | null;
  /** The app adds its own record (see `builtInToDoRecords`) while this is true. Read as signals are. */
  isAsked?: () => boolean;
  /** One of the tasks of setting up the app: it stays away while these have a module of their own. */
  isSetUpTask?: boolean;
}
