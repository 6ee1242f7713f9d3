/*
 * Supplies the template with a list of label and value options, an alignment flag and a few fixed
 * image and theme constants. It holds no state and emits nothing; the one decision made in the
 * class is whether an option has an account line.
 */
import { booleanAttribute, Component, input, ViewEncapsulation } from '@angular/core';
import { CallOutImage, CallOutTheme } from '../../../core/model/widgets';
import { TransactionTileOption } from '../../../data/transactions/transaction-meta';
import { AssetImage } from '../../foundation/assets/asset-image';
import { IconComponent } from '../../foundation/icon/icon.component';
import { FirstUpperCasePipe } from '../../foundation/pipes/first-upper-case.pipe';
import { ImgComponent } from '../../foundation/theme/img.component';
import { ReadDigitsDirective } from '../../inputs/read-digits/read-digits.directive';
import { CallOutTileComponent } from '../call-out-tile/call-out-tile.component';

/** Rows of a label and a value, below a payment or an account. */
@Component({
  selector: 'zt-transaction-tiles',
  encapsulation: ViewEncapsulation.None,
  imports: [
    CallOutTileComponent,
    FirstUpperCasePipe,
    IconComponent,
    ImgComponent,
    ReadDigitsDirective,
  ],
  templateUrl: './transaction-tiles.component.html',
  styleUrl: './transaction-tiles.component.scss',
})
export class TransactionTilesComponent {
  /**
   * Entries may be null or undefined, so a caller can leave gaps in the list. A gap must not reach
   * hasAccountLine, which destructures its argument and would throw.
   */
  readonly options = input<readonly (TransactionTileOption | null | undefined)[]>([]);
  readonly alignRightDescription = input(false, { transform: booleanAttribute });

  protected readonly visa = AssetImage.visa;
  protected readonly callOutTheme = CallOutTheme.DEFAULT;
  protected readonly callOutImage = CallOutImage.DEFAULT;

  /**
   * The BSB is considered only when the account number is null or undefined. With neither of them
   * the result is false.
   */
  protected hasAccountLine({ formattedAccountNumber, formattedBsb }: TransactionTileOption) {
    return !!(formattedAccountNumber ?? formattedBsb);
  }
}
