/*
 * Presents the bills with the active one picked by number, and reports clicks on next, previous
 * and frequency. It moves nothing itself: the parent owns the number, changes it on a click and
 * passes it back in. Account details are read from the store, the bills come from the parent.
 */
import { Component, inject, input, output } from '@angular/core';
import { Store } from '@ngrx/store';
import type { SpottedBill } from '../../../data/bills/bill';
import { BillFrequencyLabel, isBillFrequency } from '../../../data/bills/bills';
import { selectBillAccountInfo } from '../../../data/bills/spotted-bills.slice';
import { BankLogoPipe } from '../../../design-system/display/pipes/bank-logo.pipe';
import { FocusElementDirective } from '../../../design-system/display/screen-reader/focus-element.directive';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { DateWithTodayPipe } from '../../../design-system/foundation/pipes/date-with-today.pipe';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { BillAmountPipe } from '../bill-amount.pipe';
import { BillPictureComponent } from '../bill-picture.component';

/** Spotted bills in a row, one of them in view. What is done with it stands below, as projected content. */
@Component({
  selector: 'mb-spotted-bills-view-finder',
  imports: [
    BankLogoPipe,
    BillPictureComponent,
    ButtonComponent,
    BillAmountPipe,
    DateWithTodayPipe,
    FocusElementDirective,
    IconComponent,
    ImgComponent,
  ],
  templateUrl: './spotted-bills-view-finder.component.html',
  styleUrl: './spotted-bills-view-finder.component.scss',
})
export class SpottedBillsViewFinderComponent {
  /**
   * The bills are shown as the parent has merged them, so a frequency chosen a moment ago appears
   * here before it is saved.
   */
  readonly spottedBills = input.required<SpottedBill[]>();
  /** Counted from 1. */
  readonly activeSpottedBillNumber = input(1);

  /**
   * These outputs carry no bill or number; the parent relates them to the number it passed in.
   */
  readonly nextClick = output<void>();
  readonly prevClick = output<void>();
  readonly frequencyEditClick = output<void>();

  protected readonly accounts = inject(Store).selectSignal(selectBillAccountInfo);

  /**
   * A frequency that isBillFrequency doesn't accept, such as a missing one, reads "Select" and so
   * invites a choice. The check also narrows the type, which makes the lookup in
   * BillFrequencyLabel valid.
   */
  protected frequencyOf({ frequency }: SpottedBill): string {
    return isBillFrequency(frequency) ? BillFrequencyLabel[frequency] : 'Select';
  }
}
