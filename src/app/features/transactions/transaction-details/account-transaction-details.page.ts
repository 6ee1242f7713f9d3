/*
 * Presents one transaction from the navigation state, together with the actions that fit it. The
 * raw object decides what can be shared, repeated or tracked as a bill, while a chain of computed
 * signals prepares the display and follows the accounts in the store. A chosen option returns to
 * transactionOptionSelected(), which starts the repeat, opens the bill page or finds the right way
 * to deal with an unrecognised payment. Field initialisers build on one another, so their order
 * matters.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ShareDirective } from '../../../device/share.directive';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Transaction } from '../../../data/transactions/transaction';
import { getExternalAccountWithBankInfoById } from '../../../data/accounts/external-account-helpers';
import { transactionHelpers } from '../../../data/transactions/transaction-helpers';
import {
  createTransactionMeta,
  insertRecategorisationComingSoon,
  transactionDetailsHelpers,
} from '../../../data/transactions/transaction-meta';
import { TransactionType } from '../../../data/transactions/transactions';
import { trackableLogoOf } from '../../../data/bills/bill-from-transaction';
import { BillService } from '../../../data/bills/bill.service';
import { selectBillIconUrls } from '../../../data/bills/bills.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { selectActiveReferralCampaign } from '../../../data/referral/referral-campaign.selectors';
import {
  type ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import { money } from '../../../design-system/display/money';
import { TransactionDatePipe } from '../../../design-system/display/pipes/transaction-date.pipe';
import { TransactionDetailHeaderTileComponent } from '../../../design-system/display/transaction-detail-header-tile/transaction-detail-header-tile.component';
import { TransactionTilesComponent } from '../../../design-system/display/transaction-tiles/transaction-tiles.component';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { AccountSplitIncomeTileComponent } from '../../set-aside/public-widgets';
import { ChatWithUsComponent } from '../../settings/public-widgets';
import { RepeatTransactionService } from './repeat-transaction.service';
import { shareReceiptHelpers } from './share-receipt-helpers';
import { transactionHeading } from './transaction-heading';

/**
 * Ties the options built on this page to the switch in transactionOptionSelected(). An id without
 * a case there ends up in the default branch, which treats it as an unrecognised transaction, so a
 * new option needs its own case.
 */
export const TransactionOptionId = {
  RepeatTransaction: 'repeat-transaction',
  TrackTransactionBill: 'track-transaction-bill',
  ShareTransaction: 'share-transaction',
  UnrecognisedTransaction: 'unrecognised-transaction',
} as const;

