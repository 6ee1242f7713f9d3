import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { accountNicknameMaxChars, AccountNicknamePattern } from '../../../data/accounts/accounts';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { AccountNameInputComponent } from '../../../design-system/inputs/payment-inputs/account-name-input.component';

/** Gives the selected account a name of the customer's own. */
@Component({
  selector: 'page-account-rename',
  hostDirectives: [HideTabBarDirective],
  imports: [AccountNameInputComponent, ActionPageComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      headerTitle="Rename account"
      actionText="Save"
      [controlGroup]="form"
      [loading]="renaming()"
      [disableBackButton]="renaming()"
      (action)="submit()"
    >
      <zt-account-name-input
        #name
        theme="v2"
        placeholder="E.g. Holiday"
        labelForError="account name"
        [zt-input-autofocus]="name"
        [controlGroup]="form"
        [defaultValue]="account?.label"
        [pattern]="pattern"
        [maxLength]="maxLength"
        [straightApostrophes]="false"
      />
    </zt-action-page>
  `,
})
export class AccountRenamePage {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);

  /** The one that was selected when the page opened. */
  protected readonly account = this.store.selectSignal(selectSelectedInternalAccount)();
  protected readonly renaming = this.store.selectSignal(accountsFeature.selectAccountRenaming);
  protected readonly form = new FormGroup({});
  protected readonly pattern = AccountNicknamePattern;
  protected readonly maxLength = accountNicknameMaxChars;

  constructor() {
    const actions$ = inject(Actions).pipe(takeUntilDestroyed());
    actions$.pipe(ofType(AccountsActions.renameAccountSuccess)).subscribe(() => void this.goBack());
    actions$
      .pipe(ofType(AccountsActions.renameAccountError))
      .subscribe(() => void this.dialogService.show(DefaultErrorDialog));
  }

  protected submit(): void {
    const { accountName } = this.form.value as { accountName?: string };
    if (accountName && this.account) {
      const payload = { accountId: this.account.id, nickName: accountName };
      this.store.dispatch(AccountsActions.renameAccount({ payload }));
    }
  }

  private async goBack(): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show({ title: 'Renamed', withButtons: false });
  }
}
