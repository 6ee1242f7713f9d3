import { Component, computed, inject, input } from '@angular/core';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { calculateTotal } from '../../../core/helpers/exact-arithmetic';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { DialogComponent } from '../../../design-system/foundation/dialog/dialog.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** Celebrates savings targets that were reached. */
@Component({
  selector: 'zt-savings-goal-achieved',
  imports: [ButtonComponent, DialogComponent, IconComponent, ImgComponent],
  template: `
    <zt-dialog [buttons]="buttons">
      <zt-button
        zt-dialog-header
        class="close"
        isTransparent
        isCircle
        noPadding
        ariaLabel="Close"
        zt-automation-id="close"
        [isBlock]="false"
        (buttonClick)="close()"
      >
        <zt-icon iconName="x" />
      </zt-button>
      <zt-img image="target" imageAltText="savings target achieved" />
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
    </zt-dialog>
  `,
  styles: `
    .close {
      position: absolute;
      top: var(--zt-space-2);
      right: var(--zt-space-2);
    }

    zt-img {
      display: block;
      width: 140px;
      margin: 0 auto var(--zt-space-3);
    }

    h2 {
      margin-bottom: var(--zt-space-2);
    }

    .amount {
      margin: var(--zt-space-2) 0;
      font: var(--zt-font-amount);
      letter-spacing: var(--zt-tracking-amount);
    }
  `,
})
export class SavingsGoalAchievedDialogComponent {
  private readonly dialogService = inject(DialogService);

  readonly goals = input.required<{ amount: number; accountName: string }[]>();

  protected readonly buttons = [{ text: 'OK, great!', role: 'cancel' }];
  protected readonly isOne = computed(() => this.goals().length === 1);
  protected readonly amount = computed(() =>
    currencyHelpers.formatToCurrency(calculateTotal(this.goals().map((goal) => goal.amount)), true),
  );

  protected close(): void {
    void this.dialogService.dismiss();
  }
}
