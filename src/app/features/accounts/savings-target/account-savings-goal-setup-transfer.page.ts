/*
 * Both answers lead to the frequency page and differ in the flow they carry: accepting passes the
 * set-up flow, declining passes null. The edit flag received on arrival is handed on unchanged, so
 * the last step still knows whether to create or edit.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { ScheduledTransferFlow } from '../../../data/savings-goals/savings-goal';
import { TransferQuestionComponent } from './transfer-question.component';

/** Offers a recurring transfer that feeds the target. */
@Component({
  selector: 'page-account-savings-goal-setup-transfer',
  hostDirectives: [HideTabBarDirective],
  imports: [TransferQuestionComponent],
  template: `
    <mb-transfer-question
      heading="Want to set up an automatic transfer?"
      yes="Yes, let's do it!"
      no="No thanks"
      (accept)="next(setUp)"
      (decline)="decline()"
    >
      @if (account(); as account) {
        Schedule a recurring transfer to your {{ account.label }} and easily reach your savings
        targets faster.
      }
    </mb-transfer-question>
  `,
})
export class AccountSavingsGoalSetupTransferPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly isEditGoal = this.routingService.getCurrentNavigationStateValue(
    'isEditGoal',
    false,
  );

  protected readonly setUp = ScheduledTransferFlow.SetupTransfer;
  protected readonly account = this.store.selectSignal(selectSelectedInternalAccount);

  protected decline(): void {
    // Dispatched before the navigation, so the reset of the transfer id comes ahead of the last
    // step.
    this.store.dispatch(AccountsActions.resetSavingsGoalTransferId());
    this.next(null);
  }

  /**
   * A null flow makes the frequency page save the target itself and add the "Don't know yet"
   * choice; the set-up flow makes it go on to the transfer pages.
   */
  protected next(flow: ScheduledTransferFlow | null): void {
    void this.routingService.navigateForward(PageKey.AccountSavingsGoalCreatePage, {
      routeOptions: { state: { isEditGoal: this.isEditGoal, flow } },
    });
  }
}
