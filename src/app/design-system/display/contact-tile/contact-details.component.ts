/*
 * Writes one line of payment details for a payee or account. The shared helpers first determine
 * the kind of the data and then its details, and the template takes the first that is filled:
 * balance, account number, biller code, and last the PayID. If the helpers return no details,
 * nothing is rendered.
 */
import { Component, computed, input, ViewEncapsulation } from '@angular/core';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { contactHelpers, type ContactOrAccount } from '../../../data/contacts/contact-helpers';
import { NumberMaskPipe } from '../../foundation/pipes/number-mask.pipe';
import { AbbreviationComponent } from '../abbreviation/abbreviation.component';
import { AccountNumberPipe } from '../pipes/account-number.pipe';
import { BalanceFormattedPipe } from '../pipes/balance-formatted.pipe';
import { BsbNumberPipe } from '../pipes/bsb-number.pipe';
import { RefNumberPipe } from '../pipes/ref-number.pipe';

/** By what a payee is paid, in one line; of an own account the balance. */
@Component({
  selector: 'zt-contact-details',
  encapsulation: ViewEncapsulation.None,
  imports: [
    AbbreviationComponent,
    AccountNumberPipe,
    BalanceFormattedPipe,
    BsbNumberPipe,
    NumberMaskPipe,
    RefNumberPipe,
  ],
  template: `
    @if (details(); as details) {
      @if (details.balance) {
        {{ $any(data()) | balanceFormatted: true : false }}
      } @else if (details.number) {
        @if (details.bsb) {
          <span class="zt-contact-details__part">
            <zt-abbreviation abbreviation="BSB" titleForAbbreviation="BSB Number" />
            <span class="zt-contact-details__part">{{ details.bsb | bsbNumber }}</span>
          </span>
          ·
        }
        <span class="zt-contact-details__part">
          <zt-abbreviation abbreviation="Acc" titleForAbbreviation="Account Number" />
          <span class="zt-contact-details__part">{{ details.number | accountNumber }}</span>
        </span>
      } @else if (details.code) {
        @if (hasBillerCode()) {
          {{ details.code }}
        }
        @if (details.crn) {
          {{ hasBillerCode() ? '·' : '' }}
          <span class="zt-contact-details__part">
            <zt-abbreviation abbreviation="Ref" titleForAbbreviation="Reference" />
            <span class="zt-contact-details__part">{{ details.crn | refNumber }}</span>
          </span>
        }
      } @else {
        {{ details.payId ?? (details.payIdPhone | numberMask: phone) }}
      }
    }
  `,
  styles: `
    .zt-contact-details__part {
      display: inline-block; // whole on its line as long as it fits
    }
  `,
})
export class ContactDetailsComponent {
  /**
   * For a balance the template formats this record itself; the balance in the details only selects
   * that branch.
   */
  readonly data = input<ContactOrAccount | null>();
  /**
   * Off, the biller code and the dot after it are left out and only the reference remains. On,
   * both appear as code, dot, reference. The other kinds of details ignore it.
   */
  readonly hasBillerCode = input(true);

  /**
   * Lets the template name the mask. It is applied to the phone number, which is shown only when
   * the other PayID is null or undefined.
   */
  protected readonly phone = NumberMaskKind.ShortPhoneNumber;
  /**
   * The kind has to come first, since the details are looked up by it. Both are worked out anew
   * when the data changes.
   */
  protected readonly details = computed(() => {
    const data = this.data();
    return contactHelpers.getContactTileDetails(contactHelpers.getContactTileType(data), data)
      .details;
  });
}
