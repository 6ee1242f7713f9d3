import { DOCUMENT, inject, Service } from '@angular/core';

/** Milliseconds that something may take until it stands. */
const longestMs = 1500;
/** Nobody reads so soon what has come to lie under the finger. */
const quickMs = 400;
/** Between the first tap and the second, where the answer was there at once. */
const betweenMs = 750;
/** Pixels between two taps on one spot. */
const spot = 24;

/** Not the event itself, which would keep its page, and all that this shows, in memory. */
interface Tap {
  x: number;
  y: number;
  /** When it was made; a busy phone hears of it later. */
  at: number;
  heardAt: number;
}

/**
 * People tap twice when nothing seems to happen. Until a new page or overlay stands, or a closing one has gone, and
 * for a moment after it, another tap on the spot of the last one was not meant for what lies there now: it presses
 * nothing.
 */
@Service()
export class SecondTapService {
  private last?: Tap;
  /** After it, something else lies under the finger. */
  private answered?: Tap;
  private heldUntil = 0;

  constructor() {
    const document = inject(DOCUMENT);
    document.addEventListener('click', (tap) => this.judge(tap), { capture: true });
    // Whoever goes back knows what is there, and may want to go back further.
    const known = new WeakSet();
    const enter = ({ target }: Event) => {
      if (target && !known.has(target)) {
        known.add(target);
        this.expectChange();
        this.stands();
      }
    };
    document.addEventListener('ionViewDidEnter', enter, { capture: true });
  }

  /** An overlay is about to open. */
  expectChange(): void {
    this.answered = this.last;
    this.heldUntil = performance.now() + longestMs;
  }

  /** An overlay closes. If no tap did it, the next one is meant for what lies beneath. */
  closes(): void {
    this.expectChange();
    if (this.last && performance.now() - this.last.heardAt > betweenMs) {
      this.answered = undefined;
    }
  }

  /** What was expected has happened. */
  stands(): void {
    this.heldUntil = Math.max(performance.now() + quickMs, (this.answered?.at ?? 0) + betweenMs);
  }

  private judge(event: MouseEvent): void {
    if (!event.isTrusted || event.detail === 0) {
      return; // from a script, a key or a screen reader
    }
    const { last } = this;
    const { clientX: x, clientY: y, timeStamp: at } = event;
    const tap: Tap = { x, y, at, heardAt: performance.now() };
    if (
      last &&
      last === this.answered &&
      tap.at < this.heldUntil &&
      Math.hypot(tap.x - last.x, tap.y - last.y) < spot
    ) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else {
      this.last = tap;
    }
  }
}
