/** The look of the form widgets; most tell only "v2" from the rest. */
export const FormTheme = {
  default: 'default',
  DropdownMenu: 'dropdown-menu',
  v2: 'v2',
  WebCategory: 'category',
  RatesTable: 'rates-table',
  RadioToggle: 'radio-toggle',
  IconToggle: 'icon-toggle',
} as const;
/**
 * The union is built from the values, not the keys: 'dropdown-menu' fits and 'DropdownMenu' does
 * not.
 */
export type FormTheme = (typeof FormTheme)[keyof typeof FormTheme];

/** The theme that is applied. */
export const Theme = { light: 'light', dark: 'dark' } as const;
/**
 * Has no "system", so a preference has to be resolved to light or dark before it can be used as a
 * theme.
 */
export type Theme = (typeof Theme)[keyof typeof Theme];

/** What the customer chose; "system" follows the device. */
export const ThemePreference = { light: 'light', dark: 'dark', system: 'system' } as const;
/**
 * Wider than Theme: a Theme can be assigned to it, but not the other way round while "system" is
 * possible.
 */
export type ThemePreference = (typeof ThemePreference)[keyof typeof ThemePreference];

export const Size = { Small: 'small', Medium: 'medium', Large: 'large' } as const;
export type Size = (typeof Size)[keyof typeof Size];

/**
 * The values follow two patterns, some with a "color-" prefix and some plain, so a value can't be
 * derived from its key.
 */
export const LoadingColor = {
  aquaLight: 'color-aqua-light',
  yellowLight: 'color-yellow-light',
  Default: 'default',
  Grey: 'grey',
  Orange: 'orange',
} as const;
export type LoadingColor = (typeof LoadingColor)[keyof typeof LoadingColor];

/** Backgrounds of pages and loading screens. */
export const PageBackgroundColor = {
  aqua: 'color-aqua',
  blueLighter: 'color-blue-lighter',
  gradientPurpleNavy: 'gradient-purple-navy',
  neutral0: 'color-neutral-0',
  neutral10: 'color-neutral-10',
  neutral9: 'color-neutral-9',
  orange: 'color-orange',
  purpleDarker: 'color-purple-darker',
  transparent: 'transparent',
  yellowLight: 'color-yellow-light',
} as const;
/**
 * Since types compare by value, 'color-yellow-light' fits both this union and LoadingColor, while
 * 'color-aqua-light' fits only the latter.
 */
export type PageBackgroundColor = (typeof PageBackgroundColor)[keyof typeof PageBackgroundColor];

/**
 * Shares 'color-aqua' and 'color-blue-lighter' with PageBackgroundColor; the other colours here
 * are not accepted as page backgrounds.
 */
export const BarGraphColor = {
  aqua: 'color-aqua',
  aquaLight: 'color-aqua-light',
  blue: 'color-blue',
  blueLight: 'color-blue-light',
  blueLighter: 'color-blue-lighter',
  orangeLight: 'color-orange-light',
  purpleLighter: 'color-purple-lighter',
  redLight: 'color-red-light',
  yellow: 'color-yellow',
} as const;
export type BarGraphColor = (typeof BarGraphColor)[keyof typeof BarGraphColor];

/**
 * Both values are also in Size, so a BarGraphHeight can be passed as a Size, but Size.Large has no
 * counterpart here.
 */
export const BarGraphHeight = { Small: 'small', Medium: 'medium' } as const;
export type BarGraphHeight = (typeof BarGraphHeight)[keyof typeof BarGraphHeight];

export const BadgeTheme = {
  default: 'default',
  grey: 'grey',
  orange: 'orange',
  purple: 'purple',
} as const;
export type BadgeTheme = (typeof BadgeTheme)[keyof typeof BadgeTheme];

/**
 * Unlike Size, the larger step is called 'default', so of the two only 'small' is also a Size.
 */
export const BadgeFontSize = { default: 'default', small: 'small' } as const;
export type BadgeFontSize = (typeof BadgeFontSize)[keyof typeof BadgeFontSize];

export const CallOutTheme = { DEFAULT: 'default', BLUE: 'blue' } as const;
export type CallOutTheme = (typeof CallOutTheme)[keyof typeof CallOutTheme];

