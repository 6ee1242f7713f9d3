/*
 * Turns the outcome of a data sharing change into a heading and paragraphs. The `contentType` of
 * the input picks a function from the `texts` table, and that function fills in the account name,
 * the other party and, for one status, a date. The result is a computed signal, so the template
 * follows when the input changes. The closing line about managing shared data is the same for all
 * statuses.
 */
import { Component, computed, input } from '@angular/core';
import { format } from 'date-fns';
import { AusLongDateFormat } from '../../../core/model/dates';
import {
  type DataSharingDialogContent,
  type DataSharingInfoDialogData,
  DataSharingStatus,
} from './data-sharing-change';

/** What has become of the sharing of an account's data. */
@Component({
  selector: 'zt-open-banking-info-dialog',
  template: `
    <h1>{{ text().heading }}</h1>
    @for (paragraph of text().paragraphs; track $index) {
      <p>{{ paragraph }}</p>
    }
    <p>You can manage your shared account data at any time through our app.</p>
  `,
  styles: `
    p {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class OpenBankingInfoDialogComponent {
  readonly dialogData = input.required<DataSharingInfoDialogData>();

  /**
   * Reads `texts` when the signal is first evaluated, not when the class is defined, so the table
   * can stand further down in the module.
   */
  protected readonly text = computed(() => {
    const { contentType, data } = this.dialogData();
    return texts[contentType](data);
  });
}

type Text = (content: DataSharingDialogContent) => { heading: string; paragraphs: string[] };

/**
 * The `Record` type demands an entry for each `DataSharingStatus`, so a new status doesn't compile
 * until it has a text here.
 */
const texts: Record<DataSharingStatus, Text> = {
  [DataSharingStatus.DATA_SHARING_DISABLED_FOR_THIS_ACCOUNT]: ({ accountName }) => ({
    heading: 'Data sharing has been disabled for this account',
    paragraphs: [`Your ${accountName} is no longer sharing any data.`],
  }),
  [DataSharingStatus.DATA_SHARING_DISABLED_FOR_YOUR_ACCOUNT]: ({
    accountName,
    consentingPartyName,
  }) => ({
    heading: 'Data sharing has been disabled for your account',
    paragraphs: [`${consentingPartyName} has disabled data sharing for your ${accountName}.`],
  }),
  // The one text that uses `approvalDate`. date-fns `format` throws a RangeError on an invalid
  // date, so content with this status needs a valid one.
  [DataSharingStatus.REQUEST_TO_SHARE_DATA_SENT]: ({
    accountName,
    approvalDate,
    consentingPartyName,
  }) => ({
    heading: "We've sent a request to share your data",
    paragraphs: [
      `${consentingPartyName} needs to approve this change to your ${accountName} by ${format(approvalDate, AusLongDateFormat)}.`,
      "If they decline or don't respond, data sharing will remain disabled for your shared account.",
      "We'll send you a notification to let you know how they respond.",
    ],
  }),
  [DataSharingStatus.REQUEST_TO_SHARE_DATA_APPROVED]: ({ accountName, consentingPartyName }) => ({
    heading: 'Your request for data sharing was approved',
    paragraphs: [`${consentingPartyName} has approved data sharing for ${accountName}.`],
  }),
  // Covers a request that went unanswered. An outright no has its own entry,
  // `REQUEST_TO_SHARE_DATA_DECLINED`; both leave sharing disabled.
  [DataSharingStatus.REQUEST_TO_SHARE_DATA_NOT_APPROVED]: ({
    accountName,
    consentingPartyName,
  }) => ({
    heading: "Your request for data sharing wasn't approved",
    paragraphs: [
      `${consentingPartyName} has not responded to your data sharing request for ${accountName}.`,
      `Data sharing will remain disabled for ${accountName}`,
    ],
  }),
  [DataSharingStatus.REQUEST_TO_SHARE_DATA_DECLINED]: ({ accountName, consentingPartyName }) => ({
    heading: 'Your request for data sharing was declined',
    paragraphs: [
      `${consentingPartyName} has declined data sharing for ${accountName}.`,
      `Data sharing will remain disabled for ${accountName}`,
    ],
  }),
  // This entry and the next address the holder who answered a request, whereas the approved and
  // declined entries above address the one who made it.
  [DataSharingStatus.DATA_SHARING_DECLINED_FOR_YOUR_ACCOUNT]: ({
    accountName,
    consentingPartyName,
  }) => ({
    heading: `You've declined data sharing for your ${accountName}`,
    paragraphs: [
      `Data sharing on your ${accountName} will remain disabled. We'll notify ${consentingPartyName}.`,
    ],
  }),
  [DataSharingStatus.DATA_SHARING_APPROVED_FOR_YOUR_ACCOUNT]: ({
    accountName,
    consentingPartyName,
  }) => ({
    heading: "You've approved data sharing for your account",
    paragraphs: [
      `Data sharing will be enabled for your ${accountName}.`,
      `You or ${consentingPartyName} can now share data from this account at any time.`,
    ],
  }),
};
