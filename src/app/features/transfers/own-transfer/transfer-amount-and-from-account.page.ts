/*
 * Asks for the amount and the payer of a transfer whose receiving account is already in the store.
 * The amount is copied from the store once and then lives in the form, while a chosen payer goes
 * to the store at once and comes back through the signals. Going on writes both into the store,
 * where the review page reads them.
 */
import { Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { TransfersActions } from '../../../data/transfers/transfers.actions';
import { transfersSelectors } from '../../../data/transfers/transfers.selectors';
import { TransfersService } from '../../../data/transfers/transfers.service';
import { AmountAndPayerFormComponent } from '../../../design-system/inputs/payment-inputs/amount-and-payer-form.component';

/** How much goes into the own account that was chosen before, and from which one. */
@Component({
  selector: 'page-transfer-amount-and-from-account',
  imports: [AmountAndPayerFormComponent],
  template: `
    <zt-amount-and-payer-form
      accountSelectorTitle="Send money from..."
      [heading]="heading()"
      [controlGroup]="form"
      [suggestedAmounts]="suggestedAmounts()"
      [accounts]="options()"
      [payer]="payer()"
      (selectPayer)="selectPayer($event.id)"
      (next)="next()"
    />
  `,
})
export class TransferAmountAndFromAccountPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly transfersService = inject(TransfersService);

  private readonly amount = new FormControl('', { nonNullable: true });
  // Null is no choice to a select, the empty text would be one.
  private readonly fromAccount = new FormControl<string | null>(null);
  protected readonly form = new FormGroup({ amount: this.amount, fromAccount: this.fromAccount });

  private readonly transfer = this.store.selectSignal(transfersSelectors.selectTransfersState);
  private readonly to = this.store.selectSignal(transfersSelectors.selectTransferToAccount);
  private readonly from = this.store.selectSignal(transfersSelectors.selectTransferFromAccount);
  private readonly selected = this.store.selectSignal(selectSelectedInternalAccount);
  protected readonly options = this.store.selectSignal(
    transfersSelectors.selectTransferFromAccountOptions,
  );
  /** The one that is known already, the one whose pages the customer came from, or the only one. */
  protected readonly payer = computed(() => {
    // The comparison is by identity: an account counts as known only if the very same object is
    // among the options, and undefined never is. With two options and neither known, the result is
    // null and the customer has to choose.
    const options = this.options();
    const known = [this.from(), this.selected()].find((account) => options.includes(account!));
    return known ?? (options.length === 1 ? options[0] : null);
  });
  protected readonly suggestedAmounts = computed(() => {
    // Goes by the payer in the store, not by the payer signal. With 50 available, suggestions of
    // 20, 50 and 100 shrink to 20 and 50; without a payer the balance counts as 0.
    const available = this.from()?.balance?.available ?? 0;
    return this.transfersService
      .getInternalSuggestedAmounts(this.to()?.id ?? '')
      .filter((amount) => amount <= available)
      .map((value) => ({ label: currencyHelpers.formatToCurrency(value, true), value }));
  });
  protected readonly heading = computed(
    () => `Enter amount to ${plainTextToHtml(this.to()?.label ?? '')}`,
  );

  constructor() {
    // Read only once, so later changes in the store don't overwrite what is being typed. A
    // prepared amount must therefore be in the store before the page is created. An amount of 0 or
    // none leaves the field empty.
    const { amount } = this.transfer();
    this.amount.setValue(amount ? currencyHelpers.setAmountDecimalValue(amount) : '');
  }

  protected selectPayer(payload: string): void {
    this.store.dispatch(TransfersActions.selectFromAccount({ payload }));
  }

  protected next(): void {
    this.store.dispatch(
      TransfersActions.confirmTransferDetails({
        payload: {
          amount: parseFloat(this.amount.value),
          fromAccountId: this.fromAccount.value,
        },
      }),
    );
    // The options of this navigation are handed on because the review page asks TopUpService
    // again, which looks for the link's account in the state of the navigation then current.
    void this.routingService.navigateForward(PageKey.TransferReviewPage, {
      routeOptions: this.routingService.getCurrentNavigationOptions(),
    });
  }
}
