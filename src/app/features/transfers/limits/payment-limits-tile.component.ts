/*
 * Presents one payment limit from texts that the parent has already formatted, and reports a wish
 * to edit it back to the parent as an event.
 */
import { booleanAttribute, Component, input, output } from '@angular/core';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';

/** One limit, with its amounts as they are to be read. */
export interface PaymentLimitTile {
  title: string;
  descriptions: string[];
  loading: boolean;
  /**
   * Both amounts are missing while the details load, and a limit shown as 'Unlimited' has no
   * amount left.
   */
  amount?: string;
  amountLeft?: string;
}

@Component({
  selector: 'zt-payment-limits-tile',
  imports: [IconComponent, InfoBoxComponent, LinkComponent, SkeletonComponent],
  templateUrl: './payment-limits-tile.component.html',
  styleUrl: './payment-limits-tile.component.scss',
})
export class PaymentLimitsTileComponent {
  readonly limit = input.required<PaymentLimitTile>();
  readonly infoBoxMessage = input<string>();
  /**
   * The bare attribute counts as true, and the string 'false' as false.
   */
  readonly showEditLink = input(false, { transform: booleanAttribute });

  readonly editIconClickHandler = output<void>();
}
