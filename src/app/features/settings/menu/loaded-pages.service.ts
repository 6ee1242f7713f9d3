/*
 * Opens two pages from the settings menu by way of a loading page. Each method hands that page a
 * load step, which dispatches the requests and waits for their success actions, and a
 * loadedAction, which goes on to the page itself. The lists travel through the store, so nothing
 * is passed along with the navigation.
 */
import { inject, Service } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OpenBankingActions } from '../../../data/open-banking/open-banking.slice';
import { PayToActions } from '../../../data/pay-to/pay-to.actions';

/** Pages of the menu that open with their lists. */
@Service()
export class LoadedPagesService {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly successOf = injectSuccess();

  openOpenBanking(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // Both requests start together, so the wait is as long as the slower one, not the sum of the
      // two. Promise.all rejects as soon as one of them does, so both lists must arrive for this
      // step to succeed.
      load: () =>
        Promise.all([
          this.successOf(
            OpenBankingActions.getArrangements(),
            OpenBankingActions.getArrangementsSuccess,
            OpenBankingActions.getArrangementsError,
          ),
          this.successOf(
            OpenBankingActions.getMemberAccounts(),
            OpenBankingActions.getMemberAccountsSuccess,
            OpenBankingActions.getMemberAccountsError,
          ),
        ]),
      loadedAction: () => this.routingService.navigateForward(PageKey.OpenBankingDashboardPage),
    });
  }

  openPayTo(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () =>
        this.successOf(
          PayToActions.getPayToAgreements(),
          PayToActions.getPayToAgreementsSuccess,
          PayToActions.getPayToAgreementsError,
        ),
      // The event is tracked here and not on the tap, so it belongs to the page being opened after
      // its load step.
      loadedAction: () => {
        this.trackingService.trackAnonymousEvent(
          AnalyticsCategory.payTo,
          'Settings: PayTo Agreements',
          'init',
        );
        return this.routingService.navigateForward(PageKey.PayToPage);
      },
    });
  }
}
