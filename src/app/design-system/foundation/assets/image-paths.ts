/*
 * Turns the key of a picture into the path of its file in the folder of the light or dark theme.
 * The relative part comes from the first source that knows the key: the explicit list, then the
 * patterns of the series, then the folders, and at last the bare key in kebab case. The theme
 * functions put their folder in front, and getThemedImagePath admits only known keys and themes.
 */
import { Theme } from '../../../core/model/widgets';
import { AssetImage } from './asset-image';

/** Folder of the merchants' logos, which are the same in both themes. */
export const merchantLogosPath = '/assets/images/light/merchant-logos/';

/**
 * Puts a hyphen before each capital and none before digits: tinyAquaCardV2 becomes
 * tiny-aqua-card-v2. A leading capital gives a leading hyphen, so Pay becomes -pay; the patterns
 * for accounts rely on that or cut it off.
 */
const kebabCase = (name: string) => name.replace(/[A-Z]/g, (letter) => '-' + letter.toLowerCase());

/** Keys whose file is named by the rule of the folder: its key in kebab case. */
const folders: Record<string, AssetImage[]> = {
  cards: [
    'tinyAquaCard',
    'tinyAquaCardV2',
    'tinyLightAquaCard',
    'tinyLightRedCard',
    'tinyPurpleCard',
    'tinyRedCard',
    'dcFrontNew',
    'expiredSpendCard',
    'expiredSharedSpendCard',
    'jointCard',
  ],
  achievements: [
    'isometricBarPieChart',
    'isometricCreditCard',
    'isometricDollarSign',
    'isometricGiftBox',
    'isometricLockButton',
  ],
  onboarding: ['calender'],
  'payment-provider': ['applePay', 'applePayBorder', 'gPayLogo', 'samsungPay'],
  'pay-cycle': ['payCycleConfirmation'],
};

/** Everything that no rule covers, as paths below the folder of a theme. */
const otherFiles: Partial<Record<AssetImage, string>> = {
  accountsBills: 'accounts-icons/ic-bills-account.svg',
  accountsPay: 'accounts-icons/ic-pay-account.svg',
  accountsSave: 'accounts-icons/ic-save-account.svg',
  accountsSharedPay: 'accounts-icons/ic-shared-pay-account.svg',
  accountsSharedSave: 'accounts-icons/ic-shared-save-account.svg',
  accountsSpend: 'accounts-icons/ic-spend-account.svg',
  accountsZodiFixedHomeLoan: 'accounts-icons/ic-zodi-fixed-homeloan.svg',
  accountsZodiVariableHomeLoan: 'accounts-icons/ic-zodi-variable-homeloan.svg',
  accountsVoruHomeLoan: 'accounts-icons/ic-voru-homeloan.svg',
  accountsBankMacquarieAltLogo: 'accounts-icons/banks/macquarie-logo-alt.png',
  accountsBankZipLogo: 'accounts-icons/banks/zip-logo.svg',
  accountsBankDefaultLogo: 'accounts-icons/banks/default.svg',
  accountsTessalyLogo: 'accounts-icons/banks/Tessaly-logo.png',
  dcBackLast4Digit: 'cards/dc-back-last4digit.svg',
  dcFrontLast4Digit: 'cards/dc-front-last4digit.svg',
  dcFrontSpendV2: 'cards/dc-front-spend-v2.svg',
  dcFrontSharedSpendV2: 'cards/joint-card-spend-v2.svg',
  replacementCardBills: 'cards/card-replacement-bills-individual.svg',
  replacementCardBillsJoint: 'cards/card-replacement-bills-joint.svg',
  replacementCardSpend: 'cards/card-replacement-spend-individual.svg',
  replacementCardSpendJoint: 'cards/card-replacement-spend-joint.svg',
  driverLicencePlaceHolder: 'driver-licences/placeholder.png',
  medicareBlue: 'medicare/b.png',
  medicareGreen: 'medicare/g.png',
  medicareYellow: 'medicare/y.png',
  australianPassport: 'passport/australian-passport.png',
  internationalPassport: 'passport/international-passport.png',
  onboardingAccounts: 'onboarding/accounts.svg',
  onboardingGraph: 'onboarding/graph.svg',
  onboardingInstantPay: 'onboarding/instant-pay.svg',
  paymentsBpay: 'payments/bpay.svg',
  paymentsDigiDots: 'payments/digi-dots-circle.svg',
  paymentsPayId: 'payments/pay-id.svg',
  paymentsPayIdLogoBlack: 'payments/pay-id-logo-black.svg',
  paymentsPayIdLogoBrandColor: 'payments/pay-id-logo-brand-color.svg',
  gPayRectangle: 'payment-provider/google-pay-rectangle.svg',
  settingsAppearanceDark: 'settings/app-theme-dark.svg',
  settingsAppearanceLight: 'settings/app-theme-light.svg',
  settingsAppearanceSystem: 'settings/app-theme-system.svg',
  settingsCall: 'settings/call.svg',
  settingsContact: 'settings/contact.svg',
  merchantFallback: 'merchant-logos/fallback.png',
  openBankingConsumerDataRight: 'open-banking/consumer-data-right.png',
  pushNotificationIcon: 'push-notifications/notification-icon.svg',
  logoMoravel: 'moravel-logo.svg',
  logoMoravelAlternative: 'moravel-logo-alternative.svg',
  logoMoravelAlternativeReversed: 'moravel-logo-alternative-reversed.svg',
  logoMoravelOriginal: 'moravel-logo-original.svg',
  logoMoravelReversed: 'moravel-logo-reversed.svg',
  logoMoravelReversedPurple: 'moravel-logo-reversed-purple.svg',
  moravelLogo: 'moravel-logo-black.svg',
  moravelLogoLanding: 'moravel-logo-black.svg',
  outlineTessaly: 'Tessaly-outline.svg',
  payCycleIntro: 'pay-cycle.svg',
  payIdEmail: 'payid-email.svg',
  payIdMobile: 'payid-mobile.svg',
  qrCodeMoravelApp: 'qr-code-moravel-app.png',
  referFriend: 'refer-image.svg',
};

