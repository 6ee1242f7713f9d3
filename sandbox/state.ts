import type { Context } from 'hono';
import type { AlternateBankingDetails } from '../src/app/data/financial-claims-scheme/alternate-banking-details.ts';
import type { Customer } from './data/customers.ts';
import { seedCustomers } from './data/customers.ts';
import type { FeatureFlags } from './data/flags.ts';
import { seedFlags } from './data/flags.ts';
import { seedInvitations } from './data/invitations.ts';
import type { HeldInvitation } from './data/invitations.ts';
import type { Application } from './applications.ts';
import type { ClientErrorReport } from './areas/start-up.ts';
import type { Failure } from './areas/switches.ts';
import type { Session } from './sessions.ts';
import type { SecurityCode } from './step-up.ts';

/** Everything that one sandbox bank knows. It changes as the app uses it and ends with the process. */
export interface Bank {
  customers: Customer[];
  sessions: Session[];
  securityCodes: SecurityCode[];
  /** To hold an account together: they belong to two customers. */
  invitations: HeldInvitation[];
  /** Of people who are joining the bank. */
  applications: Application[];
  /** How far they have come, by the id of their device. */
  savedProgress: Record<string, object>;
  /** Where customers want their money if the bank can no longer operate, by user name. */
  alternateAccounts: Record<string, AlternateBankingDetails>;
  flags: FeatureFlags;
  /** Seconds that new tokens live. */
  tokenLifetime: number;
  /** Stands in the next insights reply, as if somebody at the bank had just sent it. */
  oneTimePasscode?: string;
  failures: Failure[];
  clientErrors: ClientErrorReport[];
  /** What has been asked, for the journeys: "POST challenge/password". */
  requests: string[];
}

/** The routes that follow the login check find the caller in `c.var`. */
export interface BankEnv {
  Variables: { customer: Customer; session: Session };
}

export type BankContext = Context<BankEnv>;

export function newBank(): Bank {
  return {
    customers: seedCustomers(),
    sessions: [],
    securityCodes: [],
    invitations: seedInvitations(),
    applications: [],
    savedProgress: {},
    alternateAccounts: {},
    flags: seedFlags(),
    tokenLifetime: 600,
    failures: [],
    clientErrors: [],
    requests: [],
  };
}
