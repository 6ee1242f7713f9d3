import {
  Component,
  computed,
  DestroyRef,
  inject,
  model,
  OnInit,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { ValidatorFn, Validators } from '@angular/forms';
import { formHelpers } from '../../../core/helpers/form-helpers';
import { keyboardScrollHelpers } from '../../../core/helpers/keyboard-scroll-helpers';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import {
  AutocompleteValue,
  InputMode,
  InputType,
  inputTypeUnits,
} from '../../../core/model/input-kinds';
import { BaseFormControl, Settings } from '../base-form-control/base-form-control';
import { inputTemplate, InputViewComponent } from './input-view.component';

const elementTypes: Record<InputType, string> = {
  [InputType.alphanumeric]: 'text',
  [InputType.email]: 'email',
  [InputType.hidden]: 'hidden',
  [InputType.number]: 'number',
  [InputType.numberOnly]: 'tel',
  [InputType.numberPassword]: 'password',
  [InputType.password]: 'password',
  [InputType.tel]: 'tel',
  [InputType.text]: 'text',
};

/**
 * The text field. A ready-made field extends it, draws the same view (`inputTemplate`) and presets
 * its inputs in its constructor; see CardPinInputComponent for a short one.
 */
@Component({
  selector: 'zt-input',
  imports: [InputViewComponent],
  template: inputTemplate,
})
export class InputComponent extends BaseFormControl implements OnInit {
  /** Shown before the value, such as "$". */
  readonly prefix = model<string>();
  readonly placeholder = model('');
  readonly hidePlaceholderOnFocus = model(false);
  readonly step = model<number>();
  readonly min = model<number | string>();
  readonly max = model<number | string>();
  readonly displayErrors = model(true);
  /** Left open, the field of theme v2 shows the clear button while it is being edited. */
  readonly hasClear = model<boolean>();
  readonly isClearIconFilled = model(false);
  readonly readonly = model(false);
  /** A note under the field, shown while the value is valid. */
  readonly postText = model<string>();
  readonly postTextAdditionalClass = model('');
  /** What the back end said about the value; shown while nothing else is wrong with it. */
  readonly apiError = model<string>();
  readonly isLargeFont = model(false);
  readonly multiline = model(false);
  readonly rows = model(2);
  readonly fullHeight = model(false);
  /** Blocks all typing, for instance while the value is looked up. */
  readonly ignoreKeypress = model(false);
  /** Theme v2: the label stands above a field that has a value. */
  readonly showLabel = model(false);
  readonly isScrollable = model(false);
  readonly allowUppercase = model(true);
  /** For fields that refuse the curly apostrophe, which phones type by themselves. */
  readonly straightApostrophes = model(false);
  readonly enableShowHide = model(false);
  readonly autocomplete = model<AutocompleteValue>();
  readonly inputType = model<InputType>(InputType.text);
  readonly minLength = model<number>();
  /** In letters as the field shows them, blanks included. Typing stops there; a longer text that is pasted is an error. */
  readonly maxLength = model<number>();
  /** A regular expression that the whole value must match. */
  readonly pattern = model<string>();

  readonly ztFocus = output<Event>();
  readonly ztBlur = output<Event>();
  readonly ztKeydown = output<KeyboardEvent>();
  readonly ztKeyup = output<KeyboardEvent>();
  readonly ztInput = output<Event>();
  readonly clearInput = output<void>();

  // Not for pages: ready-made fields preset these.
  readonly autocapitalize = signal('on');
  readonly inputMode = signal<InputMode | undefined>(undefined);
  readonly showCounter = signal(false);
  /** Stands before the value in the copy that sizes the field of theme v2. */
  readonly dynamicText = signal('');

  readonly hasFocus = signal(false);
  readonly hasBlurred = signal(false);
  readonly isNumberOnly = signal(false);
  /** The password field shows its value. */
  readonly isUnmasked = signal(false);
  readonly showHidePasswordText = computed(() => (this.isUnmasked() ? 'Hide' : 'Show'));
  readonly iconName = computed(() => (this.isUnmasked() ? 'hide' : 'show'));
  readonly elementType = computed(() =>
    this.isUnmasked() ? 'text' : elementTypes[this.inputType()],
  );
  readonly inputHasDecimal = computed(
    () => this.elementType() === 'number' || this.inputMode() === InputMode.decimal,
  );
  readonly inputId = computed(() => `input-${this.id()}`);
  readonly displayedPlaceholder = computed(() => {
    if (this.placeholder() || !this.isThemeV2()) {
      return this.placeholder();
    }
    const optional = this.displayOptional() && this.optionalLabel();
    return [this.label(), optional].filter(Boolean).join(' ');
  });

  private readonly view = viewChild(InputViewComponent);
  private blurTimer?: ReturnType<typeof setTimeout>;

  constructor() {
    super();
    inject(DestroyRef).onDestroy(() => clearTimeout(this.blurTimer));
  }

  override ngOnInit(): void {
    this.requiredErrorLabel = this.labelForError()
      ? `Enter ${this.labelForError()}`
      : `Enter your ${this.label()?.toLowerCase()}`;
    super.ngOnInit();
    if (this.defaultValue() !== undefined) {
      this.control()!.setValue(this.defaultValue());
    }
  }

  focusInput(): void {
    this.view()?.focusTarget()?.focus();
  }

  /** For an answer that turned out wrong: the next key replaces it. */
  selectInput(): void {
    this.focusInput();
    this.view()?.input()?.nativeElement.select();
  }

  blurInput(): void {
    this.view()?.focusTarget()?.blur();
  }

  showClearButton(): boolean {
    if (!this.value() || this.readonly() || this.isDisabled()) {
      return false;
    }
    return this.isThemeV2() ? (this.hasClear() ?? !this.hasBlurred()) : !!this.hasClear();
  }

  calculateRemainingCharacters(): string {
    const length = String(this.value() ?? '').length;
    const remaining = Math.max(0, (this.maxLength() ?? 0) - length);
    return `${remaining} ${stringHelpers.makePlural('character', remaining)}`;
  }

  toggleUnmaskPassword(): void {
    this.isUnmasked.update((unmasked) => !unmasked);
  }

  onFocus(event: Event): void {
    const field = this.view()?.input();
    if (field) {
      keyboardScrollHelpers.moveInputIntoViewport(field);
    }
    clearTimeout(this.blurTimer);
    this.hasBlurred.set(false);
    this.hasFocus.set(true);
    this.ztFocus.emit(event);
    keyboardScrollHelpers.addCssAttributeToDisableScroll();
  }

  onBlur(event: Event): void {
    this.hasFocus.set(false);
    this.tidyValue();
    this.ztBlur.emit(event);
    // A tap on the clear button takes the focus first: the button stays until the tap is over.
    this.blurTimer = setTimeout(() => this.hasBlurred.set(true), 100);
    keyboardScrollHelpers.removeCssAttributeToEnableScroll();
  }

  onKeydown(event: KeyboardEvent): void {
    if (this.ignoreKeypress()) {
      event.preventDefault();
      return;
    }
    if (event.key === 'Enter') {
      this.tidyValue();
    }
    this.ztKeydown.emit(event);
  }

  onKeyup(event: KeyboardEvent): void {
    if (this.ignoreKeypress()) {
      event.preventDefault();
      return;
    }
    this.ztKeyup.emit(event);
    const value = this.value();
    if (this.isNumberOnly() && value && !formHelpers.isNumberInValidFormat(value)) {
      const field = event.target as HTMLInputElement;
      const caret = onlyDigits(field.value.slice(0, field.selectionStart ?? undefined)).length;
      this.control()!.setValue(onlyDigits(String(value)));
      field.setSelectionRange(caret, caret);
    }
  }

  onBeforeInput(event: Event): void {
    // Keyboards on the screen send no keys that could be held back.
    if (this.ignoreKeypress()) {
      event.preventDefault();
      return;
    }
    // Browsers would cut what is pasted, too, and what is left would pass for the answer.
    const field = event.target as HTMLInputElement;
    const maxLength = this.maxLength();
    if (maxLength && !comesWhole(event as InputEvent)) {
      field.setAttribute('maxlength', String(maxLength));
    } else {
      field.removeAttribute('maxlength');
    }
  }

  onInput(event: Event): void {
    this.ztInput.emit(event);
  }

  /** A tap beside the text: the caret goes to its start or to its end. */
  onClick(event: Event, toEnd = false): void {
    event.preventDefault();
    this.focusInput();
    const field = this.view()?.input()?.nativeElement;
    if (field && (this.multiline() || ['text', 'tel'].includes(this.elementType()))) {
      const position = toEnd ? field.value.length : 0;
      field.setSelectionRange(position, position);
    }
  }

  onClear(event: Event): void {
    event.preventDefault();
    event.stopPropagation();
    this.control()!.reset();
    this.focusInput();
    this.clearInput.emit();
  }

  protected override preset(settings: Settings<InputComponent>): void {
    super.preset(settings);
  }

  protected override settingChanged(name: string): void {
    switch (name) {
      case 'inputType':
        this.applyInputType();
        break;
      case 'minLength':
        this.applyRule(
          'minlength',
          this.minLength(),
          Validators.minLength,
          `${this.nameInErrors()} requires at least ${this.minLength()} ${this.unit()}`,
        );
        break;
      case 'maxLength':
        this.applyRule(
          'maxlength',
          this.maxLength(),
          Validators.maxLength,
          `${this.nameInErrors()} cannot be more than ${this.maxLength()} ${this.unit()}`,
        );
        break;
      case 'pattern':
        this.applyRule(
          'pattern',
          this.pattern(),
          Validators.pattern,
          `Please enter a valid ${this.nameInErrors()}`,
        );
        break;
      default:
        super.settingChanged(name);
    }
  }

  /** Takes the focus off the field, which closes the keyboard, and keeps the reader's place. */
  protected leaveInput(): void {
    this.view()?.emptyFocus().nativeElement.focus();
  }

  private applyRule<V>(
    key: string,
    setting: V | null | undefined,
    validator: (setting: V) => ValidatorFn,
    text: string,
  ): void {
    this.keepFirstErrorMessages();
    if (setting === undefined || setting === null) {
      this.removeValidator(key);
    } else {
      this.addValidator(key, validator(setting), text);
    }
  }

  private applyInputType(): void {
    switch (this.inputType()) {
      case InputType.numberOnly:
        this.isNumberOnly.set(true);
        this.autocapitalize.set('on');
        this.inputMode.set(InputMode.numeric);
        break;
      case InputType.alphanumeric:
        this.isNumberOnly.set(false);
        this.autocapitalize.set('characters');
        this.inputMode.set(InputMode.text);
        break;
      case InputType.numberPassword:
        this.isNumberOnly.set(true);
        break;
    }
  }

  private unit(): string {
    return inputTypeUnits[this.inputType()] ?? 'letters';
  }

  private tidyValue(): void {
    const value: unknown = this.value();
    if (typeof value !== 'string') {
      return;
    }
    const toLowerCase = !this.allowUppercase() && !formHelpers.isLowerCase(value);
    const tidied = stringHelpers.sanitizeStringInput(
      this.straightApostrophes() ? value.trim().replace(/[‘’]/g, "'") : value.trim(),
      toLowerCase,
    );
    if (tidied !== value) {
      this.control()!.setValue(tidied);
    }
  }
}

/** Pasted, dropped or put in by the keyboard's suggestions, not typed key by key. */
function comesWhole({ inputType, data }: InputEvent): boolean {
  return /^insert(From|Replacement)/.test(inputType) || (inputType === 'insertText' && !!data?.[1]);
}

function onlyDigits(text: string): string {
  return text.replace(/\D/g, '');
}
