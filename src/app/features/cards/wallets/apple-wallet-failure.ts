import { ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { CardsActions } from '../../../data/cards/cards.actions';
import { cardNotAddedToWalletDialog } from '../../../data/cards/wallet-texts';

/**
 * For pages that add cards to the Apple Wallet and have no words of their own for a failure. A page that is
 * hidden, or lies under a sheet, leaves it to the one that is seen.
 */
export function tellAppleWalletFailures(): void {
  const store = inject(Store);
  const dialogService = inject(DialogService);
  const modalService = inject(ModalService);
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  inject(Actions)
    .pipe(ofType(CardsActions.addApplePaymentPassError), takeUntilDestroyed())
    .subscribe(async () => {
      if (!page.matches('.ion-page-hidden') && !(await modalService.isModalOpen())) {
        store.dispatch(CardsActions.addApplePaymentPassReset());
        void dialogService.show(cardNotAddedToWalletDialog);
      }
    });
}
