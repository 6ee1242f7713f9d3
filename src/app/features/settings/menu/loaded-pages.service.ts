import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import type { LoadingRequest } from '../../../core/routing/loading-manager.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  OpenBankingActions,
  selectOpenBankingError,
  selectOpenBankingLoaded,
  selectOpenBankingLoading,
} from '../../../data/open-banking/open-banking.slice';
import { PayToActions } from '../../../data/pay-to/pay-to.actions';
import { payToSelectors } from '../../../data/pay-to/pay-to.selectors';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';

/** Pages of the menu that open with their lists. */
@Service()
export class LoadedPagesService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);

  openOpenBanking(): void {
    this.load({
      loading$: this.store.select(selectOpenBankingLoading),
      loaded$: this.store.select(selectOpenBankingLoaded),
      error$: this.store.select(selectOpenBankingError),
      loadingAction: () => {
        this.store.dispatch(OpenBankingActions.getArrangements());
        this.store.dispatch(OpenBankingActions.getMemberAccounts());
      },
      loadedAction: () =>
        void this.routingService.navigateForward(PageKey.OpenBankingDashboardPage),
    });
  }

  openPayTo(): void {
    this.load({
      loading$: this.store.select(payToSelectors.selectPayToAgreementsLoading),
      loaded$: this.store.select(payToSelectors.selectPayToAgreementsLoaded),
      error$: this.store.select(payToSelectors.selectPayToAgreementsHasError),
      loadingAction: () => this.store.dispatch(PayToActions.getPayToAgreements()),
      loadedAction: () => {
        this.trackingService.trackAnonymousEvent(
          AnalyticsCategory.payTo,
          'Settings: PayTo Agreements',
          'init',
        );
        void this.routingService.navigateForward(PageKey.PayToPage);
      },
    });
  }

  private load(request: LoadingRequest): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      errorAction: () => {
        void this.routingService.navigateBackward();
        void this.dialogService.show(DefaultErrorDialog);
      },
      ...request,
    });
  }
}
