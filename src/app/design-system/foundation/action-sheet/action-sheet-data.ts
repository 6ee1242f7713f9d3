import type { TemplateRef } from '@angular/core';
import type { ModalPage, ModalRequest } from '../../../core/overlays/modal.service';
import type { ToDoTileItem } from '../../display/to-do-tile/to-do-tile.component';

export const ActionSheetButtonRole = {
  apply: 'apply',
  cancel: 'cancel',
  select: 'select',
} as const;
export type ActionSheetButtonRole =
  (typeof ActionSheetButtonRole)[keyof typeof ActionSheetButtonRole];

export const ActionSheetHeaderType = {
  BASIC_HEADER: 'BASIC_HEADER',
  BASIC_HEADER_WITHOUT_DIVIDER: 'BASIC_HEADER_WITHOUT_DIVIDER',
  CUSTOM_HEADER: 'CUSTOM_HEADER',
  GRADIENT_HEADER: 'GRADIENT_HEADER',
  ICON_HEADER: 'ICON_HEADER',
} as const;
export type ActionSheetHeaderType =
  (typeof ActionSheetHeaderType)[keyof typeof ActionSheetHeaderType];

/** Ground behind the picture of a gradient header. */
export const ActionSheetTheme = {
  BLUE_AQUA: 'blue-aqua',
  PURPLE_CORAL: 'purple-coral',
  PURPLE_LIGHT: 'purple-light',
  PURPLE_WHITE: 'purple-white',
  SOLID_GREY: 'solid-grey',
  SOLID_AQUA_LIGHT: 'solid-aqua-light',
} as const;
export type ActionSheetTheme = (typeof ActionSheetTheme)[keyof typeof ActionSheetTheme];

/** Ids of the sheets that several places open; others use a text of their own. */
export const ActionSheetId = {
  AddToWallet: 'add-to-wallet',
  CallUs: 'call-us',
  CashFlowPeriodPicker: 'cash-flow-period-picker',
  InAndOutComparingFrequency: 'in-and-out-comparing-frequency',
  InsightsAccountPickerTitleManage: 'insights-account-picker-title-manage',
  InsightsPeriodPickerTitleManage: 'insights-period-picker-title-manage',
  InsightsPeriodPickerTitleManageFrequency: 'insights-period-picker-title-manage-frequency',
  InsightsPeriodPickerTitleWeeklyOption: 'insights-period-picker-title-weekly-option',
  SmartSearchAccountsFilter: 'smart-search-accounts-filter',
  SmartSearchDateFilter: 'smart-search-date-filter',
  SmartSearchSpendingFootprintFilter: 'smart-search-spending-footprint-filter',
  SmartSearchTransactionTypesFilter: 'smart-search-transaction-types-filter',
  GroupAccountBy: 'select-account-grouping',
  ShowExportOptions: 'show-export-options',
  ShowExportTransactionsOptions: 'show-export-transactions-options',
  ScheduledTransfersAccountSelector: 'scheduled-transfers-account-selector',
  SettingsExportStatements: 'settings-export-statements',
  SettingsEOFYInterestV2: 'settings-eofy-interest-v2',
} as const;
export type ActionSheetId = (typeof ActionSheetId)[keyof typeof ActionSheetId];

/** What a sheet closes with; nothing when the customer tapped beside it or dragged it away. */
export interface ActionSheetResult {
  buttonClicked?: ActionSheetButtonRole;
  /** The option that was picked. */
  item?: ActionSheetItem;
  /** The device's back button closed the sheet. */
  systemBackButton?: boolean;
}

export interface ActionSheetItem {
  text: string;
  value?: string | number | null;
  iconName?: string;
  /** At the right end of the first line. */
  textRight?: string;
  textRightSmall?: boolean;
  textRightHighlighted?: boolean;
  /** Second line. */
  textBottom?: string;
  disabled?: boolean;
  /** The choice of multi-select and single-select lists. */
  checked?: boolean;
  /** Keeps an option with an empty value visible while nothing is selected. */
  forceDisplay?: boolean;
  /** Runs when the option is tapped. */
  handler?: (result: ActionSheetResult) => unknown;
  /** In a plain list: the sheet stays open after the tap. */
  doNotDismiss?: boolean;
}

/**
 * The options of a sheet. In a plain list a tap picks and closes. With `multiSelect` or `singleSelect`
 * the choice is in the items' `checked` and the sheet's main button confirms it.
 */
export interface ActionSheetOptionsConfig {
  actionSheetId?: string;
  /** Makes the name of the input group unique. */
  hashId?: string;
  /** For screen readers, in sheets whose header does not carry it. */
  title?: string;
  items?: ActionSheetItem[];
  /** The choice of a plain list. */
  selectedValue?: ActionSheetItem['value'];
  multiSelect?: boolean;
  singleSelect?: boolean;
  /** The main button works with nothing chosen. */
  allowEmptySubmit?: boolean;
}

/** What a sheet is opened with. The choice is written back into it before the sheet closes. */
export interface ActionSheetData extends ActionSheetOptionsConfig {
  /** Shown in place of the list of options; it receives this record. */
  page?: ModalPage;
  subTitles?: string[];
  /** Replaces `subTitles` after every change. */
  getDynamicSubtitles?: (options: ActionSheetOptionsConfig) => string[];
  /** The header is read out but not shown. */
  hideTitle?: boolean;
  /** A link that takes the choice back; without a main button that counts at once. */
  enableClear?: boolean;
  /** Label of the main button; without it there is none. */
  submitTitle?: string;
  todo?: ToDoTileItem;
  headerTodo?: ToDoTileItem;
  /** Second version only: a view between header and content. */
  preContent?: () => TemplateRef<unknown> | null | undefined;
  /** False: the caller closes the sheet. */
  dismissBackdrop?: boolean;
  /** What a page of its own needs. */
  [input: string]: unknown;
}

export interface ActionSheetShowOptions extends Partial<
  Omit<ModalRequest<ActionSheetResult>, 'modalComponent'>
> {
  /** Second version only: a card before the page that steps back, not a sheet. */
  card?: boolean;
}
