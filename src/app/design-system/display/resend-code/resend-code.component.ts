/*
 * Shows one of three things below a description: a note that a code is being sent, the seconds
 * until the next one, or the link that asks for it. The page drives this through two observables,
 * of which `sending$` wins over `sent$` in the template. A true from `sent$` starts a countdown
 * that feeds `secondsLeft` and ends with `countdownOnFinish`. The component does not go back to
 * the link by itself: it waits for false from `sent$`.
 */
import {
  booleanAttribute,
  Component,
  input,
  output,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { filter, map, Observable, of, startWith, switchMap, takeWhile, tap, timer } from 'rxjs';
import { OtpValidityText } from '../../../core/model/login';

/**
 * Stands under the field of a one-time code: how long the code holds, a link that asks for a new
 * one, then the wait until the next. The page sends the code, and sets `sent$` back to false on
 * `countdownOnFinish`, which brings the link back.
 */
@Component({
  selector: 'zt-resend-code',
  encapsulation: ViewEncapsulation.None,
  template: `
    <div class="zt-resend-code">
      <p
        class="zt-resend-code__description"
        zt-automation-id="resend-code-description"
        [class.zt-resend-code__description--invisible]="sending()"
      >
        {{ description() }}
      </p>
      @if (isSendButtonVisible()) {
        @if (sending()) {
          <p class="zt-resend-code__resending-code--sending">
            Sending new code
            <span class="zt-resend-code__ellipsis" aria-hidden="true">...</span>
          </p>
        } @else if (sent()) {
          <p class="zt-resend-code__resending-code--waiting">
            <span aria-hidden="true" zt-automation-id="resend-code-resending-code-waiting-visible">
              You can send a new code in
              <span zt-automation-id="resend-code-resending-code-countdown-text">
                {{ secondsLeft() }}
              </span>
              secs.
            </span>
            <span
              class="sr-only"
              aria-live="polite"
              zt-automation-id="resend-code-resending-code-waiting-hidden"
            >
              You can send a new code in {{ maxTimeout() }} secs.
            </span>
          </p>
        } @else {
          <button
            type="button"
            class="zt-resend-code__resend-link"
            (click)="sendButtonOnClick.emit($event)"
          >
            {{ sendButtonText() }}
          </button>
        }
      }
    </div>
  `,
  styles: `
    .zt-resend-code {
      margin-top: 16px;
    }
    .zt-resend-code__description {
      color: var(--zt-text-secondary);
    }
    .zt-resend-code__description--invisible {
      visibility: hidden;
    }
    .zt-resend-code__resend-link,
    .zt-resend-code__resending-code--sending,
    .zt-resend-code__resending-code--waiting {
      display: block;
      min-height: 44px;
      padding: 10px 0;
    }
    .zt-resend-code__resend-link {
      border: 0;
      background: none;
      color: var(--zt-link);
      font: 600 1rem/1.5 var(--zt-font-family);
      text-align: start;
      &:active {
        opacity: 0.6;
      }
    }
    .zt-resend-code__resending-code--sending {
      font-weight: 500;
    }
    .zt-resend-code__resending-code--waiting {
      font-variant-numeric: tabular-nums;
    }
    .zt-resend-code__ellipsis {
      display: inline-block;
      width: 1em;
      overflow: hidden;
      white-space: nowrap;
      vertical-align: bottom;
      animation: zt-resend-code-ellipsis 0.8s steps(4, end) infinite;
      @media (prefers-reduced-motion: reduce) {
        animation: none;
      }
    }
    @keyframes zt-resend-code-ellipsis {
      from {
        width: 0;
      }
    }
  `,
})
export class ResendCodeComponent {
  readonly description = input<string>(OtpValidityText.validForFive);
  readonly isSendButtonVisible = input(false, { transform: booleanAttribute });
  readonly sendButtonText = input('Send a new code');
  /** Seconds until the next code may be asked for. */
  readonly maxTimeout = input(30);
  /**
   * While it is true the description turns invisible but keeps its space, so nothing below it
   * jumps.
   */
  readonly sending$ = input<Observable<boolean>>();
  readonly sent$ = input<Observable<boolean>>();

  /**
   * Passes the click on and changes nothing here; the new state has to come in through the
   * observables.
   */
  readonly sendButtonOnClick = output<Event>();
  /**
   * Fires when a countdown reaches zero, once for that countdown.
   */
  readonly countdownOnFinish = output<void>();

  /**
   * The input holds an observable, so `switchMap` leaves the old one when the page passes another.
   * Without one it stands at false, as it does before the first value.
   */
  protected readonly sending = toSignal(
    toObservable(this.sending$).pipe(switchMap((sending$) => sending$ ?? of(false))),
    { initialValue: false },
  );
  protected readonly sent = signal(false);
  /**
   * For the eye only: the text for screen readers names the fixed `maxTimeout`, so the polite live
   * region does not speak up with each second.
   */
  protected readonly secondsLeft = signal(0);

  constructor() {
    // The order matters. `tap` stands before `filter`, so that a false reaches `sent` as well and
    // brings the link back. The second `switchMap` drops a running countdown when another true
    // arrives, and starts again from the full time. `takeUntilDestroyed` comes last so that it
    // ends the inner timer too. Visibility and `maxTimeout` are read at that moment; a later
    // change starts no countdown and does not alter a running one.
    toObservable(this.sent$)
      .pipe(
        switchMap((sent$) => sent$ ?? of(false)),
        tap((sent) => this.sent.set(sent)),
        // A countdown runs on when the page takes its state back.
        filter((sent) => sent && this.isSendButtonVisible()),
        switchMap(() => countdown(this.maxTimeout())),
        takeUntilDestroyed(),
      )
      .subscribe((secondsLeft) => {
        this.secondsLeft.set(secondsLeft);
        // Zero is the last value of a countdown. With a `maxTimeout` of 0 it comes at once.
        if (secondsLeft === 0) {
          this.countdownOnFinish.emit();
        }
      });
  }
}

/** Counts from a deadline: timers rest while the app is in the background. */
function countdown(seconds: number): Observable<number> {
  // Fixed when the countdown starts; what is left is measured against the clock, not counted in
  // ticks.
  const deadline = Date.now() + seconds * 1000;
  // `startWith` shows the full number at once instead of a second later; its 0 is ignored, like
  // the timer's own count. Rounding absorbs a tick that comes slightly late: 28.98 seconds left
  // still show as 29. After a wake-up past the deadline, `Math.max` turns a negative rest into 0.
  // The `true` lets that 0 through before the stream completes; without it nobody would learn of
  // the end.
  return timer(1000, 1000).pipe(
    startWith(0),
    map(() => Math.max(0, Math.round((deadline - Date.now()) / 1000))),
    takeWhile((secondsLeft) => secondsLeft > 0, true),
  );
}
