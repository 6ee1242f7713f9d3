/*
 * Fills the place of an empty list of bills with a picture, a short text and a button. It doesn't
 * check whether there are bills and doesn't navigate: the parent decides when to show it and what
 * a press of the button leads to.
 */
import { Component, output } from '@angular/core';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

@Component({
  selector: 'mb-no-bills',
  imports: [ButtonComponent, IconComponent, ImgComponent],
  template: `
    <zt-img image="billPlanner" />
    <p>You don't have any bills</p>
    <zt-button isSmall iconLeft [isBlock]="false" (buttonClick)="trackNewBill.emit()">
      <zt-icon iconName="plus" />
      Track new bill
    </zt-button>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-4);
      justify-items: center;
      margin-top: var(--zt-space-10);
    }

    zt-img {
      width: 120px;
    }
  `,
})
export class NoBillsComponent {
  /**
   * Carries no value; without a listener in the parent, a press has no effect.
   */
  readonly trackNewBill = output<void>();
}
