import type { AppMetadata } from '../../core/config/app-metadata.service';
import { VersionHelper } from '../../core/helpers/version-helper';

/** Who the check is for: somebody joining the bank, or a customer. */
export const SignOnType = { ONBOARDING: 'new', LOGIN: 'existing' } as const;
export type SignOnType = (typeof SignOnType)[keyof typeof SignOnType];

export const CompatibilityBlockLevel = {
  HARDBLOCK: 'hardblock',
  HALFWAY: 'halfway',
  NEAREND: 'nearEnd',
  NOBLOCK: 'noBlock',
} as const;
export type CompatibilityBlockLevel =
  (typeof CompatibilityBlockLevel)[keyof typeof CompatibilityBlockLevel];

/** From its end date on, the app asks more of a phone. */
interface SupportedSystem {
  /** Year-month-day. */
  endDate: string;
  minCompatibleOS?: string;
  /** iOS only: models that cannot take the newer system. */
  incompatibleDevices?: string[];
}

/** The value of the flag `supportedDevicesAndFirmware`. */
export type SupportedSystems = Partial<
  Record<SignOnType, Partial<Record<AppMetadata['platform'], SupportedSystem[]>>>
>;

export interface Compatibility {
  level: CompatibilityBlockLevel;
  /** False when the phone itself is too old, so that no update helps. */
  isCompatibleDevice: boolean;
  /** Days until the first change that leaves this phone out. */
  countdown?: number;
}

type Phone = Pick<AppMetadata, 'platform' | 'model' | 'deviceVersion'>;

export function compatibilityOf(phone: Phone, systems: SupportedSystem[] = []): Compatibility {
  const exclusions = [...systems]
    .sort((a, b) => a.endDate.localeCompare(b.endDate))
    .map(({ endDate, minCompatibleOS, incompatibleDevices }) => ({
      daysLeft: daysUntil(endDate),
      oldSystem:
        !!minCompatibleOS && VersionHelper.isOlderVersion(phone.deviceVersion, minCompatibleOS),
      oldDevice: phone.platform === 'ios' && !!incompatibleDevices?.includes(phone.model),
    }))
    .filter(({ oldSystem, oldDevice }) => oldSystem || oldDevice);
  const first = exclusions.at(0);
  return {
    level: first ? levelFor(first.daysLeft) : CompatibilityBlockLevel.NOBLOCK,
    isCompatibleDevice: !first?.oldDevice,
    countdown: first?.daysLeft,
  };
}

function levelFor(daysLeft: number): CompatibilityBlockLevel {
  if (daysLeft <= 0) {
    return CompatibilityBlockLevel.HARDBLOCK;
  }
  if (daysLeft <= 14) {
    return CompatibilityBlockLevel.NEAREND;
  }
  return daysLeft <= 60 ? CompatibilityBlockLevel.HALFWAY : CompatibilityBlockLevel.NOBLOCK;
}

/** Days in the calendar; the date library would weigh on the first screen. */
function daysUntil(day: string): number {
  const today = new Date().setHours(0, 0, 0, 0);
  return Math.round((new Date(`${day}T00:00`).getTime() - today) / 86_400_000);
}