/** Image keys. */
export const CallOutImage = { DEFAULT: 'graphicBolt', LIGHTBULB: 'lightBulb' } as const;
/**
 * The values differ from the keys in case and wording: LIGHTBULB stands for 'lightBulb', and the
 * string 'LIGHTBULB' is rejected by the type.
 */
export type CallOutImage = (typeof CallOutImage)[keyof typeof CallOutImage];

/** Extra markers on tiles and on entries of image lists. */
export const TileAdditionalOption = { BETA: 'beta', COMING_SOON: 'coming-soon' } as const;
export type TileAdditionalOption = (typeof TileAdditionalOption)[keyof typeof TileAdditionalOption];

/**
 * Both values also occur in InfoType, so a summary type can be passed on as the kind of an
 * information box; a 'warning' can't go the other way.
 */
export const ErrorSummaryType = { error: 'error', info: 'info' } as const;
export type ErrorSummaryType = (typeof ErrorSummaryType)[keyof typeof ErrorSummaryType];

/** Kinds of information box. */
export const InfoType = {
  Default: 'default',
  DefaultLowPriority: 'default-low-priority',
  Warning: 'warning',
  Info: 'info',
  Error: 'error',
} as const;
export type InfoType = (typeof InfoType)[keyof typeof InfoType];

/**
 * Numbers, not strings as in Size, and they rise with the order listed. Small is 0 and therefore
 * falsy: a check such as `size || GroupHeadingSize.Regular` would turn 0 into 2, where `??` keeps
 * it.
 */
export const GroupHeadingSize = { Small: 0, Medium: 1, Regular: 2, Large: 3 } as const;
export type GroupHeadingSize = (typeof GroupHeadingSize)[keyof typeof GroupHeadingSize];

/** The axis that a flip card turns about: a horizontal flip turns about the vertical one. */
export const FlipDirection = { horizontal: 'Y', vertical: 'X' } as const;
/**
 * The union holds the axis letters: code that receives a FlipDirection sees 'Y' for a horizontal
 * flip, never the word.
 */
export type FlipDirection = (typeof FlipDirection)[keyof typeof FlipDirection];

/** The modules of the home page. Preferences stored by earlier versions name some that are gone. */
export const DashboardModules = {
  Achievements: 'Achievements',
  BillPlanner: 'BillPlanner',
  CashFlow: 'CashFlow',
  ComingUp: 'ComingUp',
  Graph: 'Graph',
  InOut: 'InOut',
  Offers: 'Offers',
  PrimaryAccount: 'PrimaryAccount',
  SpendingFootprint: 'SpendingFootprint',
  ToDo: 'ToDo',
} as const;
/**
 * Exists only at compile time, so a name read from stored preferences is not checked by it and may
 * be none of these. Renaming a value would stop it from matching the names already stored.
 */
export type DashboardModules = (typeof DashboardModules)[keyof typeof DashboardModules];

/** The parts of the analysis pages. */
export const ComponentsPlaceholders = {
  CashFlowDetails: 'CashFlowDetails',
  CashFlowDetailsHeader: 'CashFlowDetailsHeader',
  CashFlowTotal: 'CashFlowTotal',
  InOutDetails: 'InOutDetails',
  InOutDetailsHeader: 'InOutDetailsHeader',
  InOutTotal: 'InOutTotal',
  PayCycle: 'PayCycle',
  TransactionItem: 'TransactionItem',
  VerticalDoubleBarChart: 'VerticalDoubleBarChart',
  VerticalSingleBarChart: 'VerticalSingleBarChart',
} as const;
/**
 * Each key equals its value here, so the union reads the same as the list of keys.
 */
export type ComponentsPlaceholders =
  (typeof ComponentsPlaceholders)[keyof typeof ComponentsPlaceholders];

export const BasicSkeletonPlaceholders = { Text: 'Text' } as const;
/**
 * With one entry the union is just 'Text'; another entry above widens it by itself.
 */
export type BasicSkeletonPlaceholders =
  (typeof BasicSkeletonPlaceholders)[keyof typeof BasicSkeletonPlaceholders];
