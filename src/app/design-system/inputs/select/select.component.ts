import {
  Component,
  computed,
  DestroyRef,
  inject,
  model,
  OnInit,
  output,
  viewChild,
} from '@angular/core';
import { keyboardScrollHelpers } from '../../../core/helpers/keyboard-scroll-helpers';
import type { ModalPage } from '../../../core/overlays/modal.service';
import {
  ActionSheetButtonRole,
  ActionSheetItem,
  ActionSheetResult,
} from '../../foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../foundation/action-sheet/action-sheet.service';
import { BaseFormControl, Settings } from '../base-form-control/base-form-control';
import { selectTemplate, SelectViewComponent } from './select-view.component';

/** A choice. It may carry more: the sheet shows a `textBottom`, and `ztChange` hands all of it back. */
export type SelectOption = Omit<ActionSheetItem, 'value'> & { value: unknown };

/**
 * A value that is picked from a list in an action sheet. With `multiSelect` the control holds the list of
 * the chosen values, and null when it is empty.
 */
@Component({
  selector: 'zt-select',
  imports: [SelectViewComponent],
  template: selectTemplate,
})
export class SelectComponent extends BaseFormControl implements OnInit {
  private readonly actionSheetService = inject(ActionSheetService);

  /** Texts stand for themselves. */
  readonly options = model<readonly (string | SelectOption)[] | null>([]);
  /** Of the sheet; the label if there is none. */
  readonly selectorTitle = model<string>();
  readonly subTitle = model<string>();
  /** Shown in place of the list of options. */
  readonly page = model<ModalPage>();
  readonly placeholder = model<string>();
  readonly dismissPreviousModal = model(true);
  readonly multiSelect = model(false);
  /** Of the sheet's main button, which only `multiSelect` has. */
  readonly submitTitle = model('Select');

  /** The chosen option, or null when it was dropped; with `multiSelect` the list of values. */
  readonly ztChange = output<SelectOption | unknown[] | null>();

  readonly selectCta = computed(() => (this.multiSelect() ? 'Add' : 'Select'));
  readonly selectId = computed(() => `select-${this.id()}`);
  readonly hasSingleValue = computed(() => !this.multiSelect() && !isEmpty(this.value()));
  readonly selectedLabel = computed(() => this.optionOf(this.value())?.text ?? '');
  readonly chips = computed(() =>
    this.chosenValues()
      .map((value) => this.optionOf(value))
      .filter((option) => !!option),
  );

  protected override requiredNotNull = true;

  private readonly view = viewChild.required(SelectViewComponent);
  private readonly selectOptions = computed(() =>
    (this.options() ?? []).map((option) =>
      typeof option === 'string' ? { text: option, value: option } : option,
    ),
  );
  private readonly chosenValues = computed<unknown[]>(() => {
    const value: unknown = this.value();
    return this.multiSelect() && Array.isArray(value) ? value : [];
  });
  private opening?: ReturnType<typeof setTimeout>;

  constructor() {
    super();
    this.preset({ id: 'select' });
    inject(DestroyRef).onDestroy(() => clearTimeout(this.opening));
  }

  override ngOnInit(): void {
    const name = this.labelForError() || this.label()?.toLowerCase();
    this.requiredErrorLabel = `${this.selectCta()} your ${name}`;
    super.ngOnInit();
    this.setDefaultSelectedValue();
  }

  /** `delay` in milliseconds: the keyboard closes first. */
  showOptions(event: Event, delay = 300): void {
    clearTimeout(this.opening); // a second tap opens no second sheet
    setTimeout(() => this.view().emptyFocus().nativeElement.focus());
    keyboardScrollHelpers.addCssAttributeToDisableScroll();
    this.opening = setTimeout(() => void this.openSheet(event), delay);
  }

  removeSelectedOption(value: unknown): void {
    this.updateValues(this.chosenValues().filter((other) => other !== value));
    this.markAsAnswered();
  }

  protected override preset(settings: Settings<SelectComponent>): void {
    super.preset(settings);
  }

  protected override settingChanged(name: string): void {
    super.settingChanged(name);
    if (name === 'options' && this.control()) {
      this.clearValueIfNoLongerValid();
      this.setDefaultSelectedValue();
    }
  }

  private async openSheet(event: Event): Promise<void> {
    const multiSelect = this.multiSelect();
    const chosen = this.chosenValues();
    // The sheet ticks these records when the customer confirms a choice of several.
    const items = this.selectOptions().map((option) => ({
      ...option,
      checked: chosen.includes(option.value),
      forceDisplay: true,
    })) as ActionSheetItem[];
    if (!this.required()) {
      items.unshift({ text: 'Unselect', value: null });
    }
    await this.actionSheetService.create(
      {
        actionSheetId: this.selectId(),
        hashId: this.hashId,
        items,
        selectedValue: multiSelect ? null : (this.value() ?? null),
        title: this.selectorTitle() ?? this.label(),
        page: this.page(),
        multiSelect,
        subTitles: this.subTitle() ? [this.subTitle()!] : [],
        submitTitle: multiSelect ? this.submitTitle() : undefined,
      },
      { event, didDismiss: (result) => this.onModalDidDismiss(items, result) },
      this.dismissPreviousModal(),
    );
  }

  private onModalDidDismiss(
    items: ActionSheetItem[],
    { buttonClicked, item }: ActionSheetResult = {},
  ): void {
    keyboardScrollHelpers.removeCssAttributeToEnableScroll();
    if (this.multiSelect() && buttonClicked === ActionSheetButtonRole.apply) {
      this.updateValues(items.filter(({ checked }) => checked).map(({ value }) => value));
    } else if (buttonClicked === ActionSheetButtonRole.select && item) {
      this.updateValue(item as SelectOption);
    }
    this.markAsAnswered();
    setTimeout(() => this.view().toggle().nativeElement.focus());
  }

  private updateValue(option: SelectOption): void {
    if (option.value === this.value()) {
      return; // Whoever listens may empty what depends on it.
    }
    this.control()!.setValue(option.value);
    this.ztChange.emit(option);
  }

  private updateValues(values: unknown[]): void {
    this.control()!.setValue(values.length ? values : null);
    this.ztChange.emit(values);
  }

  private setDefaultSelectedValue(): void {
    const preset = this.defaultValue();
    if (isEmpty(preset) || !isEmpty(this.value())) {
      return;
    }
    if (this.multiSelect()) {
      const presets = (preset as SelectOption[]).map(({ value }) => value);
      const values = this.selectOptions().map(({ value }) => value);
      this.updateValues(values.filter((value) => presets.includes(value)));
    } else {
      const option = this.optionOf(preset);
      if (option) {
        this.updateValue(option);
      }
    }
  }

  /** Options that are still to come keep the value. */
  private clearValueIfNoLongerValid(): void {
    if (!this.selectOptions().length || isEmpty(this.value())) {
      return;
    }
    if (this.multiSelect()) {
      const values = this.chosenValues().filter((value) => this.optionOf(value));
      if (values.length < this.chosenValues().length) {
        this.updateValues(values);
      }
    } else if (!this.optionOf(this.value())) {
      this.control()!.setValue(null);
      this.ztChange.emit(null);
    }
  }

  private optionOf(value: unknown): SelectOption | undefined {
    return this.selectOptions().find((option) => option.value === value);
  }

  private markAsAnswered(): void {
    this.control()!.markAsDirty();
    this.control()!.markAsTouched();
  }
}

function isEmpty(value: unknown): boolean {
  return value === null || value === undefined || value === '' || (value as unknown[]).length === 0;
}
