import { Component, computed, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import type { AccountActivity } from '../../../data/accounts/own-accounts';
import { referenceDataSelectors } from '../../../data/reference-data/reference-data.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SelectComponent } from '../../../design-system/inputs/select/select.component';
import { AccountOpeningService } from './account-opening.service';

/** How much will come in and go out. The last question: the page after it is in the navigation state. */
@Component({
  selector: 'page-account-expected-activity',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, SelectComponent],
  template: `
    <zt-action-page heading="The legal bit" [controlGroup]="form" (action)="next()">
      <zt-select
        id="moneyIn"
        label="How much do you expect going in your account monthly?"
        labelForError="expected money-in"
        placeholder="Money-in"
        [options]="options()"
        [controlGroup]="form"
      />
      <zt-select
        id="moneyOut"
        label="How much do you typically spend monthly?"
        labelForError="expected money-out"
        placeholder="Money-out"
        [options]="options()"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class AccountExpectedActivityPage {
  private readonly store = inject(Store);
  private readonly accountOpening = inject(AccountOpeningService);
  private readonly nextPage =
    inject(RoutingService).getCurrentNavigationStateValue<string>('navigateForwardPage');

  protected readonly form = new FormGroup({});
  private readonly activities = this.store.selectSignal(
    referenceDataSelectors.selectExpectedAccountActivities,
  );
  protected readonly options = computed(() =>
    this.activities().map(({ description, expectedAccountActivityId }) => ({
      text: description,
      value: expectedAccountActivityId,
    })),
  );

  protected next(): void {
    const payload = this.form.value as AccountActivity;
    this.store.dispatch(AccountsActions.setAccountActivity({ payload }));
    if (this.nextPage) {
      this.accountOpening.next(this.nextPage);
    }
  }
}
