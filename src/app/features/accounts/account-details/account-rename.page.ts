/*
 * Takes a new nickname for the selected account and saves it through the store. The template hands
 * one form group to the name input, and submit() reads the name from it, dispatches the rename and
 * waits for its success or error action. While it waits, renaming shows the loading state and
 * disables the back button. What follows, going back or a dialog, happens only if the customer
 * hasn't moved elsewhere in the meantime.
 */
import { Component, inject, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectOutcome } from '../../../core/store/outcome';
import { accountNicknameMaxChars, AccountNicknamePattern } from '../../../data/accounts/accounts';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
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
  private readonly outcomeOf = injectOutcome();
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);

  /** The one that was selected when the page opened. */
  protected readonly account = inject(Store).selectSignal(selectSelectedInternalAccount)();
  protected readonly renaming = signal(false);
  /**
   * Starts without controls and is shared with the name input; submit() expects to find the value
   * accountName in it.
   */
  protected readonly form = new FormGroup({});
  protected readonly pattern = AccountNicknamePattern;
  protected readonly maxLength = accountNicknameMaxChars;

  protected async submit(): Promise<void> {
    // The empty group's type knows no accountName, hence the cast; it is optional because the
    // control may be absent.
    const { accountName } = this.form.value as { accountName?: string };
    if (!accountName || !this.account) {
      return;
    }
    this.renaming.set(true);
    // Noted before the wait, so that the later check refers to the place where the name was saved.
    const isStillHere = this.whereabouts.note();
    const { type } = await this.outcomeOf(
      AccountsActions.renameAccount({
        payload: { accountId: this.account.id, nickName: accountName },
      }),
      AccountsActions.renameAccountSuccess,
      AccountsActions.renameAccountError,
    );
    // Reset before any of the returns below, for success and error alike; otherwise the back
    // button would stay disabled after a failure.
    this.renaming.set(false);
    if (!isStillHere()) {
      return;
    }
    // After an error the page stays open with the typed name, which can be sent again.
    if (type === AccountsActions.renameAccountError.type) {
      await this.dialogService.show(DefaultErrorDialog);
      return;
    }
    // Going back is awaited first, so the confirmation appears over the page before this one.
    await this.routingService.navigateBackward();
    await this.dialogService.show({ title: 'Renamed', withButtons: false });
  }
}
