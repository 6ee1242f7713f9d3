import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectSuccess } from '../../../core/store/outcome';
import { PayToAgreementStatus, PayToAgreementTab } from '../../../data/pay-to/pay-to';
import type { PayToAgreement } from '../../../data/pay-to/pay-to-agreement';
import {
  defaultPayToMerchantName,
  getPayToBadgeTheme,
  getPayToGroupedStatus,
  sortActivePayToAgreements,
  sortCancelledPayToAgreements,
} from '../../../data/pay-to/pay-to-helpers';
import { PayToActions } from '../../../data/pay-to/pay-to.actions';
import { payToSelectors } from '../../../data/pay-to/pay-to.selectors';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { EmptyTileComponent } from '../../../design-system/display/empty-tile/empty-tile.component';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { LoadingSpinnerComponent } from '../../../design-system/foundation/animation/loading-spinner.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { TabComponent, TabsComponent } from '../../../design-system/foundation/tabs/tabs.component';

/** What merchants may take from the customer's accounts, and what they no longer may. */
@Component({
  selector: 'page-pay-to-agreements',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AlertTileComponent,
    ButtonComponent,
    ElasticPageComponent,
    EmptyTileComponent,
    IconComponent,
    ListOptionsComponent,
    LoadingSpinnerComponent,
    TabComponent,
    TabsComponent,
  ],
  templateUrl: './pay-to-agreements.page.html',
  styles: `
    .more {
      display: grid;
      justify-items: center;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class PayToAgreementsPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly successOf = injectSuccess();

  private readonly active = this.store.selectSignal(payToSelectors.selectPayToActiveAgreements);
  private readonly cancelled = this.store.selectSignal(
    payToSelectors.selectPayToCancelledAgreements,
  );
  private readonly openStatus = this.store.selectSignal(
    payToSelectors.selectPayToAgreementDetailsStatus,
  );
  private readonly page = this.store.selectSignal(payToSelectors.selectPayToPage);

  protected readonly refreshing$ = this.store.select(payToSelectors.selectPayToAgreementsLoading);
  protected readonly loading = this.store.selectSignal(payToSelectors.selectPayToAgreementsLoading);
  protected readonly hasError = this.store.selectSignal(
    payToSelectors.selectPayToAgreementsHasError,
  );
  protected readonly hasMore = this.store.selectSignal(payToSelectors.selectPayToHasMoreAgreements);
  protected readonly loadingMore = this.store.selectSignal(
    payToSelectors.selectPayToMoreAgreementsLoading,
  );
  protected readonly tabs = computed(() => [
    {
      name: PayToAgreementTab.Active,
      isOpen: this.openStatus() === PayToAgreementTab.Active,
      rows: this.active().toSorted(sortActivePayToAgreements).map(toRow),
    },
    {
      name: PayToAgreementTab.Cancelled,
      isOpen: this.openStatus() === PayToAgreementTab.Cancelled,
      rows: this.cancelled().toSorted(sortCancelledPayToAgreements).map(toRow),
    },
  ]);

  constructor() {
    this.store.dispatch(PayToActions.getPayToEligibleAccounts());
  }

  protected refreshAgreements(): void {
    this.store.dispatch(PayToActions.getPayToAgreements());
  }

  protected loadMore(): void {
    this.store.dispatch(PayToActions.loadMorePayToAgreements({ payload: this.page() + 1 }));
  }

  protected openAgreementDetails(id: string): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () =>
        this.successOf(
          PayToActions.getPayToAgreementDetails({ payload: id }),
          PayToActions.getPayToAgreementDetailsSuccess,
          PayToActions.getPayToAgreementDetailsError,
        ),
      loadedAction: () => this.routingService.navigateForward(PageKey.PayToAgreementDetailsPage),
    });
  }
}

function toRow({ displayStatus, id, initiatorName }: PayToAgreement): ListOption & { id: string } {
  return {
    id,
    text: initiatorName || capitalised(defaultPayToMerchantName),
    hideIconRight: !displayStatus,
    badgeOptions:
      displayStatus && displayStatus !== PayToAgreementStatus.Active
        ? {
            label: getPayToGroupedStatus(displayStatus) ?? '',
            theme: getPayToBadgeTheme(displayStatus),
            isCapitalized: false,
          }
        : undefined,
  };
}

const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);
