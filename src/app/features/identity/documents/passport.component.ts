import { Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { DatePassportExpiryInputComponent } from '../../../design-system/inputs/date-inputs/date-passport-expiry-input.component';
import { PassportInputComponent } from '../../../design-system/inputs/identity-inputs/passport-input.component';
import { DocumentImageComponent } from './document-image.component';

/** An Australian passport. */
@Component({
  selector: 'mb-passport',
  imports: [DatePassportExpiryInputComponent, DocumentImageComponent, PassportInputComponent],
  template: `
    <mb-document-image
      [image]="image"
      alt="Passport number located in the top right of photo page"
    />
    <zt-passport-input [controlGroup]="controlGroup()" />
    <zt-date-passport-expiry-input [controlGroup]="controlGroup()" />
  `,
  styles: `
    mb-document-image {
      max-width: 176px;
    }
  `,
})
export class PassportComponent {
  readonly controlGroup = input.required<FormGroup>();

  protected readonly image = AssetImage.australianPassport;
}