/** Keys of numbered or listed series, each with the rest of the key in its file name. */
const series: [RegExp, (rest: string) => string][] = [
  [/^accountsBank(.+)Logo$/, (bank) => `accounts-icons/banks/${kebabCase(bank).slice(1)}-logo.png`],
  [/^accounts(.+)$/, (kind) => `accounts-icons/ic${kebabCase(kind)}.svg`],
  [/^circle(\d+)$/, (number) => `coin/circle-${number}.svg`],
  [/^driverCard(.+)$/, (state) => `driver-licences/card-numbers/${state.toLowerCase()}.png`],
  [/^driverLicence(.+)$/, (state) => `driver-licences/licence-numbers/${state.toLowerCase()}.png`],
];

/**
 * Has an answer for any key, even one without a file, so a misspelt file name shows up only when
 * the picture fails to load.
 */
function relativePath(key: AssetImage): string {
  const other = otherFiles[key];
  // Exceptions have to come before the patterns, which match many of the same keys. By pattern,
  // accountsPay would become accounts-icons/ic-pay.svg instead of the listed
  // accounts-icons/ic-pay-account.svg.
  if (other) {
    return other;
  }
  // The first match wins, so the order of the series counts: a key of the form accountsBank…Logo
  // also fits the general accounts pattern after it, which would look for an svg icon instead of a
  // png in the banks folder.
  for (const [pattern, path] of series) {
    // The first group is the part of the key that varies: circle3 leaves 3 and leads to
    // coin/circle-3.svg. Without a match exec gives null, and the loop goes on.
    const rest = pattern.exec(key)?.[1];
    if (rest) {
      return path(rest);
    }
  }
  // A key should stand in one folder only, as the first list that contains it decides. For
  // example, applePay is found under payment-provider and becomes payment-provider/apple-pay.svg.
  const folder = Object.keys(folders).find((name) => folders[name].includes(key));
  // A key in no list lies directly in the folder of the theme, so no slash is put before its name.
  return `${folder ? folder + '/' : ''}${kebabCase(key)}.svg`;
}

// Every picture is drawn for both themes, under the same name.
export const lightImagePaths = (key: AssetImage) => `/assets/images/light/${relativePath(key)}`;
/**
 * The exception is tested before the common rule, under which this key shares
 * moravel-logo-black.svg with moravelLogo, as it still does in the light theme.
 */
export const darkImagePaths = (key: AssetImage) =>
  key === 'moravelLogoLanding'
    ? '/assets/images/dark/moravel-logo-white.svg' // the only one that stands on a dark ground alone: its dots shine
    : `/assets/images/dark/${relativePath(key)}`;

/** Where the picture of a key lies for a theme; undefined without a key, or for another theme. */
export function getThemedImagePath(
  key: AssetImage | '' | null | undefined,
  theme: Theme,
): string | undefined {
  // At runtime a theme may be neither of the two; the lookup then gives undefined, and the
  // optional call below passes that on instead of throwing.
  const pathOf = { light: lightImagePaths, dark: darkImagePaths }[theme];
  // The check against AssetImage is what stops unknown keys, since relativePath would build a
  // plausible path for them as well.
  return key && key in AssetImage ? pathOf?.(key) : undefined;
}
