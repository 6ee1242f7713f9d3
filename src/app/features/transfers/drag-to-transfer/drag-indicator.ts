/*
 * Shows a coin at a point of the window, moves it along and, after a delay, flips through its
 * images as a spin. The outer element carries the position and the inner one the fade, so each has
 * its own transition. One instance serves many drags: start, updates, end, and destroy when it is
 * no longer needed.
 */
import type { Point } from './pointer';

const size = 80;
const frameCount = 10;
/** Milliseconds. */
const fadeTime = 300;
const spinDelay = 1200;
const frameTime = 50;

/** A coin that follows the finger and begins to spin when it is held for long. */
export class DragIndicator {
  private readonly element = document.createElement('div');
  private readonly coin = document.createElement('div');
  private readonly frames: HTMLImageElement[] = [];
  private spin: ReturnType<typeof setInterval> | undefined;

  constructor() {
    this.element.className = 'drag-indicator';
    // Shifted by half its size, 40 pixels, so that the translate in update() puts its centre on
    // the point. Without pointer events it is also left out when the page looks up what lies under
    // the finger.
    Object.assign(this.element.style, {
      position: 'fixed',
      zIndex: '9999',
      inset: `${-size / 2}px auto auto ${-size / 2}px`,
      width: `${size}px`,
      height: `${size}px`,
      pointerEvents: 'none',
    });
    Object.assign(this.coin.style, { transition: `all ${fadeTime}ms`, height: '100%' });
    this.element.append(this.coin);
    this.show(false);
  }

  start(position: Point): void {
    this.load();
    document.body.append(this.element);
    // Without this, the coin of a second drag would glide over from where the first one ended.
    this.element.style.transition = 'none';
    this.update(position);
    // From here on it follows; the position before was a jump.
    this.element.getBoundingClientRect();
    // Measuring the element made the browser apply the position while there was no transition.
    // Otherwise both style changes would be taken together, and the jump animated.
    this.element.style.transition = `translate ${fadeTime}ms cubic-bezier(0.2, 0.9, 0.3, 1.1)`;
    this.show(true);
    // The id of a former interval is about to be overwritten, and could not be cleared after that.
    this.stopSpinning();
    if (!matchMedia('(prefers-reduced-motion: reduce)').matches) {
      // Lies in the future, so Math.max holds frame 0 at first. At 1450 ms after the start, 250 ms
      // have passed since then, which is step 5. Steps come from the clock, so late ticks don't
      // slow the spin.
      const begin = Date.now() + spinDelay;
      this.spin = setInterval(
        () => this.showFrame(Math.max(0, Math.floor((Date.now() - begin) / frameTime))),
        frameTime,
      );
    }
  }

  update({ x, y }: Point): void {
    this.element.style.translate = `${x}px ${y}px`;
  }

  /**
   * Leaves the element in the document so that the coin can fade out; the next start() appends the
   * same one again.
   */
  end(): void {
    this.show(false);
    this.stopSpinning();
  }

  destroy(): void {
    this.stopSpinning();
    this.element.remove();
  }

  private show(shown: boolean): void {
    Object.assign(this.coin.style, {
      opacity: shown ? '1' : '0',
      scale: shown ? '1' : '0.3',
      rotate: `1 1 1 ${shown ? 360 : 180}deg`,
    });
  }

  private load(): void {
    if (this.frames.length > 0) {
      return;
    }
    for (let number = 1; number <= frameCount; number++) {
      const frame = new Image(size, size);
      frame.src = `/assets/images/dark/coin/circle-${number}.svg`;
      frame.alt = '';
      frame.style.position = 'absolute';
      this.frames.push(frame);
    }
    this.coin.append(...this.frames);
    this.showFrame(0);
  }

  /** There and back again: the coin narrows to its edge and widens to its other side. */
  private showFrame(step: number): void {
    // Ten frames make a round of 18 steps, since both end frames show once: step 9 shows frame 9,
    // step 10 frame 8, step 17 frame 1 and step 18 frame 0 again.
    const place = step % (2 * frameCount - 2);
    const shown = place < frameCount ? place : 2 * frameCount - 2 - place;
    this.frames.forEach((frame, index) => {
      frame.style.visibility = index === shown ? 'visible' : 'hidden';
    });
  }

  private stopSpinning(): void {
    clearInterval(this.spin);
  }
}
