/*
 * Lays out the round and square marks that stand for people, payees and merchants, in one section
 * per kind. The initials come first, by label, then by size and shape, then by background colour.
 * Contact tiles built with the same helpers as new contacts follow, and merchant logos close the
 * page with different sources for the picture. It is all static: no tile or logo has a handler.
 */
import { Component } from '@angular/core';
import {
  buildBpayContact,
  buildBsbContact,
  buildPayIdContact,
} from '../../data/contacts/new-contact';
import { PayIdType } from '../../data/payments/payments';
import { ContactTileComponent } from '../../design-system/display/contact-tile/contact-tile.component';
import { MerchantLogoComponent } from '../../design-system/display/merchant-logo/merchant-logo.component';
import { ProfileInitialsComponent } from '../../design-system/display/profile-initials/profile-initials.component';
import { ColorClass } from '../../design-system/foundation/assets/color-class';

/**
 * The labels include a mixed-case pair, a single letter and a bare symbol, to cover more than two
 * capitals. The last merchant logo points at a picture path named as missing and turns on
 * useIconFallback, while the third gives a name with no picture at all.
 */
@Component({
  selector: 'story-avatar',
  imports: [ContactTileComponent, MerchantLogoComponent, ProfileInitialsComponent],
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
    <section class="payees">
      @for (payee of payees; track payee.name) {
        <zt-contact-tile [data]="payee" [selected]="$first" />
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
    .payees {
      display: grid;
    }
  `,
})
export class AvatarStory {
  /**
   * One contact from each builder. The template tracks them by name, so names must stay unique,
   * and $first marks just the first tile as selected; reordering the list moves the selection.
   */
  protected readonly payees = [
    buildBsbContact('Amara Osei', 'Amara Osei', '670864', '87654321'),
    buildBpayContact('Electricity', '23796', 'Bright Electricity', '4815162342'),
    buildPayIdContact('Lena Ellis', {
      name: 'Lena Ellis',
      type: PayIdType.Phone,
      value: '+61-400000222',
    }),
  ];
  /**
   * Takes the values of ColorClass, so the colour section follows that list as it grows or
   * shrinks.
   */
  protected readonly colours = Object.values(ColorClass);
  protected readonly logo = '/assets/images/light/accounts-icons/banks/quorrel-logo.png';
}
