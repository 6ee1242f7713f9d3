/*
 * Plays the adding of a card to the Google wallet from the start action to the final state, with
 * the real store, slices and effects. Only the edges are replaced: the bank's replies, the wallet,
 * the dialogs and the tracking. Each case varies the balance, the bank's reply or the wallet's
 * answer, and then checks whether the wallet was asked, what the customer was told, what was
 * tracked and how the state was left.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { of } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { CmsDataService } from '../../core/content/cms-data.service';
import { DialogService } from '../../core/overlays/dialog.service';
import { MoEngageService } from '../../device/mo-engage.service';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { AccountsActions } from '../accounts/accounts.actions';
import { accountsFeature } from '../accounts/accounts.slice';
import { AppleWalletService } from './apple-wallet.service';
import { CardsActions } from './cards.actions';
import { cardsSlice } from './cards.slice';
import { GoogleWalletProvisioningService } from './google-wallet-provisioning.service';
import { MbCardsService } from './mb-cards.service';
import { WalletEffects } from './wallet.effects';

/**
 * The smallest reply that leads to a wallet request; the address may be missing.
 */
const encrypted = { opc: { opcCipherText: 'card' } };

// The columns are the title, the balance, the bank's reply, the wallet's answer and the dialog
// expected, where null stands for no dialog.
it.each([
  ['is added', 0, encrypted, { added: true }, /ready to use/],
  ['is refused by the wallet', 0, encrypted, null, /couldn't add your card/],
  ['is not encrypted by the bank', 0, {}, { added: true }, /couldn't add your card/],
  ['is given up by the customer', 0, encrypted, { cancelled: true }, null],
  ['draws on an account in debt', -0.01, encrypted, { added: true }, /You'll need at least/],
])('a card for the Google wallet %s', async (_, balance, reply, answer, told) => {
  const show = vi.fn();
  const tellEngagementService = vi.fn();
  const provisionCard = vi.fn(async () => answer);
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideState(cardsSlice),
      provideState(accountsFeature),
      provideEffects(WalletEffects),
      { provide: DialogService, useValue: { show } },
      { provide: ApiClient, useValue: { post: () => of(reply) } },
      { provide: CmsDataService, useValue: { version: 3 } },
      { provide: TrackingService, useValue: { trackEvent: vi.fn() } },
      { provide: MoEngageService, useValue: { trackEvent: tellEngagementService } },
      { provide: MbCardsService, useValue: {} },
      { provide: AppleWalletService, useValue: {} },
      {
        provide: GoogleWalletProvisioningService,
        useValue: { provisionCard, provisionCardToWallet: () => ({ cardId: 'a' }) },
      },
    ],
  });
  const store = TestBed.inject(Store);
  const money = { available: balance, current: balance, currency: 'AUD' };
  // The card gets its balance and type from this account, to which it is linked by the id 'spend'.
  // Without it the debt case could not be told from the others.
  store.dispatch(
    AccountsActions.getInternalAccountsSuccess({
      payload: [
        {
          id: 'spend',
          type: 'TRANSACTION',
          label: '',
          bankId: 1,
          status: 'ACTIVE',
          balance: money,
        },
      ],
    }),
  );
  store.dispatch(
    CardsActions.getCardsSuccess({
      payload: {
        cards: [
          {
            cardId: 'a',
            cardNumber: '4242',
            cardStatus: 'normal',
            expiryDate: '2099-12-31',
            accountIds: ['spend'],
          },
        ],
      },
    }),
  );
  // Starts after the point where a wallet would be created, so the fake needs no createWallet().
  store.dispatch(CardsActions.startGoogleWalletProvisioning({ cardId: 'a' }));
  // The wallet's answer is a promise. A timer runs only after the pending promise callbacks, so
  // the chain is finished by then.
  await new Promise((resolve) => setTimeout(resolve));
  // Debt stops the flow before the bank is asked, and a reply without cipher text stops it before
  // the wallet. A refusal or a cancellation still counts as one call.
  expect(provisionCard).toHaveBeenCalledTimes(balance < 0 || !('opc' in reply) ? 0 : 1);
  // Comparing the whole list also rules out a second dialog.
  expect(show.mock.calls.map(([{ message }]) => message)).toEqual(
    told ? [expect.stringMatching(told)] : [],
  );
  // Only a card that was really added may be reported, with the data looked up from the store.
  expect(tellEngagementService.mock.calls.map(([, attributes]) => attributes)).toEqual(
    told?.test('ready to use')
      ? [
          {
            account_number_lst4: '4242',
            account_type: 'TRANSACTION',
            wallet_type: 'Google wallet',
          },
        ]
      : [],
  );
  // However the attempt ends, the state must be ready for another: nothing under way and no error
  // left.
  const { addCardToGoogleWalletInitiated, addCardToGoogleWalletError } = store.selectSignal(
    cardsSlice.selectCardsState,
  )();
  expect([addCardToGoogleWalletInitiated, addCardToGoogleWalletError]).toEqual([false, null]);
});
