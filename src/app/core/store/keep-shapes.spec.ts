import { TestBed } from '@angular/core/testing';
import { patchState, signalStore, withMethods, withState } from '@ngrx/signals';
import { provideStore } from '@ngrx/store';
import { provideEffects } from '@ngrx/effects';
import { keepShapes } from './keep-shapes';
import { withReset } from './with-reset';

const initial = {
  names: [] as string[],
  paid: { weekly: [] as number[] },
  chosen: null as unknown,
};
type State = typeof initial;

const PayeesStore = signalStore(
  { providedIn: 'root' },
  withState(initial),
  withReset(),
  withMethods((store) => ({ take: (reply: object) => patchState(store, reply) })),
);

it.each<[string, object, Partial<State>]>([
  ['a missing list', { names: undefined }, {}],
  ['a record in place of a list', { names: {} }, {}],
  ['a missing record', { paid: null }, {}],
  ['a record without its list', { paid: {} }, {}],
  ['no list that is said to be empty', { names: null }, { names: [] }],
  ['nothing else', { chosen: { id: 1 }, names: [] }, { chosen: { id: 1 }, names: [] }],
])('keeps what there was in place of %s', (_, reply, taken) => {
  const before = { names: ['Wren'], paid: { weekly: [20] }, chosen: null };
  const expected = { ...before, ...taken };
  expect(keepShapes<object>(initial, before, { ...before, ...reply })).toEqual(expected);

  TestBed.configureTestingModule({ providers: [provideStore(), provideEffects()] });
  const store = TestBed.inject(PayeesStore);
  store.take(before);
  store.take(reply);
  expect(store.names()).toEqual(expected.names);
  expect(store.paid()).toEqual(expected.paid);
});
