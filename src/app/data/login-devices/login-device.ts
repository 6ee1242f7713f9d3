import { isAfter, subDays } from 'date-fns';

/** How a device proves who the customer is. */
export const DeviceType = { FIDO2: 'FIDO2', SMS: 'SMS', DEVICE: 'DEVICE' } as const;
export type DeviceType = (typeof DeviceType)[keyof typeof DeviceType];

/** A passkey (FIDO2), or a phone that the bank knows (DEVICE): both log the customer in. */
export interface LoginDevice {
  deviceUuid: string;
  /** Of a passkey, the phone that made it. */
  deviceName: string;
  type: DeviceType;
  /** ISO time. */
  dateCreatedTimestamp: string;
  deviceCreatedOn?: string;
  /** The customer may remove it. */
  isEditable: boolean;
}

/** For two days the customer may wonder what it is. */
export const isNewlyAdded = (timestamp: string | undefined): boolean =>
  !!timestamp && isAfter(new Date(timestamp), subDays(new Date(), 2));
