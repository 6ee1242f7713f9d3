/*
 * Shows a product's shared-account content as an image list and, when either of two display flags
 * on the product is set, an external link to its page. It keeps no state of its own: everything
 * comes from the product input, and a click on the link is passed on to the parent through
 * linkOpened.
 */
import { Component, computed, input, output } from '@angular/core';
import type { SelectedProduct } from '../../../data/products/product';
import { getProductInfoLinkText } from '../../../data/products/product-helpers';
import { ImageListComponent } from '../../../design-system/display/image-list/image-list.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';

/** What a shared account is good for. */
@Component({
  selector: 'mb-shared-product',
  imports: [ImageListComponent, LinkExternalComponent],
  template: `
    @let data = product();
    <zt-image-list [imageList]="data.sharedContent?.content ?? []" />
    @if (data.shouldDisplayInterestRateLink || data.shouldDisplayProductInfoLink) {
      <zt-link-external [linkHref]="data.productPage" (linkClick)="linkOpened.emit()">
        {{ linkText() }}
      </zt-link-external>
    }
  `,
  styles: `
    zt-link-external {
      display: block;
      margin-top: var(--zt-space-5);
    }
  `,
})
export class SharedProductComponent {
  readonly product = input.required<SelectedProduct>();
  readonly linkOpened = output<void>();

  /**
   * Worked out again only when the product input changes, as computed caches its value.
   */
  protected readonly linkText = computed(() => getProductInfoLinkText(this.product().type));
}
