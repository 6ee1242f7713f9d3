import { Component, computed, input, output, ViewEncapsulation } from '@angular/core';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { AmountSign, DefaultCurrency } from '../../../core/model/money';
import { AssetImage } from '../../foundation/assets/asset-image';
import { DateCountdownPipe } from '../../foundation/pipes/date-countdown.pipe';
import { money } from '../money';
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
      [title]="name()"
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

  protected readonly name = computed(() => plainTextToHtml(this.bill()?.name ?? ''));
  protected readonly fallback = AssetImage.receipt;
  protected readonly amount = computed(() =>
    money(this.bill()?.amount, DefaultCurrency, AmountSign.none),
  );
  protected readonly due = computed(() => {
    const countdown = new DateCountdownPipe().transform(this.bill()?.nextDate);
    return /^(Today|Tomorrow|In )/.test(countdown) ? `Due ${countdown.toLowerCase()}` : countdown;
  });
}
