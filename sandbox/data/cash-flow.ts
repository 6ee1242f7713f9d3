import type { Customer } from './customers.ts';

/** Whose transactions the bank has sorted: for the others it shows "In & Out" and the spending footprint. */
export const hasCashFlow = ({ username }: Customer): boolean =>
  ['sam.okafor', 'max.busy', 'toni.newman'].includes(username);
