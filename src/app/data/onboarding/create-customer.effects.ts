/*
 * Turns the answers of a sign-up into a request for a new customer, and its outcome into store
 * actions. The creation runs through untilCreated; a success ends in createCustomerSuccess, on
 * which the second effect starts, while a failure ends in createCustomerError and a save of the
 * progress. Storage and sign-up state are signals that are read when an action is handled, so each
 * run works with the values of that moment.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { mergeMap } from 'rxjs';
import { PageKey } from '../../core/routing/page-key';
import type { ClientStorageItems } from '../../core/storage/client-storage-key';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { FraudActions } from '../../core/store/fraud.actions';
import { ReferralCampaignActions } from '../referral/referral-campaign.slice';
import { RemoteStorageActions } from '../saved-progress/remote-storage.slice';
import { failedCreationEntries, newCustomerEntries, untilCreated } from './customer-creation';
import { CustomerService } from './customer.service';
import { OnboardingActions } from './onboarding.actions';
import { onboardingSelectors } from './onboarding.selectors';

const remember = (payload: ClientStorageItems) =>
  ClientStorageActions.setClientStorageItems({ payload });

/** Makes a person who has answered everything a customer. */
@Service()
export class CreateCustomerEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly customerService = inject(CustomerService);

  private readonly state = this.store.selectSignal(onboardingSelectors.selectOnboardingState);
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  private readonly fraudDetectionProps = this.store.selectSignal(
    onboardingSelectors.selectOnboardingFraudDetectionProps,
  );

  /**
   * The stored customerId can stem from an earlier creation that ended with accounts missing,
   * since failedCreationEntries writes it. Passed on as the told id, it keeps untilCreated from
   * taking an "already registered" answer for a success.
   */
  readonly createCustomerV3$ = callEffect(
    OnboardingActions.createCustomerV3,
    ignoreRepeats,
    ({ payload }) =>
      untilCreated(
        this.customerService.createV3(payload, this.fraudDetectionProps()),
        this.storage().customerId,
      ),
    {
      success: ({ customerId }) => [
        remember(newCustomerEntries(customerId)),
        FraudActions.completeOnboardingFraudDetection(),
        OnboardingActions.createCustomerSuccess(),
      ],
      // The error itself is needed beside its message: failedCreationEntries tells missing
      // accounts by the error's class and a suspected fraud by its code, and picks what to
      // remember accordingly.
      failure: ({ message }, _, failed) => [
        remember(
          failedCreationEntries(failed, {
            blocked: PageKey.OnboardingBlockedPage,
            failed: PageKey.OnboardingCreateAccountFailurePage,
          }),
        ),
        OnboardingActions.createCustomerError({ payload: message }),
        ...this.saveProgress(),
      ],
    },
  );

  /** Nothing is left to answer, and whoever invited the new customer gets their reward. */
  readonly finish$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OnboardingActions.createCustomerSuccess),
      mergeMap(() => {
        // Storage and state are read before the actions are returned, so the referral code is
        // still there although the reset stands first in the list.
        const { deviceUuid, username } = this.storage();
        const campaignInviteCode = this.state().referralCode?.toUpperCase();
        const actions: Action[] = [OnboardingActions.resetOnboardingBaseState()];
        // A code typed as abc1 is claimed as ABC1; without a code or a username there is no claim.
        if (campaignInviteCode && username) {
          const payload = { campaignInviteCode, username };
          actions.push(ReferralCampaignActions.createReferralCampaignClaim({ payload }));
        }
        if (deviceUuid) {
          const payload = { deviceUuid, data: {} };
          actions.push(RemoteStorageActions.saveRemoteStorage({ payload }));
        }
        return actions;
      }),
    ),
  );

  /** The tax file number was typed last: without it the next try would make a customer who has none. */
  private saveProgress(): Action[] {
    // Without a device uuid the list is empty and adds nothing to the actions of the failure.
    const { deviceUuid } = this.storage();
    return deviceUuid ? [OnboardingActions.saveProgress({ payload: deviceUuid })] : [];
  }
}
