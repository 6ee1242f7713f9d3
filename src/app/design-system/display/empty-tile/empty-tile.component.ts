import { Component, input } from '@angular/core';
import type { AssetImage } from '../../foundation/assets/asset-image';
import { ImgComponent } from '../../foundation/theme/img.component';

/** Stands where there is nothing yet: one sentence on what will be here, and the link that begins it. */
@Component({
  selector: 'zt-empty-tile',
  imports: [ImgComponent],
  template: `
    @if (image(); as image) {
      <zt-img [image]="image" />
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-4);
      justify-items: center;
      padding: var(--zt-space-6);
      border: 1.5px dashed var(--zt-line-control);
      border-radius: var(--zt-radius-tile);
      color: var(--zt-text-secondary);
      text-align: center;
    }

    zt-img {
      width: 96px;
    }
  `,
})
export class EmptyTileComponent {
  readonly image = input<AssetImage>();
}
