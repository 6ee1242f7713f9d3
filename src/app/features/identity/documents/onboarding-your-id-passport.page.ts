/*
 * Offers the passport as a page of its own by giving its fixed type to `SingleDocumentComponent`,
 * which does the rest.
 */
import { Component } from '@angular/core';
import { IdentityType } from '../../../data/identity-documents/identity-document';
import { SingleDocumentComponent } from './single-document.component';

@Component({
  selector: 'page-onboarding-your-id-passport',
  imports: [SingleDocumentComponent],
  template: '<mb-single-document [type]="type" />',
})
export class OnboardingYourIdPassportPage {
  protected readonly type = IdentityType.AustralianPassport;
}
