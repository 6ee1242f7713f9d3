/*
 * Shows the slip of a finished payment from a single required input. The headline is derived from
 * that input: the amount arrives as text and is cut at its point, so that the template can set the
 * dollars apart from the cents and the word for what happened. It is worked out again when the
 * input changes.
 */
import { Component, computed, input } from '@angular/core';
import { AbbreviationComponent } from '../../../design-system/display/abbreviation/abbreviation.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BsbNumberPipe } from '../../../design-system/display/pipes/bsb-number.pipe';
import { RefNumberPipe } from '../../../design-system/display/pipes/ref-number.pipe';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import { LottieAnimationFile } from '../../../design-system/foundation/assets/lottie-animation-file';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { PayIdPipe } from './pay-id.pipe';
import { ReceiptActionText, type ReceiptData } from './payment-receipt.service';

/** The slip of a payment that is done. */
@Component({
  selector: 'zt-receipt',
  imports: [
    AbbreviationComponent,
    AccountNumberPipe,
    AnimationComponent,
    BsbNumberPipe,
    IconComponent,
    InfoBoxComponent,
    PayIdPipe,
    ReadDigitsDirective,
    RefNumberPipe,
  ],
  templateUrl: './receipt.component.html',
  styleUrl: './receipt.component.scss',
})
export class ReceiptComponent {
  readonly receiptData = input.required<ReceiptData>();

  protected readonly tick = LottieAnimationFile.Tick;
  /** Dollars, and the small rest. */
  protected readonly headline = computed(() => {
    // The amount must be text with a point in it, since the cents are the piece after the first
    // one: '1,250.50' gives dollars '1,250' and cents '50'. The split drops the point, so the
    // result below puts it back.
    const { amount, isInternalTransfer, isScheduled } = this.receiptData();
    const [dollars, cents] = amount.split('.');
    // Scheduled is asked first, so an internal transfer that is set for another day reads as
    // scheduled and not as transferred.
    const action = isScheduled
      ? ReceiptActionText.Scheduled
      : isInternalTransfer
        ? ReceiptActionText.Transferred
        : ReceiptActionText.Sent;
    return { dollars, rest: `.${cents} ${action}` };
  });
}
