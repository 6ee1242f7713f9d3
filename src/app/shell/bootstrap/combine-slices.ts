import { ErrorHandler, inject, Injector } from '@angular/core';
import { Action, ActionReducer, ActionReducerMap, combineReducers } from '@ngrx/store';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { AppErrorCode } from '../../core/errors/error-codes';
import { keepShapes } from '../../core/store/keep-shapes';

/**
 * Puts the slices together. One that fails at an action keeps its state, and the others take the action: an
 * exception would end the store, and from then on no button would do anything, "Log out" included. One that an
 * answer leaves without a list or record keeps that, too.
 */
export function combineSlices<State>(slices: ActionReducerMap<State>): ActionReducer<State> {
  const injector = inject(Injector);
  const sturdy = { ...slices };
  for (const name in slices) {
    sturdy[name] = (state, action) => {
      try {
        const next = slices[name](state, action);
        return state === undefined || next === state
          ? next
          : keepShapes(slices[name](undefined, { type: 'Initial state' }), state, next);
      } catch (error) {
        // Not at once: nobody may read or change the state while it is being made.
        queueMicrotask(() => report(injector, error, name, action));
        return state!;
      }
    };
  }
  return combineReducers(sturdy);
}

/** The bank hears where it happened; what the action carried, and what the exception says, may be the customer's. */
function report(injector: Injector, error: unknown, slice: string, { type }: Action): void {
  injector.get(ErrorHandler).handleError(error);
  injector
    .get(ClientLogErrorsService)
    .reportError({ code: AppErrorCode.StateError, message: `${slice}: ${type}` });
}
