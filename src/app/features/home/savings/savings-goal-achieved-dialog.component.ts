/*
 * Shows a dialog for savings goals that were reached, worded from the list it is given. A single
 * goal is shown with its own amount and account name; for several, the amounts are added up and
 * the copy speaks of multiple targets.
 */
import { Component, computed, input } from '@angular/core';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { calculateTotal } from '../../../core/helpers/exact-arithmetic';
import { PictureDialogComponent } from '../../../design-system/foundation/dialog/picture-dialog.component';

/** Celebrates savings targets that were reached. */
@Component({
  selector: 'zt-savings-goal-achieved',
  imports: [PictureDialogComponent],
  template: `
    <zt-picture-dialog image="target" imageAltText="savings target achieved">
      <h2 zt-automation-id="savings-goal-achieved-header">
        Bullseye!
        <br />
        You've done it
      </h2>
      <p zt-automation-id="savings-goal-achieved-first-copy">
        {{ isOne() ? 'You hit your savings target of' : "You've just saved" }}
      </p>
      <p class="amount" zt-automation-id="savings-goal-achieved-amount">{{ amount() }}</p>
      <p zt-automation-id="savings-goal-achieved-second-copy">
        {{ isOne() ? 'For ' + goals()[0].accountName : 'Across multiple targets. Nice work!' }}
      </p>
    </zt-picture-dialog>
  `,
  styles: `
    .amount {
      margin: var(--zt-space-2) 0;
      font: var(--zt-font-amount);
      letter-spacing: var(--zt-tracking-amount);
    }
  `,
})
export class SavingsGoalAchievedDialogComponent {
  readonly goals = input.required<{ amount: number; accountName: string }[]>();

  /**
   * Guards goals()[0] in the template, which is read only when the list holds exactly one goal.
   */
  protected readonly isOne = computed(() => this.goals().length === 1);
  /**
   * Added with calculateTotal because plain + on decimals drifts: 0.1 + 0.2 gives
   * 0.30000000000000004. A single goal takes the same path.
   */
  protected readonly amount = computed(() =>
    currencyHelpers.formatToCurrency(calculateTotal(this.goals().map((goal) => goal.amount)), true),
  );
}
