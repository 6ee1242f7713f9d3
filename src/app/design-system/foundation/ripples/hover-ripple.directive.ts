/*
 * Turns mouse and touch events into CSS custom properties on the host element, one set for a hover
 * ripple and one for a click ripple. The listeners ask `useHoverRipple` at each event, so the
 * input may change at any time. A press opens the click ripple and starts a timer that closes it;
 * entering or leaving the element cancels that timer.
 */
import { booleanAttribute, Directive, ElementRef, inject, input } from '@angular/core';

const resetAfterMs = 300;

/** Answers a press with a circle that grows from the middle of the element. The look is in ripples.scss. */
@Directive({
  selector: '[hoverRipple]',
  host: { '[class.hover-ripple]': 'useHoverRipple()' },
})
export class HoverRippleDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly useHoverRipple = input(false, { transform: booleanAttribute });

  private reset?: ReturnType<typeof setTimeout>;

  constructor() {
    // Written straight to the element: a press needs no redraw of the page, and never holds up scrolling.
    const listen = (names: string[], listener: () => void) =>
      names.forEach((name) =>
        this.element.addEventListener(name, () => this.useHoverRipple() && listener(), {
          passive: true,
        }),
      );
    listen(['mouseenter'], () => this.hover('300%', this.grownHeight()));
    listen(['mouseleave'], () => this.hover('0', '0'));
    listen(['mousedown', 'touchstart'], () => this.press());
  }

  private hover(width: string, height: string): void {
    // The ripple is hidden right here, so the timer of the last press has nothing left to do.
    clearTimeout(this.reset);
    this.hideClick();
    this.setHover(width, height);
  }

  private press(): void {
    const { left, top } = this.centre();
    const height = this.grownHeight();
    this.set('click', { height, left, opacity: '0', top, visibility: 'visible', width: '300%' });
    this.setHover('300%', height);
    this.reset = setTimeout(() => this.hideClick(), resetAfterMs);
  }

  private hideClick(): void {
    this.set('click', { height: '0', opacity: '1', visibility: 'hidden', width: '0' });
  }

  private setHover(width: string, height: string): void {
    this.set('hover', { height, ...this.centre(), visibility: 'hidden', width });
  }

  private centre(): { left: string; top: string } {
    const { offsetWidth, offsetHeight } = this.element;
    return { left: `${offsetWidth / 2}px`, top: `${offsetHeight / 2}px` };
  }

  private grownHeight(): string {
    // Three times the width in pixels, to match the width of 300%: an element 120 px wide gives
    // `360px`, so the shape comes out as high as it is wide.
    return `${(this.element.clientWidth * 300) / 100}px`;
  }

  private set(ripple: 'click' | 'hover', values: Record<string, string>): void {
    for (const [name, value] of Object.entries(values)) {
      // For example, `width` of `click` is written to `--zt-click-ripple-width`.
      this.element.style.setProperty(`--zt-${ripple}-ripple-${name}`, value);
    }
  }
}
