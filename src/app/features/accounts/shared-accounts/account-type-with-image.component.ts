/*
 * Shows a picture and the joint name for the product that was chosen, both derived from the one
 * input.
 */
import { Component, computed, input } from '@angular/core';
import { AccountType } from '../../../data/accounts/accounts';
import type { SelectedProduct } from '../../../data/products/product';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** The kind of account that two customers are to hold together. */
@Component({
  selector: 'zt-account-type-with-image',
  imports: [ImgComponent],
  template: `
    <zt-img [image]="image()" />
    <h2>{{ productInfoData()?.jointName }}</h2>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-3);
      justify-items: center;
      text-align: center;
    }

    zt-img {
      width: 96px;
    }

    h2 {
      font: var(--zt-font-h2);
    }
  `,
})
export class AccountTypeWithImageComponent {
  /**
   * May be unset or null, for instance before a product is known; the heading is then empty
   * instead of failing.
   */
  readonly productInfoData = input<SelectedProduct | null>();

  /**
   * Savings gets its own picture. Any other type, and also a missing product, falls to
   * 'accountsPay', so a new account type would show that one until it gets a branch here.
   */
  protected readonly image = computed(() =>
    this.productInfoData()?.type === AccountType.Savings ? 'accountsSave' : 'accountsPay',
  );
}
