import {
  booleanAttribute,
  Component,
  computed,
  input,
  linkedSignal,
  ViewEncapsulation,
} from '@angular/core';
import { AssetImage } from '../../foundation/assets/asset-image';
import { merchantLogosPath } from '../../foundation/assets/image-paths';
import { ImgComponent } from '../../foundation/theme/img.component';
import { ImageNamePipe } from '../../foundation/pipes/image-name.pipe';

/** What a merchant look-up says of the logo; an upcoming payment carries the same fields. */
export interface MerchantLogoData {
  merchantName?: string | null;
  circularLogoLight?: string | null;
  squareLogoLight?: string | null;
  lwcCircularLogo?: string | null;
  lwcSquareLogo?: string | null;
}

interface MerchantLogo {
  isOriginalSize: boolean;
  isSquare: boolean;
  logoImageSrc: string;
}

const logoKinds = [
  'circularLogoLight',
  'squareLogoLight',
  'lwcCircularLogo',
  'lwcSquareLogo',
] as const;

/** Pictures that the app turned out not to have, so that a long list does not ask for each again and again. */
const missingPictures = new Set<string>();

const noLogo: MerchantLogo = { isOriginalSize: false, isSquare: false, logoImageSrc: '' };

/** A merchant's logo, or the picture that ships with the app under the merchant's name, or a stand-in. */
@Component({
  selector: 'zt-merchant-logo',
  encapsulation: ViewEncapsulation.None,
  imports: [ImgComponent],
  template: `
    @if (useIconFallback() && imageError()) {
      <i
        class="zt-merchant-icon-fallback zt-ico zt-ico-merchant"
        aria-hidden="true"
        zt-automation-id="zt-merchant-icon-fallback"
      ></i>
    } @else {
      <zt-img
        isBlock
        class="zt-merchant-logo"
        zt-automation-id="zt-merchant-logo"
        [class.zt-merchant-logo--stand-in]="image() === fallback"
        [class.zt-merchant-logo--large]="isLarge()"
        [class.zt-merchant-logo--original]="merchantLogo().isOriginalSize && image() !== fallback"
        [class.zt-merchant-logo--square]="merchantLogo().isSquare"
        [image]="image()"
        [imageAltText]="altText()"
        [imageFallback]="fallback"
        [useImageService]="image() === fallback"
        (useFallbackImage)="errorLoadingImage()"
      />
    }
  `,
  styleUrl: './merchant-logo.component.scss',
})
export class MerchantLogoComponent {
  readonly isLarge = input(false, { transform: booleanAttribute });
  readonly merchantData = input<MerchantLogoData | null>();
  readonly merchantName = input<string | null>();
  /** An image address that goes before the logos of `merchantData`. */
  readonly merchantLogoSrc = input<string | null>();
  readonly useIconFallback = input(false, { transform: booleanAttribute });

  protected readonly fallback = AssetImage.merchantFallback;

  /** Emptied when the logo fails to load; rows are reused, so other data begins afresh. */
  protected readonly merchantLogo = linkedSignal<MerchantLogo>(() => {
    const src = this.merchantLogoSrc();
    const data = this.merchantData();
    if (src || !data) {
      return { ...noLogo, logoImageSrc: src ?? '' };
    }
    const kind = logoKinds.find((key) => data[key]);
    return {
      isOriginalSize: !kind,
      isSquare: /square/i.test(kind ?? ''),
      logoImageSrc: (kind && data[kind]) ?? '',
    };
  });
  protected readonly imageError = linkedSignal({
    source: () => [this.merchantData(), this.merchantLogoSrc()],
    computation: () => false,
  });

  protected readonly image = computed(() => {
    const { logoImageSrc } = this.merchantLogo();
    const picture =
      merchantLogosPath + new ImageNamePipe().transform(this.merchantData()?.merchantName);
    return logoImageSrc || (missingPictures.has(picture) ? this.fallback : picture);
  });
  protected readonly altText = computed(() => {
    const name = this.merchantName() || this.merchantData()?.merchantName;
    return name ? `${name} logo` : '';
  });

  errorLoadingImage(): void {
    if (!this.merchantLogo().logoImageSrc) {
      missingPictures.add(this.image());
    }
    this.merchantLogo.set(noLogo);
    this.imageError.set(true);
  }
}
