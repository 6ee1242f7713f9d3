import { DOCUMENT, inject, Service } from '@angular/core';

/** Milliseconds for which a second tap may be part of the first. */
const longestMs = 1500;
/** Nobody reads so soon what has opened, or what lay beneath: a tap that follows this quickly was not meant for it. */
const quickMs = 400;
/** Pixels between two taps on one spot. */
const spot = 24;

/** Not the event itself, which would keep its page, and all that this shows, in memory. */
type Tap = Pick<MouseEvent, 'clientX' | 'clientY' | 'timeStamp'>;

/**
 * People tap twice when nothing seems to happen. While an overlay is on its way, the second tap on the
 * same spot does nothing: it would open the overlay again, or close it as a tap beside it. Nor does a quick
 * second tap press what the first one has opened, or uncovered by closing an overlay.
 */
@Service()
export class SecondTapService {
  private expectedUntil = 0;
  private last?: Tap;
  /** After it, something else lies under the finger. */
  private changing?: Tap;

  constructor() {
    inject(DOCUMENT).addEventListener('click', (tap) => this.judge(tap), { capture: true });
  }

  expectOverlay(): void {
    this.expectedUntil = Date.now() + longestMs;
  }

  overlayStands(): void {
    this.expectedUntil = 0;
    this.changing = this.last;
  }

  overlayCloses(): void {
    this.changing = this.last;
  }

  private judge(tap: MouseEvent): void {
    const { last } = this;
    const { clientX, clientY, timeStamp } = tap;
    this.last = { clientX, clientY, timeStamp };
    const patience =
      Date.now() < this.expectedUntil ? longestMs : last === this.changing ? quickMs : 0;
    if (
      last &&
      tap.isTrusted &&
      timeStamp - last.timeStamp < patience &&
      Math.hypot(clientX - last.clientX, clientY - last.clientY) < spot
    ) {
      tap.preventDefault();
      tap.stopImmediatePropagation();
    }
  }
}
