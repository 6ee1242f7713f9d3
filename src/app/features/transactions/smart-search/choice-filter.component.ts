/*
 * A filter row whose options, titles and analytics words all come from the parent, so that one
 * component can serve several filters. Pressing the row opens an action sheet with the current
 * choice ticked; on dismissal the new choice is read from the result or from the sheet's own data.
 * A choice that differs is stored, tracked and emitted. Values are held as strings throughout,
 * whatever type the options use.
 */
import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import type {
  ActionSheetData,
  ActionSheetItem,
  ActionSheetResult,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { FilterRowComponent } from './filter-row.component';

/** A filter whose values are ticked in a sheet. */
@Component({
  selector: 'mb-choice-filter',
  imports: [FilterRowComponent],
  template: `
    <mb-filter-row [label]="label()" [value]="text()" (pressed)="choose()" />
  `,
})
export class ChoiceFilterComponent {
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly trackingService = inject(TrackingService);

  readonly label = input.required<string>();
  readonly options = input.required<readonly ActionSheetItem[]>();
  readonly initialSelection = input.required<readonly string[]>();
  /** Id, title and subtitles. */
  readonly sheet = input.required<ActionSheetData>();
  /** What several of them are called: "accounts". */
  readonly plural = input.required<string>();
  /** For the analytics: what is done, and what is counted. */
  readonly tracked = input.required<{ action: string; unit: string }>();
  /** One at most: a tap on it closes the sheet. */
  readonly pickOne = input(false, { transform: booleanAttribute });

  readonly selected = output<string[]>();

  private readonly chosen = linkedSignal(() => this.initialSelection());
  protected readonly text = computed(() => {
    // Goes through the options, so a chosen value without an option is neither counted nor named.
    // One match shows its text, several show their number with the plural word, none gives ''.
    const names = this.options().filter(({ value }) => this.chosen().includes(String(value)));
    return names.length > 1 ? `${names.length} ${this.plural()}` : (names[0]?.text ?? '');
  });

  protected async choose(): Promise<void> {
    // Kept in a variable because didDismiss reads the ticks and the selected value back from this
    // object. The options are copied into it, so that a tick set on an item doesn't alter the
    // parent's input.
    const sheet: ActionSheetData = {
      ...this.sheet(),
      allowEmptySubmit: true,
      enableClear: true,
      items: this.options().map((option) => ({
        ...option,
        checked: this.chosen().includes(String(option.value)),
      })),
      ...(this.pickOne()
        ? { selectedValue: this.chosen()[0] }
        : { multiSelect: true, submitTitle: 'Save' }),
    };
    // A tapped item is applied at once and "apply" takes over the state of the sheet; any other
    // way of closing leaves the choice alone.
    const didDismiss = ({ buttonClicked, item }: ActionSheetResult = {}) => {
      if (item) {
        this.apply([item.value]);
      } else if (buttonClicked === 'apply') {
        this.apply(
          this.pickOne()
            ? [sheet.selectedValue]
            : sheet.items!.filter(({ checked }) => checked).map(({ value }) => value),
        );
      }
    };
    await this.actionSheetService.create(sheet, { didDismiss }, false);
  }

  private apply(values: ActionSheetItem['value'][]): void {
    // Drops missing values before the conversion, as String(undefined) would become a choice named
    // "undefined". With pickOne and nothing selected, this turns [undefined] into an empty choice.
    const chosen = values.filter((value) => value != null).map(String);
    // The order counts: "a|b" differs from "b|a". Ticked values come in the order of the options.
    if (chosen.join('|') === this.chosen().join('|')) {
      return;
    }
    this.chosen.set(chosen);
    const { action, unit } = this.tracked();
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.transactionsSearch,
      action,
      `${chosen.length} ${unit}(s)`,
    );
    this.selected.emit(chosen);
  }
}
