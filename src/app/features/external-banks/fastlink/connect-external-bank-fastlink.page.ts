/*
 * Hosts the widget and turns its end into the next step of the app. Entering the page loads the
 * script, whose callback opens the widget with the token and parameters from the store; success
 * leads through the loading page to the account list, any other status leads back. A timer started
 * on creation reports a widget that has not appeared. The isLeaving flag is shared by all these
 * callbacks, so whichever comes first settles the outcome and late ones do nothing.
 */
import { Component, DestroyRef, ElementRef, inject, signal, viewChild } from '@angular/core';
import type { ViewDidEnter, ViewWillLeave } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { environment } from '../../../core/config/environment';
import { ClientLogErrorsService } from '../../../core/errors/client-log-errors.service';
import { AppErrorCode } from '../../../core/errors/error-codes';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectSuccess } from '../../../core/store/outcome';
import { authSlice } from '../../../core/store/auth.slice';
import { RouteActions, routeSlice } from '../../../core/store/route.slice';
import { KeyboardService } from '../../../device/keyboard.service';
import { TrackingEventName } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { FastlinkEndStatus } from '../../../data/external-banks/external-bank';
import { ExternalBanksFastlinkService } from '../../../data/external-banks/external-banks-fastlink.service';
import { ExternalBanksActions } from '../../../data/external-banks/external-banks.actions';
import { externalBanksSlice } from '../../../data/external-banks/external-banks.slice';
import { LoadingSpinnerComponent } from '../../../design-system/foundation/animation/loading-spinner.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';

/** Milliseconds after which the widget counts as missing. */
const patience = 8500;

/** The aggregator's widget, in which the customer logs in at the other bank. */
@Component({
  selector: 'page-connect-external-bank-fastlink',
  hostDirectives: [HideTabBarDirective],
  imports: [LoadingSpinnerComponent, PageComponent],
  template: `
    <zt-page noPadding contentStretch>
      @if (showLoadingSpinner()) {
        <zt-loading-spinner class="spinner" size="small" color="orange" />
      }
      <div #keyboardTrap></div>
      <div #scriptHost></div>
      <div #widget id="container-fastlink"></div>
    </zt-page>
  `,
  styleUrl: './connect-external-bank-fastlink.page.scss',
})
export class ConnectExternalBankFastlinkPage implements ViewDidEnter, ViewWillLeave {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly keyboardService = inject(KeyboardService);
  private readonly trackingService = inject(TrackingService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);
  private readonly externalBanksFastlinkService = inject(ExternalBanksFastlinkService);

  private readonly scriptHost = viewChild.required<ElementRef<HTMLElement>>('scriptHost');
  private readonly widget = viewChild.required<ElementRef<HTMLElement>>('widget');
  private readonly keyboardTrap = viewChild.required<ElementRef<HTMLElement>>('keyboardTrap');

  protected readonly showLoadingSpinner = signal(true);
  /** As they are now: the accounts are refreshed while the customer is in the widget. */
  private readonly bank = this.store.selectSignal(externalBanksSlice.selectExternalBanksState)();
  /**
   * Relies on bank above being initialised first, since fields are set in the order they are
   * written. It is read once, so the refresh on leaving cannot add the new accounts to it. With
   * accounts at providers 'x', 'x' and 'y' and 'x' selected, it holds the external ids of the
   * first two.
   */
  private readonly existingExternalIds = this.store
    .selectSignal(accountsFeature.selectExternalAccounts)()
    .filter(({ providerId }) => providerId === this.bank.selectedExternalProviderId)
    .map(({ externalInfo }) => externalInfo.externalId);
  private readonly sourcePageUrl = this.store.selectSignal(routeSlice.selectSourcePageUrl);
  private readonly authenticated = this.store.selectSignal(authSlice.selectAuthenticated);
  private hasEntered = false;
  private isLeaving = false;

