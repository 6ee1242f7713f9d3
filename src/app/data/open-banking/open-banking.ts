/** How an agreement to share data stands. */
export const AuthorisationStatus = {
  Active: 'Active',
  Expired: 'Expired',
  Withdrawn: 'Withdrawn',
} as const;
export type AuthorisationStatus = (typeof AuthorisationStatus)[keyof typeof AuthorisationStatus];

export const DisclosureOption = {
  NON_DISCLOSURE: 'NonDisclosure',
  /** Either holder alone may share the account's data. */
  PRE_APPROVAL: 'PreApproval',
} as const;
export type DisclosureOption = (typeof DisclosureOption)[keyof typeof DisclosureOption];

/** The customer lets a company have data of theirs. */
export interface OpenBankingArrangement {
  arrangementId: string;
  recipient: { organisationName: string; logoUri?: string };
  /** The one in force, or the last one. */
  currentAuthorisation: OpenBankingAuthorisation;
}

/** One version of an arrangement. */
export interface OpenBankingAuthorisation {
  authorisationId: string;
  status: AuthorisationStatus;
  requestDate: string;
  expiryDate: string;
  /** When it ended earlier. */
  revokeDate?: string;
  /** Not empty: it covers an account that others hold too. */
  jointWith: unknown[];
  changeSummary: string;
  accounts: unknown[];
  validAccounts: SharedDataAccount[];
  revokedAccounts: SharedDataAccount[];
  invalidAccounts: SharedDataAccount[];
  scopes: string[];
  /** What is shared, in the customer's words. */
  mappedScopes: { name: string; permissions: string[] }[];
  accountChanges: { accountsAdded: unknown[]; accountsRemoved: unknown[] };
  clusterChanges: { clustersAdded: string[] };
  expiryDateTimeChanged: boolean;
}

export interface SharedDataAccount {
  accountId: string;
  label: string;
  bsb: string;
  accountNumber: string;
}

/** An account with its holders; several make it a shared one, whose data is shared only as they agree. */
export interface OpenBankingMemberAccount {
  name: string;
  account: { accountId: string; accountNumber: string };
  owners: { customerId: string; firstName: string; lastName: string }[];
  disclosure: AccountDisclosure;
}

export interface AccountDisclosure {
  disclosureOption: DisclosureOption;
  /** A holder wants to change it. Not given: this customer's answer is awaited. */
  proposedDisclosure?: { approvalGiven: boolean };
}

export interface DisclosureChange {
  currentDisclosure: DisclosureOption;
  newDisclosure: DisclosureOption;
  /** The answer to another holder's proposal names it. */
  proposedDisclosure?: DisclosureOption;
}

/** What an accepted change makes of the setting. Only sharing needs the other holder's word. */
export function changeDisclosure(change: DisclosureChange): AccountDisclosure {
  const { currentDisclosure, newDisclosure, proposedDisclosure } = change;
  return newDisclosure === DisclosureOption.PRE_APPROVAL && !proposedDisclosure
    ? { disclosureOption: currentDisclosure, proposedDisclosure: { approvalGiven: true } }
    : { disclosureOption: newDisclosure };
}
