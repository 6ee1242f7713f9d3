/*
 * Collects the customer's addresses, stores them and moves on to citizenship. On entering, the
 * addresses already in the form are checked, and one that fails is reported by the names of its
 * parts and then cleared, so that the customer has to give it anew.
 */
import { Component, inject } from '@angular/core';
import { AppErrorCode } from '../../../core/errors/error-codes';
import { ClientLogErrorsService } from '../../../core/errors/client-log-errors.service';
import { PageKey } from '../../../core/routing/page-key';
import type { Address } from '../../../data/addresses/address';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import {
  addressAnswer,
  AddressQuestionComponent,
} from '../../../design-system/inputs/questions/address-question.component';
import { ConfirmationLineComponent } from './confirmation-line.component';
import { FinancialCrimeBasePage } from './financial-crime-base-page';

@Component({
  selector: 'page-financial-crime-your-address',
  imports: [ActionPageComponent, AddressQuestionComponent, ConfirmationLineComponent],
  template: `
    <zt-action-page heading="All about you" [controlGroup]="form" (action)="submit()">
      <mb-address-question [controlGroup]="form" />
      <mb-confirmation-line
        zt-pre-action
        zt-automation-id="mb-financial-crime-your-address__disclaimer"
      />
    </zt-action-page>
  `,
})
export class FinancialCrimeYourAddressPage extends FinancialCrimeBasePage {
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);

  /**
   * The base page's own step comes first, because the check reads whatever values the form holds
   * at that moment.
   */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    this.checkForInvalidAddresses();
  }

  protected submit(): void {
    this.store.dispatch(
      FinancialCrimeActions.setFinancialCrimeAddresses({ payload: addressAnswer(this.form) }),
    );
    void this.goToNextPageOrBackToReview(PageKey.FinancialCrimeCitizenshipPage);
  }

  /** The bank's record may hold an address that it no longer takes: the customer enters it again. */
  private checkForInvalidAddresses(): void {
    for (const name of ['primaryAddress', 'residentialAddress']) {
      // A form without this control gives null here, and a control without an address gives an
      // empty value; both are passed over.
      const control = this.form.get(name);
      const address: Address | null | undefined = control?.value;
      // Caught separately from the control's own validity: a residential address with
      // flatOrBoxNumber '12' and no flatOrBoxType counts as invalid even when the control says it
      // is valid. The primary address is not held to this.
      const hasNumberOnly =
        name === 'residentialAddress' && !!address?.flatOrBoxNumber && !address.flatOrBoxType;
      if (control && address && (control.invalid || hasNumberOnly)) {
        this.logInvalidAddress(hasNumberOnly ? `${name}.flatOrBoxType` : name, address);
        // Resetting also marks the control as pristine and untouched, so the emptied question does
        // not look like one the customer has edited.
        control.reset();
      }
    }
  }

  /** Tells which parts there are, and nothing of what they say. */
  private logInvalidAddress(name: string, address: Address): void {
    // Keeps the name of a part whose value is truthy and drops the others, as flatMap removes
    // empty arrays. A flatOrBoxNumber of '12' with an empty flatOrBoxType is reported as
    // flatOrBoxNumber alone, without the 12.
    const parts = Object.entries(address).flatMap(([part, value]) => (value ? part : []));
    this.clientLogErrorsService.reportError({
      code: AppErrorCode.FinancialCrimeRefreshInvalidAddress,
      message: `${name} invalid: has ${parts.join(', ')}`,
    });
  }
}
