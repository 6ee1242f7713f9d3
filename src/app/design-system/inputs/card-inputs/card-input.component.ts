import { Component, DestroyRef, inject, OnInit, output, ViewEncapsulation } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { InputType } from '../../../core/model/input-kinds';
import { InputViewComponent } from '../input/input-view.component';
import { InputComponent } from '../input/input.component';

/** The last four digits of the customer's card, typed onto a picture of its back. */
@Component({
  selector: 'zt-card-input',
  imports: [InputViewComponent],
  encapsulation: ViewEncapsulation.None,
  host: { class: 'zt-card-input' },
  template: '<zt-input-view [field]="this" />',
  styleUrl: './card-input.component.scss',
})
export class CardInputComponent extends InputComponent implements OnInit {
  private readonly destroyed = inject(DestroyRef);

  /** The four digits, as soon as they stand. */
  readonly completed = output<string>();

  constructor() {
    super();
    this.preset({
      id: 'cardInput',
      label: 'Last 4 digits of your card number',
      srOnlyLabel: true,
      hasClear: true,
      inputType: InputType.numberOnly,
      maxLength: 4,
      pattern: '^[0-9]+$',
      additionalErrorMessages: { pattern: 'Please enter numbers only.' },
    });
  }

  override ngOnInit(): void {
    super.ngOnInit();
    const control = this.control()!;
    control.valueChanges.pipe(takeUntilDestroyed(this.destroyed)).subscribe((value) => {
      if (value?.length !== 4) {
        return;
      }
      control.markAsTouched();
      if (control.valid) {
        this.leaveInput();
        this.completed.emit(value);
      }
    });
  }

  /** Wrong digits show at once when all four stand; an empty field is never wrong. */
  override isInvalid(): boolean {
    const invalid = super.isInvalid();
    const value = this.value();
    const control = this.control();
    return !!value && (invalid || (value.length === 4 && !!control?.invalid && control.dirty));
  }
}
