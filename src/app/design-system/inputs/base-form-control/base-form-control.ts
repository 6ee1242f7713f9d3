import {
  computed,
  DestroyRef,
  Directive,
  inject,
  model,
  OnChanges,
  OnDestroy,
  OnInit,
  signal,
  SimpleChanges,
  WritableSignal,
} from '@angular/core';
import { AsyncValidatorFn, FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { ErrorTexts, formHelpers } from '../../../core/helpers/form-helpers';
import { formValidators } from '../../../core/helpers/form-validators';
import { FormTheme } from '../../../core/model/widgets';
import { NumberMaskKind } from '../../../core/model/input-kinds';

/** What a ready-made widget can preset: every input, and the signals that only subclasses set. */
export type Settings<T> = {
  [K in keyof T as T[K] extends WritableSignal<unknown> ? K : never]?: T[K] extends WritableSignal<
    infer V
  >
    ? V
    : never;
};

type Rule<V> = [key: string, validator: V, text?: string];

/**
 * The base of every form widget. It puts a control into the page's group (or takes the one that is
 * there), keeps the rules of that control in order, and knows the text of each error.
 *
 * Its inputs are models, because a ready-made widget presets them in its constructor with
 * `preset()`. What the page binds comes later and wins.
 */
@Directive()
export abstract class BaseFormControl implements OnChanges, OnInit, OnDestroy {
  private readonly destroyRef = inject(DestroyRef);

  /** Also the control's name in the group, unless `controlName` is given. */
  readonly id = model('default-id');
  readonly label = model<string>();
  /** May hold mark-up. */
  readonly subLabel = model<string>();
  /** The name of the field in error texts, if the label does not fit there. */
  readonly labelForError = model<string>();
  readonly displayOptional = model(false);
  readonly optionalLabel = model('(optional)');
  readonly hintText = model<string>();
  readonly srOnlyLabel = model(false);
  readonly controlName = model<string>();
  /** Texts from the page; validators' own texts win over them. Holds the merged table once rules are added. */
  readonly errorMessages = model<ErrorTexts>({});
  /** Texts that win over all others. The page's are laid over those of a ready-made widget. */
  readonly additionalErrorMessages = model<ErrorTexts>({});
  readonly controlGroup = model<FormGroup>();
  /** A control to use as it is, outside the group; afterwards the control that the widget works on. */
  readonly control = model<FormControl>();
  readonly defaultValue = model<unknown>();
  readonly disabled = model(false);
  /** Leaves the control and its value in the group when the widget goes. */
  readonly keepControl = model(false);
  readonly theme = model<FormTheme>(FormTheme.default);
  readonly mask = model<NumberMaskKind>();
  readonly required = model(true);

  /** The base of all element ids: two widgets with the same `id` never share one. */
  hashId = '';

  readonly isThemeV2 = computed(() => this.theme() === FormTheme.v2);
  readonly value = computed(() => {
    this.happenings();
    return this.control()?.value;
  });
  /** Whether the control takes part in the group: a page can disable it there, too. */
  readonly isDisabled = computed(() => {
    this.happenings();
    return this.disabled() || !!this.control()?.disabled;
  });

  protected requiredErrorLabel?: string;
  /** Kinds of required rule for widgets whose empty value is not an empty text. */
  protected requiredTrue = false;
  protected requiredNotNull = false;

  /** Counts whatever happens to the control: signals that read its state depend on it. */
  private readonly happenings = signal(0);
  private readonly controlValidators = new Map<string, ValidatorFn>();
  private readonly controlAsyncValidators = new Map<string, AsyncValidatorFn>();
  /** Texts that came with a validator. */
  private controlErrors: ErrorTexts = {};
  private presetErrorMessages: ErrorTexts = {};
  /** The first texts that there were: a page that binds its own map does not lose them. */
  private origErrorMessages: ErrorTexts = {};
  private joined = false;

  ngOnChanges(changes: SimpleChanges): void {
    Object.keys(changes).forEach((name) => this.settingChanged(name));
  }

  ngOnInit(): void {
    this.controlName.update((name) => name || this.id());
    this.hashId = `${this.id()}-hash-${crypto.randomUUID()}`;
    this.joinControl();
    this.applyRequired();
    this.updateValidators();
    this.updateAsyncValidators();
    if (this.disabled()) {
      this.control()!.disable();
    }
  }

  ngOnDestroy(): void {
    const group = this.controlGroup();
    const name = this.controlName();
    if (!this.keepControl() && group && name && group.controls[name] === this.control()) {
      group.removeControl(name);
    }
  }

  /** Adds or replaces a rule. The first rule that fails, in the order of adding, is the error shown. */
  addValidator(key: string, validator: ValidatorFn, text?: string, update = true): void {
    this.controlValidators.set(key, validator);
    if (text) {
      this.controlErrors[key] = text.replace(/\s+/g, ' ').trim();
    }
    this.errorMessages.set({
      ...this.origErrorMessages,
      ...this.controlErrors,
      ...this.winningErrorMessages(),
    });
    if (update) {
      this.updateValidators();
    }
  }

  addValidators(...rules: Rule<ValidatorFn>[]): void {
    rules.forEach(([key, validator, text]) => this.addValidator(key, validator, text, false));
    this.updateValidators();
  }

  /** A rule that asks the back end; it runs once all others pass. */
  addAsyncValidator(key: string, validator: AsyncValidatorFn, text?: string, update = true): void {
    this.controlAsyncValidators.set(key, validator);
    if (text) {
      this.controlErrors[key] = text;
    }
    this.errorMessages.set({
      ...formHelpers.defaultInputErrors(this.nameInErrors()),
      ...this.controlErrors,
      ...this.winningErrorMessages(),
      ...this.origErrorMessages,
    });
    if (update) {
      this.updateAsyncValidators();
    }
  }

  addAsyncValidators(...rules: Rule<AsyncValidatorFn>[]): void {
    rules.forEach(([key, validator, text]) => this.addAsyncValidator(key, validator, text, false));
    this.updateAsyncValidators();
  }

  removeValidator(key: string, update = true): void {
    if (this.controlValidators.delete(key) && update) {
      this.updateValidators();
    }
  }

  removeAsyncValidator(key: string, update = true): void {
    if (this.controlAsyncValidators.delete(key) && update) {
      this.updateAsyncValidators();
    }
  }

  resetValidators(): void {
    this.controlValidators.clear();
    this.updateValidators();
  }

  resetAsyncValidators(): void {
    this.controlAsyncValidators.clear();
    this.updateAsyncValidators();
  }

  /** Checks the control against the present rules, which drops errors that a page has set on it. */
  updateValidators(): void {
    if (this.joined) {
      this.control()!.setValidators([...this.controlValidators.values()]);
      this.control()!.updateValueAndValidity();
    }
  }

  updateAsyncValidators(): void {
    if (this.joined && (this.controlAsyncValidators.size || this.control()!.asyncValidator)) {
      this.control()!.setAsyncValidators([...this.controlAsyncValidators.values()]);
      this.control()!.updateValueAndValidity();
    }
  }

  isInvalid(): boolean {
    this.happenings();
    return formHelpers.isInvalid(this.control());
  }

  isValid(): boolean {
    this.happenings();
    return !!this.control()?.valid;
  }

  isFormGroupInvalid(): boolean {
    this.happenings();
    return formHelpers.isInvalid(this.controlGroup());
  }

  /** The keys of the present errors; the first is the one to show. */
  inputErrors(): string[] {
    this.happenings();
    return formHelpers.inputErrors(this.control());
  }

  getErrorMessage(key: string): string {
    return formHelpers.getErrorMessage(
      { ...this.errorMessages(), ...this.winningErrorMessages() },
      key,
    );
  }

  /**
   * Sets inputs, in the order given. The order matters: it is the order in which errors show, and
   * the text of a rule takes the label and the type that were set before it.
   */
  protected preset(settings: Settings<BaseFormControl>): void {
    Object.assign(this.presetErrorMessages, settings.additionalErrorMessages);
    for (const [name, value] of Object.entries(settings)) {
      (this[name as keyof this] as WritableSignal<unknown>).set(value);
      this.settingChanged(name);
    }
  }

  /** Applies an input that is a rule or a text, whether it was preset or bound. */
  protected settingChanged(name: string): void {
    switch (name) {
      case 'required':
        this.applyRequired();
        break;
      case 'additionalErrorMessages':
        this.errorMessages.update((texts) => ({ ...texts, ...this.winningErrorMessages() }));
        break;
      case 'disabled':
        if (this.joined && !this.disabled()) {
          this.control()!.enable();
        }
        break;
    }
  }

  nameInErrors(): string {
    return this.labelForError() || this.label() || '';
  }

  /** Must run before a rule of an input is added. */
  protected keepFirstErrorMessages(): void {
    if (!Object.keys(this.origErrorMessages).length) {
      this.origErrorMessages = { ...this.errorMessages() };
    }
  }

  private winningErrorMessages(): ErrorTexts {
    return { ...this.presetErrorMessages, ...this.additionalErrorMessages() };
  }

  private applyRequired(): void {
    this.keepFirstErrorMessages();
    if (!this.required()) {
      this.removeValidator('required');
      return;
    }
    const rule = this.requiredTrue
      ? Validators.requiredTrue
      : this.requiredNotNull
        ? formValidators.requiredNotNull
        : Validators.required;
    this.addValidator(
      'required',
      rule,
      this.requiredErrorLabel || `${this.nameInErrors()} is required`,
    );
  }

  private joinControl(): void {
    const group = this.controlGroup();
    const name = this.controlName()!;
    if (!this.control()) {
      const control = (group?.controls[name] as FormControl | undefined) ?? new FormControl(null);
      this.control.set(control);
      if (group && group.controls[name] !== control) {
        group.addControl(name, control);
      }
    }
    this.joined = true;

    const control = this.control()!;
    const refresh = () => this.happenings.update((count) => count + 1);
    const events = control.events.subscribe(refresh);
    // Values written without events show as well.
    control.registerOnChange(refresh);
    this.destroyRef.onDestroy(() => events.unsubscribe());
  }
}
