import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  OnInit,
  output,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import { yesNoOptions } from '../../../core/model/question-options';
import { FormTheme } from '../../../core/model/widgets';
import { BaseFormControl } from '../../inputs/base-form-control/base-form-control';
import { ErrorMessageComponent } from '../../inputs/error-message/error-message.component';

export interface ToggleButtonOption {
  label: string;
  /** Not empty, and different from those of the other options. */
  value: string;
  /** In place of a label that is too short to be understood by ear. */
  spokenLabel?: string;
  /** Shown in the icon theme only; the label is then read out. */
  iconName?: string;
}

export const ToggleButtonSize = { Small: 'small', Large: 'large' } as const;
export type ToggleButtonSize = (typeof ToggleButtonSize)[keyof typeof ToggleButtonSize];

const transitionPauseMs = 300;

/** One choice out of a few short words in one track, with a marker that slides under the chosen one. */
@Component({
  selector: 'zt-toggle-button',
  encapsulation: ViewEncapsulation.None,
  imports: [ErrorMessageComponent],
  templateUrl: './toggle-button.component.html',
  styleUrl: './toggle-button.component.scss',
})
export class ToggleButtonComponent extends BaseFormControl implements OnInit {
  private readonly destroyed = inject(DestroyRef);

  /** Something is chosen from the start. */
  readonly defaultSelected = input(true);
  /** A tap on the chosen option takes the choice back. */
  readonly enableDeselect = input(false, { transform: booleanAttribute });
  readonly labelMarginMedium = input(false, { transform: booleanAttribute });
  readonly smallLabel = input(false, { transform: booleanAttribute });
  readonly styleLabelAsInputLabel = input(false, { transform: booleanAttribute });
  readonly size = input<ToggleButtonSize>(ToggleButtonSize.Small);
  readonly options = input<readonly ToggleButtonOption[]>(yesNoOptions);

  /** A choice that the customer made. */
  readonly toggleChange = output<string>();

  protected groupId = '';
  protected errorId = '';
  protected readonly isIconTheme = computed(() => this.theme() === FormTheme.IconToggle);
  protected readonly position = computed(() =>
    this.options().findIndex(({ value }) => value === this.value()),
  );
  /** While the marker shows up from nothing it must not slide in from the side. */
  protected readonly disableTransition = signal(false);

  constructor() {
    super();
    this.preset({ id: 'toggleButton' });
  }

  override ngOnInit(): void {
    super.ngOnInit();
    this.groupId = `toggle-group-${this.id()}`;
    this.errorId = `${this.groupId}-error`;
    if (this.defaultSelected() && !this.control()!.value) {
      this.updateValue(String(this.defaultValue() ?? this.options()[0]?.value ?? ''), false);
    }
  }

  updateValue(value: string, emit = true): void {
    const control = this.control();
    if (!control || !value) {
      return;
    }
    if (control.value === value && this.enableDeselect()) {
      this.handleSliderTransition();
      control.setValue(null);
      return;
    }
    if (!control.value) {
      this.handleSliderTransition();
    }
    control.setValue(value);
    if (emit) {
      this.toggleChange.emit(value);
    }
  }

  protected updateValueByKeyboard(event: KeyboardEvent, value: string): void {
    if (event.key === 'Enter') {
      event.preventDefault();
      this.updateValue(value);
    }
  }

  private handleSliderTransition(): void {
    this.disableTransition.set(true);
    const timer = setTimeout(() => this.disableTransition.set(false), transitionPauseMs);
    this.destroyed.onDestroy(() => clearTimeout(timer));
  }
}
