/*
 * Prepares the state that the widget's page needs and then opens that page. Parameters and token
 * both travel through the store, not through the route, and the loading page covers the wait for
 * the token. If the token cannot be had, the customer goes back to where they came from and sees
 * the error there.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import type { FastlinkParams } from '../../../data/external-banks/external-bank';
import { ExternalBanksActions } from '../../../data/external-banks/external-banks.actions';
import { externalBanksSlice } from '../../../data/external-banks/external-banks.slice';

/** Opens the aggregator's widget for the selected bank, with a token that serves once. */
@Service()
export class ConnectBankService {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly tokenError = this.store.selectSignal(
    externalBanksSlice.selectExternalBanksBearerTokenError,
  );

  connect(params: FastlinkParams, opens?: () => void): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () => {
        // Stored before the token is requested, because the widget's page copies parameters and
        // token from the store once, when it is created. Anything that arrived later would be
        // missed.
        this.store.dispatch(ExternalBanksActions.setConnectFastlinkExternalAccountsParams(params));
        return this.successOf(
          ExternalBanksActions.getConnectionBearerToken(),
          ExternalBanksActions.getConnectionBearerTokenSuccess,
          ExternalBanksActions.getConnectionBearerTokenError,
        );
      },
      loadedAction: () => {
        // Runs only once the token is there, just before the page changes; a failed attempt does
        // not call it.
        opens?.();
        return this.routingService.navigateForward(PageKey.ConnectExternalBankFastlinkPage);
      },
      errorAction: (error) => this.goBackWith(error as string),
    });
  }

  private async goBackWith(error: string): Promise<void> {
    await this.routingService.navigateBackward();
    // The error in the store takes precedence over the one handed in. It is reset when the message
    // is closed, not earlier, so it can still be read here.
    await this.criticalErrorService.show({
      error: this.tokenError() ?? error,
      closed: () => this.store.dispatch(ExternalBanksActions.getConnectionBearerTokenReset()),
    });
  }
}
