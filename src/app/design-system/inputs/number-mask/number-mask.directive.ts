import { Directive, ElementRef, forwardRef, inject, input } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { formatters } from '../../../core/helpers/formatters';
import { NumberMaskKind } from '../../../core/model/input-kinds';

/**
 * The value accessor of every single-line field. With a mask the field shows the number in groups
 * and the control holds it without them; the caret stays behind the digit that was typed.
 * Leaving the field does not touch the control: errors wait for the submit.
 */
@Directive({
  selector: 'input[zt-number-mask]',
  providers: [
    {
      provide: NG_VALUE_ACCESSOR,
      useExisting: forwardRef(() => NumberMaskDirective),
      multi: true,
    },
  ],
  host: { '(input)': 'readInput($event)' },
})
export class NumberMaskDirective implements ControlValueAccessor {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  readonly mask = input<NumberMaskKind>();
  /** A field for a number without a mask: blanks and hyphens that were pasted with it are left out. */
  readonly withoutBlanks = input(false);

  private changed: (value: string) => void = () => undefined;
  /** The kept characters that were last shown. */
  private lastKept = '';

  writeValue(value: unknown): void {
    const mask = this.mask();
    if (value && mask) {
      this.lastKept = keep(String(value), mask);
      this.field.value = groupDigits(this.lastKept, mask);
    } else {
      this.lastKept = '';
      this.field.value = value === null || value === undefined ? '' : String(value);
    }
  }

  registerOnChange(changed: (value: string) => void): void {
    this.changed = changed;
  }

  registerOnTouched(): void {
    // Only the page's submit touches the control.
  }

  protected readInput(event: Event): void {
    const mask = this.mask();
    const { value, selectionStart } = this.field;
    const caret = selectionStart ?? value.length;
    // Autofill sends an event without these.
    const { data, inputType } = event as Partial<InputEvent>;
    if (!mask) {
      if (this.withoutBlanks() && inputType === 'insertFromPaste') {
        this.field.value = withoutBlanks(value);
        const position = withoutBlanks(value.slice(0, caret)).length;
        this.field.setSelectionRange(position, position);
      }
      this.changed(this.field.value);
      return;
    }

    const typedText = mask === NumberMaskKind.Amount ? withPoint(value, caret, data) : value;
    let kept = keep(typedText, mask);
    let keptBeforeCaret = keep(typedText.slice(0, caret), mask).length;

    // Deleting a separator would change nothing: the character next to it goes instead.
    if (kept === this.lastKept && inputType === 'deleteContentBackward') {
      keptBeforeCaret = Math.max(0, keptBeforeCaret - 1);
      kept = kept.slice(0, keptBeforeCaret) + kept.slice(keptBeforeCaret + 1);
    } else if (kept === this.lastKept && inputType === 'deleteContentForward') {
      kept = kept.slice(0, keptBeforeCaret) + kept.slice(keptBeforeCaret + 1);
    }

    // A phone number that is whole takes no more keys: the last one would fall out.
    const isTyped = inputType === 'insertText' && data?.length === 1;
    const isFull = keep(formatters.numberMaskFormatter(kept, mask), mask).length < kept.length;
    if (isTyped && isFull && mask === NumberMaskKind.MobileNumber) {
      kept = this.lastKept;
      keptBeforeCaret--;
    }
    const shown = groupDigits(kept, mask);
    this.field.value = shown;
    // Elsewhere the field is being filled in by the phone: it must not take the focus.
    if (this.field === this.field.ownerDocument.activeElement) {
      // One mask puts a zero in front.
      const added = Math.max(0, keep(shown, mask).length - kept.length);
      const position = positionBehind(keptBeforeCaret + added, shown, mask);
      this.field.setSelectionRange(position, position);
    }
    this.lastKept = keep(shown, mask);
    this.changed(mask === NumberMaskKind.Amount ? this.lastKept : kept);
  }
}

/**
 * A number as its field shows it. Digits that are too many stay behind the last group: without them
 * it would be another number that looks right. Only an amount ends with its cents.
 */
export function groupDigits(digits: string, mask: NumberMaskKind | undefined): string {
  const shown = formatters.numberMaskFormatter(digits, mask);
  return mask && mask !== NumberMaskKind.Amount
    ? shown + digits.slice(keep(shown, mask).length)
    : shown;
}

function withoutBlanks(text: string): string {
  return text.replace(/[\s-]/g, '');
}

function keep(text: string, mask: NumberMaskKind): string {
  switch (mask) {
    case NumberMaskKind.Amount:
      return text.replace(/[^\d.]/g, '');
    case NumberMaskKind.MobileNumber:
      // Contacts are often saved as +61 (0) 412 345 678.
      return text.replace(/[^\d+]/g, '').replace(/^\+610/, '+61');
    default:
      return text.replace(/\D/g, '');
  }
}

/** A comma typed at the end is meant as the decimal point. A second point is dropped. */
function withPoint(text: string, caret: number, data: string | null | undefined): string {
  const pointTyped = data?.endsWith('.') || (data?.endsWith(',') && caret === text.length);
  if (!pointTyped || caret === 0) {
    return text;
  }
  const before = text.slice(0, caret - 1);
  const behind = text.slice(caret);
  return before + ((before + behind).includes('.') ? ',' : '.') + behind;
}

/** Where the caret stands when `count` kept characters are before it. */
function positionBehind(count: number, shown: string, mask: NumberMaskKind): number {
  let position = 0;
  for (let seen = 0; seen < count && position < shown.length; position++) {
    if (keep(shown[position], mask)) {
      seen++;
    }
  }
  return position;
}
