import { DOCUMENT, inject, Service } from '@angular/core';

/** Milliseconds for which a second tap may be part of the first. */
const longestMs = 1500;
/** Pixels between two taps on one spot. */
const spot = 24;

/**
 * People tap twice when nothing seems to happen. While an overlay is on its way, the second tap on the
 * same spot does nothing: it would open the overlay again, or close it as a tap beside it.
 */
@Service()
export class SecondTapService {
  private expectedUntil = 0;
  private last?: MouseEvent;

  constructor() {
    inject(DOCUMENT).addEventListener('click', (tap) => this.judge(tap), { capture: true });
  }

  expectOverlay(): void {
    this.expectedUntil = Date.now() + longestMs;
  }

  overlayStands(): void {
    this.expectedUntil = 0;
  }

  private judge(tap: MouseEvent): void {
    const { last } = this;
    this.last = tap;
    if (
      last &&
      tap.isTrusted &&
      Date.now() < this.expectedUntil &&
      tap.timeStamp - last.timeStamp < longestMs &&
      Math.hypot(tap.clientX - last.clientX, tap.clientY - last.clientY) < spot
    ) {
      tap.preventDefault();
      tap.stopImmediatePropagation();
    }
  }
}
