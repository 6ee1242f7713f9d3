import { inject, Service } from '@angular/core';
import { DialogService } from '../../../core/overlays/dialog.service';
import { FirstUpperCasePipe } from '../../foundation/pipes/first-upper-case.pipe';
import {
  getContactGivenName,
  mapContactEmails,
  mapContactPhones,
  MobileContactService,
} from '../../../device/mobile-contact.service';
import { ActionSheetService } from '../../foundation/action-sheet/action-sheet.service';

const upperCase = new FirstUpperCasePipe();

/** A PayID from the phone's own address book: the customer picks somebody, then one of several numbers and addresses. */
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
    if (!contact) {
      return undefined;
    }
    const entries = [...mapContactPhones(contact), ...mapContactEmails(contact)];
    if (entries.length === 0) {
      await this.dialogService.show({
        type: 'error',
        message: 'Please select a contact with a phone or email address',
        buttons: [{ text: 'Close' }],
      });
    }
    if (entries.length < 2) {
      return entries[0]?.value;
    }
    return new Promise((resolve) => {
      void this.actionSheetService.create(
        {
          actionSheetId: 'select-pay-id',
          title: `Select a PayID for ${getContactGivenName(contact)}`,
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
