import { Component, computed, input, viewChildren, ViewEncapsulation } from '@angular/core';
import { FormTheme } from '../../../core/model/widgets';
import { ButtonComponent } from '../../foundation/button/button.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { FieldErrorComponent } from '../error-message/field-error.component';
import { InputComponent } from '../input/input.component';
import { InputAutofocusDirective } from '../input-autofocus/input-autofocus.directive';
import type { DateInputComponent } from './date-input.component';

/** The template of every date field. */
export const dateInputTemplate = '<zt-date-input-view [field]="this" />';

const parts = [
  { name: 'day', label: 'Day', placeholder: 'DD', min: 1, max: 31 },
  { name: 'month', label: 'Month', placeholder: 'MM', min: 1, max: 12 },
  { name: 'year', label: 'Year', placeholder: 'YYYY', min: 1900, max: 3999 },
] as const;

/** What every date field looks like, in both form themes. Pages use `zt-date-input` or a ready-made field. */
@Component({
  selector: 'zt-date-input-view',
  imports: [
    ButtonComponent,
    FieldErrorComponent,
    IconComponent,
    InputAutofocusDirective,
    InputComponent,
  ],
  encapsulation: ViewEncapsulation.None,
  templateUrl: './date-input-view.component.html',
  styleUrl: './date-input-view.component.scss',
})
export class DateInputViewComponent {
  readonly field = input.required<DateInputComponent>();

  readonly partInputs = viewChildren(InputComponent);

  /** The fields of the parts have no box of their own: they stand in the box of the whole. */
  protected readonly partTheme = FormTheme.v2;
  protected readonly parts = computed(() =>
    parts.filter(({ name }) => name !== 'day' || this.field().hasDays()),
  );

  /** Whoever types on from the part before replaces what stands here: a full part takes no more. */
  protected selectText({ target }: Event): void {
    const field = target as HTMLInputElement;
    // `select()` takes the focus, too: a sheet over the page takes it back, and so on without an end.
    field.setSelectionRange(0, field.value.length);
  }
}
