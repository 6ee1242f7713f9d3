/*
 * Lets the user pick one side of a payment, from internal accounts or from contacts. The stage and
 * the kind of payment in the store decide the title, the filter and the selected row. A choice
 * runs through `onSelect`: it is tracked, checked against the internal accounts, written to the
 * store and followed by a payee lookup if that is still due. After that a page moves on to the
 * next stage, while a sheet is dismissed.
 */
import { NgTemplateOutlet } from '@angular/common';
import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import type { Contact } from '../../../data/contacts/contact';
import { ContactDeletionService } from '../../../data/contacts/contact-deletion.service';
import type { ItemOption } from '../../../design-system/display/contact-tile/account-list.component';
import { FloatingActionButtonComponent } from '../../../design-system/display/floating-button/floating-action-button.component';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { SendMoneyNavigationService } from '../state/send-money-navigation.service';
import { SendMoneyStage } from '../state/send-money-state';
import { SendMoneyService } from '../state/send-money.service';
import { SendMoneyStore } from '../state/send-money.store';
import {
  type ContactListItem,
  ExternalContactListProviderComponent,
  InternalAccountListProviderComponent,
  type ListFilter,
  type ListItem,
  SearchableAccountListProviderComponent,
} from './account-list-providers';
import { AccountListViewComponent } from './account-list-view.component';

const titles = {
  INTERNAL: { from: 'Transfer from?', to: 'Transfer to?' },
  EXTERNAL: { from: 'Paying from?', to: 'Who are you paying?' },
} as const;

/**
 * Goes by the presence of the key alone, not its value. It separates contacts from accounts for as
 * long as accounts carry no `contactType`.
 */
const isContact = (item: ListItem): item is ContactListItem => 'contactType' in item;

