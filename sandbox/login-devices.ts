/*
 * Keeps a list for each customer of what can log in, beside the ids and secrets in
 * `customer.login`. `rememberDevice` adds only the list entry, so its caller stores the passkey or
 * pairing key in `customer.login` itself. `forgetDevice` undoes both sides and ends the sessions
 * on that device.
 */
import type { LoginDevice } from '../src/app/data/login-devices/login-device.ts';
import type { Customer } from './data/customers.ts';
import { at } from './data/days.ts';
import { idOf } from './data/ids.ts';
import { perCustomer } from './per-customer.ts';
import type { Bank, BankContext } from './state.ts';

/** What logs a customer in, with what the bank knows it by. */
interface HeldDevice extends LoginDevice {
  passkey?: string;
  pairingKey?: string;
}

function seed({ username }: Customer): HeldDevice[] {
  if (username !== 'alex.ellis') {
    return [];
  }
  const device = (name: string, daysAgo: number, more: Partial<HeldDevice> = {}): HeldDevice => ({
    deviceUuid: idOf(`device ${name}`),
    deviceName: name,
    type: 'FIDO2',
    dateCreatedTimestamp: at(daysAgo, '09:41'),
    isEditable: true,
    ...more,
  });
  return [
    device('Alex’s old phone', 400, { deviceCreatedOn: 'Alex’s old phone' }),
    device('Ruby’s phone', 1, { deviceCreatedOn: 'Ruby’s phone' }),
    // The bank lets nobody remove this one.
    device('Work phone', 90, { deviceCreatedOn: 'Work phone', isEditable: false }),
    device('Alex’s tablet', 60, { type: 'DEVICE' }),
    device('Kitchen tablet', 1, { type: 'DEVICE' }),
  ];
}

/**
 * Gives the same array on each call for a customer, so changes have to be made in place to last.
 */
export const loginDevicesOf = perCustomer(seed);

/** The phone has just made a passkey, or was paired. */
export function rememberDevice(
  c: BankContext,
  customer: Customer,
  device: Pick<HeldDevice, 'deviceUuid' | 'type' | 'passkey' | 'pairingKey'>,
): void {
  // Without the header the name falls back to "Web browser", as it does for an empty name; text
  // that isn't JSON throws.
  const { deviceName } = JSON.parse(c.req.header('x-device-meta') ?? '{}') as {
    deviceName?: string;
  };
  loginDevicesOf(customer).push({
    ...device,
    deviceName: deviceName || 'Web browser',
    deviceCreatedOn: deviceName || 'Web browser',
    dateCreatedTimestamp: new Date().toISOString(),
    isEditable: true,
  });
}

/** It logs nobody in any more, and whoever is logged in on it is out. False where the bank keeps it. */
export function forgetDevice(bank: Bank, customer: Customer, deviceUuid: string): boolean {
  const devices = loginDevicesOf(customer);
  const removed = devices.filter((device) => device.deviceUuid === deviceUuid);
  // Checked before anything changes, so a refusal leaves login, sessions and list as they were. An
  // unknown id passes, since `some` is false on an empty list.
  if (removed.some(({ isEditable }) => !isEditable)) {
    return false;
  }
  const { login } = customer;
  // Seeded devices hold neither secret, and the `undefined` in their place equals no stored
  // string.
  const isRemoved = (secret: string) =>
    removed.some(({ passkey, pairingKey }) => [passkey, pairingKey].includes(secret));
  login.devices = login.devices.filter((id) => id !== deviceUuid);
  login.passkeys = login.passkeys.filter((passkey) => !isRemoved(passkey));
  login.pairingKeys = login.pairingKeys.filter((key) => !isRemoved(key));
  bank.sessions = bank.sessions.filter((session) => session.deviceId !== deviceUuid);
  // The inner filter runs before `splice` empties the array, so the kept devices go back into the
  // same array.
  devices.splice(0, devices.length, ...devices.filter((device) => !removed.includes(device)));
  return true;
}
