/*
 * Puts the yes-or-no question for one spotted bill and, once answered, swaps it for a short status
 * line with an undo link. It stores no answer itself: a click goes out through answered, and the
 * view changes when the parent passes a bill with a new track value. Its own state is autoplay,
 * which separates an answer just given from one that was already there when the bill came into
 * view.
 */
import {
  Component,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Theme } from '../../../core/model/widgets';
import type { SpottedBill } from '../../../data/bills/bill';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import { LottieAnimationFile } from '../../../design-system/foundation/assets/lottie-animation-file';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { AppThemeService } from '../../../design-system/foundation/theme/app-theme.service';

/** Asks whether a spotted bill is to be tracked, and shows the answer. */
@Component({
  selector: 'mb-spotted-bill-tracker',
  imports: [AnimationComponent, ButtonComponent],
  template: `
    <fieldset>
      <legend class="h4">Track this bill?</legend>
      @if (isOpen()) {
        <div class="answers">
          <zt-button isSecondary (buttonClick)="answer(false)">No</zt-button>
          <zt-button isSecondary (buttonClick)="answer(true)">Yes</zt-button>
        </div>
      } @else {
        <p role="status">
          <zt-animation
            [class.down]="!bill().track"
            [file]="thumb()"
            [loop]="false"
            [autoplay]="autoplay()"
          />
          {{ bill().track ? 'Bill tracked' : 'Bill not tracked' }}
          <span aria-hidden="true">•</span>
          <zt-button isLink noPadding [isBlock]="false" (buttonClick)="answered.emit(null)">
            Undo
          </zt-button>
        </p>
      }
      <p class="font-secondary">You can edit this bill later</p>
    </fieldset>
  `,
  styles: `
    fieldset {
      margin: 0;
      padding: 0;
      border: 0;
      text-align: center;
    }

    legend {
      width: 100%;
      margin-bottom: var(--zt-space-3);
    }

    .answers {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--zt-space-3);
    }

    p {
      display: flex;
      gap: var(--zt-space-2);
      align-items: center;
      justify-content: center;
      min-height: 56px;
    }

    .font-secondary {
      min-height: 0;
      margin-top: var(--zt-space-3);
    }

    zt-animation {
      width: 40px;
      height: 40px;
    }

    .down {
      transform: rotate(180deg) scaleX(-1);
    }
  `,
})
export class SpottedBillTrackerComponent {
  /**
   * With requireSync, toSignal throws unless currentTheme$ emits at once on subscription; in
   * return theme() has a value from the first render and needs no undefined case.
   */
  private readonly theme = toSignal(inject(AppThemeService).currentTheme$, { requireSync: true });

  /**
   * Has to come back with the new track after answered fires, or the buttons stay as they are.
   */
  readonly bill = input.required<SpottedBill>();

  /** Null takes the answer back. */
  readonly answered = output<boolean | null>();

  /** The thumb moves for a new answer only. */
  protected readonly autoplay = signal(false);
  /**
   * Null and undefined both leave the question open. False is an answer like true, so a plain
   * truthiness test would reopen the question after a "No".
   */
  protected readonly isOpen = computed(() => typeof this.bill().track !== 'boolean');
  /**
   * One thumb file serves both answers: for a "No" the template adds the class "down", which turns
   * the picture over.
   */
  protected readonly thumb = computed(() =>
    this.theme() === Theme.light ? LottieAnimationFile.ThumbsLight : LottieAnimationFile.ThumbsDark,
  );
  /**
   * The parent passes a new bill object after each answer, but the id stays the same, and a
   * computed signal with an equal value doesn't notify. The effect below therefore runs for
   * another bill, not for an answer to this one.
   */
  private readonly billId = computed(() => this.bill().spottedBillId);

  constructor() {
    // Without this, a bill answered earlier would play its thumb again when the customer pages
    // back to it.
    effect(() => {
      this.billId();
      untracked(() => this.autoplay.set(false));
    });
  }

  protected answer(isTracked: boolean): void {
    // Set before the emit, so that autoplay is true by the time the changed bill brings
    // zt-animation into the view.
    this.autoplay.set(true);
    this.answered.emit(isTracked);
  }
}
