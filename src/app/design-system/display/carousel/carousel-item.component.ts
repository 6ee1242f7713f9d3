/*
 * Wraps projected content as a slide whose state is steered from outside. The carousel writes
 * `inFront`, and the host bindings turn it into `inert` and the smaller look, so a slide at the
 * side can be neither focused nor pressed. As the signal starts false, a slide is inert until the
 * carousel has marked it. The `tabindex` of -1 lets a script focus the slide without making it a
 * tab stop.
 */
import { Component, ElementRef, inject, input, signal } from '@angular/core';

/** One slide of `zt-carousel`. */
@Component({
  selector: 'zt-carousel-item',
  template: `
    <div class="zt-carousel-item__content"><ng-content /></div>
  `,
  styles: `
    :host {
      flex: none;
      width: var(--zt-carousel-slide-width, calc(100% - 64px));
    }

    // The slides lie a little over each other, since those beside are smaller.
    .zt-carousel-item__content {
      margin-inline: -4px;
      transition: transform var(--zt-duration-quick) var(--zt-ease-standard);
    }

    :host(:focus) {
      outline: none;
    }

    :host(.zt-carousel-item--beside) .zt-carousel-item__content {
      transform: scale(0.9);
    }
  `,
  host: {
    role: 'group',
    tabindex: '-1',
    'aria-roledescription': 'slide',
    '[attr.aria-label]': 'label()',
    '[class.zt-carousel-item--beside]': '!inFront()',
    '[inert]': '!inFront()',
  },
})
export class CarouselItemComponent {
  /**
   * Public for the carousel, which checks whether the focus lies within it and moves the focus to
   * it when another slide comes to the front.
   */
  readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** Names the slide for screen readers. */
  readonly label = input.required<string>();
  /** Set by the carousel. */
  readonly inFront = signal(false);
}
