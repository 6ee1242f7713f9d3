/*
 * Tests card changes from the dispatched action through the HTTP request to the resulting state,
 * with the real store, effects and card and account providers. Only the dialog and tracking
 * services are stubs, and the HTTP backend is a fake one. Each test answers requests in the order
 * in which they must appear, since asking for one that is not pending fails. Much of it is about
 * uncertain outcomes: after a lock, activation or replacement without a clear answer, the card
 * list decides whether it was done.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Action, provideStore, Store } from '@ngrx/store';
import forge from 'node-forge';
import { environment } from '../../core/config/environment';
import {
  CardOrderNotConfirmedMessage,
  PinNotConfirmedMessage,
} from '../../core/errors/default-texts';
import { DialogService } from '../../core/overlays/dialog.service';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { AccountsActions } from '../accounts/accounts.actions';
import { provideAccountsState } from '../accounts/provide-accounts-state';
import type { Card, CardReplacement } from './card';
import { CardsActions } from './cards.actions';
import { cardsSlice, CardsState } from './cards.slice';
import { provideCardsState } from './provide-cards-state';

/**
 * In a control, enabled means that the use is blocked, so blocks(false) is a card that can be used
 * everywhere.
 */
const blocks = (enabled: boolean) => ['ONLINE', 'ATM'].map((id) => ({ id, enabled }));
/**
 * The overrides are spread last, so a test names only what matters to it.
 */
const card = (more: Partial<Card> = {}): Card => ({
  cardId: 'a',
  cardNumber: 'XXXX4242',
  cardStatus: 'normal',
  accountIds: ['spend'],
  locked: false,
  cardControls: blocks(false),
  ...more,
});

/**
 * Fake timers are installed before the injector creates the store and the effects, so that timers
 * started there obey the test.
 */
function setUp(cards: Card[] = [card(), card({ cardId: 'b' })]) {
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(),
      provideEffects(),
      provideAccountsState(),
      provideCardsState(),
      { provide: DialogService, useValue: { show: vi.fn() } },
      { provide: TrackingService, useValue: { trackButton: vi.fn() } },
    ],
  });
  const store = TestBed.inject(Store);
  const http = TestBed.inject(HttpTestingController);
  // Puts the list in directly, so no test has to answer a first request for it.
  store.dispatch(CardsActions.getCardsSuccess({ payload: { cards } }));
  store.dispatch(CardsActions.selectCard({ payload: 'a' }));
  // expectOne throws when no request or more than one matches, and takes the match off the queue.
  // Each call thus also proves that exactly one such request was waiting.
  const request = (path: string) => http.expectOne(({ url }) => url.endsWith(path));
  const state = store.selectSignal(cardsSlice.selectCardsState);
  return { store, http, request, state };
}
// Runs after every test, because the details tests switch between real and fake time.
afterEach(() => void vi.useRealTimers());

const lock = (lock: boolean, cardId = 'a') =>
  CardsActions.toggleCardLock({ payload: { cardId, request: { lock } } });

it('shows a locked card with every use blocked, and leaves the others alone', () => {
  const { store, request, state } = setUp();
  store.dispatch(lock(true));
  request('card/a/lock').flush(null);
  expect(state().cards).toMatchObject([
    { cardId: 'a', locked: true, cardControls: blocks(true) },
    { cardId: 'b', locked: false, cardControls: blocks(false) },
  ]);
});

/**
 * One change of a card, described so that the shared tests below can send it and play the bank's
 * part.
 */
interface Change {
  request: string;
  send: Action;
  /** What the bank's list says once it was done. */
  done: { cards: Card[]; cardReplacements?: CardReplacement[] };
  /**
   * The flags that a success sets; after a failure the same keys are expected to be false.
   */
  outcome: Partial<Record<keyof CardsState, unknown>>;
  /** What is sent once the list has said that it was done. */
  next?: string;
  /** The bank refuses what was done already. */
  onlyOnce?: boolean;
}
/**
 * Serves as proof that a damaged card was replaced and, in a later test, as an order with the
 * wrong reason.
 */
