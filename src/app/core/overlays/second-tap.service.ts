import { DOCUMENT, inject, Service } from '@angular/core';

/** Milliseconds for which a second tap may be part of the first. */
const longestMs = 1500;
/** Nobody reads what has opened so soon: a tap that follows this quickly was not meant for it. */
const quickMs = 400;
/** Pixels between two taps on one spot. */
const spot = 24;

/** Not the event itself, which would keep its page, and all that this shows, in memory. */
type Tap = Pick<MouseEvent, 'clientX' | 'clientY' | 'timeStamp'>;

/**
 * People tap twice when nothing seems to happen. While an overlay is on its way, the second tap on the
 * same spot does nothing: it would open the overlay again, or close it as a tap beside it.
 */
@Service()
export class SecondTapService {
  private expectedUntil = 0;
  private last?: Tap;
  private opening?: Tap;

  constructor() {
    inject(DOCUMENT).addEventListener('click', (tap) => this.judge(tap), { capture: true });
  }

  expectOverlay(): void {
    this.expectedUntil = Date.now() + longestMs;
  }

  overlayStands(): void {
    this.expectedUntil = 0;
    this.opening = this.last;
  }

  private judge(tap: MouseEvent): void {
    const { last } = this;
    const { clientX, clientY, timeStamp } = tap;
    this.last = { clientX, clientY, timeStamp };
    const patience =
      Date.now() < this.expectedUntil ? longestMs : last === this.opening ? quickMs : 0;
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
