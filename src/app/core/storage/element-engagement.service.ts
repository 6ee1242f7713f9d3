import { computed, inject, Service, Signal, signal } from '@angular/core';
import { LocalStorageService } from './local-storage.service';

export const ElementEngagementKey = {
  FEATURES_AND_TIPS: 'Feature and tips toggle',
  NEWS_AND_PROMOS: 'News and promos',
  /** True while the introduction to offset accounts has not been dismissed. */
  ABOUT_OFFSET_ACCOUNTS_INTRO: 'Offset accounts intro page',
  INTEREST_TIER_BADGE: 'Interest tier badge',
  SEND_MONEY_FEATURE_INTRO: 'Send money feature intro action sheet',
  ENABLE_PASSWORD_TO_PASSKEY_ACTION_SHEET: 'Enable password to passkey action sheet',
  ENABLE_BIOMETRICS_ACTION_SHEET: 'Enable biometrics action sheet',
  PASSWORD_DEVICE_PAIRING_SUCCESS_DIALOG: 'Password device pairing success dialog',
  CASH_FLOW_NEW_BADGE: 'Cash flow new badge',
  APP_RATING: 'App rating',
} as const;
export type ElementEngagementKey = (typeof ElementEngagementKey)[keyof typeof ElementEngagementKey];

/** JSON text: a marker for one thing out of many, such as one card. */
type FreeKey = `{${string}}`;

type Engagements = Partial<Record<ElementEngagementKey | FreeKey, boolean>>;

const storageKey = 'elementEngagement';

/** One-off markers: what is new to the customer on this device, until it has been seen. */
@Service()
export class ElementEngagementService {
  private readonly localStorageService = inject(LocalStorageService);
  private readonly engagements = signal(
    this.localStorageService.getItem<Engagements>(storageKey) ?? {},
  );

  /** True until false is stored for the key; always false when not enabled or after the expiry date. */
  getElementEngagementValue(
    key: ElementEngagementKey | FreeKey,
    enabled: boolean,
    expiryDate?: Date,
  ): Signal<boolean> {
    return computed(() => {
      const stored = this.engagements()[key] ?? true;
      const expired = expiryDate !== undefined && Date.now() > expiryDate.getTime();
      return enabled && !expired && stored;
    });
  }

  setElementEngagementValue(key: ElementEngagementKey | FreeKey, value: boolean): void {
    this.save({ ...this.engagements(), [key]: value });
  }

  removeElementByElementName(key: ElementEngagementKey): void {
    const engagements = { ...this.engagements() };
    delete engagements[key];
    this.save(engagements);
  }

  private save(engagements: Engagements): void {
    this.localStorageService.setItem(storageKey, engagements);
    this.engagements.set(engagements);
  }
}
