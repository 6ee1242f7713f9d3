import type { Bill } from '../../data/bills/bill';
import { BillFrequencyLabel, isBillFrequency } from '../../data/bills/bills';

/** A bill of another kind than the app knows still shows. */
export const getFrequencyLabel = (frequency: string | null | undefined): string =>
  isBillFrequency(frequency) ? BillFrequencyLabel[frequency] : 'Missing';

/** "Monthly • Rent". */
export const getBillDescription = ({ frequency }: Bill, more?: string): string =>
  [getFrequencyLabel(frequency), more].filter(Boolean).join(' • ');