const damaged: CardReplacement = { prevCardId: 'a', status: 'COMPLETED', reason: 'DAMAGED' };
const changes: Record<string, Change> = {
  lock: {
    request: 'card/a/lock',
    send: lock(true),
    done: { cards: [card({ locked: true })] },
    outcome: { cardStatusChanged: true },
    onlyOnce: true,
  },
  activation: {
    request: 'card/activate',
    send: CardsActions.activateCard({ cardId: 'a', payload: '2580' }),
    done: { cards: [card()] },
    outcome: { cardActivated: true },
    next: 'card/pin', // the list doesn't say with which PIN it is active
  },
  replacement: {
    request: 'request-replacement',
    send: CardsActions.replaceCard({ cardId: 'a', payload: { reason: 'DAMAGED' } }),
    done: { cards: [card()], cardReplacements: [damaged] },
    outcome: { cardReplaced: true },
    onlyOnce: true,
  },
};

describe.each(Object.entries(changes))('%s', (_, { request: path, send, done, ...expected }) => {
  const { outcome, next, onlyOnce } = expected;
  // Activation starts from an inactive card, so that the normal card in its done list is a real
  // difference.
  const before = () =>
    setUp([card({ cardStatus: path.endsWith('activate') ? 'inactive' : 'normal' })]);

  // Status 0 stands for no answer and is sent as a 504, while 422 is a refusal. The last value
  // says whether the list then shows the change as done.
  it.each([
    ['no answer, but done', 0, true],
    ['no answer, and not done', 0, false],
    ['a clear no', 422, true],
  ])('%s', (_, status, isDone) => {
    const { store, request, state } = before();
    // The list as it was before the change, sent back when nothing has been done.
    const held = { cards: state().cards };
    store.dispatch(send);
    request(path).flush(null, { status: status || 504, statusText: 'No' });
    // The list is asked for after a refusal too, not only after silence.
    request('/cards').flush(isDone ? done : held);
    // A refusal can still mean success: where the bank does a thing only once and the list shows
    // it done, an earlier try must have worked. So 422 with a matching list succeeds for lock and
    // replacement, but not for activation, which has no onlyOnce.
    const succeeded = isDone && (!status || onlyOnce);
    if (succeeded && next) {
      request(next).flush(null);
    }
    // For a failure, { cardReplaced: true } is turned into { cardReplaced: false } before the
    // comparison.
    expect(state()).toMatchObject(
      succeeded ? outcome : Object.fromEntries(Object.keys(outcome).map((key) => [key, false])),
    );
  });
});

// The request for the list is left unanswered, so the status can only come from the reducer.
it('shows a card as active once it is, though the list may not come', () => {
  const { store, request, state } = setUp([card({ cardStatus: 'inactive' })]);
  store.dispatch(changes['activation'].send);
  request('card/activate').flush(null);
  expect(state().cards).toMatchObject([{ cardStatus: 'normal' }]);
});

// The reason has to match as well: the list holds a DAMAGED order for this card, which is no proof
// that the STOLEN one went through.
it('does not call a stolen card cancelled that another device has reported as damaged', () => {
  const { store, request, state } = setUp();
  store.dispatch(CardsActions.replaceCard({ cardId: 'a', payload: { reason: 'STOLEN' } }));
  request('request-replacement').flush(null, { status: 504, statusText: 'Later' });
  request('/cards').flush({ cards: [card()], cardReplacements: [damaged] });
  expect(state().cardReplaced).toBe(false);
});

// The list does show locked as false, just as asked, but on a lost card; that must not pass for a
// successful unlock.
it('does not call a card unlocked that another phone has reported lost', () => {
  const { store, request, state } = setUp([card({ locked: true })]);
  store.dispatch(lock(false));
  request('card/a/lock').flush(null, { status: 422, statusText: 'Cancelled' });
  request('/cards').flush({ cards: [card({ cardStatus: 'lost' })] });
  expect(state().cardStatusChanged).toBe(false);
});

