/*
 * Lets the customer enter the balance for a low-balance alert and passes it to
 * MinimumBalanceAlertService. Whether an alert is being edited, and its present amount, come from
 * the navigation state, read once while the page is constructed. Everything after the tap on Save,
 * from loading to leaving the page, is up to the service.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { AmountInputComponent } from '../../../design-system/inputs/payment-inputs/amount-input.component';
import { MinimumBalanceAlertService } from './minimum-balance-alert.service';

/** Below which balance the customer wants to be told. */
@Component({
  selector: 'page-account-minimum-balance-amount',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, AmountInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      heading="Low balance alert"
      actionText="Save"
      [controlGroup]="form"
      (action)="save()"
    >
      <zt-amount-input
        #field
        theme="v2"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
        [maxAmount]="5000000"
        [additionalErrorMessages]="{ maxAmount: 'Enter an amount lower than $5 million' }"
      />
    </zt-action-page>
  `,
})
export class AccountMinimumBalanceAmountPage {
  private readonly routingService = inject(RoutingService);
  private readonly minimumBalanceAlertService = inject(MinimumBalanceAlertService);
  /** The one that was selected when the page opened. */
  private readonly accountId = inject(Store).selectSignal(
    accountsFeature.selectSelectedAccountId,
  )();

  /**
   * Without this state the page sets a new alert. The flag later decides between the create and
   * the update action.
   */
  private readonly isEditAlert = this.routingService.getCurrentNavigationStateValue(
    'isEditAlert',
    false,
  );
  /**
   * Undefined when no amount was passed along; the field then starts empty, as it does for 0.
   */
  private readonly known =
    this.routingService.getCurrentNavigationStateValue<number>('minimumBalanceAmount');
  private readonly amount = new FormControl(
    this.known ? currencyHelpers.setAmountDecimalValue(this.known) : '',
    { nonNullable: true },
  );
  /**
   * The group holds the very same control, so what is typed through the form is what save reads.
   */
  protected readonly form = new FormGroup({ amount: this.amount });

  /**
   * The account id can be null if none was selected; the service ends such a save as failed.
   */
  protected save(): void {
    this.minimumBalanceAlertService.save({
      accountId: this.accountId,
      amount: parseFloat(this.amount.value),
      isEditAlert: this.isEditAlert,
    });
  }
}
