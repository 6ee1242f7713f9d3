/*
 * Watches its host element with an IntersectionObserver and, at the first sighting, stores false
 * for the bound key through ElementEngagementService, then watches no more.
 */
import { afterNextRender, DestroyRef, Directive, ElementRef, inject, input } from '@angular/core';
import { ElementEngagementKey, ElementEngagementService } from './element-engagement.service';

/** Marks something new as seen when it first comes into view. */
@Directive({ selector: '[elementEngagement]' })
export class ElementEngagementDirective {
  readonly elementEngagement = input.required<ElementEngagementKey>();

  constructor() {
    const service = inject(ElementEngagementService);
    const element = inject<ElementRef<Element>>(ElementRef).nativeElement;
    const destroyRef = inject(DestroyRef);

    // Waits for the first render in a browser: the required input cannot be read in the
    // constructor yet.
    afterNextRender(() => {
      const observer = new IntersectionObserver((entries) => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) {
          observer.disconnect();
          service.setElementEngagementValue(this.elementEngagement(), false);
        }
      });
      observer.observe(element);
      // Covers an element destroyed unseen; disconnecting twice does no harm.
      destroyRef.onDestroy(() => observer.disconnect());
    });
  }
}
