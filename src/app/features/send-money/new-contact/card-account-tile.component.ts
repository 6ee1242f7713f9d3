/*
 * Shows one bank account on a plain row: the name, and under it the BSB and account number,
 * formatted by pipes. The row is given neither a link nor `isClickable`, so it can't be tapped.
 */
import { Component, input } from '@angular/core';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BsbNumberPipe } from '../../../design-system/display/pipes/bsb-number.pipe';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { ListItemComponent } from './list-item.component';

/** An account as it was typed. */
@Component({
  selector: 'zt-card-account-tile',
  imports: [AccountNumberPipe, BsbNumberPipe, ListItemComponent, ReadDigitsDirective],
  template: `
    <w-list-item>
      <div list-item-left-accessory>
        <strong>{{ accountName() }}</strong>
        <div class="font-secondary">
          <span [zt-read-digits]="'BSB ' + (bsb() | bsbNumber)"></span>
          ·
          <span [zt-read-digits]="'Acc ' + (accountNumber() | accountNumber)"></span>
        </div>
      </div>
    </w-list-item>
  `,
  styles: `
    strong {
      font-weight: 500;
      overflow-wrap: anywhere;
    }
  `,
})
export class CardAccountTileComponent {
  /**
   * Shown unchanged. The style lets a long name break anywhere, so that it stays within the row.
   */
  readonly accountName = input.required<string>();
  /**
   * Kept as text, like the BSB, because a number would lose its leading zeros: 012 would become
   * 12.
   */
  readonly accountNumber = input.required<string>();
  readonly bsb = input.required<string>();
}
