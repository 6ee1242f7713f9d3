/*
 * Asks whether the customer is a tax resident outside Australia and branches on the answer. "Yes"
 * leads to the page that collects the countries; otherwise an empty list of foreign tax details is
 * dispatched and the flow goes on to the page that follows the tax questions.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { CustomerDetailsActions } from '../../../data/customer/customer-details.actions';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { RadioTileGroupComponent } from '../../../design-system/display/radio-tile-group/radio-tile-group.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AccountOpeningService } from './account-opening.service';

@Component({
  selector: 'page-account-declare-your-tax-residency',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, InfoBoxComponent, RadioTileGroupComponent],
  template: `
    <zt-action-page heading="Quick tax check" [controlGroup]="form" (action)="next()">
      <zt-info-box
        title="Cheat sheet"
        message="If you're only a resident in Australia, the answer is most likely no. But, this may apply if you have dual residency in multiple countries."
      />
      <zt-radio-tile-group
        theme="v2"
        id="fatcaNotApplicable"
        direction="horizontal"
        label="Are you a tax resident of a country other than Australia?"
        labelForError="your tax residency status"
        [controlGroup]="form"
        [options]="options"
        [selectDefaultValue]="false"
      />
    </zt-action-page>
  `,
  styles: `
    zt-radio-tile-group {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class AccountDeclareYourTaxResidencyPage {
  private readonly store = inject(Store);
  private readonly accountOpening = inject(AccountOpeningService);

  /**
   * Starts empty: the answer is read under `fatcaNotApplicable`, the id given to the tile group in
   * the template, so the two names must stay the same.
   */
  protected readonly form = new FormGroup({});
  protected readonly options = [
    { label: 'Yes', value: 'yes' },
    { label: 'No', value: 'no' },
  ];

  protected next(): void {
    // The key reads like the opposite of the question: "yes" here means that the customer is a tax
    // resident of another country.
    const { fatcaNotApplicable: answer } = this.form.value as { fatcaNotApplicable?: string };
    if (answer === 'yes') {
      this.accountOpening.next(PageKey.AccountInputYourTaxResidencyPage);
    } else {
      // The empty list is dispatched, not skipped, so that a customer who first said yes and then
      // came back doesn't hand over countries. It has to happen before the flow moves on.
      this.store.dispatch(CustomerDetailsActions.setForeignTaxDetails({ payload: [] }));
      this.accountOpening.nextAfterTaxes();
    }
  }
}
