/*
 * Finds the target and the transfer of the given account in the store, derives the tile from them
 * and carries out what the customer picks. Goal, transfer and settings are chained computed
 * signals, so a change of account or store updates the tile without further calls. A target that
 * is reached but not yet celebrated also starts the confetti, and its end can lead to an offer to
 * cancel the transfer. Changes to the target go through SavingsTargetService, and deleting or
 * cancelling is confirmed in a dialog first.
 */
import { Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { distinct, filter } from 'rxjs';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { UiActions } from '../../../core/store/ui.slice';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { selectScheduledTransfers } from '../../../data/insights/insights.selectors';
import { type SavingsGoal, ScheduledTransferFlow } from '../../../data/savings-goals/savings-goal';
import { savingsGoalHelper } from '../../../data/savings-goals/savings-goal-helper';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import { LottieAnimationFile } from '../../../design-system/foundation/assets/lottie-animation-file';
import { SavingsGoalTileComponent } from './savings-goal-tile.component';
import { SavingsTargetService } from './savings-target.service';

/**
 * Shared by both dialogs that offer to cancel a transfer. The answers are compared with these
 * exact texts, so a new wording must also go into the comparisons.
 */
const transferButtons = ['Cancel transfer', 'Keep transfer'] as const;

/** The savings target of an account, with all that can be done with it. Without one there is nothing. */
@Component({
  selector: 'mb-savings-target',
  imports: [AnimationComponent, SavingsGoalTileComponent],
  template: `
    @if (settings(); as settings) {
      <zt-savings-goal-tile
        [savingsGoalTileConfig]="settings"
        [showBarAnimation]="justReached()"
        [showLinkToScheduledTransfer]="hasTransfers"
        (tileClick)="open()"
        (transferFrequencyClicked)="openTransfer()"
      />
    }
    @if (justReached()) {
      <zt-animation
        shouldHideAfterComplete
        startOn="didEnter"
        [file]="confetti"
        (animationComplete)="celebrated()"
      />
    }
  `,
  styles: `
    :host {
      display: block;
    }

    zt-savings-goal-tile {
      display: block;
      margin-bottom: var(--zt-space-4);
    }

    zt-animation {
      position: fixed;
      z-index: 1;
      inset: 0;
      pointer-events: none;
    }
  `,
})
export class SavingsTargetComponent {
  private readonly store = inject(Store);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly savingsTarget = inject(SavingsTargetService);

  readonly account = input.required<Account>();

  protected readonly hasTransfers = inject(FeatureFlagService).isFeatureEnabled(
    'savingsGoalsScheduledTransfers',
  );
  protected readonly confetti = LottieAnimationFile.Confetti;
  /** Since the account was opened: the confetti falls on, also under a payment. */
  private readonly isStillHere = this.whereabouts.note();

  private readonly goals = this.store.selectSignal(accountsFeature.selectSavingsGoals);
  private readonly scheduledTransfers = this.store.selectSignal(selectScheduledTransfers);
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  /**
   * Undefined when the account has no target; the computed values below have to cope with that.
   */
  private readonly goal = computed(() =>
    this.goals().find(({ accountId }) => accountId === this.account().id),
  );
  private readonly transfer = computed(() =>
    savingsGoalHelper.findTransfer(this.goal(), this.account(), this.scheduledTransfers()),
  );
  protected readonly settings = computed(() =>
    savingsGoalHelper.getSavingGoalTileSetting(this.goal(), this.account(), this.transfer()),
  );
  /**
   * Turns false once the goal's id is in the stored list, which takes the confetti out of the
   * template. A list that was never stored counts as empty, so the first reached target qualifies.
   */
  protected readonly justReached = computed(() => {
    const goal = this.goal();
    const celebrated = this.storage().savingsGoalAnimationDisplayed ?? [];
    return (
      !!goal &&
      savingsGoalHelper.isReached(goal, this.account()) &&
      !celebrated.includes(goal.goalId)
    );
  });
  /**
   * Holds an id only when the scheduled transfers are loaded and the goal's own is not among them.
   * Until they are loaded the result is null, so a transfer that is merely not known yet isn't
   * taken for an ended one.
   */
  private readonly missingTransferId = computed(() =>
    this.scheduledTransfers() && !this.transfer() ? this.goal()?.transferId : null,
  );

  constructor() {
    // Must run in the constructor, since toObservable and takeUntilDestroyed need an injection
    // context here. An id that comes, goes and comes back is handled once in the life of this
    // component.
    toObservable(this.missingTransferId)
      .pipe(
        filter((id) => !!id),
        distinct(), // The bank may keep an id that was taken off.
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.savingsTarget.forgetEndedTransfer(this.goal()!));
  }

  /**
   * The tile calls this without an argument for the current goal. The dialogs pass their own goal
   * when they reopen the sheet, so the customer returns to the target they were asked about.
   */
  protected open(goal = this.goal()!): void {
    const option = (text: string, handler: () => void) => ({ text, value: text, handler });
    // Goes by the id on the goal, not by the transfer found. With an id the sheet offers to
    // cancel; without one it offers to set up a transfer, unless the target is already reached.
    const isFed = !!goal.transferId;
    const transferOptions = isFed
      ? [option('Cancel scheduled transfer', () => void this.confirmCancelTransfer(goal))]
      : savingsGoalHelper.isReached(goal, this.account())
        ? []
        : [option('Set up scheduled transfer', () => this.setUpTransfer(goal))];
    void this.actionSheetService.create({
      actionSheetId: 'savings-goal-options',
      title: 'Your target',
      hideTitle: true,
      items: [
        ...(this.hasTransfers ? transferOptions : []),
        option('Edit your target', () => this.savingsTarget.start(goal, true)),
        option('Delete your target', () => void this.confirmDelete(goal)),
      ],
    });
  }

  protected openTransfer(): void {
    // Selects the transfer in the store before navigating, because the navigation call doesn't say
    // which one to show.
    this.store.dispatch(InsightsActions.selectedScheduled({ payload: this.transfer()! }));
    void this.routingService.navigateForward(PageKey.InsightsScheduledPaymentDetails);
  }

  protected async celebrated(): Promise<void> {
    const goal = this.goal();
    // The goal is read when the animation ends and may be gone by then. The constant then keeps
    // the same goal across the waits below, even if the account input changes.
    if (!goal) {
      return;
    }
    // Comes before the question, so recording the celebration doesn't depend on the answer or on
    // the wait for it.
    this.store.dispatch(UiActions.manageSavingsGoalsAchievedState({ payload: goal.goalId }));
    if (goal.transferId && this.hasTransfers) {
      // Continues at once if the customer is still where the component was created; otherwise the
      // dialog waits for atRest() to resolve.
      await (this.isStillHere() || this.whereabouts.atRest());
      const answer = await this.ask(transferButtons, {
        type: 'error',
        title: 'Want to cancel your scheduled payment?',
        message: 'You nailed it and reached your savings target!',
      });
      // Any other answer, null included, leaves the transfer as it is.
      if (answer === 'Cancel transfer') {
        this.savingsTarget.cancelTransfer(goal);
      }
    }
  }

  private setUpTransfer(goal: SavingsGoal): void {
    // The next page takes amount, date and account from the store, so the goal is selected before
    // the navigation. That state carries no edit flag, so the page falls back to its heading for a
    // new target.
    this.savingsTarget.select(goal);
    void this.routingService.navigateForward(PageKey.AccountSavingsGoalCreatePage, {
      routeOptions: { state: { flow: ScheduledTransferFlow.SetupTransfer } },
    });
  }

  private async confirmDelete(goal: SavingsGoal): Promise<void> {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.savingsGoal,
      'Update savings target',
      'Delete',
    );
    // Decided once and used for both the dialog and the deletion, so the warning about the
    // scheduled payment appears exactly when the transfer is to be deleted too.
    const withTransfer = !!goal.transferId && this.hasTransfers;
    const answer = await this.ask(
      ['Yes, delete', 'No, keep'],
      withTransfer
        ? {
            type: 'error',
            title: 'Do you want to delete your savings target?',
            message: 'This will also delete your scheduled payment',
          }
        : { type: 'none', title: 'Are you sure you want to delete your target?' },
    );
    // "No, keep" brings the options sheet back, while a null answer ends here without reopening
    // it.
    if (answer === 'Yes, delete') {
      this.savingsTarget.deleteSavingsGoal(goal, withTransfer);
    } else if (answer) {
      this.open(goal);
    }
  }

  private async confirmCancelTransfer(goal: SavingsGoal): Promise<void> {
    const answer = await this.ask(transferButtons, {
      type: 'error',
      title: 'Are you sure you want to cancel this scheduled transfer?',
    });
    if (answer === 'Cancel transfer') {
      this.savingsTarget.cancelTransfer(goal);
    } else if (answer) {
      // "Keep transfer" returns to the options sheet; a null answer changes nothing and opens
      // nothing.
      this.open(goal);
    }
  }

  /**
   * Takes the confirming label first and the declining one second, which becomes the secondary
   * button. The buttons have only a text, and callers compare the answer with that text.
   */
  private ask([yes, no]: readonly string[], dialog: DialogData): Promise<string | null> {
    return this.dialogService.query({
      ...dialog,
      buttonsStacked: true,
      buttons: [{ text: yes }, { text: no, secondary: true }],
    });
  }
}
