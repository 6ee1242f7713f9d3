/*
 * Shows the recurring schedule buttons in three setups. The first forms a loop: the options it
 * emits go into a signal and return as its data. The others keep fixed inputs.
 */
import { Component, signal } from '@angular/core';
import type { ScheduledRecurringOptions } from '../../data/scheduled-payments/scheduled-transfer';
import { ScheduleRecurringButtonsComponent } from '../../design-system/display/schedule/schedule-recurring-buttons.component';

@Component({
  selector: 'story-schedule',
  imports: [ScheduleRecurringButtonsComponent],
  template: `
    <zt-schedule-recurring-buttons [data]="schedule()" (selectedOptions)="schedule.set($event)" />
    <h3>Towards a savings goal</h3>
    <zt-schedule-recurring-buttons restrictFrequenciesForSavingsGoals [data]="monthly" />
    <h3>Once only</h3>
    <zt-schedule-recurring-buttons [withRecurring]="false" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-4);
    }
  `,
})
export class ScheduleStory {
  protected readonly schedule = signal<ScheduledRecurringOptions | null>(null);
  /**
   * The fields agree with each other: six monthly transfers starting on 31 January fall in January
   * to June, and June ends on the 30th.
   */
  protected readonly monthly: ScheduledRecurringOptions = {
    transferDate: '2035-01-31',
    frequency: 'Monthly',
    isFrequencySelected: true,
    numberOfTransfers: 6,
    endDate: '2035-06-30',
  };
}
