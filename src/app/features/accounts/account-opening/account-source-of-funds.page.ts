/*
 * Asks where the money for the new account comes from, as one step of opening an account. The
 * select writes the chosen options into the page's form, and the page's action puts them into the
 * store before it moves on to the expected activity page.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import type { ReferenceId } from '../../../data/accounts/own-accounts';
import { selectSourceOfWealthOptions } from '../../../data/reference-data/answer-options';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SelectComponent } from '../../../design-system/inputs/select/select.component';
import { AccountOpeningService } from './account-opening.service';

/** Where the money of the new account comes from. */
@Component({
  selector: 'page-account-source-of-funds',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, CallOutTileComponent, SelectComponent],
  template: `
    <zt-action-page heading="The legal bit" [controlGroup]="form" (action)="next()">
      <zt-call-out-tile
        theme="blue"
        image="lightBulb"
        title="Cheat Sheet"
        description="Your source of funds is how and where the money going into your accounts comes from. This money could be salary or investments."
      />
      <zt-select
        id="sourceOfFunds"
        label="What is your source of funds for this new account?"
        labelForError="source of funds"
        placeholder="Source of funds"
        subTitle="Select multiple if there is more than one"
        submitTitle="Save"
        [multiSelect]="true"
        [options]="options()"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
  styles: `
    zt-select {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class AccountSourceOfFundsPage {
  private readonly store = inject(Store);
  private readonly accountOpening = inject(AccountOpeningService);

  /**
   * Starts without controls, and none is added in this class. The value is read back under the key
   * sourceOfFunds, which is the id of the select in the template, so the two names have to change
   * together.
   */
  protected readonly form = new FormGroup({});
  protected readonly options = this.store.selectSignal(selectSourceOfWealthOptions);

  /**
   * The cast only tells the compiler what to expect and checks nothing at run time. Because the
   * select allows several answers, the payload is a list of ids, even for a single choice.
   */
  protected next(): void {
    const { sourceOfFunds: payload } = this.form.value as { sourceOfFunds: ReferenceId[] };
    this.store.dispatch(AccountsActions.setOpenNewAccountSourceOfFunds({ payload }));
    // Comes after the dispatch, so that the answer is already in the store when the next step
    // begins.
    this.accountOpening.next(PageKey.AccountExpectedActivityPage);
  }
}
