/*
 * Lets the customer choose the account for the selected PayID and passes the choice on to the
 * security code step. The alias comes from the store, where the dashboard put it; the accounts
 * come from the shared selector, which leaves loans out. On the action, next writes the chosen
 * account id to the store and then asks the service to move on, so the choice doesn't travel with
 * the navigation.
 */
import { Component, computed, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { ExternalLink } from '../../../core/content/external-link';
import { formatters } from '../../../core/helpers/formatters';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { PageKey } from '../../../core/routing/page-key';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { payIdAliasHelpers } from '../../../data/pay-id/pay-id';
import { PayIdService } from '../../../data/pay-id/pay-id.service';
import { PayIdActions, payIdSlice } from '../../../data/pay-id/pay-id.slice';
import { RadioTileGroupComponent } from '../../../design-system/display/radio-tile-group/radio-tile-group.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { selectPayIdAccounts } from './pay-id-accounts';

/** Where the money goes that is paid to the new PayID. */
@Component({
  selector: 'page-pay-id-select-account',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, LinkExternalComponent, RadioTileGroupComponent],
  template: `
    <zt-action-page
      theme="v2"
      heading="Select account"
      zt-automation-id="zt-pay-id-select-account"
      [controlGroup]="form"
      (action)="next()"
    >
      <p class="question" zt-automation-id="zt-pay-id-select-account-description">
        Select which account to link to
        <br />
        {{ shownAlias() }}
      </p>
      <zt-radio-tile-group
        id="accounts"
        controlName="accounts"
        label="Account"
        zt-automation-id="zt-pay-id-select-account-radio-group"
        [showLabel]="false"
        [controlGroup]="form"
        [options]="accounts()"
      />
      <p class="font-secondary" zt-automation-id="zt-pay-id-select-account-info">
        You can unlink a PayID from an account, and link it to a different one at any time.
      </p>
      <p zt-pre-action class="font-secondary" zt-automation-id="zt-pay-id-select-account-terms">
        By continuing, you agree to the PayID terms within the
        <zt-link-external
          zt-automation-id="zt-pay-id-select-account-terms-link"
          [hasIcon]="false"
          [linkHref]="generalTerms"
        >
          General terms
        </zt-link-external>
      </p>
    </zt-action-page>
  `,
  styles: `
    .question {
      margin-bottom: var(--zt-space-5);
      font-weight: 600;
    }
    .font-secondary {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class PayIdSelectAccountPage {
  private readonly store = inject(Store);
  private readonly payIdService = inject(PayIdService);

  protected readonly generalTerms = ExternalLink.generalTerms;
  /**
   * Starts empty: the radio group gets it with the control name accounts, and next reads the
   * choice under that key.
   */
  protected readonly form = new FormGroup({});
  private readonly alias = this.store.selectSignal(payIdSlice.selectSelectedAlias);
  /**
   * Gives an empty text while no alias is selected, so the question still renders, just without
   * its last line.
   */
  protected readonly shownAlias = computed(() => {
    const alias = this.alias();
    return alias ? payIdAliasHelpers.formatPayIdAlias(alias) : '';
  });
  private readonly payIdAccounts = this.store.selectSignal(selectPayIdAccounts);
  /**
   * The value of an option is the account id: choosing the one with id 'a1' makes the form's
   * accounts 'a1', which next dispatches as accountId. A missing number becomes an empty string
   * before the formatter gets it.
   */
  protected readonly accounts = computed(() =>
    this.payIdAccounts().map(({ id, label, number = '' }) => ({
      label,
      labelSubtext: `Acc ${formatters.numberMaskFormatter(number, NumberMaskKind.FourDigits)}`,
      value: id,
    })),
  );

  protected next(): void {
    // The cast is needed because the group is declared without controls, so the compiler knows no
    // accounts key in its value.
    const { accounts: accountId } = this.form.value as { accounts: string };
    // Dispatched before the navigation, so that the account is in the store by the time the code
    // step starts; the service call is given only the page key.
    this.store.dispatch(PayIdActions.selectPayIdAccount({ accountId }));
    void this.payIdService.navigateToSecurityCode(PageKey.PayIdEnterSecurityCodePage);
  }
}
