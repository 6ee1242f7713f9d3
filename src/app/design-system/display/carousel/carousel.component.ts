import {
  afterNextRender,
  Component,
  computed,
  contentChildren,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  untracked,
  viewChild,
} from '@angular/core';
import EmblaCarousel, { EmblaCarouselType } from 'embla-carousel';
import { CarouselItemComponent } from './carousel-item.component';

/**
 * Things of one kind beside each other, of which one is in front. It is swiped, or moved with the dots or
 * the arrow keys. The owner keeps which one is in front, so that it can follow it when the order changes.
 */
@Component({
  selector: 'zt-carousel',
  templateUrl: './carousel.component.html',
  styleUrl: './carousel.component.scss',
})
export class CarouselComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly injector = inject(Injector);

  /** Names the carousel for screen readers. */
  readonly label = input.required<string>();
  readonly activeIndex = input(0);

  /** The customer has brought another slide to the front; it may still be moving. */
  readonly slideChanged = output<number>();

  protected readonly items = contentChildren(CarouselItemComponent);
  protected readonly current = computed(() =>
    Math.max(0, Math.min(this.activeIndex(), this.items().length - 1)),
  );

  private readonly viewport = viewChild.required<ElementRef<HTMLElement>>('viewport');
  private carousel?: EmblaCarouselType;

  constructor() {
    effect(() => {
      const current = this.current();
      const left = this.items().find(({ element }) => element.contains(document.activeElement));
      this.items().forEach((item, index) => item.inFront.set(index === current));
      // What had the focus can't be used any more.
      if (left && left !== this.items()[current]) {
        afterNextRender(() => this.items()[current].element.focus({ preventScroll: true }), {
          injector: this.injector,
        });
      }
      untracked(() => this.carousel?.scrollTo(current, prefersStillness()));
    });
    afterNextRender(() => this.start());
  }

  protected moveBy(step: number, event: Event): void {
    event.preventDefault();
    this.show(this.current() + step);
  }

  protected show(index: number): void {
    if (index >= 0 && index < this.items().length && index !== this.current()) {
      this.slideChanged.emit(index);
    }
  }

  private start(): void {
    const carousel = EmblaCarousel(this.viewport().nativeElement, {
      containScroll: false,
      startIndex: this.current(),
    });
    this.carousel = carousel;
    carousel.on('select', () => this.show(carousel.selectedScrollSnap()));
    // Slides have come, gone or changed their places: the one in front stays there.
    carousel.on('reInit', () => carousel.scrollTo(this.current(), true));
    this.destroyRef.onDestroy(() => carousel.destroy());
  }
}

const prefersStillness = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
