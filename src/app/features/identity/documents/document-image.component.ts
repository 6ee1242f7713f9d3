/*
 * Draws one image as a block with space beneath it, passing the caller's alternative text on, so
 * that the document components can place it directly above the input it explains.
 */
import { Component, input } from '@angular/core';
import type { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** Shows where on a document the number of the field below stands. */
@Component({
  selector: 'mb-document-image',
  imports: [ImgComponent],
  template: `
    <zt-img isBlock [image]="image()" [imageAltText]="alt()" />
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: var(--zt-space-3);
    }
  `,
})
export class DocumentImageComponent {
  readonly image = input.required<AssetImage>();
  readonly alt = input('');
}
