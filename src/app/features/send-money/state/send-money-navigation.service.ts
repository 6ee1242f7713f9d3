/*
 * Leads the customer into a payment or a transfer and decides which page comes first. A start
 * stores the caller's options, branches by kind of payment, and falls back to the earlier pages
 * where the flag of the new flow is off. In the new flow the send money store is reset, filled
 * from the options as far as they reach, and the first open stage is kept in `lastActiveStage`.
 * From there `nextStage()` carries on, with the order of stages left to `StageOrderService`. The
 * options and the last stage are shared by these steps, so each start has to replace them before
 * anything else runs.
 */
import { inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { PaymentErrorCode } from '../../../core/errors/error-codes';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalPagesService } from '../../../core/overlays/modal-pages';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import { AuthActions } from '../../../core/store/auth.actions';
import { AccountType } from '../../../data/accounts/accounts';
import { selectFerrowHomeLoanAccounts } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import type { Contact } from '../../../data/contacts/contact';
import { ContactsActions, contactsFeature } from '../../../data/contacts/contacts.slice';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { PaymentLimitsStore } from '../../../data/payment-limits/payment-limits.store';
import { ContactType, InternalOrExternal, SettlementSystem } from '../../../data/payments/payments';
import type {
  SendMoneyStart,
  SendMoneyStartOptions,
} from '../../../data/payments/send-money-start';
import type { Transaction } from '../../../data/transactions/transaction';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { repeatedPayment } from './repeated-payment';
import { initialLookupState, type PayeeLookup, SendMoneyStage } from './send-money-state';
import { SendMoneyService } from './send-money.service';
import { SendMoneyStore } from './send-money.store';
import { type Stage, StageOrderService } from './stage-order.service';

/** Stages that the caller's options settle: each says whether it had something to settle. */
type Prefill = Partial<Record<SendMoneyStage, () => boolean>>;

/** Starts send money and leads from stage to stage, past what is settled already. */
@Service()
export class SendMoneyNavigationService implements SendMoneyStart {
  private readonly store = inject(Store);
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly sendMoneyService = inject(SendMoneyService);
  private readonly stages = inject(StageOrderService);
  private readonly paymentLimitsStore = inject(PaymentLimitsStore);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly modalPages = inject(ModalPagesService);
  private readonly elementEngagementService = inject(ElementEngagementService);

  private readonly contacts = this.store.selectSignal(contactsFeature.selectContacts);
  private readonly ownAccounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  /**
   * Either of these two signals is enough for `startPayment()` to trust that a missing account is
   * really missing.
   */
  private readonly summaryLoaded = this.store.selectSignal(
    accountsFeature.selectAccountsSummaryLoaded,
  );
  private readonly allLoaded = this.store.selectSignal(accountsFeature.selectAllAccountsLoaded);
  private readonly ferrowHomeLoans = this.store.selectSignal(selectFerrowHomeLoanAccounts);

  /**
   * The stage whose page was opened last through the stage order, or null when there is none. It
   * is the default starting point of `nextStage()`.
   */
  private lastActiveStage: Stage = null;
  private options: SendMoneyStartOptions = {};

  /**
   * The service outlives a session, and the options can hold accounts and a payee, so they are
   * dropped on logout. `takeUntilDestroyed()` without an argument needs an injection context,
   * which the constructor provides.
   */
  constructor() {
    inject(Actions)
      .pipe(ofType(AuthActions.logout), takeUntilDestroyed())
      .subscribe(() => (this.options = {}));
  }

  /**
   * The three assignments come before the switch because the branches read them. `skipped` falls
   * back to an empty list, otherwise the stages skipped by an earlier start would stay skipped in
   * this one.
   */
  async startSendMoney(options: SendMoneyStartOptions = {}): Promise<void> {
    this.lastActiveStage = null;
    this.options = options;
    this.stages.skipped = options.skipStages ?? [];
    switch (options.internalOrExternal) {
      case undefined:
        await this.sendMoneyEntryPage();
        break;
      case InternalOrExternal.EXTERNAL:
        await this.startPayment();
        break;
      case InternalOrExternal.INTERNAL:
        await this.startTransfer();
        break;
    }
  }

  async repeatTransaction({
    transaction,
  }: {
    transaction: Transaction | null | undefined;
  }): Promise<void> {
    // A missing transaction and one that can't be repeated end the same way: nothing is opened and
    // the options of the last start stay as they are.
    const options = transaction && repeatedPayment(transaction, this.ownAccounts());
    if (options) {
      await this.startSendMoney(options);
    }
  }

