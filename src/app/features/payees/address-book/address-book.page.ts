/*
 * Holds the state and actions behind the address book, where own accounts and contacts are offered
 * as receivers. Store signals are combined into flags for loading, errors and offers, with
 * accounts already in the store taking precedence over loading and failure. Payments are passed to
 * the address book service, which prepares the payment state and navigates. A payer selected
 * beforehand narrows what can be chosen, and it is cleared again when the page is destroyed.
 */
import { Component, computed, inject, OnDestroy, signal } from '@angular/core';
import type { ViewDidEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { BackdropService } from '../../../core/overlays/backdrop.service';
import { ModalPagesService } from '../../../core/overlays/modal-pages';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { AccountType } from '../../../data/accounts/accounts';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import {
  selectAccountsLoadError,
  selectAllAccountsResponded,
} from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import type { Contact } from '../../../data/contacts/contact';
import { ContactDeletionService } from '../../../data/contacts/contact-deletion.service';
import { ContactsActions, contactsFeature } from '../../../data/contacts/contacts.slice';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { paymentSlice } from '../../../data/earlier-payment/payment.slice';
import type { PaymentType } from '../../../data/payments/payments';
import { transfersSelectors } from '../../../data/transfers/transfers.selectors';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { AccountListComponent } from '../../../design-system/display/contact-tile/account-list.component';
import { EmptyTileComponent } from '../../../design-system/display/empty-tile/empty-tile.component';
import { FloatingActionButtonComponent } from '../../../design-system/display/floating-button/floating-action-button.component';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { SearchButtonComponent } from '../../../design-system/foundation/layout-helpers/search-button.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { AddressBookService } from './address-book.service';

/**
 * Account types that count towards the two accounts at which showAddNewAccount may stop offering
 * another one.
 */
const countedTypes: readonly AccountType[] = [
  AccountType.Savings,
  AccountType.Transaction,
  AccountType.Bills,
  AccountType.Loan,
];

/** Whom to pay: own accounts and saved payees, or somebody new. */
@Component({
  selector: 'page-address-book',
  imports: [
    AccountListComponent,
    AlertTileComponent,
    EmptyTileComponent,
    FloatingActionButtonComponent,
    GroupComponent,
    IconComponent,
    LinkComponent,
    PageComponent,
    SearchButtonComponent,
    SkeletonComponent,
  ],
  templateUrl: './address-book.page.html',
  styles: `
    zt-group {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class AddressBookPage implements OnDestroy, ViewDidEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly modalPagesService = inject(ModalPagesService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly backdropService = inject(BackdropService);
  private readonly contactDeletionService = inject(ContactDeletionService);
  protected readonly addressBookService = inject(AddressBookService);

  protected readonly payButton = { ariaLabel: 'Choose payment method', icon: 'plus' };
  /**
   * Starts false, turns true once the page has been entered, and is not set back here.
   */
  protected readonly opened = signal(false);

  protected readonly contacts = this.store.selectSignal(contactsFeature.selectContacts);
  protected readonly contactsLoading = this.store.selectSignal(
    contactsFeature.selectAllContactsLoading,
  );
  protected readonly contactsError = this.store.selectSignal(
    contactsFeature.selectAllContactsLoadError,
  );

  private readonly preSelectedPayer = this.store.selectSignal(paymentSlice.selectPreSelectedPayer);
  private readonly ownAccounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly accountsResponded = this.store.selectSignal(selectAllAccountsResponded);
  private readonly loadError = this.store.selectSignal(selectAccountsLoadError);
  protected readonly hasOwnAccounts = computed(() => this.ownAccounts().length > 0);
  /**
   * Loading ends when accounts are present or the request has been answered. An answer with no
   * accounts therefore ends it too, and a refresh with accounts already on screen does not bring
   * it back.
   */
  protected readonly accountsLoading = computed(
    () => !this.hasOwnAccounts() && !this.accountsResponded(),
  );
  /**
   * A failed refresh is not reported while there are accounts to show.
   */
  protected readonly accountsError = computed(() => !this.hasOwnAccounts() && this.loadError());
  private readonly receivers = this.store.selectSignal(
    transfersSelectors.selectTransferToAccountOptions,
  );
  /**
   * Leaves out the payer, as money cannot go from an account to itself. Without a preselected
   * payer the id is compared with undefined, so the whole list remains.
   */
  protected readonly eligibleInternalAccounts = computed(() =>
    this.receivers().filter(({ id }) => id !== this.preSelectedPayer()?.id),
  );
  /**
   * True when there is no account to transfer to, or when fewer than two own accounts are of a
   * counted type. With a receiver available, Savings and Loan make 2 and hide the offer; a single
   * Transaction account makes 1 and shows it.
   */
  protected readonly showAddNewAccount = computed(
    () =>
      !this.eligibleInternalAccounts().length ||
      this.ownAccounts().filter(({ type }) => countedTypes.includes(type)).length < 2,
  );
  protected readonly openAccountMessage = computed(() =>
    this.hasOwnAccounts()
      ? 'Get another account with us in just a couple of seconds.'
      : 'Get a Spend or Save account with us in just a couple of seconds.',
  );
  /** Savings can only be moved between own accounts. */
  protected readonly canPayOthers = computed(() => {
    const payer = this.preSelectedPayer();
    // Without a preselected payer, owning an account is enough here. Whether one of them can
    // really pay others is checked by the service when a payment starts.
    return this.hasOwnAccounts() && (!payer || accountHelpers.canAccountPayToExternal(payer.type));
  });

  /**
   * Ionic calls this after the page transition has finished, not when the component is created.
   */
  ionViewDidEnter(): void {
    this.opened.set(true);
  }

  /**
   * Tied to the destruction of the page and not to leaving its view, so the payer survives as long
   * as this instance is kept, for example beneath the search page. The reset keeps the payer from
   * limiting the next visit.
   */
  ngOnDestroy(): void {
    this.backdropService.hide();
    this.store.dispatch(EarlierPaymentActions.resetPreSelectedPayer());
  }

  protected close(): void {
    void this.routingService.navigateBackward();
  }

  protected openSearch(): void {
    void this.routingService.navigateForward(PageKey.AddressBookSearchPage, {
      routeOptions: { animation: 'search' },
    });
  }

  protected openProducts(): void {
    void this.routingService.navigateForward(PageKey.AccountProductsListPage);
  }

  protected getInternalAccounts(): void {
    // Asks without forcing a refresh, in contrast to an unconditional reload.
    this.store.dispatch(AccountsActions.getInternalAccounts({ forceRefresh: false }));
  }

  protected getContacts(): void {
    this.store.dispatch(ContactsActions.getAllContacts());
  }

  /**
   * A contact may turn out to be one of the customer's own accounts. In that case the customer is
   * asked about deleting the contact and no payment starts; all others go on to the payment.
   */
  protected pay(contact: Contact): void {
    const { accountBsb, accountNumber } = contact.paymentMethods[0]?.domestic ?? {};
    // BSB and account number must both match, since a number alone does not identify an account.
    // The check for a number comes first so that a contact without bank details, such as a biller,
    // cannot match through two undefined values.
    const isOwnAccount =
      !!accountNumber &&
      this.ownAccounts().some(({ bsb, number }) => bsb === accountBsb && number === accountNumber);
    if (isOwnAccount) {
      void this.contactDeletionService.confirmDeleteInternalAccount(contact);
    } else {
      this.addressBookService.goToContactPayment(contact);
    }
  }

  protected async choosePaymentMethod(): Promise<void> {
    // The check itself starts the alternative flow when no account can pay others, so there is
    // nothing left to do here but stop.
    if (!this.addressBookService.checkCanPayOthers()) {
      return;
    }
    await this.actionSheetService.create(
      { page: await this.modalPagesService.load('PaymentSelector'), title: 'Send money to a...' },
      {
        // The choice comes back as the result of the dismissal. Closing the sheet without choosing
        // may give no result, hence the empty object.
        didDismiss: (result) => {
          const { paymentType } = (result ?? {}) as { paymentType?: PaymentType };
          // Compared with undefined instead of being tested for truth, so that a payment type with
          // a falsy enum value would still count as a choice.
          if (paymentType !== undefined) {
            this.addressBookService.goToNewPayee(paymentType);
          }
        },
      },
    );
  }
}
