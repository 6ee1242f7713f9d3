/*
 * Asks for the name of the new account and hands it to OpenNewAccountService together with the
 * type and tracking action given by the parent. It also owns the id of the request, which has to
 * outlive a failed try, while the service does the opening, the navigation and the error messages.
 */
import { Component, inject, input } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { AccountNicknamePattern, AccountType } from '../../../data/accounts/accounts';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { AccountNameInputComponent } from '../../../design-system/inputs/payment-inputs/account-name-input.component';
import { OpenNewAccountService } from './open-new-account.service';

/** The last step of opening an account. */
@Component({
  selector: 'mb-name-new-account',
  imports: [AccountNameInputComponent, ActionPageComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      headerTitle="Name your account"
      actionText="Open account"
      [controlGroup]="form"
      (action)="open()"
    >
      <zt-account-name-input
        #name
        theme="v2"
        labelForError="account name"
        [zt-input-autofocus]="name"
        [controlGroup]="form"
        [placeholder]="placeholder()"
        [pattern]="pattern"
        [straightApostrophes]="false"
      />
    </zt-action-page>
  `,
})
export class NameNewAccountComponent {
  private readonly openNewAccount = inject(OpenNewAccountService);

  readonly type = input.required<AccountType>();
  readonly placeholder = input.required<string>();
  readonly trackingAction = input.required<string>();

  protected readonly form = new FormGroup({});
  protected readonly pattern = AccountNicknamePattern;
  /**
   * Made once per component and sent again with each further try, so that a try whose answer got
   * lost can be recognised as the same request. It is replaced only through the callback in
   * open(), after a refusal.
   */
  private requestId = crypto.randomUUID();

  protected open(): void {
    const { accountName: label } = this.form.value as { accountName?: string };
    // An empty or missing name ends here without a message, and no request is made.
    if (label) {
      this.openNewAccount.open(
        {
          label,
          type: this.type(),
          requestId: this.requestId,
          trackingAction: this.trackingAction(),
        },
        () => (this.requestId = crypto.randomUUID()),
      );
    }
  }
}
