/*
 * Takes the invitee's name, then has the stored mobile number validated and chooses the next page
 * by the outcome. The name goes into the store first; the number was put there by the mobile page
 * and is read from the flow's state, not passed along by navigation. Success leads to the security
 * code and from there to the inviter's review, failure to one of the two refusal pages.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import type { CallError } from '../../../core/errors/call-error';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { isInviteeCustomerNotFound } from '../../../data/shared-accounts/invitation-helpers';
import { SharedAccountsActions } from '../../../data/shared-accounts/shared-accounts.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { FullnameInputComponent } from '../../../design-system/inputs/name-inputs/fullname-input.component';
import { SharedAccountFlowService } from './shared-account-flow.service';

/** What the customer calls the other one. Then the bank looks whether it knows the mobile number. */
@Component({
  selector: 'page-shared-accounts-invitee-name',
  imports: [ActionPageComponent, FullnameInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      [headerTitle]="'Open shared ' + flow.product()?.name"
      [controlGroup]="form"
      (action)="next()"
    >
      <p>Add your co-account holder's name to invite them your shared account.</p>
      <zt-fullname-input
        #field
        theme="v2"
        placeholder="Name"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
  styles: `
    p {
      margin-bottom: var(--zt-space-5);
      color: var(--zt-text-secondary);
    }
  `,
})
export class SharedAccountsInviteeNamePage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  protected readonly flow = inject(SharedAccountFlowService);

  private readonly fullName = new FormControl('', { nonNullable: true });
  protected readonly form = new FormGroup({ fullName: this.fullName });

  /**
   * Fills in a name that the store already has, either from a picked contact or from an earlier
   * visit to this page.
   */
  ionViewWillEnter(): void {
    const { inviteeName } = this.flow.sharing();
    if (inviteeName) {
      this.fullName.setValue(inviteeName);
    }
  }

  protected next(): void {
    // Stored before the loading page opens, so that the name is in place for the review page and
    // for a return to this one, whatever the validation yields.
    this.store.dispatch(SharedAccountsActions.setInviteeName({ payload: this.fullName.value }));
    this.flow.track('Name account (next)');
    void this.routingService.navigateToLoading({
      // The number is read when load runs, so it is the one stored at that moment. The success and
      // error actions decide which of the two callbacks below follows.
      load: () =>
        this.successOf(
          SharedAccountsActions.validateInvitation({
            payload: this.flow.sharing().inviteeMobile ?? '',
          }),
          SharedAccountsActions.validateInvitationSuccess,
          SharedAccountsActions.validateInvitationError,
        ),
      // Only whoever can go on gets a code.
      loadedAction: () =>
        this.flow.askForCode('create-shared-account', {
          path: PageKey.SharedAccountsInviterReviewPage,
        }),
      // Only the code for an unknown customer gets the page that offers another try. The other
      // error codes all end on the blocked page, whose text gives no particular reason, so a new
      // code that needs its own explanation has to be told apart here.
      errorAction: (error) =>
        this.routingService.navigateForward(
          isInviteeCustomerNotFound((error as CallError).code)
            ? PageKey.SharedAccountsInviterMissingInviteePage
            : PageKey.SharedAccountsInviterBlockedPage,
        ),
    });
  }
}