  /** Opens the page after this stage; after the last one, the last page again. */
  async nextStage(stage: Stage = this.lastActiveStage): Promise<void> {
    // With neither a following stage nor a last one, nothing is opened.
    const next = this.stages.getNextStage(stage) ?? this.lastActiveStage;
    if (next) {
      this.lastActiveStage = next;
      await this.routingService.navigateForward(this.stages.getPageForStage(next));
    }
  }

  async addNewContact(): Promise<void> {
    const page = await this.modalPages.load('SendMoneyNewContactEntryPage');
    await this.actionSheetService.create({ page });
  }

  addNewBsbContact = () => this.openForm(PageKey.SendMoneyNewBsbContactPage);
  addNewPayIdContact = () => this.openForm(PageKey.SendMoneyNewPayIdContactPage);
  addNewBpayContact = () => this.openForm(PageKey.SendMoneyNewBPayContactPage);
  cancel = () => this.routingService.navigateBackward();

  async renameContact(contact: Contact): Promise<void> {
    this.store.dispatch(ContactsActions.selectContact(contact));
    await this.routingService.navigateForward(PageKey.SendMoneyRenameContactPage);
  }

  /** Anew, and so is what follows: the pages on the way back may hold a payee who was given up. */
  private openForm(page: PageKey): Promise<boolean> {
    this.routingService.removeIfPagesExist([page, PageKey.SendMoneyNewContactConfirmationPage]);
    return this.routingService.navigateForward(page);
  }

  private async sendMoneyEntryPage(): Promise<void> {
    // The earlier pages are used only when both flows are off. With just one of them on, the
    // customer still gets the entry page, and the start that follows checks the flag of its own
    // flow.
    if (!this.isOn('sendMoneyPayFlow') && !this.isOn('sendMoneyTransferFlow')) {
      await this.sendMoneyLegacyPage();
    } else if (this.shouldShowFeatureIntro()) {
      const { SendMoneyFeatureIntroPage } = await import('../entry/send-money-feature-intro.page');
      await this.actionSheetService.create({ page: SendMoneyFeatureIntroPage });
    } else {
      // Reset before the page opens, so that it doesn't begin with what was left from an earlier
      // payment.
      this.sendMoneyStore.resetAllSendMoneyState();
      const page = await this.modalPages.load('SendMoneyEntryPage');
      await this.actionSheetService.create({ page });
    }
  }

  private async startPayment(): Promise<void> {
    // An empty list may only mean that the accounts are still loading. The prompt therefore needs
    // one of the loaded signals as well; until then the payment starts without this check.
    const hasSpendAccount = this.ownAccounts().some(({ type }) => type === AccountType.Transaction);
    // Those at other banks come later, or not at all.
    if ((this.summaryLoaded() || this.allLoaded()) && !hasSpendAccount) {
      const { SendMoneyPromptCreateSpendAccountPage } =
        await import('../entry/send-money-prompt-create-spend-account.page');
      await this.actionSheetService.create({ page: SendMoneyPromptCreateSpendAccountPage });
      return;
    }
    if (this.isOn('sendMoneyPayFlow')) {
      await this.sendMoneyStartPayPage();
    } else {
      await this.sendMoneyLegacyPage();
    }
    if (this.featureFlagService.isFeatureEnabled('viewPaymentLimits', true)) {
      // Not awaited, so the start of the payment is complete whether or not the limits have
      // arrived.
      setTimeout(() => this.paymentLimitsStore.getPaymentLimits()); // once the page has been drawn
    }
  }

