/*
 * Draws a list of amounts as a smooth line with a filled area beneath it, and a ring on the last
 * amount or on the one under the finger. The amounts become heights and then a path, each step
 * computed from the one before. Pointer events turn the position into an index, which moves the
 * ring and goes out through `hoverPoint`. Line, ring and pointer share the same `slots`, so they
 * stay in line with each other.
 */
import { Component, computed, ElementRef, inject, input, output, signal } from '@angular/core';
import { smoothLine, toHeights } from './smooth-line';

/** Amounts over time as a line. Under a finger it marks the nearest one and tells its index. */
@Component({
  selector: 'zt-chart',
  host: {
    role: 'img',
    '(pointerdown)': 'follow($event)',
    '(pointermove)': 'follow($event)',
    '(pointerup)': 'leave()',
    '(pointerleave)': 'leave()',
    '(pointercancel)': 'leave()',
  },
  template: `
    @if (heights().length) {
      <svg preserveAspectRatio="none" [attr.viewBox]="'0 0 ' + (slots() - 1) + ' 1'">
        <defs>
          <linearGradient id="zt-chart-area" x2="0" y2="1">
            <stop stop-color="var(--zt-saving-graph-gradient-colour1)" stop-opacity="0.5" />
            <stop offset="1" stop-color="var(--zt-saving-graph-gradient-colour2)" />
          </linearGradient>
        </defs>
        <path class="area" [attr.d]="line() + 'V1H0Z'" />
        <path class="line" vector-effect="non-scaling-stroke" [attr.d]="line()" />
      </svg>
      @if (marked() !== null) {
        <span class="marker" [style.left.%]="markerLeft()"></span>
      }
      <span
        class="ring"
        [class.ring--marked]="marked() !== null"
        [style.left.%]="markerLeft()"
        [style.top.%]="heights()[markedOrLast()] * 100"
      ></span>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      // The page still scrolls when the finger moves up or down.
      touch-action: pan-y;
      user-select: none;
    }

    svg {
      display: block;
      width: 100%;
      height: 100%;
      overflow: visible;
    }

    .area {
      fill: url('#zt-chart-area');
    }

    .line {
      fill: none;
      stroke: var(--zt-saving-graph-line-colour);
      stroke-width: 2px;
    }

    .ring,
    .marker {
      position: absolute;
      pointer-events: none;
      translate: -50% 0;
    }

    .ring {
      box-sizing: border-box;
      width: 12px;
      height: 12px;
      border: 2px solid var(--zt-saving-graph-line-colour);
      border-radius: 50%;
      background: var(--zt-foreground);
      translate: -50% -50%;
    }

    .ring--marked {
      border-width: 3px;
    }

    .marker {
      top: 30%;
      bottom: 0;
      border-left: 1px dashed var(--zt-line-control);
    }
  `,
})
export class ChartComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The oldest comes first. */
  readonly data = input<readonly number[]>([]);
  /** Fewer amounts than that do not reach the end. */
  readonly rangeLength = input(26);

  /** The index of the amount under the finger, or null when it has gone. */
  readonly hoverPoint = output<number | null>();

  /**
   * The number of places from left to right. There is one gap fewer than places, hence the `- 1`
   * wherever a width is worked out. More amounts than the range widen it instead of being cut off.
   */
  protected readonly slots = computed(() => Math.max(this.rangeLength(), this.data().length));
  /**
   * Fractions measured from the top, as the ring uses them: 0 is the upper edge and 1 the lower.
   */
  protected readonly heights = computed(() => toHeights(this.data()));
  protected readonly line = computed(() => smoothLine(this.heights()));
  protected readonly marked = signal<number | null>(null);
  /**
   * Infinity stands for no mark, so the minimum is then the last index. The same minimum pulls a
   * mark back to the last amount if the data has become shorter meanwhile.
   */
  protected readonly markedOrLast = computed(() =>
    Math.min(this.marked() ?? Infinity, this.data().length - 1),
  );
  /**
   * In percent of the width. With 26 places and 10 amounts the last index is 9, so the ring rests
   * at 9 / 25, which is 36%.
   */
  protected readonly markerLeft = computed(() => (this.markedOrLast() / (this.slots() - 1)) * 100);

  protected follow({ clientX }: PointerEvent): void {
    const { left, width } = this.element.getBoundingClientRect();
    // Rounds to the nearest place. On a chart 300 pixels wide with 26 places, a finger 100 pixels
    // from the left gives 8.33 and so index 8.
    const index = Math.round(((clientX - left) / width) * (this.slots() - 1));
    // Places beyond the last amount have nothing to mark. With 10 amounts, a finger at 200 of 300
    // pixels gives 17 and so null.
    this.mark(index >= 0 && index < this.data().length ? index : null);
  }

  protected leave(): void {
    this.mark(null);
  }

  /**
   * Tells the parent about changes only. Small moves around the same amount stay silent, and so
   * does a `pointerleave` that follows a `pointerup`.
   */
  private mark(index: number | null): void {
    if (index !== this.marked()) {
      this.marked.set(index);
      this.hoverPoint.emit(index);
    }
  }
}