/** Who pays, or who is paid: a page of the flow, or a sheet over the pages that show the choice. */
@Component({
  selector: 'zt-send-money-contact-selector',
  imports: [
    AccountListViewComponent,
    ActionSheetComponent,
    ExternalContactListProviderComponent,
    FloatingActionButtonComponent,
    InternalAccountListProviderComponent,
    NgTemplateOutlet,
    PageComponent,
    SearchableAccountListProviderComponent,
  ],
  templateUrl: './contact-selector.component.html',
  styles: `
    zt-action-sheet-v2 {
      background: var(--zt-background);
    }
  `,
})
export class ContactSelectorComponent {
  static readonly modalName = 'ContactSelectorComponent';

  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly sendMoneyService = inject(SendMoneyService);
  private readonly navigation = inject(SendMoneyNavigationService);
  private readonly contactDeletionService = inject(ContactDeletionService);
  private readonly routingService = inject(RoutingService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly trackingService = inject(TrackingService);

  readonly isModal = input(false, { transform: booleanAttribute });
  readonly stage = input<'from' | 'to'>(SendMoneyStage.To);
  readonly title = input('');

  private readonly isFrom = computed(() => this.stage() === SendMoneyStage.From);
  private readonly isTransfer = this.sendMoneyStore.isInternalTransfer;
  /**
   * The payer is an internal account in either kind of payment, the payee just in a transfer.
   */
  protected readonly isInternalAccountList = computed(() => this.isTransfer() || this.isFrom());
  /**
   * Equal flags cover two cases: a transfer begins with the payer (true and true), any other
   * payment with the payee (false and false).
   */
  protected readonly isFirstStage = computed(() => this.isTransfer() === this.isFrom());
  protected readonly templateTitle = computed(() => {
    const kind = this.sendMoneyStore.internalOrExternal();
    // A title passed in wins. Without one, and while the store has no kind yet, the title is
    // empty.
    return this.title() || (kind ? titles[kind][this.stage()] : '');
  });
  /**
   * Accounts are known by `id`, external contacts by `contactId`. The value is undefined while
   * that side is empty.
   */
  protected readonly selectedId = computed(() => {
    const { fromInternalAccount, toExternalContact, toInternalAccount } = this.sendMoneyStore;
    return this.isFrom()
      ? fromInternalAccount()?.id
      : this.isTransfer()
        ? toInternalAccount()?.id
        : toExternalContact()?.contactId;
  });
  /** On the page of a transfer the account on the other side is left out; in the sheet it swaps the two. */
  protected readonly accountFilter = computed((): ListFilter => {
    if (!this.isTransfer()) {
      return (item) => accountHelpers.canAccountPayToExternal((item as Account).type);
    }
    // In a sheet `null` equals no account's id, so nothing is left out. On a page with `spend` as
    // the payer, the list for the payee lacks `spend`.
    const other = this.isModal() ? null : this.otherSide()?.id;
    // `canTransferFrom` is asked for the payer alone; an account that can't send may still
    // receive.
    return (item) =>
      (item as Account).id !== other &&
      (!this.isFrom() || accountHelpers.canTransferFrom(item as Account));
  });

  protected readonly accountKeys = ['label', 'bsb', 'nickname'];
  protected readonly contactKeys = [
    'name',
    'details.bsb',
    'details.payIdPhone',
    'details.payId',
    'details.crn',
  ];
  /**
   * Both actions are started without waiting for them, since `onAction` returns nothing to its
   * caller.
   */
  protected readonly contactOptions: ItemOption[] = [
    {
      icon: 'edit',
      label: 'Rename contact',
      type: 'primary',
      onAction: (contact) => void this.rename(contact as ContactListItem),
    },
    {
      icon: 'trash',
      label: 'Delete contact',
      type: 'danger',
      onAction: (contact) => void this.contactDeletionService.confirmDelete(contact),
    },
  ];
  protected readonly addButton = { ariaLabel: 'Add new contact', icon: 'plus' };

  /**
   * An arrow function in a field keeps its `this` when it is handed over as a value. The order of
   * the steps below matters, as later ones read what earlier ones put into the store.
   */
  protected readonly onSelect = async (item: ListItem): Promise<void> => {
    // The label depends on the account that is on the other side now, so it has to be worked out
    // before the selection writes to the store.
    this.trackingService.trackButton(this.onSelectGetTrackingName(item));
    if (!this.isFrom() && isContact(item)) {
      const { bsb, number } = item.details ?? {};
      // A contact can hold the BSB and number of an internal account. It is then not selected: the
      // deletion service takes over and the flow stays where it is.
      if (this.sendMoneyStore.isInternalAccount(bsb, number)) {
        await this.contactDeletionService.confirmDeleteInternalAccount(item);
        return;
      }
    }
    const { didAutoFill } = this.isFrom()
      ? this.sendMoneyStore.selectFrom(item as Account)
      : this.sendMoneyStore.selectTo(isContact(item) ? toContact(item) : item);
    // Read from the store and not from `item`, so that choosing a payer also triggers a lookup
    // still due for the payee. It isn't awaited, so the steps below go on meanwhile.
    const payee = this.sendMoneyStore.toExternalContact();
    if (payee && !this.sendMoneyStore.hasLookedUpContact()) {
      void this.sendMoneyService.lookupContact(payee);
    }
    if (didAutoFill) {
      this.trackingService.trackButton(SendMoneyAnalyticsLabel.accountInternalToAutoSelected);
    }
    // A page ends here; the steps that follow are for the sheet, which has no next stage to go to.
    if (!this.isModal()) {
      await this.navigation.nextStage(this.stage());
      return;
    }
    // The reference page is opened before the sheet is dismissed, and both steps are awaited in
    // that order.
    if (this.sendMoneyStore.lacksBillNumber()) {
      await this.routingService.navigateForward(PageKey.SendMoneyEditReferencePage);
    }
    await this.actionSheetService.dismiss();
  };

  /** On a page of its own, which the sheet would cover. */
  private async rename(contact: ContactListItem): Promise<void> {
    if (this.isModal()) {
      await this.actionSheetService.dismiss();
    }
    await this.navigation.renameContact(toContact(contact));
  }

  protected addNewContact(): void {
    void this.navigation.addNewContact();
  }

  protected onCancel(): void {
    void this.navigation.cancel();
  }

  private readonly otherSide = computed(() =>
    this.isFrom()
      ? this.sendMoneyStore.toInternalAccount()
      : this.sendMoneyStore.fromInternalAccount(),
  );

  /**
   * Gives an empty label outside a transfer. Within one, the swap is tested before the stage: with
   * `spend` as the payer, choosing `spend` as the payee counts as a swap and not as a plain
   * choice.
   */
  private onSelectGetTrackingName(item: ListItem): string {
    if (!this.isTransfer()) {
      return '';
    }
    if ((item as Account).id === this.otherSide()?.id) {
      return SendMoneyAnalyticsLabel.accountInternalSwap;
    }
    return this.isFrom()
      ? SendMoneyAnalyticsLabel.accountInternalFrom
      : SendMoneyAnalyticsLabel.accountInternalTo;
  }
}

/** Without what only its row needs. */
function toContact(item: ContactListItem): Contact {
  // The fields are deleted from a shallow copy, so the row in the list keeps them. `Partial` makes
  // them optional, which TypeScript demands of an operand of `delete` in strict mode.
  const contact: Partial<ContactListItem> = { ...item };
  delete contact.details;
  delete contact.initials;
  return contact as Contact;
}
