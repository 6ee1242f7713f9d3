import type { CustomerDetails } from './customer-details';
import type { CachedCustomerPreferences } from './customer-preferences';

declare module '../../core/storage/client-storage-key' {
  interface ClientStorageEntries {
    /** The last customer-details reply, whole. */
    cachedCustomerDetails: CustomerDetails;
    /** The last customer-preferences record with its time. */
    cachedCustomerPreferences: CachedCustomerPreferences;
  }
}
