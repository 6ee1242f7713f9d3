/*
 * Shows one of two projected faces and turns between them with a CSS transform. `toggleFlip`
 * changes `flipState`, and the template takes the rotation of the flipper from it. The same state
 * makes the hidden face inert, so that it can't be focused or pressed while it is turned away.
 */
import { booleanAttribute, Component, computed, input, signal } from '@angular/core';
import { FlipDirection } from '../../../core/model/widgets';

/** A card with two faces. Its owner turns it with `toggleFlip`. */
@Component({
  selector: 'zt-flip-content',
  template: `
    <div
      class="zt-flip-content__flipper"
      zt-automation-id="flip-content-flipper"
      [style.transform]="turned() ? halfTurn() : null"
      [style.transition]="timing()"
      [style.height.px]="height()"
      [style.padding-top.%]="heightPercentage()"
    >
      <div
        class="zt-flip-content__front"
        zt-automation-id="flip-content-front"
        [style.height.px]="height()"
        [inert]="turned()"
      >
        <ng-content select="[zt-flip-front]" />
      </div>
      <div
        class="zt-flip-content__back"
        zt-automation-id="flip-content-back"
        [class.zt-flip-content__back--vertical]="direction() === 'X'"
        [style.height.px]="height()"
        [style.transform]="halfTurn()"
        [inert]="!turned()"
      >
        <ng-content select="[zt-flip-back]" />
      </div>
    </div>
  `,
  styles: `
    :host {
      display: block;
      perspective: 2000px;
      perspective-origin: top; // the near edge grows downwards, not under the page's bar
    }

    .zt-flip-content__flipper {
      position: relative;
      transform-style: preserve-3d;
    }

    .zt-flip-content__front,
    .zt-flip-content__back {
      position: absolute;
      inset: 0 auto auto 0;
      width: 100%;
      backface-visibility: hidden;
    }

    @media (prefers-reduced-motion: reduce) {
      .zt-flip-content__flipper {
        transition: none !important;
      }
    }
  `,
})
export class FlipContentComponent {
  /** Milliseconds, as the delay. */
  readonly animationDuration = input(500);
  readonly animationDelay = input(0);
  readonly animationEasing = input('ease-in');
  /** Once turned to the back, the card stays there. */
  readonly flipOnceOnly = input(false, { transform: booleanAttribute });
  /** The axis that the card turns about. */
  readonly direction = input<FlipDirection>(FlipDirection.horizontal);
  /**
   * Pixels, for the flipper and both faces. The faces are positioned absolutely and add no height
   * of their own: without this or `heightPercentage` the card takes no room in the page.
   */
  readonly height = input<number>();
  /** Keeps an aspect ratio: the height in percent of the width. */
  readonly heightPercentage = input<number>();

  /**
   * 'active' means that the back is in front.
   */
  readonly flipState = signal<'inactive' | 'active'>('inactive');

  protected readonly turned = computed(() => this.flipState() === 'active');
  /**
   * The back face carries this turn all the time, the flipper only while turned. Then the two add
   * up to 360 degrees and the back can be read; direction 'X' gives `rotateX(180deg)`.
   */
  protected readonly halfTurn = computed(() => `rotate${this.direction()}(180deg)`);
  /**
   * CSS takes the first time as the duration and the second as the delay, so their order matters.
   * The defaults give `transform 500ms 0ms ease-in`.
   */
  protected readonly timing = computed(
    () =>
      `transform ${this.animationDuration()}ms ${this.animationDelay()}ms ${this.animationEasing()}`,
  );

  /**
   * With `flipOnceOnly` the first call turns the card and later ones change nothing.
   */
  toggleFlip(): void {
    if (!this.turned()) {
      this.flipState.set('active');
    } else if (!this.flipOnceOnly()) {
      this.flipState.set('inactive');
    }
  }
}
