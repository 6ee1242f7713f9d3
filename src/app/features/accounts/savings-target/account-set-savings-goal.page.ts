/*
 * Turns the stored amount, the target date and the available balance into one tile per deposit
 * rhythm, and acts on the chosen one according to the flow from the navigation state. Without a
 * flow the target is created or edited through SavingsTargetService. With one, the choice prefills
 * a new or an existing transfer through SavingsGoalActionService and the customer moves on to the
 * transfer pages. Amount and date must be in the store, or no tiles appear.
 */
import { Component, computed, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { SavingsGoalFrequency } from '../../../core/model/dates';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { selectScheduledTransfers } from '../../../data/insights/insights.selectors';
import { ScheduledTransferFlow } from '../../../data/savings-goals/savings-goal';
import { SavingsGoalActionService } from '../../../data/savings-goals/savings-goal-action.service';
import { savingsGoalHelper } from '../../../data/savings-goals/savings-goal-helper';
import {
  RadioTileGroupComponent,
  type RadioTileOption,
} from '../../../design-system/display/radio-tile-group/radio-tile-group.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SavingsTargetService } from './savings-target.service';

/**
 * The order here is the order of the tiles. The period completes the deposit sentence, as in "a
 * fortnight".
 */
const periods = [
  { value: SavingsGoalFrequency.WEEKLY, label: 'Weekly', period: 'week' },
  { value: SavingsGoalFrequency.FORTNIGHTLY, label: 'Fortnightly', period: 'fortnight' },
  { value: SavingsGoalFrequency.MONTHLY, label: 'Monthly', period: 'month' },
];
/**
 * Kept apart from the periods because no deposit is calculated for it and it is left out when a
 * transfer is involved.
 */
const unknown: RadioTileOption = {
  value: SavingsGoalFrequency.UNKNOWN,
  label: "Don't know yet",
  labelSubtext: "That's OK. Deposit whenever",
};

/** How often the customer pays into the target: the last step, or the first of its recurring transfer. */
@Component({
  selector: 'page-account-set-savings-goal',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, RadioTileGroupComponent],
  template: `
    <zt-action-page
      [heading]="isEditGoal ? 'Edit your target' : 'Set your target'"
      [actionText]="flow ? 'Next' : 'Set target'"
      [controlGroup]="form"
      (action)="save()"
    >
      <p zt-intro-text zt-automation-id="account-savings-goal-create-copy">
        @if (flow) {
          How often do you want to schedule your recurring transfer?
        } @else {
          How often are you planning to deposit? We'll give you an idea about how much to put away
          each week, fortnight or month.
        }
      </p>
      <zt-radio-tile-group
        id="frequencies"
        label="How often"
        [showLabel]="false"
        [additionalErrorMessages]="{ required: 'Select how often' }"
        [controlGroup]="form"
        [options]="options()"
        [selectDefaultValue]="false"
      />
    </zt-action-page>
  `,
})
export class AccountSetSavingsGoalPage {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly savingsGoalActionService = inject(SavingsGoalActionService);
  private readonly savingsTarget = inject(SavingsTargetService);

  protected readonly isEditGoal = this.routingService.getCurrentNavigationStateValue(
    'isEditGoal',
    false,
  );
  /**
   * Starts without controls. The radio group receives this form and the id "frequencies", the key
   * under which save() reads the choice, so the two names must stay the same.
   */
  protected readonly form = new FormGroup({});
  /** What happens to the transfer that feeds the target; without it the target is saved on its own. */
  protected readonly flow = this.routingService.getCurrentNavigationStateValue(
    'flow',
    null as ScheduledTransferFlow | null,
  );

  private readonly account = this.store.selectSignal(selectSelectedInternalAccount);
  private readonly goal = this.store.selectSignal(accountsFeature.selectAccountsState);
  private readonly scheduledTransfers = this.store.selectSignal(selectScheduledTransfers);

  /** Those that ask for a deposit, and none for customers who leave it open. */
  protected readonly options = computed(() => {
    const { savingsGoalAmount: amount, savingsGoalDateToAchieve: date } = this.goal();
    const balance = this.account()?.balance?.available;
    // A balance of 0 passes, since the check is for undefined; an amount of 0 or a missing date
    // yields no tiles. The list is worked out again when the store or the account changes.
    if (!amount || !date || balance === undefined) {
      return [];
    }
    // Returning an array lets a period drop out: a deposit of 25 for WEEKLY gives one tile reading
    // "That's $25 a week", while a deposit of 0 gives an empty array and so no tile.
    const deposits = periods.flatMap(({ value, label, period }): RadioTileOption[] => {
      const deposit = savingsGoalHelper.calculateDepositsForSavingsGoal(
        amount,
        value,
        balance,
        date,
      );
      return deposit ? [{ value, label, labelSubtext: `That's $${deposit} a ${period}` }] : [];
    });
    // A recurring transfer needs a definite rhythm, so the open choice is added only without a
    // flow.
    return this.flow ? deposits : [...deposits, unknown];
  });

  protected save(): void {
    const { frequencies } = this.form.value as { frequencies: SavingsGoalFrequency };
    switch (this.flow) {
      case ScheduledTransferFlow.SetupTransfer:
        // The prefill comes before the navigation, which carries no frequency itself.
        this.savingsGoalActionService.setupPrefilledTransfer(frequencies);
        void this.routingService.navigateForward(PageKey.TransferAmountAndFromAccountPage);
        break;
      case ScheduledTransferFlow.EditTransfer:
        this.editTransfer(frequencies);
        break;
      // Reached with a null flow, as after declining the transfer or when the amount page came
      // here directly because the feature is off.
      default:
        if (this.isEditGoal) {
          this.savingsTarget.editSavingsGoal(frequencies);
        } else {
          this.savingsTarget.createSavingsGoal(frequencies);
        }
    }
  }

  private editTransfer(frequency: SavingsGoalFrequency): void {
    // The helper is given an object with just the stored transfer id in place of a whole goal, and
    // a null account is turned into undefined for it.
    const transfer = savingsGoalHelper.findTransfer(
      { transferId: this.goal().savingsGoalTransferId },
      this.account() ?? undefined,
      this.scheduledTransfers(),
    );
    // With no match there is nothing to prefill, so the customer sees the default error and stays
    // on this page with the choice intact.
    if (!transfer) {
      void this.dialogService.show(DefaultErrorDialog);
      return;
    }
    this.savingsGoalActionService.setupPrefilledScheduledTransfer(transfer, frequency);
    void this.routingService.navigateForward(PageKey.InsightsEditScheduledPayment);
  }
}
