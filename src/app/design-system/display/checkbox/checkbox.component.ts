import {
  booleanAttribute,
  Component,
  input,
  OnInit,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { BaseFormControl } from '../../inputs/base-form-control/base-form-control';
import { ErrorMessageComponent } from '../../inputs/error-message/error-message.component';

/** One tick box. Its text is the label and whatever stands between its tags. */
@Component({
  selector: 'zt-checkbox',
  encapsulation: ViewEncapsulation.None,
  imports: [ErrorMessageComponent, ReactiveFormsModule],
  template: `
    <div class="zt-checkbox" [class.zt-invalid]="isInvalid()">
      <input
        type="checkbox"
        class="zt-checkbox__input sr-only"
        [id]="hashId"
        [name]="controlName()"
        [formControl]="control()!"
        [attr.required]="required() ? '' : null"
        [attr.aria-invalid]="isInvalid()"
        [attr.aria-labelledby]="checkboxId + ' ' + errorId"
        [attr.zt-automation-id]="'checkbox-' + id()"
        [attr.zt-error-summary-item]="isInvalid() ? nameInErrors() : null"
        (change)="valueChanged.emit($event)"
      />
      <label
        class="zt-checkbox__label"
        [attr.for]="hashId"
        [id]="checkboxId"
        [attr.zt-automation-id]="'checkbox-label-' + id()"
      >
        <span class="zt-checkbox__box" [class.zt-checkbox__box--rounded]="rounded()">
          <i class="zt-ico zt-ico-check" aria-hidden="true"></i>
        </span>
        <span class="zt-checkbox__text" [class.sr-only]="srOnlyLabel()">
          {{ label() }}
          <ng-content />
        </span>
      </label>
      @if (isInvalid()) {
        <zt-error-message
          [id]="errorId"
          [forInput]="hashId"
          [errorMessages]="errorMessages()"
          [errors]="inputErrors()"
        />
      }
    </div>
  `,
  styleUrl: './checkbox.component.scss',
})
export class CheckboxComponent extends BaseFormControl implements OnInit {
  /** The state at the start, unless the control holds one already. */
  readonly checked = input<boolean | null>();
  /** Off, a cleared box will do: it only has to be answered. */
  // eslint-disable-next-line @angular-eslint/no-input-rename -- the base has a field of that name
  readonly mustBeTicked = input(true, { alias: 'requiredTrue' });
  readonly rounded = input(false, { transform: booleanAttribute });

  /** The box's own change event. */
  readonly valueChanged = output<Event>();

  protected checkboxId = '';
  protected errorId = '';

  override ngOnInit(): void {
    this.requiredTrue = this.mustBeTicked();
    super.ngOnInit();
    const control = this.control()!;
    if (this.checked() != null && control.value == null) {
      control.setValue(this.checked());
    }
    this.checkboxId = `checkbox-${this.id()}`;
    this.errorId = `${this.checkboxId}-error`;
  }
}
