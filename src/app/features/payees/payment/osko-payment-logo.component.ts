import { Component } from '@angular/core';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** The money will be there within seconds. */
@Component({
  selector: 'zt-osko-payment-logo',
  imports: [IconComponent],
  template: `
    <zt-icon iconName="osko-logo" iconLabel="Osko" />
    (instant)
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--zt-space-1);
      align-items: baseline;
      justify-content: center;
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
    }
  `,
})
export class OskoPaymentLogoComponent {}
