import { computed, inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { PageKey } from '../../../core/routing/page-key';
import { authSlice } from '../../../core/store/auth.slice';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { selectSelectedProduct } from '../../../data/products/products.slice';
import { OtpActions, otpSlice } from '../../../data/security-code/otp.slice';
import { sharedAccountsSlice } from '../../../data/shared-accounts/shared-accounts.slice';

export const wrongCodeMessage = "That security code's incorrect. Please check and try again.";

/** What the code page needs to go on: `path` is the page after it, which gets the rest. */
export interface CodePageState extends Record<string, unknown> {
  path: string;
  navigateForwardPage?: string;
  isSharedAccountFlow?: boolean;
}

/** What the roads of the two holders have in common. */
@Service()
export class SharedAccountFlowService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  readonly product = this.store.selectSignal(selectSelectedProduct);
  readonly sharing = this.store.selectSignal(sharedAccountsSlice.selectSharedAccountsState);
  private readonly authenticated = this.store.selectSignal(authSlice.selectAuthenticated);
  private readonly code = this.store.selectSignal(otpSlice.selectOtpState);
  private readonly accounts = this.store.selectSignal(accountsFeature.selectAccountsState);

  /** What every request carries that opens an account. */
  readonly openingAnswers = computed(() => {
    const { otpTokenCode, otpUuid } = this.code();
    const { accountActivity, sourceOfFunds } = this.accounts();
    return {
      otpToken: otpTokenCode ?? '',
      otpUuid: otpUuid ?? '',
      sourceOfFunds,
      incomingExpectedAccountActivityId: accountActivity?.moneyIn ?? null,
      outgoingExpectedAccountActivityId: accountActivity?.moneyOut ?? null,
    };
  });

  /** Sends the customer a code, and asks for it. */
  async askForCode(action: string, state: CodePageState): Promise<void> {
    this.sendCode(action);
    await this.routingService.navigateForward(PageKey.SharedAccountsOTPPage, {
      routeOptions: { state },
    });
  }

  /** The code was wrong, or too old by now: back to its page, with a new one. */
  async askForCodeAgain(action: string, state: CodePageState): Promise<void> {
    if (!this.authenticated()) {
      return; // a session that ends closes the dialog that told of the wrong code, too
    }
    await this.routingService.navigateBackToPageInHistory(PageKey.SharedAccountsOTPPage);
    this.routingService.updateCurrentNavigationState(state);
    this.sendCode(action);
  }

  track(label: string, action = this.productAction()): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.internalAccount, action, label);
  }

  private sendCode(action: string): void {
    this.store.dispatch(OtpActions.setOtpTokenCode({ payload: '' }));
    this.store.dispatch(OtpActions.setGenerateOtpTokenData({ payload: { action, type: 'phone' } }));
    this.store.dispatch(OtpActions.generateOtpToken());
  }

  private productAction(): string {
    return this.product()?.type === AccountType.Savings
      ? 'Click on shared save account'
      : 'Click on shared spend account';
  }
}
