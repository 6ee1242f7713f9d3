import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { AppErrorCode } from '../../core/errors/error-codes';
import { DialogService } from '../../core/overlays/dialog.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { OnboardingActions } from './onboarding.actions';
import type { OnboardTypeReply } from './onboarding.state';

/** People who applied for a home loan on the home-loan platform join here by a shorter road. */
@Service()
export class OnboardingService {
  private readonly api = inject(ApiClient);
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);

  getOnboardingType(): Observable<OnboardTypeReply> {
    return this.api.get('onboard/version');
  }

  /** Only somebody whom the home-loan platform has identified goes on. */
  handleHomeLoanApplicant(kycVerified?: boolean): void {
    if (!kycVerified) {
      void this.dialogService.show({
        ...DefaultErrorDialog,
        message: 'Something seems to have gone wrong. Please try again later.',
      });
      void this.routingService.navigateToRoot();
      this.clientLogErrorsService.reportError({ code: AppErrorCode.KycNotVerified });
      return;
    }
    const payload = PageKey.OnboardingReferralCodePage;
    this.store.dispatch(OnboardingActions.setIsHomeloanApplicant({ payload: true }));
    // This saves it, too: nobody asks again which road a person who comes back is on.
    this.store.dispatch(OnboardingActions.setCurrentPage({ payload }));
    void this.routingService.navigateForward(payload, { routeAsRoot: true });
  }
}
