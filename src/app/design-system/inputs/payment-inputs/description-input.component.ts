/*
 * Takes an optional payment description whose checks follow the settlement system. Until a system
 * is known, the preset limit of 35 holds. The start of the component and a later change of the
 * system both run the same routine, which drops the old checks and builds those of the present
 * system.
 */
import { Component, input, OnInit } from '@angular/core';
import { formValidators } from '../../../core/helpers/form-validators';
import { paymentDescriptionMaxLength, SettlementSystem } from '../../../data/payments/payments';
import { InputViewComponent, inputTemplate } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/**
 * Systems whose descriptions must be plain ASCII. NPP is not among them, so it lets "café"
 * through.
 */
const asciiOnly: SettlementSystem[] = [
  SettlementSystem.DE,
  SettlementSystem.Internal,
  SettlementSystem.BPay,
];

/** The text that travels with a payment; the settlement system decides how long it may be. */
@Component({
  selector: 'zt-description-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class DescriptionInputComponent extends InputComponent implements OnInit {
  readonly settlementSystem = input<SettlementSystem | null>();

  constructor() {
    super();
    this.preset({
      label: 'Description',
      id: 'description',
      required: false,
      showCounter: true,
      isScrollable: true,
      straightApostrophes: true,
      additionalErrorMessages: { maxlength: 'Your description is too long' },
      maxLength: 35,
    });
  }

  override ngOnInit(): void {
    super.ngOnInit();
    this.applySettlementSystem();
  }

  protected override settingChanged(name: string): void {
    if (name === 'settlementSystem') {
      this.applySettlementSystem();
    } else {
      super.settingChanged(name);
    }
  }

  private applySettlementSystem(): void {
    const system = this.settlementSystem();
    const maxLength = paymentDescriptionMaxLength[system!];
    // Without a control there is nothing to check yet. An unset system finds no length here and
    // leaves the preset as it is.
    if (!this.control() || !maxLength) {
      return;
    }
    // The reset has to come first: left out, the ASCII check of DE would survive a switch to NPP;
    // put last, it would drop the new checks.
    this.resetValidators();
    this.preset({ maxLength, multiline: true });
    if (asciiOnly.includes(system!)) {
      this.addValidator(
        'nonAsciiCharacters',
        formValidators.nonAsciiCharacters,
        'Please use normal keyboard characters',
      );
    }
  }
}
