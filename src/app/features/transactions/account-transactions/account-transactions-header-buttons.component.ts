/*
 * Turns the type of the selected account and three flags into a row of small buttons. A computed
 * list decides which buttons exist and in what order, and the template draws that list, giving the
 * first one the primary look and the others the secondary one. A press only emits on one of the
 * two outputs, so nothing here navigates or changes state.
 */
import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import type { AccountType } from '../../../data/accounts/accounts';
import { InternalOrExternal } from '../../../data/payments/payments';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** What can be done with an account's money, under its balance. The page decides where each button leads. */
@Component({
  selector: 'zt-account-transactions-header-buttons',
  imports: [ButtonComponent, IconComponent],
  template: `
    @for (button of buttons(); track button.id) {
      <zt-button
        iconLeft
        isSmall
        [isSecondary]="!$first"
        buttonClass="account-transactions-header-buttons__button"
        [isBlock]="false"
        [ariaLabel]="button.label"
        [attr.zt-automation-id]="'account-transactions-header-buttons-' + button.id"
        (buttonClick)="button.press()"
      >
        <zt-icon [iconName]="button.icon" />
        {{ button.text }}
      </zt-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--zt-space-2);
    }

    @media (width <= 360px) {
      :host {
        flex-direction: column;
        align-items: flex-start;
      }
    }
  `,
})
export class AccountTransactionsHeaderButtonsComponent {
  readonly selectedAccountType = input<AccountType>();
  readonly showSendMoneyButtons = input(false, { transform: booleanAttribute });
  readonly showSetGoalButton = input(false, { transform: booleanAttribute });
  /** Paying and transferring have a button each. */
  readonly sendMoneyUplift = input(false, { transform: booleanAttribute });

  /** Without a value the customer has still to say who is paid. */
  readonly sendMoney = output<InternalOrExternal | undefined>();
  readonly setGoal = output<void>();

  /**
   * Builds all four candidates, then picks from them by the flags. The ids also end up in the
   * automation ids of the template.
   */
  protected readonly buttons = computed(() => {
    const type = this.selectedAccountType();
    // While no type is known this is false, so the single button reads "Transfer" and the pay
    // button stays away.
    const canPay = !!type && accountHelpers.canAccountPayToExternal(type);
    // The names are bound by position: an entry that is added or moved in the array must be added
    // or moved here too.
    const [transfer, pay, send, goal] = [
      {
        id: 'transfer-money',
        icon: 'transfers',
        text: 'Transfer',
        label: 'go to transfers page for transfers',
        press: () => this.sendMoney.emit(InternalOrExternal.INTERNAL),
      },
      {
        id: 'pay-money',
        icon: 'user',
        text: 'Pay someone or BPAY',
        label: 'go to payments page to pay someone',
        press: () => this.sendMoney.emit(InternalOrExternal.EXTERNAL),
      },
      {
        id: 'send-money',
        icon: canPay ? 'dollar' : 'transfers',
        text: canPay ? 'Send money' : 'Transfer',
        label: null,
        press: () => this.sendMoney.emit(undefined),
      },
      {
        id: 'set-goal',
        icon: 'target',
        text: 'Set savings target',
        label: 'set savings target',
        press: () => this.setGoal.emit(),
      },
    ];
    // With the uplift, an account that can pay gets [transfer, pay] and another one just
    // [transfer]. Without it there is one button, [send], whose text and icon depend on canPay.
    const money = this.sendMoneyUplift() ? [transfer, ...(canPay ? [pay] : [])] : [send];
    // The target button comes last, so it is secondary next to the money buttons but primary when
    // it stands alone. With both flags off the list is empty and nothing is drawn.
    return [
      ...(this.showSendMoneyButtons() ? money : []),
      ...(this.showSetGoalButton() ? [goal] : []),
    ];
  });
}
