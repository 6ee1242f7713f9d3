/*
 * Collects a new password and hands it to the confirm page without saving it. The input puts its
 * value into the shared form, and next() passes that form's value on as navigation state. Nothing
 * is sent or stored here; the confirm page does that after the second entry.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { PasswordInputComponent } from '../../../design-system/inputs/contact-inputs/password-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';

/**
 * The list of requirements is fixed text and checks nothing itself. The input keeps its own
 * default for strongPassword here, while the confirm page turns it off.
 */
@Component({
  selector: 'page-password-create',
  imports: [ActionPageComponent, InfoBoxComponent, InputAutofocusDirective, PasswordInputComponent],
  template: `
    <zt-action-page heading="Create your password" [controlGroup]="form" (action)="next()">
      <zt-password-input
        #field
        id="password"
        label="Enter your new password"
        labelForError="your password"
        autocomplete="new-password"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
      <p>Make sure your password has:</p>
      <ul>
        <li>At least 8 characters</li>
        <li>A number</li>
        <li>A lowercase</li>
        <li>An uppercase</li>
        <li>A special character (*!#$%)</li>
      </ul>
      <zt-info-box
        type="warning"
        title="Potential liability for unauthorised transactions"
        message="For security purposes, your password must not contain easily identifiable information such as your birthdate or name. Otherwise you may be liable for unauthorised transactions."
      />
    </zt-action-page>
  `,
  styles: `
    p {
      margin-top: var(--zt-space-5);
    }

    ul {
      margin: var(--zt-space-2) 0 var(--zt-space-6);
      padding-inline-start: 1.25em;
      color: var(--zt-text-secondary);
    }
  `,
})
export class SecurityPasswordCreatePage {
  private readonly routingService = inject(RoutingService);

  /**
   * Starts empty and is filled by the password input, which receives it through controlGroup.
   */
  protected readonly form = new FormGroup({});

  protected next(): void {
    // The state must contain a value under the key password, because the guard of the confirm
    // route and the confirm page both look it up by that name. Without it the guard leads the
    // customer home. Passing it as state keeps it out of the route's path.
    void this.routingService.navigateForward(PageKey.SecurityPasswordConfirmPage, {
      routeOptions: { state: this.form.value },
    });
  }
}
