/*
 * Makes the PayID calls and leads the customer to the PayID pages. The methods that return an
 * Observable only call the back end, and PayIdEffects uses them. The async ones go the other way
 * round: they dispatch an action, the effect makes the call, and the promise settles with the
 * action that reports the result. The two that navigate load first, then go forward to a page, or
 * go back and show a dialog when the load fails.
 */
import { inject, Service } from '@angular/core';
import { type Action, Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { DialogService } from '../../core/overlays/dialog.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { injectOutcome, injectSuccess } from '../../core/store/outcome';
import type { AuditRecord } from '../payments/payment-requests';
import { OtpService } from '../security-code/otp.service';
import {
  PayIdAlias,
  payIdAliasHelpers,
  PayIdAliasKey,
  PayIdAliasStatus,
  PayIdAliasType,
} from './pay-id';
import { PayIdActions, payIdSlice } from './pay-id.slice';

interface PayIdAudit {
  /** With the customer number that the customer sees. */
  audit: AuditRecord;
}

/**
 * The account and the id of the code can be null because they come from the store as they are.
 */
interface PayIdRegistration {
  account: string | null;
  otpToken: string;
  otpUuid: string | null;
}

/** The customer's PayIDs: the calls, and the way into their pages. */
@Service()
export class PayIdService {
  private readonly api = inject(ApiClient);
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly otpService = inject(OtpService);
  private readonly outcomeOf = injectOutcome();
  private readonly successOf = injectSuccess();

  private readonly aliases = this.store.selectSignal(payIdSlice.selectAliasAvailability);

  /**
   * A POST although it only reads, since the audit data travels in the body.
   */
  getPayIdAliasAvailability(body: PayIdAudit): Observable<PayIdAlias[]> {
    return this.api.post('npp/payid/aliases', body);
  }

  createPayId(alias: PayIdAliasKey, body: PayIdRegistration): Observable<unknown> {
    return this.api.put(aliasPath(alias), body);
  }

  /**
   * Shares its path with createPayId; only the HTTP method tells a removal from a registration.
   * The reply may have no body.
   */
  deregisterPayId(alias: PayIdAliasKey, body: PayIdAudit): Observable<unknown> {
    return this.api.post(aliasPath(alias), body, { mayBeEmpty: true });
  }

  /** The code goes to the contact detail that is to become a PayID. */
  generateOtpToken(type: PayIdAliasType): Observable<{ otpUuid: string }> {
    return this.otpService.generateOtpToken('register-pay-id', type);
  }

  /** Links or unlinks a PayID, then waits for the new list. That may fail; the change stands. */
  async change(action: Action): Promise<void> {
    // The success of the link or unlink is not waited for, since the effect asks for the new list
    // by itself. The wait ends with that list, with a failed load of it, or with a failed change.
    const outcome = await this.outcomeOf(
      action,
      PayIdActions.getPayIdAliasAvailabilitySuccess,
      PayIdActions.getPayIdAliasAvailabilityError,
      PayIdActions.createPayIdError,
      PayIdActions.deregisterPayIdError,
    );
    // Only a failed change rejects. After a failed load of the list the promise resolves, and the
    // store has no newer list.
    if (
      outcome.type === PayIdActions.createPayIdError.type ||
      outcome.type === PayIdActions.deregisterPayIdError.type
    ) {
      throw outcome.error;
    }
  }

  /** Sends a code to the selected alias, and opens the page that asks for it. */
  async navigateToSecurityCode(page: string): Promise<void> {
    await this.routingService.navigateToLoading({
      load: () =>
        this.successOf(
          PayIdActions.generateOtpToken(),
          PayIdActions.generateOtpTokenSuccess,
          PayIdActions.generateOtpTokenError,
        ),
      loadedAction: () => this.routingService.navigateForward(page),
      errorAction: async (message) => {
        // Goes back first, so that the dialog appears over the page the customer came from.
        await this.routingService.navigateBackward();
        this.store.dispatch(PayIdActions.resetGenerateOtpToken());
        // The message follows the spread, so it replaces the default text.
        await this.dialogService.show({ ...DefaultErrorDialog, message: message as string });
      },
    });
  }

  /** Loads the PayIDs first, then opens the given page, or the one that suits what the customer has. */
  async navigateToPayIdDashboard(page?: string, isRetry = false): Promise<void> {
    await this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () =>
        this.successOf(
          PayIdActions.getPayIdAliasAvailability(),
          PayIdActions.getPayIdAliasAvailabilitySuccess,
          PayIdActions.getPayIdAliasAvailabilityError,
        ),
      // The route is worked out only now, because it depends on the list that has just been
      // loaded.
      loadedAction: () => this.routingService.navigateForward(this.determineRoute(page)),
      errorAction: () => this.loadError(page, isRetry),
    });
  }

  private determineRoute(page?: string): string {
    // An alias that is unavailable counts as a PayID, and one is enough for the dashboard. With an
    // empty list, or none, the customer goes to the onboarding page, unless the caller named a
    // page.
    const hasPayId = this.aliases()?.some(({ status }) => status === PayIdAliasStatus.unavailable);
    return page ?? (hasPayId ? PageKey.PayIdDashboardPage : PageKey.PayIdOnboardingPage);
  }

  /**
   * Offers one more try after the first failure. The second comes with isRetry set and gets a
   * plain dialog, so one call leads to two loads at most.
   */
  private async loadError(page: string | undefined, isRetry: boolean): Promise<void> {
    await this.routingService.navigateBackward();
    if (isRetry) {
      await this.dialogService.show({
        title: 'Something went wrong',
        message: 'Please try again later.',
        type: 'error',
      });
      return;
    }
    const retryText = 'Try again';
    const answer = await this.dialogService.query({
      title: 'There was an issue retrieving your PayID info',
      message: 'Try again now or come back later.',
      type: 'error',
      buttonsStacked: true,
      buttons: [{ text: retryText }, { text: "I'll do it later", secondary: true }],
    });
    // The answer is compared with the text of the button, hence the shared constant. Any other
    // answer leaves the customer on the earlier page.
    if (answer === retryText) {
      // The page is passed on, so that a successful second try still ends where the caller wanted.
      await this.navigateToPayIdDashboard(page, true);
    }
  }
}

/**
 * Hyphens go first, then the rest is encoded to stay within one path segment: a plus sign becomes
 * %2B and an at sign %40.
 */
const aliasPath = (alias: PayIdAliasKey): string =>
  `npp/payid/${alias.type}/${encodeURIComponent(payIdAliasHelpers.withoutHyphen(alias))}`;
