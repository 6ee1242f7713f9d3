/*
 * Shows one slide at a time and moves between them on the customer's wish or after a countdown.
 * Wishes pass through `controlClickHandler`, which reports them and drops those that cannot be
 * followed; both they and the countdown end in `performSliding`. That sets `leaving` and
 * `currentSlideNumber`, and once the transition is over it clears `leaving` and starts the next
 * countdown. The timers are kept by name, so that a new one replaces its predecessor.
 */
import {
  AfterContentInit,
  afterNextRender,
  booleanAttribute,
  Component,
  computed,
  contentChildren,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
  viewChildren,
  ViewEncapsulation,
} from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { take } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { A11yService } from '../../../device/a11y.service';
import { ButtonComponent } from '../../foundation/button/button.component';
import { SlideShowItemComponent } from './slide-show-item.component';

export const SlidingEffect = {
  None: 'none',
  /** The edge of the new slide wipes across the screen. */
  Masking: 'masking',
  /** The new slide comes in from the side. */
  MoveIn: 'moving',
} as const;
/**
 * The union of the values above, here 'none', 'masking' and 'moving', under the same name as the
 * constant.
 */
export type SlidingEffect = (typeof SlidingEffect)[keyof typeof SlidingEffect];

/**
 * Used twice in a row, before the start and before the first countdown, so the countdown begins
 * 100 ms after the first render.
 */
const startDelayMs = 50;
/**
 * Even without an effect a move takes this long, and further wishes are dropped meanwhile.
 */
const moveWithoutEffectMs = 100;
const swipeDistancePx = 40;

/**
 * Slides that follow each other like a story and fill the screen, each in a `zt-slide-show-item`. It only
 * tells what the customer did: the page decides what close, skip and finish mean.
 */
@Component({
  selector: 'zt-slide-show',
  encapsulation: ViewEncapsulation.None,
  imports: [ButtonComponent, NgTemplateOutlet],
  templateUrl: './slide-show.component.html',
  styleUrl: './slide-show.component.scss',
})
export class SlideShowComponent implements AfterContentInit {
  private readonly a11yService = inject(A11yService);
  private readonly routingService = inject(RoutingService);

  /** Never while a screen reader runs, nor once the keyboard is used. */
  readonly autoSliding = input(true);
  /** Milliseconds that a slide stays. */
  readonly autoSlidingDuration = input(5000);
  readonly loop = input(false, { transform: booleanAttribute });
  readonly nextButtonText = input('Next');
  readonly lastButtonText = input('Got it!');
  readonly hideBottomButton = input(false, { transform: booleanAttribute });
  readonly skipText = input('Skip intro');
  readonly ariaLabel = input('Slide show');
  readonly roleDescription = input('Slide show');
  readonly slidingEffect = input<SlidingEffect>(SlidingEffect.Masking);
  /** When off, texts have their normal size while the slides are shown. */
  readonly userPreferenceTextZoom = input(false, { transform: booleanAttribute });
  /** Counted from 1. */
  readonly startAtSlide = input<number>();

  readonly closeClicked = output<true>();
  /** "next" for a tap or a swipe beyond the last slide, the button's text for its button. */
  readonly lastButtonClicked = output<string>();
  /**
   * Only for wishes of the customer, not for moves by countdown. Going back from the first slide
   * gives 0.
   */
  readonly nextSlideClicked = output<number>();
  readonly skipClicked = output<true>();
  /**
   * Emitted as a move begins, whoever caused it. The slide shown at the start is not reported.
   */
  readonly activeSlide = output<number>();

  private readonly items = contentChildren(SlideShowItemComponent);
  private readonly slidesArea = viewChild.required<ElementRef<HTMLElement>>('slidesArea');
  private readonly tabs = viewChildren<ElementRef<HTMLElement>>('tab');
  private readonly panels = viewChildren<ElementRef<HTMLElement>>('panel');

