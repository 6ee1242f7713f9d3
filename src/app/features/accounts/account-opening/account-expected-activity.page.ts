/*
 * Collects the expected account activity, puts it in the store and opens the page that the whole
 * series of questions has been leading to. That page was named at the start of the flow and has
 * been handed from page to page in the navigation state.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import type { AccountActivity } from '../../../data/accounts/own-accounts';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AccountActivityQuestionComponent } from '../../../design-system/inputs/questions/account-activity-question.component';
import { AccountOpeningService } from './account-opening.service';

/** How much will come in and go out. The last question: the page after it is in the navigation state. */
@Component({
  selector: 'page-account-expected-activity',
  hostDirectives: [HideTabBarDirective],
  imports: [AccountActivityQuestionComponent, ActionPageComponent],
  template: `
    <zt-action-page heading="The legal bit" [controlGroup]="form" (action)="next()">
      <mb-account-activity-question [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class AccountExpectedActivityPage {
  private readonly store = inject(Store);
  private readonly accountOpening = inject(AccountOpeningService);
  /**
   * Read once, while the page is being created. The guard on this route asks for the same key.
   */
  private readonly nextPage =
    inject(RoutingService).getCurrentNavigationStateValue<string>('navigateForwardPage');

  /**
   * Starts empty and is handed to the question component, whose controls must yield the fields of
   * `AccountActivity`: the cast below doesn't check them.
   */
  protected readonly form = new FormGroup({});

  protected next(): void {
    const payload = this.form.value as AccountActivity;
    // Dispatched before the navigation, so the next page already finds the activity in the store.
    this.store.dispatch(AccountsActions.setAccountActivity({ payload }));
    if (this.nextPage) {
      this.accountOpening.next(this.nextPage);
    }
  }
}