it('gives a card that became active unheard the PIN of the second try', () => {
  const { store, http, request, state } = setUp([card({ cardStatus: 'inactive' })]);
  const lost = { status: 504, statusText: 'Later' };
  store.dispatch(CardsActions.activateCard({ cardId: 'a', payload: '2580' }));
  request('card/activate').flush(null, lost);
  request('/cards').flush(null, lost);
  // The list is requested again after its own failure and now shows an active card, yet nobody
  // knows whether 2580 was taken as its PIN.
  request('/cards').flush({ cards: [card()] });
  store.dispatch(CardsActions.activateCard({ cardId: 'a', payload: '1470' }));
  // The card counts as active already, so the second try sends no activation and sets its PIN
  // through the PIN request instead.
  http.expectNone(({ url }) => url.endsWith('card/activate'));
  const change = request('card/pin');
  expect(change.request.body).toEqual({ cardId: 'a', pin: '1470' });
  change.flush(null);
  expect(state().cardActivated).toBe(true);
});

// No list can show a PIN, so its change is reported as unconfirmed at once. The order gets its
// message only after the list has failed too.
it('calls no new PIN and no order refused that nobody has refused', () => {
  const { store, request, state } = setUp();
  const lost = { status: 504, statusText: 'Later' };
  store.dispatch(CardsActions.changeCardPin({ payload: { cardId: 'a', pin: '2580' } }));
  request('card/pin').flush(null, lost);
  store.dispatch(changes['replacement'].send);
  request('request-replacement').flush(null, lost);
  request('/cards').flush(null, lost);
  expect(state()).toMatchObject({
    cardPinChangeError: PinNotConfirmedMessage,
    cardReplaceError: CardOrderNotConfirmedMessage,
  });
});

it('carries out each change for its own card, and orders one card however often it is tapped', () => {
  const { store, request, state } = setUp();
  store.dispatch(lock(true, 'a'));
  store.dispatch(lock(true, 'b'));
  // Both lock requests are pending together, so neither change has waited for the other or
  // cancelled it.
  request('card/a/lock').flush(null);
  request('card/b/lock').flush(null);

  const order = (cardId: string) =>
    store.dispatch(CardsActions.replaceCard({ cardId, payload: { reason: 'LOST' } }));
  // Orders go out one at a time. Of the three taps only the first is pending, and after its answer
  // the next request is for b, so the repeated tap on a has been dropped.
  order('a');
  order('a');
  order('b');
  request('request-replacement').flush({});
  // It does not look usable until the list is here.
  expect(state().cards.map(({ cardStatus }) => cardStatus)).toEqual(['lost', 'normal']);
  expect(request('request-replacement').request.url).toContain('card/b/');
});

// A list requested before the change may still show the old state and would overwrite the new one.
// The change must therefore cancel it and have the list fetched again.
it.each(Object.keys(changes))('takes no list that was on its way before a change: %s', (name) => {
  const { store, request, state } = setUp([card({ cardStatus: 'inactive' })]);
  store.dispatch(CardsActions.refreshCards());
  // A refresh asks for the accounts first; the request for the cards appears only once they are
  // answered.
  request('/accounts').flush({ linkedBanks: [] });
  const old = request('/cards');
  store.dispatch(changes[name].send);
  request(changes[name].request).flush(null);
  expect(old.cancelled).toBe(true);
  expect(state().cardsRefreshing || state().cardsLoading).toBe(true); // it is asked for again
});

// The number is how many requests for accounts must be waiting afterwards: two when the action
// fetches accounts itself beside the restarted refresh, one for the rename.
it.each([
  ['a payment', AccountsActions.getInternalAccounts({ forceRefresh: false }), 2],
  [
    'a rename',
    AccountsActions.renameAccountSuccess({ payload: { accountId: 'spend', nickName: 'Fun' } }),
    1,
  ],
])(
  'asks again for accounts that were on their way with the cards during %s',
  (_, change, count) => {
    const { store, http, request } = setUp();
    store.dispatch(CardsActions.refreshCards());
    request('/accounts').flush({ linkedBanks: [] });
    const old = request('/cards');
    store.dispatch(change);
    expect(old.cancelled).toBe(true);
    // The first request for accounts was already taken and answered above, so only new ones are
    // counted.
    expect(http.match(({ url }) => url.endsWith('/accounts'))).toHaveLength(count);
  },
);

