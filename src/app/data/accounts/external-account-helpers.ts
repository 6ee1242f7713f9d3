/*
 * Turns the status codes of accounts at other banks into texts, flags and a notice, and finds such
 * an account among its providers. The message function looks a code up in the table for the
 * platform and fills in the bank's name; the notice first picks one code out of several accounts
 * and then uses that same function. Nothing here keeps state, and missing input gives an empty
 * result rather than an error.
 */
import { InfoType } from '../../core/model/widgets';
import type {
  Account,
  ExternalAccountInfo,
  ExternalAccountProvider,
  ExternalProviderInfo,
} from './account';
import { ExternalAccountErrorCode, PlatformType } from './accounts';

const {
  ACCOUNT_LIST_GENERIC_ERROR,
  FI_ADD_OR_UPDATE_IN_PROGRESS,
  FI_CANT_CONNECT_UPDATE_LOGIN_ERROR,
  FI_UPDATE_LOGIN_ERROR,
} = ExternalAccountErrorCode;

/**
 * Partial, so that a lookup may give undefined and callers have to deal with a code that has no
 * text.
 */
type StatusTexts = Partial<Record<number, string>>;

/** "{FI}" stands for the other bank's name. */
const externalAccountErrorMessages: StatusTexts = {
  1001: "We are working on an issue connecting your account. We'll have it back in no time.",
  1002: "We are working on an issue connecting your account. We'll have it back in no time.",
  [ACCOUNT_LIST_GENERIC_ERROR]: 'We are working on an issue connecting your account',
  7001: "We're still connecting some accounts. Please check back later.",
  [FI_ADD_OR_UPDATE_IN_PROGRESS]:
    "We're still updating some accounts. This may take up to 24 hours.",
  [FI_CANT_CONNECT_UPDATE_LOGIN_ERROR]:
    "We can't connect to {FI} right now. Please update your login details.",
  7004: "We need you to log in to {FI}'s website or app before we can update your accounts.",
  7005: "We weren't able to connect to {FI} just now. Please try again later.",
  7006: "We weren't able to update one or more accounts. Please try again later.",
  7007: "We weren't able to update one or more accounts. Please try again later.",
  8000: 'Something seems to have gone wrong. Please check back later.',
};

/**
 * The spread must come first: the entry after it replaces the app's wording for that one code.
 */
const externalAccountOlbErrorMessages: StatusTexts = {
  ...externalAccountErrorMessages,
  [ACCOUNT_LIST_GENERIC_ERROR]: "We're working on a connection issue",
};

/**
 * A full Record, so a new platform does not compile until it has a text.
 */
export const platformSpecificInfoMessages: Record<PlatformType, string> = {
  APP: 'It may take up to 24 hours for your balances and transactions to appear. Pull to refresh.',
  OLB: 'It may take 24 hours for your balances and transactions to show. Refresh the page to check.',
};

/** What the customer is told about an account or a bank that is not up to date. */
export function externalAccountErrorMessage(
  info: ExternalAccountInfo | ExternalProviderInfo | null | undefined,
  bankName: string,
  platform?: PlatformType,
): { message?: string; statusCode?: number } {
  // A missing code is looked up as 0, which has no text, so the message is undefined. The code is
  // returned as it came, not as 0.
  const statusCode = info?.statusCode;
  const texts =
    platform === PlatformType.OLB ? externalAccountOlbErrorMessages : externalAccountErrorMessages;
  // A function, since "$" has a meaning in a replacement text.
  const message = texts[statusCode ?? 0]?.replaceAll('{FI}', () => bankName);
  return { message, statusCode };
}

type WithExternalInfo = Pick<Account, 'externalInfo'>;

/**
 * An account without externalInfo, such as one held here, has no error. A code without a text
 * still counts as one.
 */
export function hasExternalAccountError({ externalInfo }: WithExternalInfo): boolean {
  return !!externalInfo && externalInfo.statusCode !== 0;
}

/**
 * True for 7002 alone; the partial success 7001 does not count.
 */
export function isExternalAccountInProgress({ externalInfo }: WithExternalInfo): boolean {
  return externalInfo?.statusCode === FI_ADD_OR_UPDATE_IN_PROGRESS;
}

/**
 * Goes by the bank's own isUpdating flag, not by the status codes of its accounts. No providers
 * means false.
 */
export function isAnyInstitutionUpdating(
  providers: readonly ExternalAccountProvider[] | null | undefined,
): boolean {
  return !!providers?.some(({ externalInfo }) => externalInfo?.isUpdating);
}

/**
 * Also serves directly as a selector's result function, hence the order of its parameters. The
 * first match wins and is returned as a copy with the bank's short name added, so the stored
 * account stays unchanged.
 */
export function getExternalAccountWithBankInfoById(
  providers: readonly ExternalAccountProvider[] | null | undefined,
  accountId: string | null | undefined,
): Account | null {
  for (const { accounts, shortBankName } of providers ?? []) {
    const account = accounts.find(({ id }) => id === accountId);
    if (accountId && account) {
      return { ...account, shortBankName };
    }
  }
  return null;
}

/**
 * Codes not listed here, such as 7003 or 7005, show as errors.
 */
const boxTypes: Partial<Record<number, InfoType>> = {
  1001: InfoType.Info,
  1002: InfoType.Info,
  7001: InfoType.Info,
  [FI_ADD_OR_UPDATE_IN_PROGRESS]: InfoType.Info,
};

/** What stands above accounts of another bank that are not up to date. What a new log-in mends comes first. */
export function externalAccountsNotice(accounts: readonly WithExternalInfo[], bankName: string) {
  const codes = accounts
    .filter((account) => hasExternalAccountError(account))
    .map(({ externalInfo }) => externalInfo?.statusCode);
  // The search follows the order of the two log-in codes, not that of the accounts: 7005, 7004,
  // 7003 gives 7003, and 7005, 7004 gives 7004. Without either, the first account's code decides;
  // without any error it is undefined, and the notice is null.
  const statusCode =
    [FI_CANT_CONNECT_UPDATE_LOGIN_ERROR, FI_UPDATE_LOGIN_ERROR].find((code) =>
      codes.includes(code),
    ) ?? codes[0];
  // No platform is passed, so the app's wording applies.
  const { message } = externalAccountErrorMessage({ statusCode }, bankName);
  return message
    ? {
        message,
        type: boxTypes[statusCode ?? 0] ?? InfoType.Error,
        /** The customer can do something about it. */
        needsNewLogIn:
          statusCode === ACCOUNT_LIST_GENERIC_ERROR ||
          statusCode === FI_CANT_CONNECT_UPDATE_LOGIN_ERROR,
      }
    : null;
}
