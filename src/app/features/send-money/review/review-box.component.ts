/*
 * Gathers what the customer should know about the route of the payment: the speed, the numbers it
 * travels by, and a warning. The settlement system decides the speed, while the text, icon and
 * colour of the warning come from the outcome of the name check when there is one. Without an
 * outcome, an external payment falls back to a general caveat by type of contact, and an internal
 * one has none. The colour reaches the stylesheet through two classes on the host element.
 */
import { Component, computed, input } from '@angular/core';
import type { Account } from '../../../data/accounts/account';
import type { Contact } from '../../../data/contacts/contact';
import {
  ContactType,
  InternalOrExternal,
  MatchResult,
  SettlementSystem,
} from '../../../data/payments/payments';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BsbNumberPipe } from '../../../design-system/display/pipes/bsb-number.pipe';
import { RefNumberPipe } from '../../../design-system/display/pipes/ref-number.pipe';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { PayIdPipe } from '../receipt/pay-id.pipe';
import type { ReviewMatchOutcome } from '../new-contact/send-money-match-outcome.service';

/**
 * The argument has to complete the phrase "please check ...", so it may be a bare noun, as in 'BSB
 * and account number', or a whole clause, as in 'payID is correct'.
 */
const caveat = (what: string) =>
  `Account names aren't used for payments, so please check ${what}. We may not be able to recover money sent to the wrong account.`;

/** Only real-time payments carry a number of ten digits. */
export const unpayableAccount =
  "This payee's bank doesn't take instant payments, and the account number is too long for any other. Please ask them for another account or a PayID.";

/** By which numbers the money travels, how fast, and what the customer should look at twice. */
@Component({
  selector: 'zt-send-money-review-box',
  imports: [
    AccountNumberPipe,
    BsbNumberPipe,
    IconComponent,
    InfoBoxComponent,
    PayIdPipe,
    ReadDigitsDirective,
    RefNumberPipe,
  ],
  host: { '[class.warning]': "tint() === 'warning'", '[class.error]': "tint() === 'error'" },
  templateUrl: './review-box.component.html',
  styleUrl: './review-box.component.scss',
})
export class ReviewBoxComponent {
  readonly from = input<Account | null>();
  readonly toInternal = input<Account | null>();
  readonly toExternal = input<Contact | null>();
  /** The number of the bill where the biller has none of its own. */
  readonly variableCRN = input<string | null>();
  readonly type = input.required<InternalOrExternal | null>();
  readonly settlementSystem = input<SettlementSystem | null>();
  readonly isScheduled = input(false);
  readonly isUnpayable = input(false);
  readonly copMatchOutcome = input<ReviewMatchOutcome | null>(null);

  /**
   * Scheduling takes the instant label away even from an NPP payment, since the money does not
   * leave now. The two signals below look at the settlement system alone.
   */
  protected readonly isInstant = computed(
    () => this.settlementSystem() === SettlementSystem.NPP && !this.isScheduled(),
  );
  protected readonly isBpay = computed(() => this.settlementSystem() === SettlementSystem.BPay);
  protected readonly isSlow = computed(() => this.settlementSystem() === SettlementSystem.DE);
  /**
   * An unpayable account replaces the promise of 1-2 days, because the payment would not arrive at
   * all. The review page shows the same text when it refuses to submit.
   */
  protected readonly slowMessage = computed(() =>
    this.isUnpayable()
      ? unpayableAccount
      : 'This payment may take 1-2 business days to be received.',
  );
  protected readonly method = computed(() => this.toExternal()?.paymentMethods[0]);
  protected readonly caveat = computed(() => {
    // An outcome wins over everything below, whatever the type of payment, so that the text agrees
    // with the icon and the tint taken from the same outcome.
    if (this.copMatchOutcome()) {
      return this.copMatchOutcome()!.matchOutcomeInfo.message;
    }
    if (this.type() !== InternalOrExternal.EXTERNAL) {
      return '';
    }
    switch (this.toExternal()?.contactType) {
      case ContactType.bsbAccount:
        // Calls the function at the top of the module; the signal of the same name is reached only
        // through this.
        return caveat('BSB and account number');
      case ContactType.biller:
        return caveat('BPAY biller code and ref number are correct');
      // Also covers a contact that is not there yet or has another type, so an external payment is
      // not left without a caveat.
      default:
        return caveat('payID is correct');
    }
  });
  protected readonly sign = computed(() => this.copMatchOutcome()?.matchOutcomeInfo.icon);
  /**
   * A close match warns, while a mismatch and a failed check both count as errors. Any other
   * result, or no outcome at all, gives null and leaves both host classes off.
   */
  protected readonly tint = computed(() => {
    switch (this.copMatchOutcome()?.uiMatchResult) {
      case MatchResult.CLOSE_MATCH:
        return 'warning';
      case MatchResult.NOT_MATCH:
      case MatchResult.ERROR:
        return 'error';
      default:
        return null;
    }
  });
}