  constructor() {
    // Starts with the page and not with the script, so the time for loading the script counts as
    // well. Destroying the page clears the timer and closes the widget, whichever way the customer
    // left.
    const watchdog = setTimeout(() => this.reportMissingWidget(), patience);
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(watchdog);
      this.externalBanksFastlinkService.closeFastlink();
    });
  }

  /** Coming from outside the tabs, a page enters twice. */
  ionViewDidEnter(): void {
    // Without this check a second entry would initialise the script again and could open a second
    // widget.
    if (!this.hasEntered) {
      this.hasEntered = true;
      this.externalBanksFastlinkService.init(
        this.scriptHost().nativeElement,
        () => this.openFastlink(),
        environment.fastLinkUrl,
      );
    }
  }

  ionViewWillLeave(): void {
    this.isLeaving = true;
    // Whoever closes the widget may have logged in at the other bank all the same.
    if (this.authenticated()) {
      this.store.dispatch(AccountsActions.refreshAllAccounts());
    }
    if (this.keyboardService.isVisible()) {
      this.takeFocusFromWidget();
    }
  }

  private openFastlink(): void {
    const { externalBanksBearerToken: token, connectFastlinkExternalAccountsParams: params } =
      this.bank;
    // The callback may come after the customer has left, so the flag is checked here as well as at
    // the end. Without a token or parameters nothing opens, and the timer then finds no iframe and
    // reports it.
    if (token && params && !this.isLeaving) {
      this.externalBanksFastlinkService.openFastlink(token.userToken, params, (status) =>
        this.end(status),
      );
    }
  }

  private end(status: FastlinkEndStatus): void {
    // Reached from the widget and from the closing of the error dialog. The first call wins: a
    // Cancel that arrives after Success, or after the customer has navigated away, would otherwise
    // trigger a second navigation.
    if (this.isLeaving) {
      return;
    }
    this.isLeaving = true;
    if (status === FastlinkEndStatus.Success) {
      this.connectAccounts();
    } else {
      void this.routingService.navigateBackward();
    }
  }

  private connectAccounts(): void {
    const { selectedExternalBankName: name, selectedExternalProviderId: providerId } = this.bank;
    // Only a renewal passes on the id of the existing log-in. For flow 'edit' with
    // selectedExternalId '512' the action carries '512'; for 'add' it carries null.
    const isRenewed = this.bank.connectFastlinkExternalAccountsParams?.flow === 'edit';
    void this.routingService.navigateToLoading({
      loadingText: 'Connecting your accounts...',
      load: () =>
        this.successOf(
          ExternalBanksActions.connectExternalAccounts({
            checkAccountStatusRepeats: 4,
            existingExternalIds: this.existingExternalIds,
            selectedExternalBankName: name ?? '',
            selectedExternalId: isRenewed ? this.bank.selectedExternalId : null,
            selectedExternalProviderId: providerId ?? '',
          }),
          ExternalBanksActions.connectExternalAccountsSuccess,
          ExternalBanksActions.connectExternalAccountsError,
        ),
      loadedAction: () => this.showConnectedAccounts(),
      errorAction: () => this.showAccountsWithError(),
    });
  }

  private async showConnectedAccounts(): Promise<void> {
    // Has to happen before showAccounts(), which clears the source page. Afterwards the comparison
    // would fail and the label would be undefined even for customers who came from the bill
    // planner.
    this.trackingService.trackButton(
      'Connected accounts fast link add external account',
      this.sourcePageUrl() === PageKey.BillPlannerPage ? 'add from bill planner' : undefined,
    );
    void this.trackingService.trackEvent(TrackingEventName.ConnectAccount, {
      contentId: 'customer',
    });
    await this.showAccounts();
    // Belongs to the success path alone. After a failure the connection state is left as it is, so
    // that the list can still tell what happened.
    this.store.dispatch(ExternalBanksActions.connectExternalAccountsReset());
    await this.dialogService.show({
      type: 'success',
      title: 'Accounts connected',
      message: 'It may take up to 24 hours for your balances and transactions to appear.',
    });
  }

  /** The list says what went wrong. What has arrived of the new accounts is there all the same. */
  private async showAccountsWithError(): Promise<void> {
    this.store.dispatch(AccountsActions.refreshAllAccounts());
    await this.showAccounts();
  }

  private async showAccounts(): Promise<void> {
    await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
    // Cleared after arrival, on success and failure alike, so that a later connection is not
    // attributed to this one's starting page.
    this.store.dispatch(RouteActions.setSourcePageUrl({ payload: undefined }));
  }

  private reportMissingWidget(): void {
    // An iframe inside the container is the sign that the widget has arrived. A customer who is
    // already leaving gets no report either, even if the page still exists when the timer fires.
    if (this.isLeaving || this.widget().nativeElement.querySelector('iframe')) {
      return;
    }
    this.showLoadingSpinner.set(false);
    const { selectedExternalBankName: name, externalBanksBearerToken: token } = this.bank;
    const present = token?.userToken ? 'present' : 'NOT present';
    this.clientLogErrorsService.reportError({
      code: AppErrorCode.YodleeIFrameNotLoaded,
      message: `Failed to load the Yodlee for ${name} iFrame via fastlink sdk after ${patience}ms. A bearer token was ${present}`,
    });
    // Closing the dialog goes through end() as a cancellation, which navigates back once. If the
    // customer has left by then, end() returns without navigating.
    void this.dialogService.show(
      {
        type: 'error',
        title: 'Connection issue',
        message: `We can't connect to ${plainTextToHtml(name ?? '')} right now. Give it another try later.`,
      },
      { didDismiss: () => this.end(FastlinkEndStatus.Cancel) },
    );
  }

  /** A field in the widget keeps the keyboard open, and only a field of the app takes it over. */
  private takeFocusFromWidget(): void {
    const field = document.createElement('input');
    field.className = 'sr-only';
    field.tabIndex = -1;
    field.ariaHidden = 'true';
    // An element takes focus only once it is in the document, so it is appended first. The blur
    // that follows closes the keyboard, now that the focus belongs to the app.
    this.keyboardTrap().nativeElement.append(field);
    field.focus();
    field.blur();
  }
}
