/*
 * Draws an action sheet whose header shows one contact: initials and name, then either a biller
 * code with its reference or the contact's details, and a logo where one applies. The tile,
 * initials, account name and logo are worked out once, when the component is created, from the
 * injected modal data, so a later change to the contact does not reach them. The same data object
 * also configures the options below the header. A cancel from the sheet closes it through the
 * modal service, unless the opener has turned that off.
 */
import { Component, inject } from '@angular/core';
import { keyboardScrollHelpers } from '../../../core/helpers/keyboard-scroll-helpers';
import { MODAL_DATA } from '../../../core/overlays/overlay-components';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import type { Contact } from '../../../data/contacts/contact';
import { contactHelpers } from '../../../data/contacts/contact-helpers';
import {
  ActionSheetButtonRole,
  type ActionSheetData,
  ActionSheetHeaderType,
} from '../../foundation/action-sheet/action-sheet-data';
import { ActionSheetOptionsComponent } from '../../foundation/action-sheet/action-sheet-options.component';
import { ActionSheetComponent } from '../../foundation/action-sheet/action-sheet.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { RefNumberPipe } from '../pipes/ref-number.pipe';
import { ProfileInitialsComponent } from '../profile-initials/profile-initials.component';
import { ContactDetailsComponent } from './contact-details.component';

/** A sheet for one payee, above what can be done with it: its opener hands over `contact` and `items`. */
@Component({
  selector: 'page-action-sheet-payee-detail',
  imports: [
    ActionSheetComponent,
    ActionSheetOptionsComponent,
    ContactDetailsComponent,
    IconComponent,
    ProfileInitialsComponent,
    RefNumberPipe,
  ],
  template: `
    <zt-action-sheet [headerType]="headerType" (cancelEvent)="cancel()">
      <div zt-action-sheet-header class="payee">
        <zt-profile-initials large [label]="initials" />
        <h1>{{ data.contact.name }}</h1>
        @if (accountName) {
          <p>Acc Name {{ accountName }}</p>
        }
        @if (tile.details?.code) {
          <p>
            <span zt-automation-id="zt-action-sheet__contact-copy">
              Biller code {{ tile.details?.code }}
            </span>
            @if (tile.details?.crn) {
              ·
              <span zt-automation-id="zt-action-sheet__contact-copy-bpay-ref">
                Ref no. {{ tile.details?.crn | refNumber }}
              </span>
            }
          </p>
        } @else {
          <zt-contact-details
            zt-automation-id="zt-action-sheet__contact-copy"
            [data]="data.contact"
          />
        }
        @if (logo) {
          <zt-icon [iconName]="logo" />
        }
      </div>
      <zt-action-sheet-options [config]="data" />
    </zt-action-sheet>
  `,
  styles: `
    .payee {
      display: grid;
      gap: var(--zt-space-1);
      justify-items: center;
      padding: var(--zt-space-6) var(--zt-space-4) var(--zt-space-4);
      text-align: center;
      overflow-wrap: anywhere;
    }
    h1 {
      margin-top: var(--zt-space-2);
      font: var(--zt-font-h2);
    }
    p,
    zt-contact-details {
      margin: 0;
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
    }
  `,
})
export class ActionSheetPayeeDetailPage {
  static readonly modalName = PageKey.ActionSheetManageContactPage;

  private readonly modalService = inject(ModalService);

  protected readonly headerType = ActionSheetHeaderType.CUSTOM_HEADER;
  /**
   * The cast to `never` satisfies any declared type, so the compiler does not check that the
   * opener really supplied a `contact`. Keep this above `tile`, which reads it at once: field
   * initializers run in the order they are declared.
   */
  protected readonly data: ActionSheetData & { contact: Contact } = inject(MODAL_DATA) as never;
  protected readonly tile = contactHelpers.getContactTileDetails(
    contactHelpers.getContactTileType(this.data.contact),
    this.data.contact,
  );
  protected readonly initials = this.tile.initials;
  /** Where the customer calls the payee something else. */
  protected readonly accountName =
    this.tile.details?.name === this.data.contact.name ? undefined : this.tile.details?.name;

  /**
   * A biller code wins over a PayID, and with neither the result is `null`, so the template draws
   * no icon. `payIdPhone` is looked at only where `payId` is null or undefined.
   */
  protected readonly logo = this.tile.details?.code
    ? 'bpay-logo'
    : (this.tile.details?.payId ?? this.tile.details?.payIdPhone)
      ? 'payid-logo'
      : null;

  protected cancel(): void {
    // Only an explicit `false` keeps the sheet open; an opener that leaves the flag out gets a
    // sheet that can be cancelled.
    if (this.data.dismissBackdrop !== false) {
      keyboardScrollHelpers.removeCssAttributeToEnableScroll();
      // The result carries the cancel role, so whoever receives it can tell a cancel from a chosen
      // option.
      void this.modalService.dismiss({ buttonClicked: ActionSheetButtonRole.cancel });
    }
  }
}
