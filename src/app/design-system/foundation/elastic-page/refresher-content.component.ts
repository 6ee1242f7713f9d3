/*
 * Draws the pulling hint and the refreshing animation, and drives that animation from the events
 * of the surrounding ion-refresher. The start of a pull puts the player in the page and stops it
 * if it is there already; the refresh event then sets it playing. The listeners live as long as
 * the component.
 */
import {
  afterNextRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { AnimationComponent } from '../animation/animation.component';
import type { LottieAnimationFile } from '../assets/lottie-animation-file';
import { IconComponent } from '../icon/icon.component';

/** What shows above a page that is pulled down to refresh. Goes inside an `ion-refresher`. */
@Component({
  selector: 'zt-refresher-content',
  imports: [AnimationComponent, IconComponent],
  encapsulation: ViewEncapsulation.None,
  template: `
    <div class="zt-refresher-content">
      <div class="zt-refresher-content__pulling">
        @if (pullingIcon()) {
          <zt-icon class="zt-refresher-content__pulling-icon" [iconName]="pullingIcon()" />
        }
        @if (pullingText()) {
          <div class="zt-refresher-content__pulling-text" [innerHTML]="pullingText()"></div>
        }
      </div>
      <div class="zt-refresher-content__refreshing">
        <div class="zt-refresher-content__refreshing-icon">
          @if (pulled()) {
            <zt-animation loop [autoplay]="false" [file]="refreshingSpinner()" />
          }
        </div>
        @if (refreshingText()) {
          <div class="zt-refresher-content__refreshing-text" [innerHTML]="refreshingText()"></div>
        }
      </div>
    </div>
  `,
  styleUrl: './refresher-content.component.scss',
})
export class RefresherContentComponent {
  readonly pullingIcon = input<string | null>();
  readonly pullingText = input<string | null>();
  readonly refreshingSpinner = input<LottieAnimationFile>('refresh-spinner');
  readonly refreshingText = input<string | null>();

  /**
   * Undefined until the first pull has been rendered, hence the optional calls below.
   */
  private readonly spinner = viewChild(AnimationComponent);
  /** The player loads with the first pull, not with the page. */
  protected readonly pulled = signal(false);

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // One signal removes both listeners when the component is destroyed.
    const listening = new AbortController();
    inject(DestroyRef).onDestroy(() => listening.abort());
    // Looks for the refresher only once the element is in the page. Where there is none, no
    // listener is added and nothing plays.
    afterNextRender(() => {
      const refresher = element.closest('ion-refresher');
      const on = (event: string, listener: () => void) =>
        refresher?.addEventListener(event, listener, { signal: listening.signal });
      on('ionPullStart', () => {
        this.pulled.set(true);
        // On the first pull the player does not exist yet, so this does nothing. On later pulls it
        // takes the animation back to its first frame, so that it does not resume where the last
        // refresh left it.
        this.spinner()?.animation?.stop();
      });
      on('ionRefresh', () => {
        // Plays whole frames at the file's own rate instead of drawing in-between ones at each
        // screen refresh.
        this.spinner()?.animation?.setSubframe(false);
        this.spinner()?.startAnimation();
      });
    });
  }
}
