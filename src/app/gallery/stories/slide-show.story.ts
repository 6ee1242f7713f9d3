/*
 * Runs three slides through the slide show, each wrapped in an item that holds the introduction
 * content. When the last button is clicked, the event's value goes into a signal, and the
 * paragraph projected into the slide show announces it.
 */
import { Component, signal } from '@angular/core';
import {
  FeatureIntroContentComponent,
  FeatureIntroSlide,
} from '../../design-system/display/feature-intro/feature-intro-content.component';
import { SlideShowItemComponent } from '../../design-system/display/slide-show/slide-show-item.component';
import { SlideShowComponent } from '../../design-system/display/slide-show/slide-show.component';

/** An introduction as the features show it. */
@Component({
  selector: 'story-slide-show',
  imports: [FeatureIntroContentComponent, SlideShowComponent, SlideShowItemComponent],
  template: `
    <zt-slide-show
      skipText="Skip"
      nextButtonText="Next slide"
      (lastButtonClicked)="message.set('finished by ' + $event)"
    >
      @for (slide of slides; track slide.id) {
        <zt-slide-show-item>
          <zt-feature-intro-content [data]="slide" />
        </zt-slide-show-item>
      }
      <p zt-slide-show-bottom-content role="status">{{ message() }}</p>
    </zt-slide-show>
  `,
  styles: `
    p {
      text-align: center;
    }
  `,
})
export class SlideShowStory {
  protected readonly message = signal('');
  /**
   * Each slide takes another combination: animations for both orientations, then a title with an
   * image in place of an animation, then a portrait animation alone with a button. The array order
   * is the order of the slides, and the loop tracks by id, so ids must be unique.
   */
  protected readonly slides: FeatureIntroSlide[] = [
    {
      id: 'days',
      description: 'Tell us when you get paid, and see your money from payday to payday.',
      animation: {
        portrait: 'pay-cycle-slide1-portrait-light',
        landscape: 'pay-cycle-slide1-landscape-light',
      },
    },
    {
      id: 'picture',
      title: "What's new",
      description: 'A picture does as well',
      image: { portrait: 'payCycleIntro', imageAltText: 'A calendar' },
    },
    {
      id: 'end',
      description: 'Know what is left to spend.',
      withButton: true,
      animation: { portrait: 'cash-flow-slide1', positionEnd: true },
    },
  ];
}
