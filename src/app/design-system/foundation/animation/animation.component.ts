/*
 * Draws a vector animation in a figure and turns its inputs into commands for an
 * AnimationPlayback, which loads and plays the file. The playback is built once, on init, and
 * started at once or after a delay; it keeps commands until its player is ready, so starting early
 * is fine. The end of a run comes back through a callback, which unlocks the replay and may hide
 * the figure.
 */
import {
  booleanAttribute,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  InjectionToken,
  input,
  OnInit,
  output,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import type { LottiePlayer } from 'lottie-web';
import { BaseHrefService } from '../assets/base-href.service';
import { DESIGN_SYSTEM_CONFIG } from '../assets/design-system.config';
import type { LottieAnimationFile } from '../assets/lottie-animation-file';
import { AnimationPlayback, PlaySegmentOption } from './animation-playback';

/** Loads the player with the first animation: few screens have one. */
export const LOTTIE_PLAYER = new InjectionToken<() => Promise<LottiePlayer>>('animation player', {
  providedIn: 'root',
  // The token holds a function and not a promise, so injecting it downloads nothing; the import
  // begins when the function is called.
  factory: () => () =>
    import('lottie-web/build/player/lottie_light').then((module) => module.default),
});

/** Plays one of the app's vector animations, by its file name. */
@Component({
  selector: 'zt-animation',
  encapsulation: ViewEncapsulation.None,
  host: { '(click)': 'tap()' },
  template: `
    <figure
      class="zt-animation"
      [class.zt-animation--allow-dark-theme]="allowDarkTheme()"
      [hidden]="hideAfterCompleted()"
      [attr.aria-hidden]="caption() && !hideAfterCompleted() ? null : 'true'"
    >
      <div #stage aria-hidden="true"></div>
      @if (caption(); as caption) {
        <figcaption [class.sr-only]="srOnlyCaption()" [innerHTML]="caption"></figcaption>
      }
    </figure>
  `,
  styleUrl: './animation.component.scss',
})
export class AnimationComponent implements OnInit {
  private readonly player = inject(LOTTIE_PLAYER);
  private readonly config = inject(DESIGN_SYSTEM_CONFIG);
  private readonly baseHref = inject(BaseHrefService);
  private readonly destroyRef = inject(DestroyRef);

  /** Read once, like `loop`: for another animation make another widget. */
  readonly file = input<LottieAnimationFile | null>();
  readonly loop = input(false, { transform: booleanAttribute });
  readonly autoplay = input(true);
  /** `didEnter` waits until the page has come in, and starts whatever `autoplay` says. */
  readonly startOn = input<'onInit' | 'didEnter'>('onInit');
  /** Milliseconds that a `didEnter` start waits. */
  readonly animationTimeDelay = input(500);
  readonly playSegmentOptions = input<PlaySegmentOption[] | null>();
  readonly shouldHideAfterComplete = input(false, { transform: booleanAttribute });
  readonly clickAnimationToReplay = input(false, { transform: booleanAttribute });
  /**
   * A tap is only emitted, and what it ends is up to the owner. This also makes the end of a run
   * hide the figure, as shouldHideAfterComplete does.
   */
  readonly clickAnimationToCancel = input(false, { transform: booleanAttribute });
  readonly allowDarkTheme = input(true);
  readonly caption = input<string | null>();
  readonly srOnlyCaption = input(false, { transform: booleanAttribute });

  readonly animationStart = output<void>();
  /**
   * Emitted only when the figure is hidden at the end of a run. With neither of the two inputs
   * that ask for this, or with loop, a run ends without it.
   */
  readonly animationComplete = output<void>();
  readonly animationClick = output<void>();

  private readonly stage = viewChild.required<ElementRef<HTMLElement>>('stage');

  /** For owners that start, stop or time the animation themselves. */
  animation?: AnimationPlayback;
  protected readonly hideAfterCompleted = signal(false);
  private completed = false;

  ngOnInit(): void {
    const file = this.file();
    if (file) {
      this.animation = new AnimationPlayback({
        player: this.player,
        path: this.baseHref.buildPath(`${this.config.lottieAnimationPath}/${file}.json`),
        // Passed as a function, so the element is looked up when the player is about to draw and
        // not here.
        container: () => this.stage().nativeElement,
        loop: this.loop(),
      });
      // Early enough although loading has already begun: the playback reports an end only after an
      // asynchronous step.
      this.animation.onComplete = () => this.complete();
    }
    if (this.startOn() === 'didEnter') {
      const timer = setTimeout(() => this.startAnimation(), this.animationTimeDelay());
      // Without this, a widget removed during the delay would still start its animation.
      this.destroyRef.onDestroy(() => clearTimeout(timer));
    } else if (this.autoplay()) {
      this.startAnimation();
    }
    this.destroyRef.onDestroy(() => this.animation?.destroy());
  }

  startAnimation(): void {
    // Reset before each run, so a tap during a replay does not start it over and a figure hidden
    // by the last run shows again. Without a file nothing is played and no start is emitted.
    this.completed = false;
    this.hideAfterCompleted.set(false);
    if (this.animation) {
      this.animation.playFromStart(this.playSegmentOptions() ?? []);
      this.animationStart.emit();
    }
  }

  protected tap(): void {
    if (!this.animation) {
      return;
    }
    if (this.clickAnimationToCancel()) {
      this.animationClick.emit();
    }
    if (this.clickAnimationToReplay() && this.completed) {
      this.animationClick.emit();
      this.startAnimation();
    }
  }

  private complete(): void {
    // Set whether or not the figure is hidden, because the replay by tap depends on it.
    this.completed = true;
    if (!this.loop() && (this.shouldHideAfterComplete() || this.clickAnimationToCancel())) {
      this.animationComplete.emit();
      this.hideAfterCompleted.set(true);
    }
  }
}
