/*
 * Turns a list of transactions into prepared rows under one heading and reports which row was
 * tapped. The inputs feed one computed list that joins each transaction with its description,
 * initials, pending state, account and bank names and accordion state. A tap goes through
 * goToTransactionDetails, which emits the transaction or does nothing, depending on an input.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { GroupHeadingSize } from '../../../core/model/widgets';
import { Transaction } from '../../../data/transactions/transaction';
import { transactionHelpers } from '../../../data/transactions/transaction-helpers';
import { TransactionType } from '../../../data/transactions/transactions';
import { GroupComponent } from '../group/group.component';
import { TransactionItemComponent } from '../transaction-item/transaction-item.component';

/**
 * The pending state travels separately because it can come from the group and not from the
 * transaction's type.
 */
export interface TransactionClick {
  isPending: boolean;
  transaction: Transaction;
}

/** Transactions under one heading, such as those of a day. The page decides what a tap opens. */
@Component({
  selector: 'zt-transaction-group',
  encapsulation: ViewEncapsulation.None,
  imports: [GroupComponent, NgTemplateOutlet, TransactionItemComponent],
  templateUrl: './transaction-group.component.html',
  styleUrl: './transaction-group.component.scss',
})
export class TransactionGroupComponent {
  readonly transactions = input<readonly Transaction[] | null>();
  /**
   * Ignored in a pending group, whose heading is fixed.
   */
  readonly listHeading = input<string | null>();
  readonly showListHeading = input(true);
  readonly stickyHeading = input(true);
  readonly headingGrey = input(true);
  readonly headingBackground = input(true);
  /** Every row counts as pending. */
  readonly isPendingGroup = input(false, { transform: booleanAttribute });
  /** The badge of pending rows in place of "Pending". */
  readonly itemBadgeText = input<string>();
  readonly itemSubDescription = input('');
  readonly isSmallDisplay = input(false, { transform: booleanAttribute });
  readonly isSetAside = input(false, { transform: booleanAttribute });
  readonly truncateDescription = input(false, { transform: booleanAttribute });
  /** Account names by account id. */
  readonly accountNames = input<Readonly<Record<string, string>> | null>();
  /** Short bank names by bank id. */
  readonly bankNames = input<Readonly<Record<string, string>> | null>();
  /** Off, a tap does nothing. */
  readonly shouldDisplayTransactionDetails = input(true);
  readonly accordionItems = input(false, { transform: booleanAttribute });
  /**
   * Left unset, every row counts as open. An empty list closes them all, and with ["7"] only the
   * transaction with id "7" is open.
   */
  readonly accordionActiveItemIds = input<readonly string[]>();

  readonly itemClicked = output<TransactionClick>();

  protected readonly headingSize = GroupHeadingSize.Medium;
  protected readonly heading = computed(() =>
    this.isPendingGroup() ? 'Pending' : this.listHeading(),
  );

  /**
   * Null or missing transactions give no rows, and an id without an entry in the name records
   * gives an empty name. The list is built again when an input read here changes, so a late
   * arrival of the account or bank names fills in the rows.
   */
  protected readonly rows = computed(() =>
    (this.transactions() ?? []).map((transaction) => ({
      transaction,
      description: transactionHelpers.getTransactionGroupItemDescription(transaction),
      initials: transactionHelpers.getCounterpartInitials(transaction),
      isPending: this.isPendingGroup() || transaction.type === TransactionType.Pending,
      accountName: this.accountNames()?.[transaction.accountId] ?? '',
      shortBankName: this.bankNames()?.[transaction.bankId] ?? '',
      isOpen: this.accordionActiveItemIds()?.includes(transaction.id) ?? true,
    })),
  );

  /**
   * Takes the pending state from the caller, since the transaction alone doesn't show whether its
   * group is pending.
   */
  protected goToTransactionDetails(isPending: boolean, transaction: Transaction): void {
    if (this.shouldDisplayTransactionDetails()) {
      this.itemClicked.emit({ isPending, transaction });
    }
  }
}
