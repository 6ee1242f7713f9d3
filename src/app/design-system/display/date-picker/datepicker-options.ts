import { RangeLimitUnit } from '../../../core/model/dates';

export interface DatepickerDateRange {
  beginDate: Date;
  endDate: Date;
}

export interface DisableFromTo {
  /** This day and all before it cannot be picked. */
  toDate?: Date | null;
  /** This day and all after it cannot be picked. */
  fromDate?: Date | null;
}

/** The heading while the begin is missing, and while the end is. */
export interface RangeTitle {
  fromTitle?: string;
  toTitle?: string;
}

/** The end lies before the begin plus this time. */
export interface RangeLimit {
  amount: number;
  typeOfAmount: RangeLimitUnit;
}

interface DatepickerSettings {
  title?: string;
  disableFromTo?: DisableFromTo | null;
  /** The close button says "Back". */
  hasBackButton?: boolean;
  /** Runs when the date picker closes without a date. */
  onCancel?: () => void;
}

export interface SingleDateOptions extends DatepickerSettings {
  isRange?: false;
  datepickerDate?: Date | null;
  /** Opens without a date. */
  cancelDefaultSingleDate?: boolean;
  onDateSelected: (date: Date) => void;
}

export interface DateRangeOptions extends DatepickerSettings {
  isRange: true;
  datepickerDate?: DatepickerDateRange | null;
  rangeTitle?: RangeTitle;
  rangeLimit?: RangeLimit;
  /** One tap selects this many days. */
  autoSelectRangePeriod?: number;
  onDateSelected: (range: DatepickerDateRange) => void;
}

export type DatepickerOptions = SingleDateOptions | DateRangeOptions;
