/*
 * Shows the identity fields once for each form that submittedForms returns, under a heading with
 * the form's theme. Within one pass of the loop all fields get the same group and the same theme,
 * so they stand together as one form. Most start with a value, and the class itself adds no logic
 * beyond asking for the forms.
 */
import { Component } from '@angular/core';
import { DriverCardNumberInputComponent } from '../../design-system/inputs/identity-inputs/driver-card-number-input.component';
import { DriverLicenceInputComponent } from '../../design-system/inputs/identity-inputs/driver-licence-input.component';
import { MedicareInputComponent } from '../../design-system/inputs/identity-inputs/medicare-input.component';
import { PassportInputComponent } from '../../design-system/inputs/identity-inputs/passport-input.component';
import { ReferralCampaignInputComponent } from '../../design-system/inputs/identity-inputs/referral-campaign-input.component';
import { TfnInputComponent } from '../../design-system/inputs/identity-inputs/tfn-input.component';
import { TinInputComponent } from '../../design-system/inputs/identity-inputs/tin-input.component';
import { submittedForms } from './submitted-forms';

/**
 * The two driver fields are given control names of their own, 'licence' and 'licenceCard', which
 * keeps them apart within the shared group. The tax file number is marked as not required, the TIN
 * field gets a country but no starting value, and the campaign field is given an error text from
 * the start.
 */
@Component({
  selector: 'story-identity-fields',
  imports: [
    DriverCardNumberInputComponent,
    DriverLicenceInputComponent,
    MedicareInputComponent,
    PassportInputComponent,
    ReferralCampaignInputComponent,
    TfnInputComponent,
    TinInputComponent,
  ],
  template: `
    @for (form of forms; track form) {
      <h2>Theme {{ form.theme }}</h2>
      <zt-driver-licence-input
        defaultValue="12345"
        stateOrTerritory="NSW"
        controlName="licence"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-driver-card-number-input
        defaultValue="P1234567"
        stateOrTerritory="VIC"
        controlName="licenceCard"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-medicare-input
        defaultValue="2123456711"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-passport-input defaultValue="N123" [controlGroup]="form.group" [theme]="form.theme" />
      <zt-tfn-input
        defaultValue="123456782"
        [required]="false"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
      <zt-tin-input country="USA" [controlGroup]="form.group" [theme]="form.theme" />
      <zt-referral-campaign-input
        defaultValue="FRIENDS24"
        apiError="This code has ended"
        [hasClear]="true"
        [controlGroup]="form.group"
        [theme]="form.theme"
      />
    }
  `,
  styles: `
    h2 {
      margin-block: var(--zt-space-6);
    }
  `,
})
export class IdentityFieldsStory {
  /**
   * Called once for each component. The template tracks the forms by identity, so keeping this one
   * array avoids building the fields anew at each change detection, as a call in the template
   * could.
   */
  protected readonly forms = submittedForms();
}
