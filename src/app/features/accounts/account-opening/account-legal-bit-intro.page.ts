/*
 * A page without questions that prepares the customer for the compliance part. It comes after the
 * tax questions, or after the address check for a product of type `Transaction`, and leads to the
 * source of funds.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { AccountOpeningService } from './account-opening.service';

@Component({
  selector: 'page-account-legal-bit-intro',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ImgComponent],
  template: `
    <zt-action-page contentVerticallyCentered (action)="next()">
      <zt-img image="shieldCheck" />
      <h1>
        A little intro for
        <br />
        the next legal bit
      </h1>
      <p>We need to ask the next few questions for compliance reasons.</p>
      <p>This info helps us to get to know you and how you expect to use your accounts.</p>
    </zt-action-page>
  `,
  styles: `
    zt-img {
      display: block;
      width: 120px;
      margin: 0 auto;
    }
    h1,
    p {
      margin-top: var(--zt-space-5);
      text-align: center;
    }
    p {
      color: var(--zt-text-secondary);
    }
  `,
})
export class AccountLegalBitIntroPage {
  private readonly accountOpening = inject(AccountOpeningService);

  /**
   * Uses the service and not the router directly, because the service passes the navigation state
   * along. The source-of-funds route is guarded by `navigateForwardPage`, so the value must
   * survive this page although nothing here reads it.
   */
  protected next(): void {
    this.accountOpening.next(PageKey.AccountSourceOfFundsPage);
  }
}
