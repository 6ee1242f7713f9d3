import { isAfter, isSameDay, isValid, isWithinInterval, parse, startOfDay } from 'date-fns';
import type { DialogButton } from '../../core/overlays/dialog-data';
import type { AnalyticsCategory } from '../../device/telemetry/analytics-names';

/** When a promotion runs: the value of the flag "promotion". */
export interface PromotionConfig {
  /** Its key among the contents, and in the list of those whose dialog was closed. */
  name: string;
  /** First and last day, "dd/MM/yyyy". */
  startDate: string;
  endDate: string;
}

export const PromotionClickType = { NavigateInfoPage: 'NavigateInfoPage' } as const;
export type PromotionClickType = (typeof PromotionClickType)[keyof typeof PromotionClickType];

/** Texts may hold mark-up, but for titles. */
export interface PromotionContent {
  infoDialogData?: PromotionDialogData;
  infoPageData?: PromotionPageData;
  infoTileData?: Offer;
}

export interface PromotionDialogData {
  title: string;
  message?: string;
  image?: string;
  imageAltText?: string;
  /** Address of the terms. */
  link?: string;
  linkDescription?: string;
  GACategory?: AnalyticsCategory;
  buttons?: (DialogButton & { type?: PromotionClickType })[];
}

export interface PromotionPageData {
  image?: string;
  headerLevelOne?: string;
  headerLevelTwo?: string;
  paragraph?: string;
  externalLinkUrl?: string;
  externalLinkText?: string;
  actionButtonText?: string;
  /** Where the button leads: a page of the app by its key, or an address. */
  navigateTo?: string;
  navigateToExternalUrl?: string;
}

/** A tile of the home page that leads somewhere. */
export interface Offer {
  id: string;
  title: string;
  /** Home shows "default" ones. */
  type: string;
  /** The smallest comes first. */
  weight: number;
  data: { description: string; imageId: string; imageAltText?: string; pagePath?: string };
}

/** From the first moment of the first day to the last moment of the last one. A single day is no window. */
export function isPromotionWindowOpen(startDate = '', endDate = ''): boolean {
  const [start, end] = [startDate, endDate].map((day) => parse(day, 'dd/MM/yyyy', new Date()));
  return (
    isValid(start) &&
    isValid(end) &&
    isAfter(end, start) &&
    !isSameDay(start, end) &&
    isWithinInterval(startOfDay(new Date()), { start, end })
  );
}
