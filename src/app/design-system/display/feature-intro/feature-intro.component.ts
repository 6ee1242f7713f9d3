/*
 * Turns a list of slides into a slide show on a page without header or padding. Slides and the
 * last button's text go down as inputs, and the three ways out of the show come back up as
 * separate outputs. The component doesn't close or navigate itself; what follows is up to its
 * parent.
 */
import { Component, input, output } from '@angular/core';
import { PageComponent } from '../../foundation/page/page.component';
import { SlideShowItemComponent } from '../slide-show/slide-show-item.component';
import { SlideShowComponent } from '../slide-show/slide-show.component';
import {
  FeatureIntroContentComponent,
  type FeatureIntroSlide,
} from './feature-intro-content.component';

/** A page that introduces a feature with a few slides. */
@Component({
  selector: 'zt-feature-intro',
  imports: [
    FeatureIntroContentComponent,
    PageComponent,
    SlideShowComponent,
    SlideShowItemComponent,
  ],
  template: `
    <zt-page hideBackButton noPadding collapseHeader [showHeader]="false">
      <zt-slide-show
        skipText="Skip"
        nextButtonText="Next slide"
        [lastButtonText]="lastButtonText()"
        (lastButtonClicked)="finished.emit()"
        (skipClicked)="skipped.emit()"
        (closeClicked)="closed.emit()"
      >
        @for (slide of slides(); track $index) {
          <zt-slide-show-item>
            <zt-feature-intro-content [data]="slide" />
          </zt-slide-show-item>
        }
      </zt-slide-show>
    </zt-page>
  `,
})
export class FeatureIntroComponent {
  /**
   * Must be bound, or Angular reports an error. An empty list gives a slide show without items.
   */
  readonly slides = input.required<readonly FeatureIntroSlide[]>();
  /**
   * Only the last button's label can be changed; "Next slide" and "Skip" are fixed in the
   * template.
   */
  readonly lastButtonText = input('Got it!');

  /**
   * Fires for the last button alone. A parent that should leave in every case has to listen to
   * `skipped` and `closed` as well.
   */
  readonly finished = output<void>();
  readonly skipped = output<void>();
  readonly closed = output<void>();
}
