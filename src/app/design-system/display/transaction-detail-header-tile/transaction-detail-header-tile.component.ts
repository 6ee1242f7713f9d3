/*
 * Derives what the head of a transaction page shows from a single transaction input: name,
 * location, logo, initials and amount. Merchant data passes through one private computed value
 * that withholds sensitive merchants, and the logo, location and title all read from there. The
 * amount is formatted and then split in front of its point, so "-$12.34" becomes "-$12" and ".34".
 */
import { booleanAttribute, Component, computed, input, ViewEncapsulation } from '@angular/core';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { TransactionMeta } from '../../../data/transactions/transaction-meta';
import { money } from '../money';
import { BadgeComponent } from '../../foundation/badge/badge.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { MerchantLogoComponent } from '../merchant-logo/merchant-logo.component';
import { RefNumberPipe } from '../pipes/ref-number.pipe';
import { ProfileInitialsComponent } from '../profile-initials/profile-initials.component';
import { hasMerchantDetails } from '../transaction-item/merchant-details';

const longTitle = 40;

/** The head of a transaction's own page. */
@Component({
  selector: 'zt-transaction-detail-header-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [
    BadgeComponent,
    IconComponent,
    MerchantLogoComponent,
    ProfileInitialsComponent,
    RefNumberPipe,
  ],
  templateUrl: './transaction-detail-header-tile.component.html',
  styleUrl: './transaction-detail-header-tile.component.scss',
})
export class TransactionDetailHeaderTileComponent {
  readonly transaction = input<TransactionMeta | null>();
  /** Says that the payment belongs to a bill that is tracked. */
  readonly showTracked = input(false, { transform: booleanAttribute });

  /**
   * New merchant fields should be read through this value and not from the transaction, or details
   * of a sensitive merchant would show.
   */
  private readonly merchant = computed(() => {
    const merchant = this.transaction()?.lwc;
    return merchant?.isSensitive ? undefined : merchant;
  });
  protected readonly showLogo = computed(() => hasMerchantDetails(this.merchant()));
  protected readonly location = computed(() => this.merchant()?.merchantLocation);
  /**
   * An empty merchant name also falls back to the transaction's own title.
   */
  protected readonly title = computed(
    () => this.merchant()?.merchantName || this.transaction()?.title,
  );
  /**
   * The limit is inclusive: 40 characters count as long and 39 don't. A missing title counts as 0.
   */
  protected readonly hasLongTitle = computed(
    () => (this.transaction()?.title?.length ?? 0) >= longTitle,
  );
  protected readonly initials = computed(() =>
    stringHelpers.getNameInitials(this.transaction()?.title ?? ''),
  );
  /** The cents stand apart, since they are smaller. */
  protected readonly amount = computed(() =>
    money(this.transaction()?.amount, this.transaction()?.currency).split(/(?=\.)/),
  );
}
