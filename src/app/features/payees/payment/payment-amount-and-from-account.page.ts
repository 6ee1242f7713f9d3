/*
 * Asks for the amount and the account it is paid from, for bills and for other payments alike. The
 * form component shows what the signals here derive from the store: the accounts that may pay, the
 * payer to preset and amounts paid before. A chosen payer goes to the store at once, while the
 * amount stays in the form control until `next` runs. From there a bill skips the description page
 * and goes straight to the review.
 */
import { Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { PageKey } from '../../../core/routing/page-key';
import type { Account } from '../../../data/accounts/account';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { paymentSelectors } from '../../../data/earlier-payment/payment.slice';
import { PaymentType, SettlementSystem } from '../../../data/payments/payments';
import { AmountAndPayerFormComponent } from '../../../design-system/inputs/payment-inputs/amount-and-payer-form.component';
import { PaymentAnalyticsLabel } from '../earlier-payment-analytics';
import { PaymentFlowService } from './payment-flow.service';

@Component({
  selector: 'page-payment-amount-and-from-account',
  imports: [AmountAndPayerFormComponent],
  template: `
    <zt-amount-and-payer-form
      [heading]="heading()"
      [controlGroup]="form"
      [suggestedAmounts]="suggestedAmounts()"
      [accounts]="accounts()"
      [payer]="payer()"
      (selectPayer)="selectPayer($event)"
      (next)="next()"
    />
  `,
})
export class PaymentAmountAndFromAccountPage {
  private readonly store = inject(Store);
  private readonly flow = inject(PaymentFlowService);

  /**
   * Filled once, at creation, from the stored amount, so a customer who comes back finds it again;
   * a missing or zero amount leaves the field blank. Later changes in the store do not reach the
   * control.
   */
  private readonly amount = new FormControl(
    this.flow.payment().amount
      ? currencyHelpers.setAmountDecimalValue(this.flow.payment().amount!)
      : '',
    { nonNullable: true },
  );
  protected readonly form = new FormGroup({ amount: this.amount });

  private readonly ownAccounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly contact = this.store.selectSignal(paymentSelectors.selectPayeeContact);
  protected readonly accounts = computed(() =>
    this.ownAccounts().filter(({ type }) => accountHelpers.canAccountPayToExternal(type)),
  );
  /** The one that is known already, or the only everyday account. */
  protected readonly payer = computed(() => {
    // A payer chosen by the customer comes before a preselected one, and both come before the
    // guess. With exactly one transaction account that one is preset; with two, or none, the
    // result is null and the choice stays open.
    const { preSelectedPayer, selectedPayer } = this.flow.payment();
    const everyday = this.accounts().filter(({ type }) => type === AccountType.Transaction);
    return selectedPayer ?? preSelectedPayer ?? (everyday.length === 1 ? everyday[0] : null);
  });
  protected readonly suggestedAmounts = computed(() => {
    // Earlier amounts are offered just as far as the payer can cover them. With 50 available and
    // earlier payments of 20 and 80, just 20 is suggested. While no payer or balance is known the
    // limit is 0, so no positive amount appears; choosing another payer works the list out again.
    const available = this.payer()?.balance?.available ?? 0;
    return (this.contact()?.paymentHistory?.payments ?? [])
      .filter((amount) => amount <= available)
      .map((value) => ({ label: currencyHelpers.formatToCurrency(value, true), value }));
  });
  protected readonly heading = computed(
    () => `Enter amount to ${plainTextToHtml(this.flow.payeeLabel())}`,
  );

  protected selectPayer(payload: Account): void {
    this.store.dispatch(EarlierPaymentActions.selectPayer({ payload }));
  }

  protected next(): void {
    // Read once, so that the settlement system and the next page follow from the same answer.
    const isBpay = this.flow.payment().paymentType === PaymentType.BPay;
    // The control holds text and the store takes a number: "12.50" is sent as 12.5.
    this.store.dispatch(
      EarlierPaymentActions.setPaymentAmount({ payload: parseFloat(this.amount.value) }),
    );
    // For a bill the settlement system is fixed by the payment type, so it can be set here. For
    // other types this page leaves it untouched.
    if (isBpay) {
      this.store.dispatch(
        EarlierPaymentActions.setSettlementSystem({ payload: SettlementSystem.BPay }),
      );
    }
    this.flow.next(
      isBpay ? PageKey.PaymentReviewPage : PageKey.PaymentDescriptionPage,
      PaymentAnalyticsLabel.amountConfirmed,
    );
  }
}
