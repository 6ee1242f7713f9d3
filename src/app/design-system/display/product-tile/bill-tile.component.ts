import { Component, computed, input, output, ViewEncapsulation } from '@angular/core';
import { dateHelpers } from '../../../core/helpers/date-helpers';
import { AmountSign, DefaultCurrency } from '../../../core/model/money';
import { AssetImage } from '../../foundation/assets/asset-image';
import { money } from '../money';
import { ComingUpDaysPipe } from '../pipes/coming-up-days.pipe';
import { ProductTileComponent } from './product-tile.component';

export interface BillTileData {
  name: string;
  amount: number;
  nextDate?: string | Date;
  merchantUrl?: string | null;
}

/** One bill: who, when, how much. */
@Component({
  selector: 'zt-bill-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [ProductTileComponent],
  template: `
    <zt-product-tile
      truncateTitle
      [merchantUrl]="bill()?.merchantUrl"
      [icon]="bill()?.merchantUrl ? undefined : 'receipt'"
      [title]="bill()?.name"
      [description]="due()"
      [bottomTitle]="amount()"
      [fallbackImage]="fallback"
      (tileClick)="tileClick.emit()"
    />
  `,
  styles: `
    zt-bill-tile {
      display: block;
      width: 143px;
    }
  `,
})
export class BillTileComponent {
  readonly bill = input<BillTileData>();

  readonly tileClick = output<void>();

  protected readonly fallback = AssetImage.receipt;
  protected readonly amount = computed(() =>
    money(this.bill()?.amount, DefaultCurrency, AmountSign.none),
  );
  protected readonly due = computed(() => {
    const date = this.bill()?.nextDate;
    if (!date) {
      return '';
    }
    if (dateHelpers.getDifferenceInDaysFromToday(date) < 0) {
      return 'Due date has passed';
    }
    return `Due ${new ComingUpDaysPipe().transform(date, 'in').toLowerCase()}`;
  });
}
