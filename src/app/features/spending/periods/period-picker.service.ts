/*
 * Takes the customer through a chain of sheets and pickers and returns the period preference that
 * comes out of it. `choose` frames the chain with the backdrop, `manage` asks what to change, and
 * `chooseFrequency` and `chooseStart` build a candidate without touching the current preference.
 * Undefined from any step ends the chain and means that nothing changes. Saving is left to the
 * caller.
 */
import { inject, Service } from '@angular/core';
import { differenceInCalendarDays, format, startOfDay } from 'date-fns';
import { ApiDateFormat, Weekday } from '../../../core/model/dates';
import { BackdropService } from '../../../core/overlays/backdrop.service';
import type { PeriodPreferences } from '../../../data/customer/customer-preferences';
import { InsightsFrequency, payCycleLabel } from '../../../data/customer/preference-values';
import { InsightsHelper } from '../../../data/insights/insights-periods';
import { getPayCycleDescription, getPayCyclePeriods } from '../../../data/insights/pay-day';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import type { DatepickerDateRange } from '../../../design-system/display/date-picker/datepicker-options';
import { DatepickerService } from '../../../design-system/display/date-picker/datepicker.service';
import { PickerService } from '../../../design-system/display/date-picker/picker.service';
import {
  type ActionSheetData,
  ActionSheetId,
  type ActionSheetItem,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';

/** Tells of a step: what was done, and a label if there is one. */
type Track = (action: string, label?: string) => void;
/**
 * Undefined travels up through all steps as "keep what there is", so it must not be confused with
 * a preference whose `value` is null.
 */
type Choice = Promise<PeriodPreferences | undefined>;

/**
 * Used both as the length of the range in the calendar and as the limit for reporting a start that
 * lies too far back.
 */
const fortnight = 14;
/**
 * "1" to "31" as text, since a preference keeps its start as a string.
 */
const daysOfMonth = Array.from({ length: 31 }, (_, index) => String(index + 1));

/**
 * Leads the customer to other periods: how long they are, then where they begin. Nothing changes before
 * both are chosen. One backdrop stays behind all steps.
 */
@Service()
export class PeriodPickerService {
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly backdropService = inject(BackdropService);
  private readonly datepickerService = inject(DatepickerService);
  private readonly pickerService = inject(PickerService);
  private readonly payCycle = inject(PayCycleStore).activePayCycle;

  /** The new preference; undefined when the customer kept the old one. */
  async choose(current: PeriodPreferences, title: string, track: Track): Choice {
    track('Click on manage preferences');
    // Shown before the first step, because the sheets and the day picker are opened with their own
    // backdrop turned off.
    await this.backdropService.show();
    try {
      const chosen = await this.manage(current, title, track);
      // Going through all steps and ending at the old settings counts as no change, so callers
      // need not compare.
      return chosen && !isSame(chosen, current) ? chosen : undefined;
    } finally {
      // In `finally`, so that the backdrop also goes away when a step fails or is dismissed.
      this.backdropService.hide();
    }
  }

  private async manage(current: PeriodPreferences, title: string, track: Track): Choice {
    // Periods that follow the pay cycle take their start from it, so "Starts on" is offered only
    // for the others.
    const followsPayCycle = current.frequencyPreferenceIsPayCycle;
    const step = await this.pick({
      actionSheetId: ActionSheetId.InsightsPeriodPickerTitleManage,
      title,
      subTitles: ['Includes all Moravel transactions'],
      items: [
        {
          text: 'Frequency',
          value: 'frequency',
          textRight: nameOf(current),
          textRightHighlighted: true,
        },
        ...(followsPayCycle
          ? []
          : [
              {
                text: 'Starts on',
                value: 'starts',
                textRight: startOf(current),
                textRightHighlighted: true,
              },
            ]),
      ],
    });
    switch (step) {
      case 'frequency':
        track('Select frequency options');
        return this.chooseFrequency(current, track);
      case 'starts':
        track('Select starts on options');
        return this.chooseStart(current, track);
      default:
        return undefined;
    }
  }

  private async chooseFrequency(current: PeriodPreferences, track: Track): Choice {
    // Read once, so that the option on offer and the preference returned after the tap come from
    // the same pay cycle, even if the store changes while the sheet is open.
    const payCycle = this.payCycle();
    const payCyclePeriods = getPayCyclePeriods(payCycle);
    const frequencies = Object.values(InsightsFrequency);
    const picked = await this.pick({
      actionSheetId: ActionSheetId.InsightsPeriodPickerTitleManageFrequency,
      title: 'Frequency',
      selectedValue: nameOf(current),
      items: [
        ...(payCycle && payCyclePeriods
          ? [
              {
                text: payCycleLabel,
                value: payCycleLabel,
                textBottom: `${payCyclePeriods.frequency} • ${getPayCycleDescription(payCycle)}`,
              },
            ]
          : []),
        ...frequencies.map((frequency) => ({ text: frequency, value: frequency })),
      ],
    });
    // The pay cycle brings its own frequency and start, so no further step follows. Tapping it
    // while it is already in use changes nothing.
    if (picked === payCycleLabel && payCyclePeriods) {
      return current.frequencyPreferenceIsPayCycle
        ? undefined
        : { ...payCyclePeriods, frequencyPreferenceIsPayCycle: true };
    }
    // Looks the tapped text up among the known frequencies, which also turns a dismissed sheet
    // into undefined. The old start survives only if the frequency stays the same, because its
    // format depends on it: going from weekly to monthly drops the weekday, and the day picker
    // then opens at "1".
    const frequency = frequencies.find((one) => one === picked);
    return (
      frequency &&
      this.chooseStart(
        {
          ...current,
          frequency,
          frequencyPreferenceIsPayCycle: false,
          value: frequency === current.frequency ? current.value : null,
        },
        track,
      )
    );
  }

  /**
   * Ends both paths, the direct one from `manage` and the one through `chooseFrequency`. The
   * candidate is returned only with a start; backing out here also discards a frequency picked
   * just before.
   */
  private async chooseStart(candidate: PeriodPreferences, track: Track): Choice {
    const value = await this.startValue(candidate, track);
    return value === undefined
      ? undefined
      : { ...candidate, frequency: candidate.frequency ?? InsightsFrequency.MONTHLY, value };
  }

  /**
   * The format of the result depends on the frequency: a weekday, a date in the API format, or a
   * day of the month from "1" to "31".
   */
  private async startValue(
    candidate: PeriodPreferences,
    track: Track,
  ): Promise<string | undefined> {
    if (candidate.frequency === InsightsFrequency.WEEKLY) {
      return this.pick({
        actionSheetId: ActionSheetId.InsightsPeriodPickerTitleWeeklyOption,
        title: 'Starts on',
        selectedValue: candidate.value ?? '',
        items: Object.values(Weekday).map((day) => ({ text: day, value: day })),
      });
    }
    if (candidate.frequency === InsightsFrequency.FORTNIGHTLY) {
      const start = await this.pickFortnight(candidate);
      // Counted in calendar days from today. Starts from 13 days ago up to tomorrow pass
      // unreported; 14 days ago gives -14 and is reported as "Past", the day after tomorrow gives
      // 2 and is reported as "Future". The start is returned in either case. The 0 for a cancelled
      // calendar keeps it out of the report.
      const days = start ? differenceInCalendarDays(start, new Date()) : 0;
      if (days > 1 || days <= -fortnight) {
        track('Select date out of fortnightly range', days > 1 ? 'Future' : 'Past');
      }
      return start && format(start, ApiDateFormat);
    }
    // Monthly periods, and also preferences without a frequency, which `chooseStart` then fills in
    // as monthly.
    const picked = await this.pickerService.openPicker<string>(
      { showBackdrop: false },
      candidate.value ?? '1',
      daysOfMonth,
    );
    // Anything but a string counts as cancelled.
    return typeof picked === 'string' ? picked : undefined;
  }

  private pickFortnight(candidate: PeriodPreferences): Promise<Date | undefined> {
    const { from, to } = InsightsHelper.getDatesFromCustomerPreferences(candidate);
    // Turns the two callbacks of the calendar into one promise. It settles only through them, so
    // both have to resolve it, or `choose` would wait on with the backdrop shown.
    return new Promise((resolve) => {
      void this.datepickerService.show({
        isRange: true,
        title: 'Select a fortnight',
        autoSelectRangePeriod: fortnight,
        datepickerDate: candidate.value ? { beginDate: from, endDate: to } : null,
        // Only the first day is kept; with a fixed length of 14 days the end follows from it.
        onDateSelected: ({ beginDate }: DatepickerDateRange) => resolve(startOfDay(beginDate)),
        onCancel: () => resolve(undefined),
      });
    });
  }

  /** The value of the option that was tapped. */
  private pick(data: ActionSheetData & { items: ActionSheetItem[] }): Promise<string | undefined> {
    return new Promise((resolve) => {
      void this.actionSheetService.create(data, {
        options: { showBackdrop: false },
        // Closing the sheet without a tap brings no item and resolves to undefined. Values are
        // made strings here, so callers compare against text.
        didDismiss: (result) => resolve(result?.item ? String(result.item.value) : undefined),
      });
    });
  }
}

/**
 * The pay cycle flag may be absent, and `!!` makes a missing flag equal to false; otherwise an
 * untouched preference could pass for a new one.
 */
const isSame = (a: PeriodPreferences, b: PeriodPreferences) =>
  a.frequency === b.frequency &&
  a.value === b.value &&
  !!a.frequencyPreferenceIsPayCycle === !!b.frequencyPreferenceIsPayCycle;

/**
 * Serves as the text on the right and as `selectedValue`, so it must match the option values of
 * the frequency sheet exactly. No frequency counts as monthly.
 */
const nameOf = ({ frequency, frequencyPreferenceIsPayCycle }: PeriodPreferences) =>
  frequencyPreferenceIsPayCycle ? payCycleLabel : (frequency ?? InsightsFrequency.MONTHLY);

function startOf(preference: PeriodPreferences): string {
  const { frequency, value } = preference;
  // Without a start there is no date to work out, so a fixed text stands in.
  if (!frequency || !value) {
    return 'Start of each month';
  }
  const { from } = InsightsHelper.getDatesFromCustomerPreferences(preference);
  switch (frequency) {
    case InsightsFrequency.WEEKLY:
      // A weekly start is already a weekday and can be shown as it is.
      return value;
    case InsightsFrequency.FORTNIGHTLY:
      // Names the weekday too, as in "Monday, 04 Mar"; other dated starts are shortened to "4
      // Mar".
      return format(from, 'EEEE, dd MMM');
    default:
      return format(from, 'd MMM');
  }
}
