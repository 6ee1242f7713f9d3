import { Service } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { createAction, props, provideStore, Store } from '@ngrx/store';
import { concatMap, mergeMap, Subject, switchMap, TimeoutError } from 'rxjs';
import { AuthActions } from './auth.actions';
import { callEffect, ignoreRepeats } from './call-effect';
import { injectSuccess } from './outcome';

const ask = createAction('[Test] ask', props<{ id: string }>());
const answered = createAction('[Test] answered', props<{ payload: string }>());
const refused = createAction('[Test] refused', props<{ error: string }>());
const changed = createAction('[Test] changed');
const left = createAction('[Test] left');

/** A bank that answers when it is told to, and customers who each wait for their own answer. */
function play(operator: Parameters<typeof callEffect>[1]) {
  const calls: { id: string; reply: Subject<string> }[] = [];
  @Service()
  class TestEffects {
    readonly ask$ = callEffect(
      ask,
      operator,
      ({ id }) => {
        const reply = new Subject<string>();
        calls.push({ id, reply });
        return reply;
      },
      {
        success: (payload) => answered({ payload }),
        failure: ({ message }) => refused({ error: message }),
        reload: operator === switchMap ? undefined : () => changed(),
        outdatedBy: operator === switchMap ? [changed] : [],
        endedBy: operator === switchMap ? [left] : [],
      },
    );
  }
  TestBed.configureTestingModule({ providers: [provideStore({}), provideEffects(TestEffects)] });
  const succeed = TestBed.runInInjectionContext(injectSuccess);
  const heard: string[] = [];
  /** Whoever asked for it or not. */
  const told: string[] = [];
  TestBed.inject(Actions).subscribe(({ type }) => told.push(type.replace('[Test] ', '')));
  return {
    store: TestBed.inject(Store),
    heard,
    told,
    sent: () => calls.map(({ id }) => id).join(' '),
    ask: (who: string, id: string) =>
      void succeed(ask({ id }), answered, refused).then(
        ({ payload }) => heard.push(`${who}: ${payload}`),
        (error) => heard.push(`${who}: ${error}`),
      ),
    async reply(call: number, text: string) {
      const { reply } = calls[call];
      if (text === 'Too late') {
        reply.error(new TimeoutError());
      } else if (text === 'No' || text === 'Nothing') {
        reply.error({ error: { message: text }, status: text === 'No' ? 422 : 0 });
      } else {
        reply.next(text);
        reply.complete();
      }
      await new Promise((resolve) => setTimeout(resolve));
    },
  };
}

it.each([
  ['a second tap does not count, another request waits', ignoreRepeats, 'rent', 'rent bill'],
  ['saves follow one another', concatMap, 'rent', 'rent rent bill'],
  ['items run side by side', mergeMap, 'rent rent bill', 'rent rent bill'],
])('%s', async (_, operator, atOnce, inTheEnd) => {
  const bank = play(operator);
  bank.ask('Ann', 'rent');
  bank.ask('Ann again', 'rent');
  bank.ask('Bob', 'bill');
  expect(bank.sent()).toBe(atOnce);
  await bank.reply(0, 'No');
  for (let call = 1; call < inTheEnd.split(' ').length; call++) {
    await bank.reply(call, `Yes to ${call}`);
  }
  expect(bank.sent()).toBe(inTheEnd);
  const others =
    operator === ignoreRepeats
      ? ['Ann again: No', 'Bob: Yes to 1']
      : ['Ann again: Yes to 1', 'Bob: Yes to 2'];
  expect(bank.heard).toEqual(['Ann: No', ...others]);
});

it('gives the latest reply to a read, also to whoever asked the same before', async () => {
  const bank = play(switchMap);
  bank.ask('Ann', 'list');
  bank.ask('Bob', 'list');
  await bank.reply(0, 'old');
  await bank.reply(1, 'new');
  expect(bank.heard).toEqual(['Ann: new', 'Bob: new']);
});

it('asks again when a change has made the reply old, and drops it when its road was left', async () => {
  const bank = play(switchMap);
  bank.ask('Ann', 'list');
  bank.store.dispatch(changed());
  await bank.reply(0, 'before the change');
  await bank.reply(1, 'after it');
  bank.store.dispatch(changed());
  bank.ask('Ann', 'payee');
  bank.store.dispatch(left());
  await bank.reply(2, 'nobody waits');
  expect(bank.heard).toEqual(['Ann: after it']);
  expect(bank.sent()).toBe('list list payee');
});

it('asks once more for a list that nobody brought, but makes nobody wait twice', async () => {
  const bank = play(switchMap);
  bank.ask('Ann', 'list');
  await bank.reply(0, 'Nothing');
  await bank.reply(1, 'new');
  bank.ask('Ann', 'list');
  await bank.reply(2, 'Nothing');
  await bank.reply(3, 'Nothing');
  bank.ask('Ann', 'list');
  await bank.reply(4, 'No');
  bank.ask('Ann', 'list');
  await bank.reply(5, 'Too late');
  expect(bank.sent()).toBe('list list list list list list');
  expect(bank.told.join(' ')).toBe('ask answered ask refused ask refused ask refused');
});

it('loads again what the bank refused to change', async () => {
  const bank = play(concatMap);
  bank.ask('Ann', 'rent');
  await bank.reply(0, 'No');
  bank.ask('Ann', 'rent');
  await bank.reply(1, 'Nothing');
  expect(bank.told).toEqual(['ask', 'refused', 'changed', 'ask', 'refused']);
});

it('sends nothing after the log-out that was waiting for its turn', async () => {
  const bank = play(ignoreRepeats);
  bank.ask('Ann', 'rent');
  bank.ask('Ann', 'bill');
  bank.store.dispatch(AuthActions.logout());
  await bank.reply(0, 'Yes');
  expect(bank.sent()).toBe('rent');
  bank.ask('Bob', 'bill');
  await bank.reply(1, 'Yes');
  expect(bank.heard).toEqual(['Bob: Yes']);
});
