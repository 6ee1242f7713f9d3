/*
 * Explains a data sharing change before the customer confirms it. Disabling gets a few short
 * paragraphs, while enabling and answering a request share a layout with a review table and a list
 * of conditions, worded by who still has to approve. The heading and button texts that come with
 * the data aren't rendered here, and the component emits nothing: it only informs.
 */
import { Component, computed, input, signal } from '@angular/core';
import { format } from 'date-fns';
import { AusLongDateFormat } from '../../../core/model/dates';
import { ReviewTableComponent } from '../../../design-system/display/review-table/review-table.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import {
  type DataSharingConfirmationDialogData,
  DataSharingConfirmationType,
} from './data-sharing-change';

/** What a change means for both holders of an account. */
@Component({
  selector: 'open-banking-confirmation-dialog',
  imports: [ButtonComponent, IconComponent, ReviewTableComponent],
  template: `
    @let data = dialogData().data;
    @if (dialogData().contentType === types.DISABLE_DATA_SHARING) {
      <p>This will completely stop data sharing from your {{ data.accountName }}.</p>
      <p>We'll notify {{ data.consentingPartyName }} that data sharing has been disabled.</p>
      <p>You can view any manage your shared data at any time through our app.</p>
    } @else {
      <zt-review-table [reviewSections]="data.reviewSections" [showAction]="false" />
      <h2>Things you should know</h2>
      <ul>
        @if (isRequest()) {
          <li>This change will only apply if you approve by {{ approvalDate() }}.</li>
        }
        <li>
          You or {{ data.consentingPartyName }} will be able to share data from this account at any
          time without each other's approval.
        </li>
        @if (!isRequest()) {
          <li>
            We'll send this data sharing request to {{ data.consentingPartyName }} who needs to
            approve it by {{ approvalDate() }}.
          </li>
        }
        <li>
          You can view and manage your shared account data by heading to Manage your shared account
          data in our app.
        </li>
        @if (expanded()) {
          <li>
            Both you and {{ data.consentingPartyName }} will be notified whenever data is shared
            from this account.
          </li>
        }
      </ul>
      @if (expanded()) {
        <h2>What is data sharing?</h2>
        <p>
          Australia's new Consumer Data Right gives you the right to share your data between
          providers. By using Consumer Data Right, your information is translated using automated
          technology.
        </p>
      }
      @if (isRequest()) {
        <zt-button isTertiary iconRight [isBlock]="false" (buttonClick)="expanded.set(!expanded())">
          Show {{ expanded() ? 'less' : 'more' }}
          <zt-icon class="chevron" iconName="chevron-down" [class.chevron--up]="expanded()" />
        </zt-button>
      }
    }
  `,
  styles: `
    p + p {
      margin-top: var(--zt-space-4);
    }

    h2 {
      margin: var(--zt-space-6) 0 var(--zt-space-3);
      font: var(--zt-font-h3);
    }

    ul {
      display: grid;
      gap: var(--zt-space-2);
      margin: 0;
      padding-inline-start: 1.25rem;
    }

    zt-button {
      display: block;
      margin-top: var(--zt-space-3);
    }

    .chevron {
      transition: transform var(--zt-duration-quick);
    }

    .chevron--up {
      transform: rotate(180deg);
    }
  `,
})
export class OpenBankingConfirmationDialogComponent {
  /**
   * The content type decides which parts appear, and the data inside fills in the names, the table
   * and the deadline.
   */
  readonly dialogData = input.required<DataSharingConfirmationDialogData>();

  /**
   * Exposed because the template can't refer to an imported constant directly.
   */
  protected readonly types = DataSharingConfirmationType;
  /**
   * Tells apart the two cases that share the longer layout. For a request, this customer has to
   * approve by the date; when enabling, the other holder does, and the list names that person
   * instead.
   */
  protected readonly isRequest = computed(
    () => this.dialogData().contentType === DataSharingConfirmationType.DATA_SHARING_REQUEST,
  );
  /**
   * Formats the deadline that was fixed when the data was built, so leaving the dialog open
   * doesn't move it. Data built on 1 March shows 1 April.
   */
  protected readonly approvalDate = computed(() =>
    format(this.dialogData().data.approvalDate, AusLongDateFormat),
  );
  /**
   * Starts closed. Only a request has the button that toggles it, so the extra paragraph and list
   * item don't appear when the customer is enabling sharing.
   */
  protected readonly expanded = signal(false);
}
