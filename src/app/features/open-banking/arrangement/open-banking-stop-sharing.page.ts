/*
 * Asks for a last confirmation, then withdraws the consent behind the arrangement selected in the
 * store. Confirming sends the revocation and waits for its outcome: a success opens a dialog whose
 * dismissal reloads the list and rebuilds the navigation stack, while a failure makes the page
 * usable again. One signal ties the template to this path, so that the page shows as loading and
 * offers no way back while the request runs.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectSuccess } from '../../../core/store/outcome';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AuthorisationStatus } from '../../../data/open-banking/open-banking';
import {
  OpenBankingActions,
  selectSelectedArrangement,
  selectSelectedOrganisationName,
} from '../../../data/open-banking/open-banking.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { OpenBankingAnalyticsAction } from '../open-banking-analytics';

/** The last word before a company loses the customer's data. */
@Component({
  selector: 'page-open-banking-stop-sharing',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ButtonComponent],
  template: `
    <zt-action-page
      heading="Before you stop sharing"
      actionText="Stop Sharing"
      hideBackButton
      [showCancelButton]="!stopping()"
      [loading]="stopping()"
      [disableBackButton]="stopping()"
      (action)="stopSharing()"
      (cancelEvent)="keepSharing()"
    >
      <p>
        You should check with {{ company() }} to see if your service will be impacted before you
        stop sharing.
      </p>
      <p>
        {{ company() }} will have specific policies on how to handle your data once it's no longer
        required.
      </p>
      <p>
        If you haven't already, you can ask {{ company() }} to delete your data for good when they
        no longer need it, but you need to ask them before you stop sharing from here.
      </p>
      <zt-button zt-post-action isSecondary [disabled]="stopping()" (buttonClick)="keepSharing()">
        Keep Sharing
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    p + p {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class OpenBankingStopSharingPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);
  private readonly successOf = injectSuccess();

  private readonly arrangement = this.store.selectSignal(selectSelectedArrangement);
  /**
   * Consent is revoked by the id of the current authorisation, not by that of the arrangement.
   * With no arrangement selected this is undefined.
   */
  private readonly consentId = computed(
    () => this.arrangement()?.currentAuthorisation.authorisationId,
  );
  protected readonly company = this.store.selectSignal(selectSelectedOrganisationName);
  /** Until the next page: what has been withdrawn can't be kept. */
  protected readonly stopping = signal(false);

  protected async stopSharing(): Promise<void> {
    // Read once, before the wait, so that the check and the action use the same id. Without an id
    // nothing is sent and the page stays as it is.
    const consentId = this.consentId();
    if (!consentId) {
      return;
    }
    // Set before the request goes out, or a second tap could send it twice.
    this.stopping.set(true);
    const company = this.company() ?? '';
    const isStopped = await this.whereabouts.carryOut(
      OpenBankingActions.revokeConsent({ consentId }),
      OpenBankingActions.revokeConsentSuccess,
      OpenBankingActions.revokeConsentError,
      `We couldn't stop sharing your data with ${plainTextToHtml(company)}.`,
    );
    // Only a failure clears the signal. After a success the page stays locked until the stack is
    // replaced.
    if (isStopped) {
      this.showSuccessDialog();
    } else {
      this.stopping.set(false);
    }
  }

  /**
   * Serves both the cancel event and the Keep Sharing button. It dispatches nothing, so the
   * consent stays as it was.
   */
  protected keepSharing(): void {
    void this.routingService.navigateBackward();
  }

  private showSuccessDialog(): void {
    // The dialog has no buttons, so its dismissal is what moves the customer on. It isn't awaited,
    // and the event below is tracked without waiting for that dismissal.
    void this.dialogService.show(
      { title: 'Sharing stopped', withButtons: false },
      { didDismiss: () => this.updateArrangements() },
    );
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.openBanking,
      OpenBankingAnalyticsAction.revokeConsentSelected,
      AnalyticsDefaultLabel,
    );
  }

  private updateArrangements(): void {
    // These entries make up the whole new stack, which leaves out the pages of the arrangement
    // that was just withdrawn.
    const home = { url: PageKey.NavigationRootPage, isRoot: true };
    const settings = { url: PageKey.SettingsPage, isRoot: false };
    // The dashboard keeps expired and withdrawn companies in one list, so the Expired key also
    // serves for a consent that was withdrawn a moment ago.
    const dashboard = {
      url: PageKey.OpenBankingDashboardPage,
      isRoot: false,
      navigationOptions: { queryParams: { activeTabKey: AuthorisationStatus.Expired } },
    };
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // The reload has to happen here: the dashboard's guard is content with a list that is
      // already known and wouldn't fetch a new one.
      load: () =>
        this.successOf(
          OpenBankingActions.getArrangements(),
          OpenBankingActions.getArrangementsSuccess,
          OpenBankingActions.getArrangementsError,
        ),
      loadedAction: () =>
        this.routingService.setNavigationStackAndNavigate([home, settings, dashboard]),
      // When the reload fails, the stack ends at settings and leaves the dashboard out.
      errorAction: () => this.routingService.setNavigationStackAndNavigate([home, settings]),
    });
  }
}
