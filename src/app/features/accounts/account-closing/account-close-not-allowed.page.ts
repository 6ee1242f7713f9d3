/*
 * Tells the customer that this account has to be closed by phone, with the contact hours and a
 * call button. It dispatches nothing and leads to no further closing step; AccountDetailsPage
 * opens it instead of the first step when canCustomerCloseAccount says no.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { CmsDataPipe } from '../../../design-system/display/pipes/cms-data.pipe';
import { PageHeaderComponent } from '../../../design-system/foundation/page/page-header.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { CallUsButtonComponent } from '../../settings/public-widgets';

@Component({
  selector: 'page-account-close-not-allowed',
  hostDirectives: [HideTabBarDirective],
  imports: [CallUsButtonComponent, CmsDataPipe, PageComponent, PageHeaderComponent],
  template: `
    <zt-page largePadding>
      <zt-page-header [title]="heading()" />
      <p>You'll be able to close this account by calling us. It'll only take a few minutes.</p>
      <p>
        We're available
        <span [innerHTML]="'contactHours' | cmsDataPipe"></span>
      </p>
      <zt-call-us-button zt-page-bottom />
    </zt-page>
  `,
  styles: `
    p {
      margin-bottom: var(--zt-space-4);
    }
  `,
})
export class AccountCloseNotAllowedPage {
  private readonly account = inject(Store).selectSignal(selectSelectedInternalAccount);
  /**
   * A label of Holiday gives Close your 'Holiday'; no account or no label gives Close your
   * 'account'. An empty label stays empty, as `??` replaces only null and undefined.
   */
  protected readonly heading = computed(() => `Close your '${this.account()?.label ?? 'account'}'`);
}
