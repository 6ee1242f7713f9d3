/*
 * Takes the invitee's mobile number, typed or picked from the phone's contacts, and stores it
 * before opening the name page. The form control holds the number while the customer edits it:
 * ionViewWillEnter fills it from the flow's state, and next writes it back. A picked contact also
 * brings a name, which is kept beside its number so that next can tell whether the two still
 * belong together.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { SharedAccountsActions } from '../../../data/shared-accounts/shared-accounts.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { MobileInputComponent } from '../../../design-system/inputs/contact-inputs/mobile-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { PhoneContactChoiceService } from '../../../design-system/inputs/phone-contact-choice/phone-contact-choice.service';
import { SharedAccountFlowService } from './shared-account-flow.service';

/** Whom the customer invites, by mobile number. */
@Component({
  selector: 'page-shared-accounts-invitee-mobile',
  imports: [ActionPageComponent, InputAutofocusDirective, LinkComponent, MobileInputComponent],
  template: `
    <zt-action-page
      theme="v2"
      [headerTitle]="'Open shared ' + flow.product()?.name"
      [controlGroup]="form"
      (action)="next()"
    >
      <p>
        Add your co-account holder's mobile number to invite them. They must be a Moravel customer.
      </p>
      <zt-mobile-input
        #field
        theme="v2"
        [showLabel]="true"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
      @if (phoneContacts.isAvailable()) {
        <p>or</p>
        <zt-link altColour (linkClick)="searchContacts()">Search phone contacts</zt-link>
      }
    </zt-action-page>
  `,
  styles: `
    p {
      margin-bottom: var(--zt-space-5);
      color: var(--zt-text-secondary);
    }

    zt-link {
      display: block;
    }

    zt-mobile-input + p {
      margin-block: var(--zt-space-5) var(--zt-space-3);
    }
  `,
})
export class SharedAccountsInviteeMobilePage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  protected readonly phoneContacts = inject(PhoneContactChoiceService);
  protected readonly flow = inject(SharedAccountFlowService);

  private readonly mobileNumber = new FormControl('', { nonNullable: true });
  protected readonly form = new FormGroup({ mobileNumber: this.mobileNumber });
  /** From the phone's contacts. Whoever has another number has another name. */
  private chosen: { name: string; number: string } | null = null;

  /**
   * Ionic calls this on each entry, also when the customer comes back to a page that was kept in
   * the stack. Without a stored number the field is left as it is.
   */
  ionViewWillEnter(): void {
    const { inviteeMobile } = this.flow.sharing();
    if (inviteeMobile) {
      this.mobileNumber.setValue(inviteeMobile);
    }
  }

  protected async searchContacts(): Promise<void> {
    const chosen = await this.phoneContacts.chooseNumber();
    if (chosen) {
      this.mobileNumber.setValue(chosen.number);
      // The number is read back from the control instead of from the contact, because next
      // compares it with the control's value. Should the input rewrite the number while it is
      // being set, the two still match.
      this.chosen = { name: chosen.name, number: this.mobileNumber.value };
      // Angular doesn't mark a control as dirty when code sets its value, so a picked number has
      // to be marked by hand to count like a typed one.
      this.mobileNumber.markAsDirty();
      // A valid number goes on without another tap. An invalid one stays in the field, where the
      // customer can correct it.
      if (this.form.valid) {
        this.next();
      }
    }
  }

  protected next(): void {
    this.flow.track('Mobile (next)');
    this.store.dispatch(
      SharedAccountsActions.setInviteeMobile({ payload: this.mobileNumber.value }),
    );
    // If no contact was picked, the stored name is left alone, so a name typed earlier on the name
    // page survives. After a pick, an unchanged number stores the contact's name, while changing
    // its last digit stores an empty name.
    if (this.chosen) {
      const isTheirs = this.chosen.number === this.mobileNumber.value;
      const payload = isTheirs ? this.chosen.name : '';
      this.store.dispatch(SharedAccountsActions.setInviteeName({ payload }));
    }
    void this.routingService.navigateForward(PageKey.SharedAccountsInviteeNamePage);
  }
}
