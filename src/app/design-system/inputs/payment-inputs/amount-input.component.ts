/*
 * Takes a dollar amount as text and checks it for malformed input, zero and optional limits. The
 * constructor presets the shared input, ngOnInit adds the checks for a required field, and
 * settingChanged adds a limit's check when that limit changes. The key handlers deal with the
 * decimal point while the customer types.
 */
import { Component, input, OnInit } from '@angular/core';
import { formValidators } from '../../../core/helpers/form-validators';
import { InputMode, InputType, NumberMaskKind } from '../../../core/model/input-kinds';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** An amount in dollars. The control holds it as typed, without commas: "1234.5". */
@Component({
  selector: 'zt-amount-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class AmountInputComponent extends InputComponent implements OnInit {
  readonly maxAmount = input<number | null>();
  readonly minAmount = input<number | null>();

  constructor() {
    super();
    this.preset({
      label: 'Amount',
      id: 'amount',
      prefix: '$',
      mask: NumberMaskKind.Amount,
      inputType: InputType.text,
      inputMode: InputMode.decimal,
      step: 0.01,
      maxLength: 18,
    });
  }

  override ngOnInit(): void {
    super.ngOnInit();
    // Both checks are for required amounts: a lone point fails the first, 0.00 the second.
    if (this.required()) {
      this.addValidators(
        ['amount', formValidators.amount, 'Please enter a real dollar amount'],
        ['amountZero', formValidators.amountZero, 'Please enter an amount larger than $0'],
      );
    }
  }

  override onKeydown(event: KeyboardEvent): void {
    super.onKeydown(event);
    // A comma key counts as a point; any other key clears the text again.
    this.dynamicText.set(['.', ','].includes(event.key) ? '.' : '');
  }

  override onKeyup(event: KeyboardEvent): void {
    super.onKeyup(event);
    const field = event.target as HTMLInputElement;
    // Whoever deletes the dollars is about to type others.
    if (field.value.startsWith('.') && !['Backspace', 'Delete'].includes(event.key)) {
      // Read before setValue, because writing the field can move the caret. The added zero shifts
      // it by one: a lone point with the caret at 1 becomes "0." with the caret at 2.
      const caret = (field.selectionStart ?? 0) + 1;
      this.control()!.setValue(`0${field.value}`);
      field.setSelectionRange(caret, caret);
    }
  }

  protected override settingChanged(name: string): void {
    switch (name) {
      case 'maxAmount':
        // The validator is built from the limit's present value, so a changed limit needs a new
        // one. The limit itself is allowed: with 5000000, that amount passes and 5000000.01 fails.
        this.addValidator(
          'maxAmount',
          formValidators.maxAmount(this.maxAmount()),
          "You don't have enough funds to transfer",
        );
        break;
      case 'minAmount':
        this.addValidator(
          'minAmount',
          formValidators.minAmount(this.minAmount()),
          'The amount must be more than your balance',
        );
        break;
      default:
        super.settingChanged(name);
    }
  }
}
