/*
 * Turns one schedule into the next as the customer answers. Each update is a pure function that
 * returns a schedule and leaves its input alone, so updates can be chained. The end date and the
 * number of transfers are kept in step here, with the last date worked out by a shared helper.
 */
import { format } from 'date-fns';
import { ApiDateFormat, ScheduledFrequency } from '../../../core/model/dates';
import { scheduleDateHelpers } from '../../../data/payments/schedule-date-helpers';
import type { ScheduledOptions } from './scheduled-options';

/** The payment goes out now. */
export const notScheduled: ScheduledOptions = {
  transferDate: null,
  frequency: null,
  endDate: null,
  numberOfTransfers: null,
  isFrequencySelected: false,
};

const endless = { endDate: null, numberOfTransfers: null };

/** What each answer of the customer makes of the schedule. */
export const scheduleUpdates = {
  /** Today is now. An end that is worked out from a count moves along, one that was chosen must still lie ahead. */
  setTransferDate(options: ScheduledOptions, transferDate: string): ScheduledOptions {
    const { endDate, frequency, numberOfTransfers } = options;
    if (transferDate === format(new Date(), ApiDateFormat)) {
      return notScheduled;
    }
    if (numberOfTransfers) {
      return {
        ...options,
        transferDate,
        endDate: lastDate(transferDate, frequency, numberOfTransfers),
      };
    }
    // Dates in this format sort as text, so 2025-03-20 < 2025-03-21 clears the end, while an equal
    // date keeps it. A null or false spreads nothing.
    return { ...options, transferDate, ...(endDate && endDate < transferDate && endless) };
  },

  setFrequency: (options: ScheduledOptions, frequency: ScheduledFrequency): ScheduledOptions => ({
    ...options,
    frequency,
    ...(frequency === ScheduledFrequency.Never && endless),
  }),

  setEndDate: (options: ScheduledOptions, endDate: string): ScheduledOptions => ({
    ...options,
    endDate,
    numberOfTransfers: null,
  }),

  // For more than one payment the transfer date must already be set, since the end is counted from
  // it.
  setNumberOfPayments: (options: ScheduledOptions, count: number): ScheduledOptions =>
    count === 1
      ? { ...options, ...endless, frequency: ScheduledFrequency.Never }
      : {
          ...options,
          numberOfTransfers: count,
          endDate: lastDate(options.transferDate!, options.frequency, count),
        },

  setNoEndDate: (options: ScheduledOptions): ScheduledOptions => ({ ...options, ...endless }),
};

/**
 * Read when an update runs, by which time the module has loaded.
 */
const lastDate = scheduleDateHelpers.calculateLastTransferDate;
