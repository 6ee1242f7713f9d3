import {
  booleanAttribute,
  Component,
  computed,
  input,
  linkedSignal,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { TileAdditionalOption } from '../../../core/model/widgets';
import { AssetImage } from '../../foundation/assets/asset-image';
import { BadgeComponent } from '../../foundation/badge/badge.component';
import { LinkComponent } from '../../foundation/links/link.component';
import { ImgComponent } from '../../foundation/theme/img.component';

/** A tappable card with a picture, a merchant's logo or an icon. */
@Component({
  selector: 'zt-product-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [BadgeComponent, ImgComponent, LinkComponent],
  templateUrl: './product-tile.component.html',
  styleUrl: './product-tile.component.scss',
})
export class ProductTileComponent {
  readonly imagePath = input<AssetImage>();
  readonly imageAltText = input<string>();
  /** Mark-up, as the description. */
  readonly title = input<string>();
  readonly description = input<string>();
  /** The picture stands at the right. */
  readonly isHorizontal = input(false, { transform: booleanAttribute });
  readonly additionalOptions = input<readonly TileAdditionalOption[]>();
  /** The web address of a logo. */
  readonly merchantUrl = input<string | null>();
  readonly bottomTitle = input<string>();
  readonly icon = input<string>();
  readonly truncateTitle = input(false, { transform: booleanAttribute });
  readonly fallbackImage = input<AssetImage>(AssetImage.outlineTessaly);

  readonly tileClick = output<void>();

  protected readonly isMerchantImageMissing = linkedSignal({
    source: this.merchantUrl,
    computation: () => false,
  });
  protected readonly shownIcon = computed(
    () => this.icon() || (this.isMerchantImageMissing() ? 'receipt' : undefined),
  );
  protected readonly showBetaBadge = computed(() =>
    this.additionalOptions()?.includes(TileAdditionalOption.BETA),
  );
}
