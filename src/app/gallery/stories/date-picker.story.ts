/*
 * Shows a date picker in several set-ups, a wheel opened from a button and a wheel that stands in
 * the page. A tap on an example hands its options to the date service, and the choice comes back
 * through callbacks inside those options. The wheel from the button answers with a promise
 * instead. Both ways end in one signal, which the status line prints.
 */
import { Component, inject, signal } from '@angular/core';
import type { DatepickerOptions } from '../../design-system/display/date-picker/datepicker-options';
import { DatepickerService } from '../../design-system/display/date-picker/datepicker.service';
import { PickerComponent } from '../../design-system/display/date-picker/picker.component';
import { PickerService } from '../../design-system/display/date-picker/picker.service';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';

@Component({
  selector: 'story-date-picker',
  imports: [ButtonComponent, PickerComponent],
  template: `
    @for (example of examples; track example.name) {
      <zt-button isSecondary (buttonClick)="open(example.options)">{{ example.name }}</zt-button>
    }
    <zt-button isSecondary (buttonClick)="openWheel()">Number of payments</zt-button>
    <p role="status">{{ answer() }}</p>
    <zt-picker
      [items]="limits"
      [action]="{ text: 'Set a temporary limit', icon: 'chevron-right' }"
      [value]="limit()"
      (valueChange)="limit.set($event.detail.value)"
    />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-3);
    }
  `,
})
export class DatePickerStory {
  private readonly datepickerService = inject(DatepickerService);
  private readonly pickerService = inject(PickerService);

  protected readonly answer = signal('Nothing chosen yet');
  protected readonly limit = signal<string | number | undefined>(5000);
  /**
   * The label gets Australian grouping while the value stays a number: 5000 is shown as $5,000,
   * and limit starts on that same 5000.
   */
  protected readonly limits = [1000, 2000, 5000, 10000].map((value) => ({
    value,
    label: `$${value.toLocaleString('en-AU')}`,
  }));

  /**
   * An arrow function keeps its this when it is called as a bare callback. It must stand above
   * settings, which reads it while the fields are being set up.
   */
  private readonly tell = (result: unknown) => this.answer.set(JSON.stringify(result));
  private readonly settings = {
    onDateSelected: this.tell,
    onCancel: () => this.answer.set('Cancelled'),
  };

  /**
   * Built once for each component, so the new Date() in the first example is fixed at that moment.
   * Months count from 0: new Date(2025, 2, 3) is 3 March, and 3 to 16 March with both ends counted
   * gives the 14 days of autoSelectRangePeriod.
   */
  protected readonly examples: { name: string; options: DatepickerOptions }[] = [
    { name: 'One date', options: { ...this.settings, disableFromTo: { toDate: new Date() } } },
    {
      name: 'No date to begin with',
      options: { ...this.settings, cancelDefaultSingleDate: true, hasBackButton: true },
    },
    {
      name: 'From and to',
      options: {
        ...this.settings,
        isRange: true,
        title: 'Date range for search',
        rangeTitle: { fromTitle: 'Select a from date', toTitle: 'Select a to date' },
        rangeLimit: { amount: 1, typeOfAmount: 'months' },
      },
    },
    {
      name: 'A fortnight with one tap',
      options: {
        ...this.settings,
        isRange: true,
        title: 'Select your fortnight',
        autoSelectRangePeriod: 14,
        datepickerDate: { beginDate: new Date(2025, 2, 3), endDate: new Date(2025, 2, 16) },
      },
    },
  ];

  protected open(options: DatepickerOptions): void {
    void this.datepickerService.show(options);
  }

  protected async openWheel(): Promise<void> {
    this.tell(await this.pickerService.openPicker({}, 7));
  }
}
