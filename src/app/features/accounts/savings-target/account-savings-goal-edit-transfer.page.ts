/*
 * Sends each answer down its own path: accepting goes on to the frequency page in edit mode, while
 * declining saves the target at once through SavingsTargetService and skips that page.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ScheduledTransferFlow } from '../../../data/savings-goals/savings-goal';
import { SavingsTargetService } from './savings-target.service';
import { TransferQuestionComponent } from './transfer-question.component';

/** Asks whether the transfer that feeds the target shall follow the new amount. */
@Component({
  selector: 'page-account-savings-goal-edit-transfer',
  hostDirectives: [HideTabBarDirective],
  imports: [TransferQuestionComponent],
  template: `
    <mb-transfer-question
      heading="Want to update your automatic transfer?"
      yes="Update transfer"
      no="Keep current transfer"
      (accept)="update()"
      (decline)="keep()"
    >
      Your current recurring transfer matches your old target. Smash your savings easily by updating
      the transfer to align with your new target.
    </mb-transfer-question>
  `,
})
export class AccountSavingsGoalEditTransferPage {
  private readonly routingService = inject(RoutingService);
  private readonly savingsTarget = inject(SavingsTargetService);

  protected update(): void {
    // The flow value makes the frequency page look up the existing transfer and open it for
    // editing instead of saving the target itself.
    void this.routingService.navigateForward(PageKey.AccountSavingsGoalCreatePage, {
      routeOptions: { state: { isEditGoal: true, flow: ScheduledTransferFlow.EditTransfer } },
    });
  }

  protected keep(): void {
    // Passes undefined as the frequency because none is asked for on this path.
    this.savingsTarget.editSavingsGoal(undefined, 'Target updated');
  }
}
