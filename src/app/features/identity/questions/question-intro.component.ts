/*
 * Lays out an image, a heading and whatever paragraphs the parent puts between the tags, centred
 * in one column.
 */
import { Component, input } from '@angular/core';
import type { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** Says what the next questions are for. The paragraphs are its content. */
@Component({
  selector: 'mb-question-intro',
  imports: [ImgComponent],
  template: `
    <zt-img [image]="image()" />
    <h1>{{ heading() }}</h1>
    <ng-content />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-5);
      justify-items: center;
      text-align: center;
      color: var(--zt-text-secondary);
    }
    h1 {
      color: var(--zt-text-primary);
    }
  `,
})
export class QuestionIntroComponent {
  /**
   * Both inputs are required, so a template that leaves one out doesn't compile. As signals they
   * are called in the template.
   */
  readonly image = input.required<AssetImage>();
  readonly heading = input.required<string>();
}
