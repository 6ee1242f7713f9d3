import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import type { Action, ActionCreator, Creator } from '@ngrx/store';
import { filter, take, takeUntil, timer } from 'rxjs';
import { DefaultErrorDialog } from '../errors/default-texts';
import { DialogService } from '../overlays/dialog.service';
import { topOverlay } from '../overlays/top-overlay';
import { AuthActions } from '../store/auth.actions';
import { injectOutcome } from '../store/outcome';
import { LoadingManagerService } from './loading-manager.service';
import { RoutingService } from './routing.service';

/** It belongs to whoever waits. */
const waitingLayer = '.zt-in-app-loader-wrapper';
/** Milliseconds between two looks at whether the customer is at rest. */
const lookAgain = 500;

/**
 * For whoever waits before opening a page, sheet or dialog: by then the customer may be busy with something else, and
 * the page that they tapped on may still be alive.
 *
 *     const isStillHere = this.whereabouts.note();
 *     const { type } = await this.outcomeOf(…);
 *     if (isStillHere()) {
 *       void this.routingService.navigateForward(PageKey.…);
 *     }
 */
@Service()
export class WhereaboutsService {
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly loadingManager = inject(LoadingManagerService);
  private readonly actions$ = inject(Actions);
  private readonly outcomeOf = injectOutcome();

  /** Call it at the tap. What it gives tells whether the customer has gone nowhere since, and opened nothing. */
  note(): () => boolean {
    const { moves } = this.routingService;
    const overlay = topOverlay();
    return () => {
      const overlayNow = topOverlay();
      const isFree = !overlayNow || overlayNow === overlay || overlayNow.matches(waitingLayer);
      return this.routingService.moves === moves && !this.loadingManager.isWaiting && isFree;
    };
  }

  /**
   * For a page that saves something: true when that is done and the customer still there. They hear of a failure wherever
   * they are.
   */
  async carryOut(
    action: Action,
    success: ActionCreator<string, Creator>,
    failure: ActionCreator<string, Creator>,
    message: string,
  ): Promise<boolean> {
    const isStillHere = this.note();
    const { type }: { type?: string } = await this.outcomeOf(action, success, failure);
    if (type === failure.type) {
      void this.tellFailure(isStillHere(), message);
      return false;
    }
    return isStillHere();
  }

  /** Whoever has gone on hears, once they are at rest, what it was that failed: "We couldn't …". */
  async tellFailure(isHere: boolean, message: string): Promise<void> {
    if (isHere) {
      await this.dialogService.show(DefaultErrorDialog);
    } else {
      await this.atRest();
      await this.dialogService.show({ ...DefaultErrorDialog, message });
    }
  }

  /**
   * For what the customer must hear although they have gone on: resolves once they are at a tab with nothing over it.
   * After a log-out it never does.
   */
  atRest(): Promise<void> {
    return new Promise((resolve) => {
      timer(0, lookAgain)
        .pipe(
          filter(() => this.routingService.isAtTab() && !topOverlay()),
          take(1),
          takeUntil(this.actions$.pipe(ofType(AuthActions.logout))),
        )
        .subscribe(() => resolve());
    });
  }
}
