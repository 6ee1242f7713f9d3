/*
 * Lets the customer pick a person in the phone's address book and narrows that person's details
 * down to one string. Both public choices wait for a contact first and go no further without one.
 * They then share one private step, which explains an empty list in a dialog, takes a single entry
 * at once and opens an action sheet for more.
 */
import { inject, Service } from '@angular/core';
import { DialogService } from '../../../core/overlays/dialog.service';
import {
  type ContactDetail,
  getContactDisplayName,
  getContactGivenName,
  mapContactEmails,
  mapContactPhones,
  MobileContactService,
} from '../../../device/mobile-contact.service';
import { FirstUpperCasePipe } from '../../foundation/pipes/first-upper-case.pipe';
import { PossessivePipe } from '../../foundation/pipes/possessive.pipe';
import type { ActionSheetData } from '../../foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../foundation/action-sheet/action-sheet.service';

/**
 * Pipes are plain classes, so one instance of each is made here and its transform called directly,
 * without a template.
 */
const upperCase = new FirstUpperCasePipe();
const possessive = new PossessivePipe();

/** From the phone's own address book: the customer picks somebody, then one of several numbers and addresses. */
@Service()
export class PhoneContactChoiceService {
  private readonly mobileContactService = inject(MobileContactService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly dialogService = inject(DialogService);

  isAvailable(): boolean {
    return this.mobileContactService.isInstalled();
  }

  /** Nothing when the customer changed their mind. */
  async choose(): Promise<string | undefined> {
    const contact = await this.mobileContactService.pickContact();
    // Phone numbers come before email addresses in the sheet. Without a contact, && stops here and
    // neither sheet nor dialog opens.
    return (
      contact &&
      this.chooseOne(
        [...mapContactPhones(contact), ...mapContactEmails(contact)],
        {
          actionSheetId: 'select-pay-id',
          title: `Select a PayID for ${getContactGivenName(contact)}`,
        },
        'Please select a contact with a phone or email address',
      )
    );
  }

  /** A phone number, and whose it is. */
  async chooseNumber(): Promise<{ name: string; number: string } | undefined> {
    const contact = await this.mobileContactService.pickContact();
    const number =
      contact &&
      (await this.chooseOne(
        mapContactPhones(contact),
        {
          actionSheetId: 'select-phone-number',
          title: `Choose ${possessive.transform(getContactGivenName(contact))} number`,
        },
        'Please select a contact with a phone number.',
      ));
    // There can be a number only if a contact was picked, so the name can be read from it here.
    return number ? { name: getContactDisplayName(contact), number } : undefined;
  }

  private async chooseOne(
    entries: ContactDetail[],
    sheet: ActionSheetData,
    noneMessage: string,
  ): Promise<string | undefined> {
    if (entries.length === 0) {
      await this.dialogService.show({
        type: 'error',
        message: noneMessage,
        buttons: [{ text: 'Close' }],
      });
    }
    // The empty list gets here too, after its dialog: entries[0]?.value is then undefined. A
    // single entry is returned without asking.
    if (entries.length < 2) {
      return entries[0]?.value;
    }
    // Settles when the sheet is dismissed. A picked item gives its value; closing without one
    // gives undefined, the same answer as for an empty list.
    return new Promise((resolve) => {
      void this.actionSheetService.create(
        {
          ...sheet,
          items: entries.map(({ type, value }) => ({
            text: upperCase.transform(type),
            textRight: value,
            value,
          })),
        },
        { didDismiss: (result) => resolve(result?.item?.value as string | undefined) },
      );
    });
  }
}
