import {
  Component,
  computed,
  ElementRef,
  input,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ButtonComponent } from '../../foundation/button/button.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { ErrorMessageComponent } from '../error-message/error-message.component';
import { groupDigits, NumberMaskDirective } from '../number-mask/number-mask.directive';
import type { InputComponent } from './input.component';

/** The template of every text field. */
export const inputTemplate = `
  <zt-input-view [field]="this">
    <ng-content select="[zt-input-post-content]" />
  </zt-input-view>
`;

/** What every text field looks like, in both form themes. Pages use `zt-input` or a ready-made field. */
@Component({
  selector: 'zt-input-view',
  imports: [
    ButtonComponent,
    ErrorMessageComponent,
    IconComponent,
    NumberMaskDirective,
    ReactiveFormsModule,
  ],
  encapsulation: ViewEncapsulation.None,
  templateUrl: './input-view.component.html',
  styleUrl: './input-view.component.scss',
})
export class InputViewComponent {
  readonly field = input.required<InputComponent>();

  readonly input = viewChild<ElementRef<HTMLInputElement | HTMLTextAreaElement>>('input');
  readonly readonlyText = viewChild<ElementRef<HTMLElement>>('readonly');
  readonly emptyFocus = viewChild.required<ElementRef<HTMLElement>>('emptyFocus');
  readonly focusTarget = computed(() => (this.readonlyText() ?? this.input())?.nativeElement);

  protected readonly hasValue = computed(() => (this.field().value() ?? null) !== null);
  protected readonly labelIsHidden = computed(() => {
    const field = this.field();
    return field.srOnlyLabel() || (field.isThemeV2() && !(field.showLabel() && field.value()));
  });
  /** One that goes with the focus of the field cannot take it. */
  protected readonly clearButtonStays = computed(
    () => !this.field().isThemeV2() || !!this.field().hasClear(),
  );
  /** The page's error summary finds the fields by this attribute. */
  protected readonly errorSummaryItem = computed(() => {
    const field = this.field();
    return field.isInvalid() ? field.labelForError() || field.label() : null;
  });
  /** Theme v2 shows such a value smaller, or its end would be cut off. */
  protected readonly isLong = computed(
    () => !this.field().multiline() && !!this.field().value() && this.copyText().length > 20,
  );
  /** The text that gives the field of theme v2 its size. */
  protected readonly copyText = computed(() => {
    const field = this.field();
    const value = String(field.value() || '');
    const shown =
      field.elementType() === 'password'
        ? '•'.repeat(value.length)
        : groupDigits(value, field.mask());
    return (
      field.dynamicText() +
      (shown || field.displayedPlaceholder()) +
      (field.multiline() ? '\u00a0' : '')
    );
  });
}
