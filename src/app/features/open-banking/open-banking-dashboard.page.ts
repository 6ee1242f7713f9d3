/*
 * Lists the companies in two groups, active and no longer active, and leads on to one company or
 * to the shared accounts. The rows, the counts and the entry for shared accounts are computed from
 * the store, so a reload updates them without further work here. Opening a company first selects
 * it and loads its authorisations behind a loading page. Failed reloads are reported from here
 * only while this page is the current one.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter } from 'rxjs';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { NumberMaskKind } from '../../core/model/input-kinds';
import { GroupHeadingSize } from '../../core/model/widgets';
import { ClipboardService } from '../../core/overlays/clipboard.service';
import { DialogService } from '../../core/overlays/dialog.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { HideTabBarDirective } from '../../core/store/hide-tab-bar.directive';
import { injectSuccess } from '../../core/store/outcome';
import { AnalyticsCategory, AnalyticsDefaultLabel } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { ChatSourcePage } from '../../data/chat/chat-source';
import { selectExternalCustomerNumber } from '../../data/customer/customer-details.selectors';
import {
  AuthorisationStatus,
  type OpenBankingArrangement,
} from '../../data/open-banking/open-banking';
import { OpenBankingActions, openBankingFeature } from '../../data/open-banking/open-banking.slice';
import { EmptyTileComponent } from '../../design-system/display/empty-tile/empty-tile.component';
import { GroupComponent } from '../../design-system/display/group/group.component';
import {
  type ListOption,
  ListOptionsComponent,
} from '../../design-system/display/list-options/list-options.component';
import { NotificationBadgeComponent } from '../../design-system/display/notification-badge/notification-badge.component';
import { ElasticPageComponent } from '../../design-system/foundation/elastic-page/elastic-page.component';
import { IconComponent } from '../../design-system/foundation/icon/icon.component';
import { NumberMaskPipe } from '../../design-system/foundation/pipes/number-mask.pipe';
import { RippleComponent } from '../../design-system/foundation/ripples/ripple.component';
import { TabComponent, TabsComponent } from '../../design-system/foundation/tabs/tabs.component';
import { ReadDigitsDirective } from '../../design-system/inputs/read-digits/read-digits.directive';
import { OpenBankingAnalyticsAction } from './open-banking-analytics';
import { ChatWithUsComponent } from '../settings/public-widgets';

/** The companies that get the customer's data, and those that no longer do. */
@Component({
  selector: 'page-open-banking-dashboard',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ChatWithUsComponent,
    ElasticPageComponent,
    EmptyTileComponent,
    GroupComponent,
    IconComponent,
    ListOptionsComponent,
    NotificationBadgeComponent,
    NumberMaskPipe,
    ReadDigitsDirective,
    RippleComponent,
    TabComponent,
    TabsComponent,
  ],
  templateUrl: './open-banking-dashboard.page.html',
  styleUrl: './open-banking-dashboard.page.scss',
})
export class OpenBankingDashboardPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly clipboardService = inject(ClipboardService);
  private readonly trackingService = inject(TrackingService);
  private readonly successOf = injectSuccess();

  private readonly arrangements = this.store.selectSignal(openBankingFeature.selectArrangements);
  private readonly sharedAccounts = this.store.selectSignal(
    openBankingFeature.selectMemberAccounts,
  );
  /**
   * Read once when the page is created; a later change of the flag has no effect on this instance.
   */
  private readonly sharesAccountData =
    inject(FeatureFlagService).isFeatureEnabled('openBankingSharedData');

  protected readonly refreshing$ = this.store.select(openBankingFeature.selectArrangementsLoading);
  protected readonly customerNumber = this.store.selectSignal(selectExternalCustomerNumber);
  /**
   * Templates reach only members of their class, so these constants are exposed as fields.
   */
  protected readonly medium = GroupHeadingSize.Medium;
  protected readonly threeDigits = NumberMaskKind.ThreeDigits;
  protected readonly chatSource = ChatSourcePage.OpenBankingDashboard;
  protected readonly active = computed(() => this.companies(AuthorisationStatus.Active));
  /**
   * Expired and withdrawn consents share a list, since in both cases the company no longer gets
   * data.
   */
  protected readonly expired = computed(() =>
    this.companies(AuthorisationStatus.Expired, AuthorisationStatus.Withdrawn),
  );
  /** A later reload leaves the customer where they are. */
  protected readonly defaultActive = this.active().length > 0 || this.expired().length === 0;
  /**
   * Needs the flag and at least one account with more than one owner. Owner counts of 1 and 2 show
   * the entry; 1 and 1 don't.
   */
  protected readonly manageSharedAccountDataShow = computed(
    () => this.sharesAccountData && this.sharedAccounts().some(({ owners }) => owners.length > 1),
  );
  /** How many changes wait for this customer. */
  protected readonly manageSharedAccountDataChanged = computed(
    () =>
      this.sharedAccounts().filter(
        ({ disclosure }) => disclosure.proposedDisclosure?.approvalGiven === false,
      ).length,
  );

  constructor() {
    // The menu has loaded them. A link is most often about a request of another holder's, which is new.
    if (this.routingService.getCurrentNavigationStateValue('isDeeplink')) {
      // Not awaited: the computed values above start from the accounts already in the store and
      // follow when the new ones arrive.
      this.store.dispatch(OpenBankingActions.getMemberAccounts());
    }
    // The pages above reload the list too, and say themselves how it went.
    inject(Actions)
      .pipe(
        ofType(OpenBankingActions.getArrangementsError),
        filter(
          () =>
            this.routingService.getCurrentNavigation()?.url === PageKey.OpenBankingDashboardPage,
        ),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.dialogService.show(DefaultErrorDialog));
  }

  /**
   * Only dispatches. The loading state comes back through refreshing$, and a failure through the
   * subscription made in the constructor.
   */
  protected refreshArrangements(): void {
    this.store.dispatch(OpenBankingActions.getArrangements());
  }

  protected copyDataId(): void {
    const customerNumber = this.customerNumber();
    // The number can be missing, and then nothing is copied. The tap is tracked either way.
    if (customerNumber) {
      void this.clipboardService.copyToClipboard(String(customerNumber));
    }
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.openBanking,
      OpenBankingAnalyticsAction.dataSharingIdCopy,
      AnalyticsDefaultLabel,
    );
  }

  /**
   * The arrangement page works on the selection in the store rather than on a route parameter, so
   * the id is dispatched instead of being put in the URL.
   */
  protected goToArrangement(arrangementId: string): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () => {
        // The selection has to be in the store before the page opens, because the route's guard is
        // built on it.
        this.store.dispatch(OpenBankingActions.selectAgreement({ arrangementId }));
        // Resolves once the store reports success or failure, which decides whether the
        // arrangement page opens.
        return this.successOf(
          OpenBankingActions.getAuthorisations({ arrangementId }),
          OpenBankingActions.getAuthorisationsSuccess,
          OpenBankingActions.getAuthorisationsError,
        );
      },
      // Runs only after the authorisations have been loaded, so the page doesn't open without
      // them.
      loadedAction: () => this.routingService.navigateForward(PageKey.OpenBankingArrangementPage),
    });
  }

  protected manageSharedData(): void {
    void this.routingService.navigateForward(PageKey.OpenBankingJointDataPage);
  }

  /**
   * Reads a signal, so a computed value that calls this runs again when the arrangements change.
   * The filter keeps the order of the store. An arrangement counts by the status of its current
   * authorisation alone; earlier ones play no part.
   */
  private companies(...statuses: AuthorisationStatus[]) {
    return this.arrangements()
      .filter(({ currentAuthorisation }) => statuses.includes(currentAuthorisation.status))
      .map(toRow);
  }
}

/**
 * The row's id is the arrangement's id, which is what goToArrangement expects.
 */
function toRow(arrangement: OpenBankingArrangement): ListOption & { id: string } {
  const { arrangementId, currentAuthorisation, recipient } = arrangement;
  const isShared = currentAuthorisation.jointWith.length > 0;
  // Spreading false adds nothing, so a row for a consent held alone has no subText or icon keys at
  // all. One entry in jointWith is enough to add both.
  return {
    id: arrangementId,
    text: recipient.organisationName,
    ...(isShared && { subText: 'Shared account', subTextIconLeftName: 'link' }),
  };
}
