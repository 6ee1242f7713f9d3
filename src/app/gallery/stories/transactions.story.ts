/*
 * Shows the parts of the transaction screens with the shared sample data: header buttons, groups
 * of transactions and detail tiles. The groups take the sample entries as they are. The detail
 * tiles need the form that createTransactionMeta derives from an entry, which is made once for
 * each component instance.
 */
import { Component } from '@angular/core';
import { createTransactionMeta } from '../../data/transactions/transaction-meta';
import { TransactionDetailHeaderTileComponent } from '../../design-system/display/transaction-detail-header-tile/transaction-detail-header-tile.component';
import { TransactionGroupComponent } from '../../design-system/display/transaction-group/transaction-group.component';
import { UnrecognisedTransactionTileComponent } from '../../design-system/display/unrecognised-transaction-tile/unrecognised-transaction-tile.component';
import { AccountTransactionsHeaderButtonsComponent } from '../../features/transactions/account-transactions/account-transactions-header-buttons.component';
import { sampleTransactions } from './sample-data';

/**
 * The end of a slice is exclusive: slice(1, 2) passes the card payment with id 2 alone, and
 * slice(1, 4) passes the ids 2, 3 and 4.
 */
@Component({
  selector: 'story-transactions',
  imports: [
    AccountTransactionsHeaderButtonsComponent,
    TransactionDetailHeaderTileComponent,
    TransactionGroupComponent,
    UnrecognisedTransactionTileComponent,
  ],
  template: `
    <zt-account-transactions-header-buttons
      showSendMoneyButtons
      showSetGoalButton
      selectedAccountType="SAVINGS"
    />
    <zt-account-transactions-header-buttons
      sendMoneyUplift
      showSendMoneyButtons
      selectedAccountType="TRANSACTION"
    />
    <zt-transaction-group listHeading="Today, 3 Mar 2025" [transactions]="transactions" />
    <zt-transaction-group
      isPendingGroup
      itemBadgeText="Pending refund"
      [transactions]="transactions.slice(1, 2)"
    />
    <zt-transaction-group
      isSmallDisplay
      listHeading="Compact"
      [bankNames]="bankNames"
      [transactions]="transactions.slice(1, 4)"
    />
    <zt-unrecognised-transaction-tile [transaction]="details" />
    <zt-transaction-detail-header-tile showTracked [transaction]="details" />
    <zt-transaction-detail-header-tile [transaction]="payment" />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-6);
    }
  `,
})
export class TransactionsStory {
  /**
   * This is the shared array itself, not a copy, so it should only be read here.
   */
  protected readonly transactions = sampleTransactions;
  /**
   * The key is a bankId, and each sample transaction has bankId 1.
   */
  protected readonly bankNames = { 1: 'moravel' };
  /**
   * The pending payment, used by both the unrecognised tile and the tracked header. It has no
   * recipient details.
   */
  protected readonly details = createTransactionMeta(sampleTransactions[0]);
  /**
   * The outgoing transfer of 250, which does name a recipient, so the two headers differ.
   */
  protected readonly payment = createTransactionMeta(sampleTransactions[2]);
}
