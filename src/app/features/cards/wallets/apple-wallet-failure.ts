import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { CardsActions } from '../../../data/cards/cards.actions';
import { cardNotAddedToWalletDialog } from '../../../data/cards/wallet-texts';

/** For pages that add cards to the Apple Wallet and have no words of their own for a failure. */
export function tellAppleWalletFailures(): void {
  const store = inject(Store);
  const dialogService = inject(DialogService);
  inject(Actions)
    .pipe(ofType(CardsActions.addApplePaymentPassError), takeUntilDestroyed())
    .subscribe(() => {
      store.dispatch(CardsActions.addApplePaymentPassReset());
      void dialogService.show(cardNotAddedToWalletDialog);
    });
}
