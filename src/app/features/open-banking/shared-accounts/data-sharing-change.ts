/*
 * Works out everything that a change to a shared account needs: the question put to the customer,
 * the request to send and the message shown afterwards. The action offered on the account picks
 * one of three variants, enabling, disabling or answering another holder's request. All texts of a
 * variant draw on one content object, so the question and the result speak of the same account,
 * person and deadline. Nothing is sent from here.
 */
import { addDays } from 'date-fns';
import { formatters } from '../../../core/helpers/formatters';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { DisclosureOption, type DisclosureChange } from '../../../data/open-banking/open-banking';
import type { ReviewSection } from '../../../design-system/display/review-table/review-table.component';
import { type AccountOwner, BadgeAction, type SharedAccountEntry } from './shared-account-groups';

/**
 * The first value is 0, which is falsy, so compare with === rather than testing for truth. The
 * type of the same name below lets it be used like an enum.
 */
export const DataSharingConfirmationType = {
  DISABLE_DATA_SHARING: 0,
  ENABLE_DATA_SHARING: 1,
  DATA_SHARING_REQUEST: 2,
} as const;
export type DataSharingConfirmationType =
  (typeof DataSharingConfirmationType)[keyof typeof DataSharingConfirmationType];

/**
 * Numbered separately from the confirmation types: 0 occurs in both sets with a different meaning,
 * so a value says nothing without its set.
 */
export const DataSharingStatus = {
  DATA_SHARING_DISABLED_FOR_THIS_ACCOUNT: 0,
  DATA_SHARING_DISABLED_FOR_YOUR_ACCOUNT: 1,
  REQUEST_TO_SHARE_DATA_SENT: 2,
  REQUEST_TO_SHARE_DATA_APPROVED: 3,
  REQUEST_TO_SHARE_DATA_NOT_APPROVED: 4,
  REQUEST_TO_SHARE_DATA_DECLINED: 5,
  DATA_SHARING_DECLINED_FOR_YOUR_ACCOUNT: 6,
  DATA_SHARING_APPROVED_FOR_YOUR_ACCOUNT: 7,
} as const;
export type DataSharingStatus = (typeof DataSharingStatus)[keyof typeof DataSharingStatus];

/** The account that a dialog speaks of. */
export interface DataSharingDialogContent {
  /**
   * Plain text, as is the name below. The dialog interpolates both, and Angular escapes them
   * there; whoever puts them into mark-up has to convert them first.
   */
  accountName: string;
  consentingPartyName: string;
  /** The last day on which the other holder can agree. */
  approvalDate: Date;
  reviewSections: ReviewSection[];
}

export interface DataSharingConfirmationDialogData {
  contentType: DataSharingConfirmationType;
  data: DataSharingDialogContent;
  /** Mark-up. */
  heading: string;
  /**
   * Optional, though each variant built below sets it.
   */
  buttonInfoText?: string;
  firstButtonText: string;
  secondButtonText: string;
  /** Asked before the second button counts. */
  additionalConfirmationDialog?: {
    heading: string;
    firstButtonText: string;
    secondButtonText: string;
  };
}

export interface DataSharingInfoDialogData {
  contentType: DataSharingStatus;
  data: DataSharingDialogContent;
  iconName: string;
  iconClass: string;
}

/** What is sent, and what the customer reads meanwhile and afterwards. */
export interface DataSharingChange {
  loadingText: string;
  /**
   * Names the disclosure before and after the change, and for an answer to a request also the one
   * that was proposed.
   */
  requestData: DisclosureChange;
  infoDialogData: DataSharingInfoDialogData;
}

/**
 * Counted in calendar days from the moment the data is built: 1 March plus 31 days is 1 April.
 */
const daysToApprove = 31;
const { NON_DISCLOSURE, PRE_APPROVAL } = DisclosureOption;

