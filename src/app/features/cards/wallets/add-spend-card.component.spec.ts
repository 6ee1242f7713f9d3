/*
 * Renders the wallet component as on an Android phone, with one account and two cards in a real
 * store, and clicks the button. It shows that a lost card is passed over even when it comes first
 * in the list.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AppleWalletService } from '../../../data/cards/apple-wallet.service';
import type { Card } from '../../../data/cards/card';
import { CardsActions } from '../../../data/cards/cards.actions';
import { cardsSlice } from '../../../data/cards/cards.slice';
import { GoogleWalletProvisioningService } from '../../../data/cards/google-wallet-provisioning.service';
import { AddSpendCardComponent } from './add-spend-card.component';

/**
 * The type matters here: the component looks for the first transaction account, and the cards
 * point to it by the id 'spend'.
 */
const spend: Account = { id: 'spend', type: 'TRANSACTION', label: '', bankId: 1, status: 'ACTIVE' };
/**
 * The cards differ only in id and status, so nothing but the status can decide which one is
 * chosen.
 */
const card = (cardId: string, cardStatus: Card['cardStatus']): Card => ({
  cardId,
  cardStatus,
  cardNumber: 'XXXX4242',
  expiryDate: '2099-12-31',
  accountIds: ['spend'],
});

it('puts the new card into the wallet, not the lost one that it replaces', async () => {
  const startGoogleWalletProvisioning = vi.fn();
  await render(AddSpendCardComponent, {
    providers: [
      provideStore(),
      provideState(accountsFeature),
      provideState(cardsSlice),
      provideEffects(),
      { provide: AppMetadataService, useValue: { metadata: { isAndroidNative: true } } },
      { provide: DialogService, useValue: {} },
      { provide: AppleWalletService, useValue: {} },
      { provide: GoogleWalletProvisioningService, useValue: { startGoogleWalletProvisioning } },
    ],
    // The store is filled before the component is created, because the component looks for its
    // card only once, while it is being constructed.
    configureTestBed: () => {
      const store = TestBed.inject(Store);
      store.dispatch(AccountsActions.getInternalAccountsSuccess({ payload: [spend] }));
      // The lost card stands first, so simply taking the first card of the account would start the
      // wallet with 'old' and fail the test.
      const cards = [card('old', 'lost'), card('new', 'inactive')];
      store.dispatch(CardsActions.getCardsSuccess({ payload: { cards } }));
    },
  });
  // The button is there only if a card was found, so this step also fails when none is.
  await userEvent.click(screen.getByRole('button', { name: /Add to Google Wallet/ }));
  // Checks the count as well as the id: one click must start the wallet flow once.
  expect(startGoogleWalletProvisioning).toHaveBeenCalledExactlyOnceWith('new');
});
