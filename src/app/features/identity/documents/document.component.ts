/*
 * Shows the fields that fit the given document type. The switch creates exactly one of four
 * components and hands it the caller's form group, into which its inputs put their values. Only
 * the Medicare branch uses the customer's name. Nothing is stored here, so the caller keeps the
 * form and reads the answers from it.
 */
import { Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { IdentityType } from '../../../data/identity-documents/identity-document';
import type { CustomerName } from '../../../data/identity-documents/medicare';
import { BirthCertificateComponent } from './birth-certificate.component';
import { DriverLicenceComponent } from './driver-licence.component';
import { MedicareComponent } from './medicare.component';
import { PassportComponent } from './passport.component';

/** The fields of one document; `documentForm()` makes their form. */
@Component({
  selector: 'mb-document',
  imports: [
    BirthCertificateComponent,
    DriverLicenceComponent,
    MedicareComponent,
    PassportComponent,
  ],
  template: `
    @switch (type()) {
      @case (types.DriverLicence) {
        <zt-driver-licence [controlGroup]="controlGroup()" />
      }
      @case (types.AustralianPassport) {
        <mb-passport [controlGroup]="controlGroup()" />
      }
      @case (types.Medicare) {
        <zt-medicare [controlGroup]="controlGroup()" [customerName]="customerName()" />
      }
      @case (types.BirthCertificate) {
        <zt-birth-certificate [controlGroup]="controlGroup()" />
      }
    }
  `,
})
export class DocumentComponent {
  readonly type = input.required<IdentityType>();
  /**
   * Should be a new group whenever the type changes, or controls of the former type would remain
   * in it; `DocumentChoiceComponent` sees to that.
   */
  readonly controlGroup = input.required<FormGroup>();
  /** As the customer has told it: a Medicare card prints it in one of several ways. */
  readonly customerName = input<CustomerName | null>(null);

  protected readonly types = IdentityType;
}
