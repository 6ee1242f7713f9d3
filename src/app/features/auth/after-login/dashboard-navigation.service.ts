import { DOCUMENT, inject, Service } from '@angular/core';
import { createSelector, Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { SessionManagerService } from '../../../core/session/session-manager.service';
import { DeeplinkActions, deeplinkSlice } from '../../../core/store/deeplink.slice';
import { healthCheckSlice } from '../../../core/store/health-check.slice';
import type { FinancialCrimeRefresh } from '../../../data/customer/customer-details';
import { customerDetailsSlice } from '../../../data/customer/customer-details.slice';
import { CompatibilityBlockLevel, SignOnType } from '../../upgrade/public-widgets';
import { ForceUpgradeService } from '../../upgrade/public-widgets';

const selectIsBlockedForFinancialCrime = createSelector(
  customerDetailsSlice.selectFinancialCrime,
  // The slice comes with the pages under /home, to which not every log-in page belongs.
  (refresh?: FinancialCrimeRefresh) =>
    refresh?.refreshStatus === 'failed' ||
    (refresh?.refreshStatus === 'in_progress' && (refresh.refreshRemainingDays ?? 1) <= 0),
);

/** Decides where customers land once they are logged in. */
@Service()
export class DashboardNavigationService {
  private readonly document = inject(DOCUMENT);
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly sessionManagerService = inject(SessionManagerService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly forceUpgradeService = inject(ForceUpgradeService);

  private readonly deeplink = this.store.selectSignal(deeplinkSlice.selectDeeplinkState);
  private readonly healthGotten = this.store.selectSignal(healthCheckSlice.selectHealthGotten);
  private readonly blocked = this.store.selectSignal(selectIsBlockedForFinancialCrime);

  /** From a log-in it leads home. A link is followed from there, so that the way back never ends at the log-in. */
  async navigateAfterAuthentication(): Promise<void> {
    if (await this.openClaimsScheme()) {
      return;
    }
    if (this.healthGotten() && this.isPhoneTooOld()) {
      await this.turnBackOldPhone();
    } else if (this.blocked()) {
      await this.turnBackBlocked();
    } else if (this.routingService.loadingPageShown) {
      await this.openAsRoot(PageKey.NavigationRootPage);
    } else {
      await this.followDeeplink();
    }
  }

  /** True once the home page is open; false for a customer who may not go there. */
  async navigateToRootOrFinCrimeBlockedPage(): Promise<boolean> {
    if (await this.openClaimsScheme()) {
      return false;
    }
    if (this.blocked()) {
      await this.turnBackBlocked();
      return false;
    }
    if (this.isPhoneTooOld()) {
      await this.turnBackOldPhone();
      return false;
    }
    return this.openAsRoot(PageKey.NavigationRootPage);
  }

  /** In place of home, once the bank can no longer operate. */
  private async openClaimsScheme(): Promise<boolean> {
    const opened =
      this.featureFlagService.isFeatureEnabled('financialClaimsScheme') &&
      (await this.openAsRoot(PageKey.FinancialClaimsSchemeContextPage));
    if (opened) {
      this.clearDeeplink();
    }
    return opened;
  }

  private isPhoneTooOld(): boolean {
    const level = this.forceUpgradeService.checkCompatibilities(SignOnType.LOGIN);
    return level === CompatibilityBlockLevel.HARDBLOCK;
  }

  private async turnBackBlocked(): Promise<void> {
    if (!(await this.openAsRoot(PageKey.FinancialCrimeBlockedPage))) {
      await this.sessionManagerService.logoutAndRedirect();
    }
  }

  /** With the session left open, the log-in by face would begin again by itself, for ever. */
  private async turnBackOldPhone(): Promise<void> {
    await this.sessionManagerService.logoutAndRedirect();
    await this.forceUpgradeService.showHardBlockDialog(true);
  }

  private async followDeeplink(): Promise<void> {
    const { error, navigationPages, page, params } = this.deeplink();
    this.clearDeeplink(); // once: the page that opens may ask for it again
    // What lies over a page belongs to it, and ends as its "Cancel" does.
    this.document
      .querySelectorAll<HTMLIonModalElement>('ion-modal, ion-popover')
      .forEach((overlay) => void overlay.dismiss(undefined, 'backdrop'));
    if (error) {
      await this.dialogService.show({ ...DefaultErrorDialog, message: error });
    }
    const before = this.routingService.getCurrentNavigation();
    // What the page needs may take a while. And were it open already, it would not look at its new state.
    await this.routingService.navigateToLoading({ animated: false });
    const opened = navigationPages.length
      ? await this.routingService.setNavigationStackAndNavigate(navigationPages)
      : !!page && (await this.openAsRoot(page, params));
    // A guard that refused the page may have opened another, which may be refused in its turn.
    await this.routingService.settled();
    const tookOver = this.routingService.getCurrentNavigation() !== before;
    if (!opened && !tookOver) {
      await this.routingService.navigateBackward();
    }
  }

  private openAsRoot(page: string, state?: Record<string, string>): Promise<boolean> {
    return this.routingService.navigateForward(page, {
      routeAsRoot: true,
      routeOptions: { state },
    });
  }

  private clearDeeplink(): void {
    this.store.dispatch(DeeplinkActions.clearDeeplinkData());
  }
}
