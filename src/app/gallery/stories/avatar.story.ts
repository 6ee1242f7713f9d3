import { Component } from '@angular/core';
import { MerchantLogoComponent } from '../../design-system/display/merchant-logo/merchant-logo.component';
import { ProfileInitialsComponent } from '../../design-system/display/profile-initials/profile-initials.component';
import { ColorClass } from '../../design-system/foundation/assets/color-class';

@Component({
  selector: 'story-avatar',
  imports: [MerchantLogoComponent, ProfileInitialsComponent],
  template: `
    <section>
      @for (label of ['RE', 'PN', 'AB', 'Jo', 'TF', 'BI', 'OX', 'K', '&']; track label) {
        <zt-profile-initials [label]="label" />
      }
    </section>
    <section>
      <zt-profile-initials label="PN" />
      <zt-profile-initials label="PN" [medium]="true" />
      <zt-profile-initials label="PN" [large]="true" />
      <zt-profile-initials label="PN" [isSquare]="true" />
      <zt-profile-initials label="PN" [accountType]="0" />
      <zt-profile-initials label="PN" [accountType]="0" [isJoint]="true" />
      <zt-profile-initials [hasInitial]="false" />
    </section>
    <section>
      @for (colour of colours; track colour) {
        <zt-profile-initials label="RE" [backgroundColor]="colour" />
      }
    </section>
    <section>
      <zt-merchant-logo
        [merchantData]="{ merchantName: 'Corner Coffee', circularLogoLight: logo }"
      />
      <zt-merchant-logo [merchantData]="{ merchantName: 'Corner Coffee', lwcSquareLogo: logo }" />
      <zt-merchant-logo [merchantData]="{ merchantName: 'Nobody Knows It' }" />
      <zt-merchant-logo [isLarge]="true" [merchantLogoSrc]="logo" merchantName="Corner Coffee" />
      <zt-merchant-logo
        [useIconFallback]="true"
        [merchantData]="{ merchantName: 'Broken', circularLogoLight: '/assets/nothing.png' }"
      />
    </section>
  `,
  styles: `
    section {
      display: flex;
      flex-wrap: wrap;
      gap: var(--zt-space-3);
      align-items: center;
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class AvatarStory {
  protected readonly colours = Object.values(ColorClass);
  protected readonly logo = '/assets/images/light/accounts-icons/banks/quorrel-logo.png';
}
