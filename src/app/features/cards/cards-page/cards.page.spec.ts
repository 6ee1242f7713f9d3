/*
 * Tests the cards page against the real reducers and state providers, with the bank's card service
 * and the overlays replaced by stubs. setUp renders the page and loads the accounts; each test
 * then feeds cards and replacements through the returned show, or a failed load through fail. The
 * tests follow which card is in front while the list changes under it, and when the lock switch is
 * offered.
 */
import { provideHttpClient } from '@angular/common/http';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { NEVER, of } from 'rxjs';
import { DialogService } from '../../../core/overlays/dialog.service';
import { InAppLoaderService } from '../../../core/overlays/in-app-loader.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { coreReducers } from '../../../core/store/core-state';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { provideAccountsState } from '../../../data/accounts/provide-accounts-state';
import type { Card, CardReplacement } from '../../../data/cards/card';
import { CardsActions } from '../../../data/cards/cards.actions';
import { MbCardsService } from '../../../data/cards/mb-cards.service';
import { provideCardsState } from '../../../data/cards/provide-cards-state';
import { provideCustomerState } from '../../../data/customer/provide-customer-state';
import { provideProductsState } from '../../../data/products/provide-products-state';
import { CardsPage } from './cards.page';

const account = (id: string): Account => ({
  id,
  type: 'TRANSACTION',
  label: `Account ${id}`,
  bankId: 1,
  status: 'ACTIVE',
});
/**
 * The id doubles as the account id, so card('1111') belongs to account('1111'). Cards start
 * locked, which is why a click on the switch asks for lock: false.
 */
const card = (id: string, more: Partial<Card> = {}): Card => ({
  cardId: `card-${id}`,
  cardNumber: `XXXX${id}`,
  cardStatus: 'normal',
  expiryDate: '2099-12-31',
  accountIds: [id],
  locked: true,
  ...more,
});

async function setUp(...ids: string[]) {
  // Never answers, so the lock change stays pending and no reply alters the card; the tests look
  // only at the call.
  const toggleCardLock = vi.fn(() => NEVER);
  const { fixture } = await render(CardsPage, {
    providers: [
      provideHttpClient(),
      provideStore(coreReducers),
      provideEffects(),
      provideAccountsState(),
      provideCardsState(),
      provideCustomerState(),
      provideProductsState(),
      { provide: DialogService, useValue: { show: vi.fn() } },
      { provide: InAppLoaderService, useValue: { show: async () => ({ dismiss: vi.fn() }) } },
      { provide: RoutingService, useValue: { routeChanged: () => NEVER } },
      { provide: MbCardsService, useValue: { toggleCardLock, getCards: () => of({ cards: [] }) } },
    ],
  });
  const store = fixture.debugElement.injector.get(Store);
  // Only the accounts are loaded here. The cards stay unknown until a test calls show.
  store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload: ids.map(account) }));
  await fixture.whenStable();
  return {
    toggleCardLock,
    show: (cards: Card[], cardReplacements?: CardReplacement[]) =>
      store.dispatch(CardsActions.getCardsSuccess({ payload: { cards, cardReplacements } })),
    fail: () => store.dispatch(CardsActions.getCardsError({ payload: '' })),
  };
}

it('acts on the card in front, also when the list is sorted anew under it', async () => {
  const { show, toggleCardLock } = await setUp('1111', '2222', '3333');
  show([card('1111'), card('2222'), card('3333')]);

  await userEvent.click(await screen.findByRole('button', { name: /ending in 2 2 2 2/ }));
  expect(await screen.findByRole('heading', { name: 'Account 2222' })).toBeVisible();
  // The card is now the last of the list.
  show([card('1111'), card('2222', { cardStatus: 'warm' }), card('3333')]);
  // Index 1 now holds the card of account 3333. Had the page kept the index instead of the card,
  // the call would name card-3333.
  await userEvent.click(screen.getByRole('switch', { name: 'Lock card' }));
  expect(toggleCardLock).toHaveBeenCalledExactlyOnceWith('card-2222', { lock: false });
});

it('opens on a card, which can be unlocked also while a new one is made for a damaged one', async () => {
  // The first account has no card, yet the page must open on the second, which has one.
  const { show, toggleCardLock } = await setUp('without', '1111');
  show([card('1111')], [{ prevCardId: 'card-1111', status: 'QUEUED', reason: 'DAMAGED' }]);
  expect(await screen.findByRole('heading', { name: 'Account 1111' })).toBeVisible();
  await userEvent.click(screen.getByRole('switch', { name: 'Lock card' }));
  expect(toggleCardLock).toHaveBeenCalledExactlyOnceWith('card-1111', { lock: false });
});

it('leaves a card locked that was reported stolen, also while the bank lists it as normal', async () => {
  const { show } = await setUp('1111');
  // Differs from the test above only in the reason, which alone must take the switch away.
  show([card('1111')], [{ prevCardId: 'card-1111', status: 'QUEUED', reason: 'STOLEN' }]);
  // Waits for the card to be on screen; otherwise the missing switch below could just mean that
  // nothing had rendered yet.
  expect(await screen.findByRole('heading', { name: 'Account 1111' })).toBeVisible();
  expect(screen.queryByRole('switch', { name: 'Lock card' })).toBeNull();
});

it('keeps the cards when they could not be refreshed, and says so', async () => {
  const { show, fail } = await setUp('1111');
  show([card('1111')]);
  // Comes after a successful load, so the page has cards to keep.
  fail();
  expect(await screen.findByText(/unable to load your cards right now/)).toBeVisible();
  expect(screen.getByRole('switch', { name: 'Lock card' })).toBeVisible();
});

it('shows the new card in place of the one that it replaces', async () => {
  const { show } = await setUp('1111', '2222');
  show([card('1111'), card('2222')]);
  expect(await screen.findByRole('heading', { name: 'Account 1111' })).toBeVisible();
  // It is not activated yet, and stands last.
  show([
    card('1111', { cardStatus: 'stolen' }),
    card('2222'),
    card('1111', { cardId: 'new', cardNumber: 'XXXX1112', cardStatus: 'inactive' }),
  ]);
  // The new card shares account 1111 with the old one, and that is how the page finds it. Falling
  // back to the first entry would miss it, as it stands last.
  expect(await screen.findByRole('button', { name: 'Activate' })).toBeVisible();
  // An inactive card has no account header, so a heading here would mean that another card is in
  // front.
  expect(screen.queryByRole('heading', { name: /Account/ })).toBeNull();
});
