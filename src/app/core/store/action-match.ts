import type { Action } from '@ngrx/store';

/** What counts as having happened, for tables of things that follow from actions anywhere in the app. */
export interface ActionMatch {
  /** An action's creator. */
  by: { type: string };
  /** Whether this very action counts; without it, each does. */
  when?: (payload: never) => boolean;
}

export function matchesAction({ by, when }: ActionMatch, action: Action): boolean {
  const { payload } = action as unknown as { payload: never };
  return by.type === action.type && (!when || when(payload));
}
