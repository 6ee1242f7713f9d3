/*
 * A modal form for the direction and the bounds of an amount. It starts from the filter passed in
 * as modal data, holds the bounds as text while they are edited and turns them into numbers on
 * "Save". The result goes back through the dismissal of the modal: a saved one carries a
 * direction, a cancelled one is nothing at all, and the opener tells them apart by that. Bounds in
 * the wrong order keep the modal open.
 */
import { Component, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { MODAL_DATA } from '../../../core/overlays/overlay-components';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { AmountTransactionType } from '../../../data/transactions/transactions';
import { ToggleButtonComponent } from '../../../design-system/display/toggle-button/toggle-button.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AmountInputComponent } from '../../../design-system/inputs/payment-inputs/amount-input.component';
import type { AmountFilter } from './amount-filter.component';

/**
 * Shared with the filter row, which looks up the label of a chosen direction here, so both show
 * the same words.
 */
export const smartSearchDirectionOptions = [
  { label: 'Money out', value: AmountTransactionType.outgoing },
  { label: 'Money in', value: AmountTransactionType.incoming },
];

/** Which way the money went, and how much it was. */
@Component({
  selector: 'page-amount',
  imports: [ActionPageComponent, AmountInputComponent, ToggleButtonComponent],
  template: `
    <zt-action-page
      theme="v2"
      heading="Filter by amount"
      actionText="Save"
      hideBackButton
      showCancelButton
      disableErrorBaguette
      [controlGroup]="amountFilterForm"
      (action)="applyFilter()"
      (cancelEvent)="closeModal()"
    >
      <zt-toggle-button
        id="transactionType"
        size="large"
        label="Direction"
        [srOnlyLabel]="true"
        [controlGroup]="amountFilterForm"
        [options]="directions"
      />
      <zt-amount-input
        id="fromAmount"
        label="From"
        [required]="false"
        [controlGroup]="amountFilterForm"
        [errorMessages]="errors"
      />
      <zt-amount-input
        id="toAmount"
        label="To"
        [required]="false"
        [controlGroup]="amountFilterForm"
      />
    </zt-action-page>
  `,
  styles: `
    zt-amount-input {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class AmountPage {
  static readonly modalName = PageKey.AmountPage;

  private readonly modalService = inject(ModalService);
  private readonly page = viewChild.required(ActionPageComponent);
  /**
   * Has to stand above amountFilterForm, whose starting values are read from it.
   */
  private readonly initial: AmountFilter = inject(MODAL_DATA);

  protected readonly directions = smartSearchDirectionOptions;
  /**
   * The key must match the error name that applyFilter sets.
   */
  protected readonly errors = { greaterAmountTo: '"From" must be less than or equal to "To"' };
  /**
   * The control names equal the ids in the template, where each input gets the whole group.
   * Without an earlier direction, outgoing is preselected.
   */
  protected readonly amountFilterForm = new FormGroup({
    transactionType: new FormControl(this.initial.direction ?? AmountTransactionType.outgoing, {
      nonNullable: true,
    }),
    fromAmount: new FormControl(toText(this.initial.fromAmount), { nonNullable: true }),
    toAmount: new FormControl(toText(this.initial.toAmount), { nonNullable: true }),
  });

  constructor() {
    const { fromAmount, toAmount } = this.amountFilterForm.controls;
    // The order error sits on "From" but can be cured by editing "To". Validating "From" again
    // recomputes its errors from its validators, which drops one set by hand. takeUntilDestroyed()
    // without an argument needs the injection context of the constructor.
    toAmount.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe(() => fromAmount.updateValueAndValidity());
  }

  protected applyFilter(): void {
    const { fromAmount: from, toAmount: to, transactionType } = this.amountFilterForm.getRawValue();
    const [fromAmount, toAmount] = [toAmountOrNone(from), toAmountOrNone(to)];
    // Checked only when both bounds are given, and equal ones pass: 50 to 20 is stopped, 20 to 20
    // is saved.
    if (fromAmount !== undefined && toAmount !== undefined && toAmount < fromAmount) {
      this.page().setFormControlError('fromAmount', 'greaterAmountTo');
      return;
    }
    const result: AmountFilter = { direction: transactionType, fromAmount, toAmount };
    void this.modalService.dismiss(result);
  }

  protected closeModal(): void {
    void this.modalService.dismiss();
  }
}

/**
 * Tests for undefined and not for falsiness, so that a bound of 0 comes back as "0" and not as an
 * empty field.
 */
const toText = (amount: number | undefined) => (amount === undefined ? '' : String(amount));

/**
 * An empty field parses to NaN and so means "no bound", whereas "0" gives the bound 0.
 */
function toAmountOrNone(text: string): number | undefined {
  const amount = parseFloat(text);
  return Number.isNaN(amount) ? undefined : amount;
}
