/*
 * Works out how a single transaction looks in a list: its picture, text, place and amount. Every
 * derived value is a computed signal over the inputs, with nothing copied at initialisation, so a
 * row that receives another transaction updates completely. New display logic should follow the
 * same pattern, because a value set once would still belong to the earlier transaction.
 */
import { booleanAttribute, Component, computed, input, ViewEncapsulation } from '@angular/core';
import { AmountSign, DefaultCurrency } from '../../../core/model/money';
import { Transaction, TransactionMerchant } from '../../../data/transactions/transaction';
import { DebitOrCredit, TransactionType } from '../../../data/transactions/transactions';
import { money } from '../money';
import { BadgeComponent } from '../../foundation/badge/badge.component';
import { DateWithTodayPipe } from '../../foundation/pipes/date-with-today.pipe';
import { MerchantLogoComponent } from '../merchant-logo/merchant-logo.component';
import { ProfileInitialsComponent } from '../profile-initials/profile-initials.component';
import { hasMerchantDetails } from './merchant-details';

/** One transaction in a list. Rows are reused while a list scrolls, so all that shows is derived. */
@Component({
  selector: 'zt-transaction-item',
  encapsulation: ViewEncapsulation.None,
  imports: [BadgeComponent, DateWithTodayPipe, MerchantLogoComponent, ProfileInitialsComponent],
  templateUrl: './transaction-item.component.html',
  styleUrl: './transaction-item.component.scss',
})
export class TransactionItemComponent {
  /**
   * Null or missing is treated as an empty text.
   */
  readonly description = input<string | null>();
  /** Below zero for money out. */
  readonly amount = input<string | number | null>();
  readonly currency = input<string>(DefaultCurrency);
  readonly debitOrCredit = input<string | null>();
  /** A row that only informs is drawn quietly and without its amount. */
  readonly clickable = input<boolean | undefined>(true);
  readonly isPending = input(false, { transform: booleanAttribute });
  readonly badgeText = input<string>();
  readonly icon = input<string>();
  readonly initials = input<string>();
  readonly merchantData = input<TransactionMerchant>();
  /** For screen readers only. */
  readonly category = input<string>();
  readonly categoryData = input<Transaction['categoryData']>();
  readonly subDescription = input<string>();
  /** The compact row, with a line of date and account. */
  readonly isSmallDisplay = input(false, { transform: booleanAttribute });
  readonly completedDate = input<string>();
  readonly accountName = input<string>();
  readonly shortBankName = input<string>();
  readonly isSetAside = input(false, { transform: booleanAttribute });
  readonly truncateDescription = input(false, { transform: booleanAttribute });
  readonly type = input<string>();
  /**
   * Used only for the type MiscellaneousNarration, where it is appended to the description.
   */
  readonly narrationAmount = input<string | number | null>();
  readonly isAccordion = input(false, { transform: booleanAttribute });
  readonly isAccordionOpen = input(false, { transform: booleanAttribute });

  /**
   * Initials win over a logo, and a logo over the icon. Empty initials count as none, and a
   * sensitive merchant ends up with the icon because hasMerchantDetails refuses it.
   */
  protected readonly picture = computed(() => {
    if (this.initials()) {
      return 'initials';
    }
    return hasMerchantDetails(this.merchantData()) ? 'logo' : 'icon';
  });

  /** Interest and the like carry their amount in the text. */
  protected readonly fullDescription = computed(() => {
    const description = this.description() ?? '';
    // Null and blank text need their own checks, since Number turns both into 0, which would pass
    // the NaN check and print a zero amount. "5" passes, while "abc" leaves the description as it
    // is.
    const amount = this.narrationAmount();
    if (
      this.type() !== TransactionType.MiscellaneousNarration ||
      amount == null ||
      String(amount).trim() === '' ||
      Number.isNaN(Number(amount))
    ) {
      return description;
    }
    // One full stop at the end is removed so that the amount continues the text: "Interest." with
    // "5" becomes "Interest $5.00". The amount is written without a sign.
    return `${description.replace(/\.$/, '')} ${money(amount, this.currency(), AmountSign.none)}`;
  });

  /**
   * Money set aside is told apart by its account, other transactions by their bank. Undefined when
   * that name wasn't given.
   */
  protected readonly place = computed(() =>
    this.isSetAside() ? this.accountName() : this.shortBankName(),
  );

  /**
   * An explicit undefined for clickable replaces the default of true and hides the amount just as
   * false does.
   */
  protected readonly showAmount = computed(() => this.amount() !== undefined && this.clickable());
  protected readonly amountText = computed(() => money(this.amount(), this.currency()));
  /**
   * The mark is compared in upper case, so "cr" and "CR" are equal. A zero amount is never a
   * credit, whatever its mark says.
   */
  protected readonly isCredit = computed(
    () =>
      this.debitOrCredit()?.toUpperCase() === DebitOrCredit.credit && Number(this.amount()) !== 0,
  );
}