  protected readonly slides = linkedSignal<
    readonly SlideShowItemComponent[],
    readonly SlideShowItemComponent[]
  >({
    source: this.items,
    // Keeps the last slides when the content becomes empty, so that numbers and panels still have
    // something to refer to.
    computation: (items, previous) => (items.length ? items : (previous?.value ?? [])),
  });
  /**
   * Counted from 1, so lists are read at this number minus one.
   */
  protected readonly currentSlideNumber = signal(1);
  /** The slide that is being left; 0 between moves. */
  protected readonly leaving = signal(0);
  protected readonly direction = signal<'forward' | 'backward' | null>(null);
  protected readonly started = signal(false);
  protected readonly skipped = signal(false);
  protected readonly screenReaderIsActive = signal(false);
  protected readonly usedByKeyboard = signal(false);
  protected readonly runsByItself = computed(
    () => this.autoSliding() && !this.screenReaderIsActive() && !this.usedByKeyboard(),
  );
  protected readonly isLast = computed(() => this.currentSlideNumber() === this.slides().length);
  protected readonly backText = computed(() =>
    this.currentSlideNumber() === 1 ? 'Close' : 'Previous slide',
  );
  protected readonly forwardText = computed(() =>
    this.isLast() ? this.lastButtonText() : this.nextButtonText(),
  );
  /** How long the bar of the current slide fills. */
  protected readonly barSeconds = computed(
    () => (this.autoSlidingDuration() + this.slidingTransitionDuration()) / 1000,
  );

  protected readonly hashId = `hash-${crypto.randomUUID()}`;
  /**
   * Milliseconds, 0 until `start` has read it from the styles.
   */
  private readonly slidingTransitionDuration = signal(0);
  private firstEntry = true;
  private readonly timers = new Map<string, ReturnType<typeof setTimeout>>();
  /**
   * Kept after the pointer is lifted, because the click that follows still asks `isTap`.
   */
  private touch?: { x: number; y: number; lastY: number; swiped: boolean };

  constructor() {
    void this.adaptToCustomer();
    // During a move the slide being left counts as the front one. From 1 to 2, slide 1 stays in
    // front until `leaving` returns to 0; only then does slide 2 begin to play.
    effect(() => {
      const front = this.leaving() || this.currentSlideNumber();
      this.slides().forEach((slide, index) => slide.inFront.set(index + 1 === front));
    });
    // `start` reads computed styles, so the slides must have been rendered.
    afterNextRender(() => {
      if (this.slides().length) {
        this.after('start-up', startDelayMs, () => this.start());
      }
    });
    inject(DestroyRef).onDestroy(() => this.timers.forEach((timer) => clearTimeout(timer)));
  }

  /**
   * The content children can be read from here on. A missing start or one out of range leaves
   * slide 1.
   */
  ngAfterContentInit(): void {
    const start = this.startAtSlide() ?? 0;
    if (start >= 1 && start <= this.slides().length) {
      this.currentSlideNumber.set(start);
    }
  }

  /** Every wish of the customer to move goes through here; a target beyond the last slide finishes. */
  controlClickHandler(target: number, isSkip = false, fromNextControl = true): void {
    // Checked ahead of the guard against moves, so finishing is reported even while a slide is
    // still moving. With three slides, target 4 ends here.
    if (target > this.slides().length && !isSkip) {
      this.lastButtonClicked.emit(fromNextControl ? 'next' : this.lastButtonText());
      return;
    }
    if (isSkip) {
      this.skipClicked.emit(true);
    }
    const current = this.currentSlideNumber();
    // One move at a time: a wish during a move is dropped, not queued.
    if (target === current || this.leaving()) {
      return;
    }
    this.skipped.set(isSkip);
    // Told before the lower bound is checked, so the page hears of a step back from slide 1,
    // though nothing moves.
    this.nextSlideClicked.emit(target);
    if (target < 1) {
      return;
    }
    this.performSliding(target, target > current ? 'forward' : 'backward');
    if (this.screenReaderIsActive()) {
      this.tabs()[target - 1]?.nativeElement.focus();
    }
  }

  /**
   * Ends the rest after a skip, even if the handler returns before it would set the flag itself.
   */
  onClickBack(target: number): void {
    this.skipped.set(false);
    this.controlClickHandler(target);
  }

  close(): void {
    this.closeClicked.emit(true);
  }

  protected goForward(): void {
    this.controlClickHandler(this.currentSlideNumber() + 1);
  }

  protected goBack(): void {
    this.onClickBack(this.currentSlideNumber() - 1);
  }

  protected touchStarts({ clientX: x, clientY: y }: PointerEvent): void {
    this.touch = { x, y, lastY: y, swiped: false };
  }

