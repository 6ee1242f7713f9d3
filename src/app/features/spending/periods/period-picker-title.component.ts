/*
 * Shows which periods are in use as a tappable title, with their dates beside it if wanted. A tap
 * loads the picker service, which leads the customer through the steps and answers with a new
 * preference or nothing. The component keeps no choice of its own: it emits the new preference,
 * and the title changes once the host passes it back in as `currentPreferences`.
 */
import { Component, computed, inject, Injector, input, output } from '@angular/core';
import {
  type AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { PeriodPreferences } from '../../../data/customer/customer-preferences';
import { PeriodHeadingHelper } from '../../../data/insights/period-headings';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import { PickerTitleComponent } from './picker-title.component';

/** The periods that sums are shown for; a tap leads to others. Its host decides what a new choice means. */
@Component({
  selector: 'mb-period-picker-title',
  imports: [PickerTitleComponent],
  template: `
    <mb-picker-title
      zt-automation-id="manage-insights-period-picker-title"
      action="Select frequency of in and out"
      [text]="heading()"
      (pressed)="managePeriodPickerTitle()"
    />
    @if (showSubHeading()) {
      <p class="font-secondary">{{ dates() }}</p>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--zt-space-3);
      align-items: baseline;
      justify-content: space-between;
    }
  `,
})
export class PeriodPickerTitleComponent {
  /**
   * Kept because the picker service is fetched after an `await`, where `inject()` can no longer be
   * called.
   */
  private readonly injector = inject(Injector);
  private readonly trackingService = inject(TrackingService);
  /**
   * A signal, so the dates follow when the pay cycle changes.
   */
  private readonly payCycle = inject(PayCycleStore).activePayCycle;

  readonly currentPreferences = input.required<PeriodPreferences>();
  /** While the customer has chosen nothing. */
  readonly defaultHeading = input('This month');
  /** "This week"; otherwise "Weekly". */
  readonly addFrequencyPrefix = input(true);
  /** The days of the current period. */
  readonly showSubHeading = input(true);
  readonly actionSheetTitle = input.required<string>();
  /**
   * Every event the picker reports is filed under this category, which lets each host tell its own
   * use apart.
   */
  readonly gaCategory = input.required<AnalyticsCategory>();

  readonly updatePreferences = output<PeriodPreferences>();

  protected readonly heading = computed(() =>
    PeriodHeadingHelper.getMainHeading(
      this.currentPreferences(),
      this.defaultHeading(),
      this.addFrequencyPrefix(),
    ),
  );
  protected readonly dates = computed(() =>
    PeriodHeadingHelper.getDateHeading(this.currentPreferences(), this.payCycle()),
  );

  /**
   * The preferences and the sheet title are read after the import has finished, so the picker
   * starts from the values of that moment.
   */
  protected async managePeriodPickerTitle(): Promise<void> {
    // Imported on tap, so that this title does not itself pull in the picker with its sheets and
    // calendars; later taps get the module already loaded.
    const { PeriodPickerService } = await import('./period-picker.service');
    const chosen = await this.injector
      .get(PeriodPickerService)
      .choose(
        this.currentPreferences(),
        this.actionSheetTitle(),
        (action, label = AnalyticsDefaultLabel) =>
          this.trackingService.trackAnonymousEvent(this.gaCategory(), action, label),
      );
    // Undefined means that the customer backed out or chose what was already set; the host hears
    // of real changes only.
    if (chosen) {
      this.updatePreferences.emit(chosen);
    }
  }
}