  private async sendMoneyStartPayPage(): Promise<void> {
    const { amount, fromInternalAccount, isNewContact, toExternalContact } = this.options;
    const store = this.sendMoneyStore;
    this.loadPayees();
    // This must come before the stages are filled in, because it resets the store and would wipe
    // out the payer, payee and amount again.
    this.beginWith(InternalOrExternal.EXTERNAL);
    // The entries only say how a stage can be settled. Which one comes first is decided by
    // `getNextPayStage()`, not by their order here.
    this.lastActiveStage = this.applyStartConfig(
      {
        [SendMoneyStage.To]: () => {
          if (toExternalContact) {
            // For a payee paid by direct entry this is a ready look-up result; for others it is
            // undefined, and the look-up further down is made.
            const known = this.rememberDirectEntry(toExternalContact);
            store.selectTo(toExternalContact, isNewContact, known);
          }
          return !!toExternalContact;
        },
        [SendMoneyStage.From]: () => {
          if (fromInternalAccount) {
            store.selectFrom(fromInternalAccount);
          }
          return !!fromInternalAccount;
        },
        [SendMoneyStage.Amount]: () => this.prefillAmount(amount),
      },
      (stage) => this.stages.getNextPayStage(stage),
    );

    const contact = store.toExternalContact();
    const bsbDetails = store.externalContactBsbDetails();
    // A BSB payee without BSB, number or account name can't be paid yet. The form comes before any
    // look-up, and before the stage found above. A repeated transaction gets here when its payee
    // had no legal name.
    if (
      contact?.contactType === ContactType.bsbAccount &&
      !(bsbDetails?.bsb && bsbDetails.accountNumber && bsbDetails.accountName)
    ) {
      await this.routingService.navigateForward(PageKey.SendMoneyNewBsbContactPage);
      return;
    }
    // A biller without a reference has to be completed first too, and this page also takes the
    // place of the open stage.
    if (store.isBpay() && !store.externalContactBpayDetails()?.bpayCrn) {
      await this.routingService.navigateForward(PageKey.SendMoneyAddVariableReferencePage);
      return;
    }
    // Started without waiting, so the customer can go on meanwhile. `lookupContact()` tells some
    // failures itself, depending on the page that is open by then.
    if (contact && !store.hasLookedUpContact()) {
      // The review waits for its answer.
      void this.sendMoneyService.lookupContact(contact);
      // A new payee is shown with the result first. One from the address book goes straight to the
      // open stage while the look-up runs.
      if (isNewContact) {
        await this.routingService.navigateForward(PageKey.SendMoneyResolvedContactPage);
        return;
      }
    }
    await this.openLastActiveStage();
  }

  /**
   * Counts the customer's own accounts first. With 0 accounts and a home loan, or with exactly 1
   * account, a dialog offers to open another. With 0 accounts and no home loan, neither dialog
   * applies and the transfer starts like one with 2 or more.
   */
  private async startTransfer(): Promise<void> {
    const count = this.ownAccounts().length;
    if (count === 0 && this.ferrowHomeLoans().some(({ accounts }) => accounts.length > 0)) {
      await this.showAddNewAccountDialog(
        "Looks like you've only got a home loan account with us.",
        'You need at least 2 Moravel accounts (Spend, Bills or Save) to make transfers.<br><br>Want to add a new account?',
      );
    } else if (count === 1) {
      await this.showAddNewAccountDialog(
        "Looks like you've only got 1 Moravel account.",
        'You need at least 2 Moravel accounts to make transfers.<br><br>Want to add a new account?',
      );
    } else if (this.isOn('sendMoneyTransferFlow')) {
      await this.sendMoneyStartTransferPage();
    } else {
      await this.sendMoneyLegacyPage();
    }
  }

  private async sendMoneyStartTransferPage(): Promise<void> {
    const { amount, fromInternalAccount, toInternalAccount } = this.options;
    const store = this.sendMoneyStore;
    // As in the payment flow, the reset has to happen before the options are written into the
    // store.
    this.beginWith(InternalOrExternal.INTERNAL);
    this.lastActiveStage = this.applyStartConfig(
      {
        [SendMoneyStage.From]: () => {
          if (fromInternalAccount) {
            store.selectFrom(fromInternalAccount);
          }
          return !!fromInternalAccount;
        },
        [SendMoneyStage.To]: () => {
          if (toInternalAccount) {
            store.selectTo(toInternalAccount);
          }
          return !!toInternalAccount;
        },
        [SendMoneyStage.Amount]: () => this.prefillAmount(amount),
      },
      (stage) => this.stages.getNextTransferStage(stage),
    );
    await this.openLastActiveStage();
  }

  /** The address book, from which the earlier pages start. */
  private async sendMoneyLegacyPage(): Promise<void> {
    // Of the start options, only the payer is handed to these pages. It is dispatched before the
    // navigation, so the choice is on its way when the address book opens.
    const { fromInternalAccount } = this.options;
    this.loadPayees();
    if (fromInternalAccount) {
      this.store.dispatch(EarlierPaymentActions.preSelectPayer({ payload: fromInternalAccount }));
    }
    await this.routingService.navigateForward(PageKey.AddressBookPage, {
      routeOptions: { animation: 'vertical' },
    });
  }

  /** Another phone may have replaced one: the money would go to the earlier number. */
  private loadPayees(): void {
    const load = () => this.store.dispatch(ContactsActions.getAllContacts());
    if (this.contacts().length) {
      setTimeout(load); // those that are known show at once, and a request would hold up their page
    } else {
      load();
    }
  }

  /**
   * Reset and patch belong together in this order. The defaults apply only where an option is
   * undefined, so a start without a description writes null and one without a schedule writes
   * false.
   */
  private beginWith(internalOrExternal: InternalOrExternal): void {
    const { description = null, isScheduled = false } = this.options;
    this.sendMoneyStore.resetAllSendMoneyState();
    this.sendMoneyStore.patchSendMoneyDetails({ internalOrExternal, description, isScheduled });
  }

