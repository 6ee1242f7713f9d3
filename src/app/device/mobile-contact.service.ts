/*
 * Asks for leave to read contacts, opens the native picker and hands the chosen entry on in the
 * app's own shape. `pickContact` renames the plug-in's fields, so that callers depend on
 * `MobileContact` alone. The four functions at the end take such an object and turn it into lists
 * of type and value, or into a single name. They touch neither the phone nor the service, and put
 * a default in place of what is missing.
 */
import { inject, Service } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { DialogService } from '../core/overlays/dialog.service';

/** Somebody from the phone's own address book. */
export interface MobileContact {
  name?: { given?: string; display?: string };
  phones?: { type?: string; number?: string }[];
  emails?: { type?: string; address?: string }[];
}

export interface ContactDetail {
  type: string;
  value: string;
}

/** Lets the customer pick somebody from the phone's address book. Browsers have none. */
@Service()
export class MobileContactService {
  private readonly dialogService = inject(DialogService);

  /**
   * `pickContact` does not ask this itself, so a caller has to check it first.
   */
  isInstalled(): boolean {
    return Capacitor.isNativePlatform() && Capacitor.isPluginAvailable('CapacitorContacts');
  }

  /** Nothing when the customer refused the permission or closed the picker. */
  async pickContact(): Promise<MobileContact | undefined> {
    // Loaded on demand, so the plug-in's code is not fetched before somebody picks a contact.
    const { CapacitorContacts } = await import('@capgo/capacitor-contacts');
    const { readContacts } = await CapacitorContacts.requestPermissions({
      permissions: ['readContacts'],
    });
    // A customer who shared just some contacts ('limited') can go on too; any other answer ends
    // here with the dialog.
    if (readContacts !== 'granted' && readContacts !== 'limited') {
      this.showPermissionDeniedDialog();
      return undefined;
    }
    const { contacts } = await CapacitorContacts.pickContacts();
    // An empty list gives undefined here, and the `&&` below passes it on as the result.
    const picked = contacts.at(0);
    return (
      picked && {
        name: { given: picked.givenName, display: picked.displayName },
        phones: picked.phoneNumbers?.map(({ type, value }) => ({ type, number: value })),
        emails: picked.emailAddresses?.map(({ type, value }) => ({ type, address: value })),
      }
    );
  }

  showPermissionDeniedDialog(): void {
    void this.dialogService.show({
      type: 'error',
      message:
        "You will need to allow the Moravel app to access your contacts in your device 'Settings'",
      buttons: [{ text: 'Close', role: 'cancel' }],
    });
  }
}

/**
 * A missing or blank type becomes 'Phone', while a type with text is kept untrimmed. An entry
 * without a number stays in the list with an empty value.
 */
export const mapContactPhones = ({ phones }: MobileContact): ContactDetail[] =>
  (phones ?? []).map(({ type, number }) => ({
    type: type?.trim() ? type : 'Phone',
    value: number ?? '',
  }));

export const mapContactEmails = ({ emails }: MobileContact): ContactDetail[] =>
  (emails ?? []).map(({ type, address }) => ({
    type: type?.trim() ? type : 'Email',
    value: address ?? '',
  }));

/**
 * `||` instead of `??` lets an empty given name fall through as well: `{ given: '', display: 'Sam'
 * }` gives 'Sam'.
 */
export const getContactGivenName = ({ name }: MobileContact): string =>
  name?.given || name?.display || '';

export const getContactDisplayName = ({ name }: MobileContact): string =>
  name?.display || name?.given || '';