/** One transaction, and what the customer can do about it. */
@Component({
  selector: 'page-account-transaction-details',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccountSplitIncomeTileComponent,
    CallOutTileComponent,
    ChatWithUsComponent,
    ElasticPageComponent,
    ListOptionsComponent,
    ShareDirective,
    TransactionDatePipe,
    TransactionDetailHeaderTileComponent,
    TransactionTilesComponent,
  ],
  templateUrl: './account-transaction-details.page.html',
  styleUrl: './account-transaction-details.page.scss',
})
export class AccountTransactionDetailsPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly trackingService = inject(TrackingService);
  private readonly billService = inject(BillService);
  private readonly repeatTransactionService = inject(RepeatTransactionService);

  /**
   * Read once and not a signal. The fallback is an empty object, so the initialisers below can
   * read its fields without a guard, but each of those fields may then be undefined despite the
   * cast.
   */
  protected readonly shown = this.routingService.getCurrentNavigationStateValue(
    'transaction',
    {} as Transaction,
  );
  private readonly ownAccounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly externalBanks = this.store.selectSignal(accountsFeature.selectExternalAccounts);

  protected readonly chatSource = ChatSourcePage.AccountTransactionDetails;
  /**
   * Has to follow shown. It is fixed for the life of the page, as the transaction never changes
   * here.
   */
  protected readonly isExternalAccount = transactionHelpers.isExternalTransaction(this.shown);
  /**
   * An external transaction passes through as it is. For the others the nicknames come from the
   * customer's own accounts, so a renamed account shows up here, and in all that derives from this
   * signal, without a reload.
   */
  protected readonly transaction = computed(() =>
    this.isExternalAccount
      ? this.shown
      : transactionHelpers.setTransactionAccountsNickname(this.shown, this.ownAccounts()),
  );
  protected readonly transactionHeading = computed(() => transactionHeading(this.transaction()));
  /**
   * The meta data may be missing. The flag is asked only when there is some, so the insertion
   * never receives an empty value.
   */
  protected readonly transactionMeta = computed(() => {
    const meta = createTransactionMeta(this.transaction());
    return meta && this.featureFlagService.isFeatureEnabled('transactionRecategorisationComingSoon')
      ? insertRecategorisationComingSoon(meta)
      : meta;
  });
  /**
   * Without meta data both arguments are undefined, and money() has to cope with that.
   */
  protected readonly amount = computed(() =>
    money(this.transactionMeta()?.amount, this.transactionMeta()?.currency),
  );
  /** Small print below the merchant's own name: what the card scheme calls the payment. */
  protected readonly subtleTitle = computed(() => {
    // The empty object makes the destructuring work without meta data; both names are undefined
    // then, and so is the result.
    const { lwc, title } = this.transactionMeta() ?? {};
    // If the merchant is known as "Corner Cafe" and the title reads "CC PTY 0123", the title
    // appears below the name. Without a merchant name, or with a sensitive merchant, there is no
    // second line.
    return lwc?.merchantName && !lwc.isSensitive ? title : undefined;
  });

  protected readonly externalTransactionTileOptions = computed(() => {
    // The lookup runs for every transaction, but its result counts only for an external one. If
    // the account is not found among the external banks, the tile gets no rows; it fills in once
    // the store has the account.
    const account = getExternalAccountWithBankInfoById(this.externalBanks(), this.shown.accountId);
    return this.isExternalAccount && account
      ? [
          { title: 'Account', description: account.label },
          { title: 'Description', description: this.shown.shortDescription },
        ]
      : [];
  });

  /**
   * Settled at construction and holds one entry or none. Its length also tells the next field
   * whether there is a message to build.
   */
  protected readonly shareOptions = shareReceiptHelpers.canShare(this.shown)
    ? [
        {
          id: TransactionOptionId.ShareTransaction,
          text: 'Share payment details',
          iconRight: 'share-android',
        },
      ]
    : [];
  /**
   * The message is built only for a transaction that canShare() has accepted, so
   * constructShareReceiptsMessage() need not expect any other.
   */
  protected readonly shareMessage = this.shareOptions.length
    ? shareReceiptHelpers.constructShareReceiptsMessage(this.shown)
    : '';
  /**
   * A falsy logo means that this payment cannot become a bill: isTracked is false then, and the
   * option to track it is not offered either.
   */
  private readonly billLogo = trackableLogoOf(this.shown);
  private readonly billLogos = this.store.selectSignal(selectBillIconUrls);
  /**
   * Being computed, it turns true as soon as the store lists a bill with this logo, and the option
   * to track it disappears from the list below.
   */
  protected readonly isTracked = computed(
    () => !!this.billLogo && this.billLogos().has(this.billLogo),
  );
  /**
   * Each part spreads either one entry or an empty array, which keeps the order fixed: bill,
   * repeat, unrecognised. A payment whose bill is already tracked, with a repeat label and no
   * cause for doubt, leaves just the repeat option.
   */
  protected readonly transactionOptions = computed(() => {
    // The label doubles as the condition: without a text, the option to repeat is left out.
    const repeatText = this.repeatTransactionService.getLabel(this.shown);
    const isQuestionable =
      transactionDetailsHelpers.shouldDisplayUnrecognisedOrIncorrectMerchantTransaction(this.shown);
    return [
      ...(this.billLogo && !this.isTracked()
        ? [{ id: TransactionOptionId.TrackTransactionBill, text: 'Track in Bill Planner' }]
        : []),
      ...(repeatText ? [{ id: TransactionOptionId.RepeatTransaction, text: repeatText }] : []),
      ...(isQuestionable
        ? [
            {
              id: TransactionOptionId.UnrecognisedTransaction,
              text: "Don't recognise this transaction?",
            },
          ]
        : []),
    ];
  });

  /** Whoever has just got a bonus may want another. */
  private readonly campaign = this.store.selectSignal(selectActiveReferralCampaign);
  /**
   * Any type but CashDeposit gives undefined, whatever campaign is active.
   */
  protected readonly invitation = computed(() =>
    this.shown.type === TransactionType.CashDeposit ? this.campaign() : undefined,
  );

  /**
   * Knows two labels only. Whatever is not OutgoingNPP counts as direct entry, so a further type
   * that can be shared needs a label of its own.
   */
  protected trackShare(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.shareTransaction,
      'Click on Share payment details',
      this.shown.type === TransactionType.OutgoingNPP ? 'Outgoing Npp' : 'Outgoing Direct Entry',
    );
  }

  /**
   * Takes just the id from the option and acts on the transaction of the page. The void before a
   * call drops its promise, so nothing here waits for the repeat to finish.
   */
  protected transactionOptionSelected({ id }: ListOption): void {
    switch (id) {
      case TransactionOptionId.RepeatTransaction:
        return void this.repeatTransactionService.repeatTransaction(this.shown);
      case TransactionOptionId.TrackTransactionBill:
        return this.trackBill();
      default:
        return this.handleUnrecognisedTransactionSelection();
    }
  }

  protected goToReferralCampaignPage(): void {
    void this.routingService.navigateForward(PageKey.ReferralCampaignPage);
  }

  private trackBill(): void {
    // The transaction travels through the bill service and not through the route state, so this
    // has to happen before the navigation.
    this.billService.prefill(this.shown);
    void this.routingService.navigateForward(PageKey.ManageBillPage);
    this.trackingService.trackButton('Accounts transaction details prefill bill button');
  }

  /** The shop may only go by another name: for a debit it must, since nobody else can collect one. */
  private handleUnrecognisedTransactionSelection(): void {
    // Reads the meta data at the moment of the tap. If there is none, lwc is undefined and the
    // first branch takes the customer to the claim page.
    const { lwc, type } = this.transactionMeta() ?? {};
    // Comes first because the other two branches can lead to the merchant page, which shows the
    // name and place. A direct debit with a sensitive merchant therefore goes to the claim, while
    // one with an ordinary merchant goes straight to the merchant page.
    if (!lwc || lwc.isSensitive) {
      this.claimUnrecognizedTransaction();
    } else if (type === TransactionType.BpayPayment || type === TransactionType.DirectDebit) {
      this.goToIncorrectMerchantPage();
    } else {
      // Other types, such as a card payment with a known merchant, leave both explanations open,
      // so the customer is asked.
      void this.openUnrecognisedActionSheet();
    }
  }

  /**
   * The choice does not come back as a result: each item carries a handler that navigates by
   * itself. The handlers are arrow functions, which keeps this bound to the page.
   */
  private async openUnrecognisedActionSheet(): Promise<void> {
    await this.actionSheetService.create({
      actionSheetId: 'account-unrecognised-transaction',
      title: "Don't recognise this?",
      items: [
        {
          text: "I didn't make this transaction",
          value: 'unrecognisedTransaction',
          handler: () => this.claimUnrecognizedTransaction(),
        },
        {
          text: 'Merchant details are incorrect',
          value: 'incorrectMerchant',
          handler: () => this.goToIncorrectMerchantPage(),
        },
      ],
    });
  }

  private claimUnrecognizedTransaction(): void {
    // Hands over the prepared meta data under the key "transaction", not the raw object. The
    // receiving page reads that key and expects that shape, so both ends must change together.
    void this.routingService.navigateForward(PageKey.AccountUnrecognisedTransactionPage, {
      routeOptions: { animation: 'vertical', state: { transaction: this.transactionMeta() } },
    });
  }

  private goToIncorrectMerchantPage(): void {
    // Passes only the merchant part, under the key that the merchant page reads. Both ways to this
    // method lie behind the check for a missing or sensitive merchant.
    void this.routingService.navigateForward(PageKey.AccountIncorrectMerchantPage, {
      routeOptions: { animation: 'vertical', state: { lwcData: this.transactionMeta()?.lwc } },
    });
  }
}