/** `declined` is sent when the customer says no to another holder's request. */
export function getModifyDataSharingData(
  { data: account, linkLabel }: SharedAccountEntry,
  sharedWith: AccountOwner,
): {
  confirmationDialogData: DataSharingConfirmationDialogData;
  confirmed: DataSharingChange;
  /**
   * Present only for a pending request. For the other two actions the second button goes back, and
   * there is nothing to send.
   */
  declined?: DataSharingChange;
} {
  const consentingPartyName = `${sharedWith.firstName} ${sharedWith.lastName}`;
  // Shared by the question and the results. The status row reads Disabled to Enabled whatever the
  // action is; that holds because the confirmation dialog leaves the table out when sharing is
  // being disabled.
  const data: DataSharingDialogContent = {
    accountName: account.name,
    consentingPartyName,
    approvalDate: addDays(new Date(), daysToApprove),
    reviewSections: [
      {
        reviewItems: [
          { id: 'account-name', label: 'Account name', display: plainTextToHtml(account.name) },
          {
            id: 'account-number',
            label: 'Account number',
            display: formatters.formatAccountNumber(account.account.accountNumber),
          },
          {
            id: 'account-owners',
            label: 'Account owners',
            display: String(account.owners.length),
          },
          { id: 'status', label: 'Status', previousValue: 'Disabled', newValue: 'Enabled' },
        ],
      },
    ],
  };
  // Builds the message for a change that went through. Declining has a different icon and colour,
  // so it spells out its own.
  const done = (contentType: DataSharingStatus): DataSharingInfoDialogData => ({
    contentType,
    data,
    iconName: 'to-do-done',
    iconClass: 'zt-color-palette-color-purple',
  });

  // There is no default case: under strict checks, an action without a case of its own conflicts
  // with the return type and won't compile.
  switch (linkLabel) {
    // Confirming here only sends a request, which the other holder still has to approve. The
    // message therefore says that it was sent, not that sharing is on.
    case BadgeAction.ENABLE:
      return {
        confirmationDialogData: {
          contentType: DataSharingConfirmationType.ENABLE_DATA_SHARING,
          data,
          heading: 'Are you sure you want to enable data sharing?',
          buttonInfoText: 'Would you like to enable data sharing?',
          firstButtonText: 'Enable',
          secondButtonText: 'Go back',
        },
        confirmed: {
          loadingText: 'Sending data sharing request...',
          requestData: { currentDisclosure: NON_DISCLOSURE, newDisclosure: PRE_APPROVAL },
          infoDialogData: done(DataSharingStatus.REQUEST_TO_SHARE_DATA_SENT),
        },
      };
    // The reverse of the pair used for enabling. No approval is involved, so the message reports
    // sharing as disabled at once.
    case BadgeAction.DISABLE:
      return {
        confirmationDialogData: {
          contentType: DataSharingConfirmationType.DISABLE_DATA_SHARING,
          data,
          heading: 'Are you sure you want to disable data sharing?',
          buttonInfoText: 'Would you like to disable data sharing?',
          firstButtonText: 'Disable',
          secondButtonText: 'Go back',
        },
        confirmed: {
          loadingText: 'Disabling data sharing...',
          requestData: { currentDisclosure: PRE_APPROVAL, newDisclosure: NON_DISCLOSURE },
          infoDialogData: done(DataSharingStatus.DATA_SHARING_DISABLED_FOR_THIS_ACCOUNT),
        },
      };
    // Here the second button is an answer too, so it asks once more before it counts. Both answers
    // carry the same current and proposed disclosure and differ in the new one: PRE_APPROVAL
    // accepts the proposal, NON_DISCLOSURE turns it down.
    case BadgeAction.PENDING:
      return {
        confirmationDialogData: {
          contentType: DataSharingConfirmationType.DATA_SHARING_REQUEST,
          data,
          heading: `${plainTextToHtml(consentingPartyName)} has requested your approval for data sharing`,
          buttonInfoText: 'Would you like to enable data sharing?',
          firstButtonText: 'Enable',
          secondButtonText: 'Decline',
          additionalConfirmationDialog: {
            heading: 'Are you sure you want to decline data sharing for this account?',
            firstButtonText: 'Decline',
            secondButtonText: 'Go back',
          },
        },
        confirmed: {
          loadingText: 'Enabling data sharing...',
          requestData: {
            currentDisclosure: NON_DISCLOSURE,
            newDisclosure: PRE_APPROVAL,
            proposedDisclosure: PRE_APPROVAL,
          },
          infoDialogData: done(DataSharingStatus.DATA_SHARING_APPROVED_FOR_YOUR_ACCOUNT),
        },
        declined: {
          loadingText: 'Just a sec...',
          requestData: {
            currentDisclosure: NON_DISCLOSURE,
            newDisclosure: NON_DISCLOSURE,
            proposedDisclosure: PRE_APPROVAL,
          },
          infoDialogData: {
            contentType: DataSharingStatus.DATA_SHARING_DECLINED_FOR_YOUR_ACCOUNT,
            data,
            iconName: 'info',
            iconClass: 'zt-color-palette-color-orange',
          },
        },
      };
  }
}