describe('card details', () => {
  // Made once for the whole block, since generating an RSA pair is slow.
  const keys = forge.pki.rsa.generateKeyPair({ bits: 1024 });
  const key = forge.pki.publicKeyToPem(keys.publicKey);

  /** As the bank does it: a byte for each digit, under the passphrase that only it can read. */
  function encrypt(digits: string, encryptedPassphrase: string): string {
    // The passphrase arrives as URL-safe base64 without padding, so its alphabet and length are
    // restored first. A 1024-bit key gives 128 bytes, which makes 171 characters here and 172 with
    // the padding.
    const sent = encryptedPassphrase.replaceAll('-', '+').replaceAll('_', '/');
    const bytes = forge.util.decode64(sent.padEnd(Math.ceil(sent.length / 4) * 4, '='));
    const passphrase = keys.privateKey.decrypt(bytes, 'RSAES-PKCS1-V1_5');
    const cipher = forge.cipher.createCipher('AES-CBC', passphrase);
    cipher.start({ iv: environment.cardDetailsIv.slice(0, 16) });
    // Digits become byte values and not characters: '042' is encrypted as the bytes 0, 4 and 2.
    cipher.update(forge.util.createBuffer(String.fromCharCode(...[...digits].map(Number))));
    cipher.finish();
    return forge.util.encode64(cipher.output.getBytes());
  }

  // Stops when the request for the details is pending and leaves the answer to the test, which may
  // do something else first.
  async function reveal(number: string) {
    const bank = setUp();
    bank.store.dispatch(CardsActions.getCardDetails({ payload: 'a' }));
    bank.request('card/publicKey').flush({ key, keyIdentifier: 'k1' });
    // The encryption finishes outside the fake clock, so real time runs until the request appears.
    // Fake timers return before the answer, so that the timer that hides the details is started
    // under them.
    vi.useRealTimers();
    const request = await vi.waitFor(() => bank.request('card/a/details'));
    vi.useFakeTimers();
    const passphrase = request.request.params.get('encryptedPassphrase')!;
    // These characters have a meaning of their own in a query string.
    expect(passphrase).not.toMatch(/[+/=]/);
    const answer = () =>
      request.flush({
        cardHolderName: 'ALEX ELLIS',
        encryptedCardNumber: encrypt(number, passphrase),
        encryptedCvv2: encrypt('042', passphrase),
        expiryDate: '2028-11-30',
      });
    return { ...bank, request, answer };
  }

  it('are shown for two minutes, also when the phone has slept', async () => {
    const { answer, state } = await reveal('4000000000004242');
    answer();
    expect(state().cardDetails).toMatchObject({ cardNumber: '4000000000004242', ccv2: '042' });
    vi.advanceTimersByTime(60_000);
    // The first minute passes through timers, the second on the clock alone. The details must go
    // at 60 + 60 seconds all the same, so the visibility event has to make the code look at the
    // time.
    vi.setSystemTime(Date.now() + 60_000); // timers rest in the background
    document.dispatchEvent(new Event('visibilitychange'));
    // Lets timers that are already due fire without moving the clock on.
    vi.advanceTimersByTime(0);
    expect(state().cardDetails).toBeNull();
  });

  // The number is one digit short, 15 instead of 16, so it decrypts well but must be rejected.
  it('are not shown when they cannot be right, and leave no trace in the report', async () => {
    const { answer, state } = await reveal('400000000000424');
    answer();
    expect(state()).toMatchObject({ cardDetails: null, cardDetailsLoading: false });
    expect(state().cardDetailsError).toBeTruthy();
  });

  // Cancelling the request is what keeps a late answer from showing the details of a card being
  // locked.
  it('do not come any more once the card is being locked', async () => {
    const { store, request, state } = await reveal('4000000000004242');
    store.dispatch(lock(true));
    expect(request.cancelled).toBe(true);
    expect(state()).toMatchObject({ cardDetails: null, cardDetailsLoading: false });
  });
});

// A 422 is a verdict on the PIN and gives a result without an error; a 503 says nothing about it
// and gives an error without a result.
it.each([
  ['the birth date', { status: 422, statusText: 'No' }, { isDob: true }],
  ['no answer', { status: 503, statusText: 'Down' }, null],
])('a PIN that the bank does not accept: %s', (_, reply, result) => {
  const { store, request, state } = setUp();
  store.dispatch(CardsActions.validateCardPin({ payload: { pin: '1704' } }));
  request('card/pin/validate').flush(null, reply);
  expect(state().cardPinValidationResult).toEqual(result);
  expect(!!state().cardPinValidationError).toBe(result === null);
});