  /** The tap area lies over the slides, so it hands on what is meant to scroll them. */
  protected touchMoves({ buttons, clientY }: PointerEvent): void {
    if (this.touch && buttons) {
      // Content follows the finger: from 300 up to 280 scrolls down by 20.
      this.scrollSlide(this.touch.lastY - clientY);
      this.touch.lastY = clientY;
    }
  }

  protected touchEnds({ clientX, clientY }: PointerEvent): void {
    if (!this.touch) {
      return;
    }
    const right = clientX - this.touch.x;
    const down = clientY - this.touch.y;
    // Measured in any direction. 30 right and 30 down make about 42, which is no longer a tap, but
    // without a clear sideways lead no slide changes either.
    this.touch.swiped = Math.hypot(right, down) > swipeDistancePx;
    if (this.touch.swiped && Math.abs(right) > Math.abs(down)) {
      if (right > 0) {
        this.goBack();
      } else {
        this.goForward();
      }
    }
  }

  /** A mouse ends a swipe with a click, too. */
  protected isTap(): boolean {
    return !this.touch?.swiped;
  }

  protected scrollSlide(distance: number): void {
    this.panels()[this.currentSlideNumber() - 1]?.nativeElement.scrollBy(0, distance);
  }

  /**
   * Computed durations are in seconds; of a list, `parseFloat` takes the first, so "0.5s, 0.3s"
   * gives 500 ms. Anything unreadable counts as 0.
   */
  private start(): void {
    const { transitionDuration } = getComputedStyle(this.slidesArea().nativeElement);
    this.slidingTransitionDuration.set((parseFloat(transitionDuration) || 0) * 1000);
    this.started.set(true);
    this.after('auto-start', startDelayMs, () => this.startAutoSliding());
  }

  private startAutoSliding(): void {
    if (!this.runsByItself() || this.skipped()) {
      return;
    }
    // The later slides have already been visible during their transition when their countdown
    // begins. The first has no move before it, so it gets that time on top, to match `barSeconds`.
    const extra = this.firstEntry ? this.slidingTransitionDuration() : 0;
    this.firstEntry = false;
    this.after('advance', this.autoSlidingDuration() + extra, () => {
      const count = this.slides().length;
      // Asked again when the time is up, since a screen reader or the keyboard may have come into
      // play since.
      if (this.runsByItself() && count > 1 && (this.loop() || !this.isLast())) {
        // With three slides, 2 leads to 3 and 3 leads back to 1.
        this.performSliding((this.currentSlideNumber() % count) + 1, 'forward');
      }
    });
  }

  /**
   * Stops the running countdown, so that a move by the customer gives the new slide its full time.
   * `leaving` has to be set first, while the current number is still the old one.
   */
  private performSliding(target: number, direction: 'forward' | 'backward'): void {
    clearTimeout(this.timers.get('advance'));
    this.leaving.set(this.currentSlideNumber());
    this.currentSlideNumber.set(target);
    this.direction.set(direction);
    this.activeSlide.emit(target);
    const duration =
      this.slidingEffect() === SlidingEffect.None
        ? moveWithoutEffectMs
        : this.slidingTransitionDuration();
    this.after('after-move', duration, () => {
      this.leaving.set(0);
      this.startAutoSliding();
    });
  }

  /**
   * A timer of the same name is cancelled first, so at most one is pending for each name.
   */
  private after(name: string, ms: number, action: () => void): void {
    clearTimeout(this.timers.get(name));
    this.timers.set(name, setTimeout(action, ms));
  }

  private async adaptToCustomer(): Promise<void> {
    // The inputs are there from the next turn on.
    await Promise.resolve();
    // Read once: a later change of the input does not affect this run.
    const keepsZoom = this.userPreferenceTextZoom();
    if (!keepsZoom) {
      await this.a11yService.setTextZoom(1);
    }
    this.screenReaderIsActive.set(Boolean(await this.a11yService.isScreenReaderRunning()));
    if (!keepsZoom) {
      // Once the route changes for the first time, the service is initialised again; `take(1)`
      // then ends the subscription.
      this.routingService
        .routeChanged()
        .pipe(take(1))
        .subscribe(() => void this.a11yService.initialize());
    }
  }
}