  /**
   * Compares with undefined rather than testing for truth, so an amount of 0 counts as given and
   * settles the stage.
   */
  private prefillAmount(amount: number | undefined): boolean {
    if (amount !== undefined) {
      this.sendMoneyStore.patchSendMoneyDetails({ amount });
    }
    return amount !== undefined;
  }

  /** A payment that once went by direct entry needs no look-up to go that way again. */
  private rememberDirectEntry({ contactType, paymentMethods }: Contact): PayeeLookup | undefined {
    // Only the first payment method is looked at; a contact without one leaves all three values
    // undefined, and the result is undefined as well.
    const { accountBsb: bsb, accountName, accountNumber } = paymentMethods[0]?.domestic ?? {};
    // The result is marked as a success and yet carries the code for a payee who can't be reached
    // by the NPP overlay. That pair stands for a known account that is paid by direct entry. Any
    // other settlement system, contact type or a missing BSB gives undefined.
    return this.options.settlementSystem === SettlementSystem.DE &&
      contactType === ContactType.bsbAccount &&
      bsb
      ? {
          ...initialLookupState,
          lookupBsbDetails: { accountName, accountNumber, bsb },
          lookupBsbErrorCode: PaymentErrorCode.specifiedNPPOverlayNotSupportedByRecipient,
          lookupBsbResponse: {},
          lookupBsbSuccess: true,
        }
      : undefined;
  }

  /**
   * Settles stages as far as the options go, and gives the first that is left to the customer. A stage that
   * is not to be shown is settled wherever it stands.
   */
  private applyStartConfig(prefill: Prefill, next: (stage: Stage) => Stage): Stage {
    // Holds the stages that were settled. One whose option was missing isn't added, and may be
    // asked again in a later pass.
    const done = new Set<string>();
    let current = next(null);
    let before: Stage;
    // Passes are repeated until one leaves `current` where it was, since an entry may stand before
    // the stage that leads to it. Say To comes first, then From, and only a payee is given. The
    // first pass settles To and moves to From, which has nothing to settle. The second pass
    // changes nothing, and From is returned. An amount given as well would stay unused, unless its
    // stage is skipped.
    do {
      before = current;
      for (const [stage, settle] of Object.entries(prefill)) {
        const isSkipped = this.options.skipStages?.includes(stage);
        // `settle()` has to stand last: it writes into the store, and must run only for the
        // current stage or a skipped one that isn't done.
        if (!done.has(stage) && (stage === current || isSkipped) && settle()) {
          done.add(stage);
          // A skipped stage doesn't move `current`, because it may lie far ahead of stages that
          // the customer still has to fill in.
          if (!isSkipped) {
            current = next(stage as SendMoneyStage);
          }
        }
      }
    } while (current !== before);
    return current;
  }

  private async openLastActiveStage(): Promise<void> {
    // Null means that no stage is left open, and then there is no page to go to.
    if (this.lastActiveStage) {
      await this.routingService.navigateForward(this.stages.getPageForStage(this.lastActiveStage));
    }
  }

  private isOn(flag: 'sendMoneyPayFlow' | 'sendMoneyTransferFlow'): boolean {
    return this.featureFlagService.isFeatureEnabled(flag);
  }

  /** Until the moment that the flag names, and until the customer has answered it. */
  private shouldShowFeatureIntro(): boolean {
    const flag = 'sendMoneyFeatureIntroActionSheet';
    const isNew = this.elementEngagementService.getElementEngagementValue(
      ElementEngagementKey.SEND_MONEY_FEATURE_INTRO,
      this.featureFlagService.isFeatureEnabled(flag),
    );
    // A flag value that isn't a date parses to NaN, and NaN is never greater than the current
    // time, so the intro stays hidden.
    return (
      isNew() && Date.parse(this.featureFlagService.getFeatureFlagValue(flag, '')) > Date.now()
    );
  }

  private showAddNewAccountDialog(title: string, message: string): Promise<void> {
    return this.dialogService.show({
      title,
      message,
      type: 'info',
      buttonsStacked: true,
      buttons: [
        {
          text: 'Add new account',
          role: 'add',
          handler: async () => {
            // The dialog is closed first, so that it doesn't lie over the page that opens next.
            await this.dialogService.dismiss();
            await this.routingService.navigateForward(PageKey.AccountProductsListPage);
          },
        },
        { text: "I'll do it later", role: 'cancel', secondary: true },
      ],
    });
  }
}
