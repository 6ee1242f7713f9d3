import type { InfoType } from '../../core/model/widgets';

/** A short notice of the bank for the home page. */
export interface Announcement {
  /** Once dismissed, it stays away under this id. */
  alertId: string;
  /** How the notice looks. */
  type: InfoType;
  title: string;
  message: string;
  dismissible?: boolean;
  /** A page outside the app. */
  linkText?: string;
  linkUrl?: string;
  /** A page of the app, by the name of its page key. */
  navText?: string;
  navPage?: string;
}
