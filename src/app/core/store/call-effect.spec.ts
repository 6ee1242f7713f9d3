import { TestBed } from '@angular/core/testing';
import { Actions } from '@ngrx/effects';
import { Action, createAction, props } from '@ngrx/store';
import { concatMap, exhaustMap, Subject, switchMap } from 'rxjs';
import { callEffect } from './call-effect';

const save = createAction('[Test] save', props<{ id: number }>());
const saved = createAction('[Test] saved', props<{ id: number; reply: string }>());
const refused = createAction('[Test] refused', props<{ id: number; message: string }>());

/** Two actions, then a reply to each call that went out; the first call fails. */
function play(operator: Parameters<typeof callEffect>[1]): { calls: number; outcomes: Action[] } {
  const actions$ = new Subject<Action>();
  const replies: Subject<string>[] = [];
  TestBed.configureTestingModule({ providers: [{ provide: Actions, useValue: actions$ }] });
  const effect$ = TestBed.runInInjectionContext(() =>
    callEffect(save, operator, () => (replies[replies.length] = new Subject<string>()), {
      success: (reply, { id }) => saved({ id, reply }),
      failure: ({ message }, { id }) => refused({ id, message }),
    }),
  );
  const outcomes: Action[] = [];
  effect$.subscribe((action) => outcomes.push(action));
  actions$.next(save({ id: 1 }));
  actions$.next(save({ id: 2 }));
  replies[0].error({ error: { message: 'No' }, status: 422 });
  replies[1]?.next('Yes');
  return { calls: replies.length, outcomes };
}

const first = refused({ id: 1, message: 'No' });
const second = saved({ id: 2, reply: 'Yes' });

it.each([
  ['the latest counts', switchMap, 2, [second]],
  ['a second tap does not count', exhaustMap, 1, [first]],
  ['one after the other, also after a failure', concatMap, 2, [first, second]],
])('%s', (_, operator, calls, outcomes) => {
  expect(play(operator)).toEqual({ calls, outcomes });
});
