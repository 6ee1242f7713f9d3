import { Component } from '@angular/core';
import { AssetImage } from '../../design-system/foundation/assets/asset-image';
import { ImgComponent } from '../../design-system/foundation/theme/img.component';

/** Every picture of the app under its key. */
@Component({
  selector: 'story-image',
  imports: [ImgComponent],
  template: `
    @for (key of keys; track key) {
      <figure>
        <zt-img [image]="key" />
        <figcaption class="font-secondary">{{ key }}</figcaption>
      </figure>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(100px, 1fr));
      gap: var(--zt-space-4);
    }
    figure {
      display: flex;
      flex-direction: column;
      justify-content: end;
      margin: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class ImageStory {
  // The code leads to the app's page in the stores, so its picture comes with the release.
  protected readonly keys = Object.values(AssetImage).filter(
    (key) => key !== AssetImage.qrCodeMoravelApp,
  );
}
