/*
 * Shows one data sharing arrangement and leads to the pages around it. Everything on display is
 * derived from the store through signals: the selected arrangement, its current authorisation and
 * the list of authorisations that forms the history. The methods only navigate, after a dispatch
 * or a loading step where the next page depends on one. Nothing is passed along with the route, so
 * an arrangement has to be selected in the store beforehand.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectSuccess } from '../../../core/store/outcome';
import { AuthorisationStatus } from '../../../data/open-banking/open-banking';
import {
  OpenBankingActions,
  openBankingFeature,
  selectSelectedArrangement,
} from '../../../data/open-banking/open-banking.slice';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { AccordionItemComponent } from '../../../design-system/foundation/accordion/accordion-item.component';
import { AccordionComponent } from '../../../design-system/foundation/accordion/accordion.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PossessivePipe } from '../../../design-system/foundation/pipes/possessive.pipe';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { OpenBankingAuthorisationHeaderTileComponent } from './open-banking-authorisation-header-tile.component';
import { endOfSharing, longDate, nameOfScope, sharingPeriod, shortDate } from './shared-data';
import { SharedDataAccountsComponent } from './shared-data-accounts.component';
import { SharedDataScopeComponent } from './shared-data-scope.component';

/** One company: what it gets or got, since when, and how the agreement changed. */
@Component({
  selector: 'page-open-banking-arrangement',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccordionComponent,
    AccordionItemComponent,
    ButtonComponent,
    ElasticPageComponent,
    GroupComponent,
    ImgComponent,
    LinkComponent,
    ListOptionsComponent,
    OpenBankingAuthorisationHeaderTileComponent,
    PossessivePipe,
    SharedDataAccountsComponent,
    SharedDataScopeComponent,
  ],
  templateUrl: './open-banking-arrangement.page.html',
  styleUrl: './open-banking-arrangement.page.scss',
})
export class OpenBankingArrangementPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly successOf = injectSuccess();

  /**
   * Can be empty while nothing is selected, so what is derived from it has to cope with undefined.
   */
  protected readonly arrangement = this.store.selectSignal(selectSelectedArrangement);
  private readonly authorisations = this.store.selectSignal(
    openBankingFeature.selectAuthorisations,
  );

  /**
   * Passes on undefined when there is no arrangement, instead of failing.
   */
  protected readonly authorisation = computed(() => this.arrangement()?.currentAuthorisation);
  /**
   * A missing authorisation counts as not active, because undefined never equals Active.
   */
  protected readonly isActive = computed(
    () => this.authorisation()?.status === AuthorisationStatus.Active,
  );
  /**
   * Shapes the authorisations for the options list: the long request date as the main text, the
   * change summary below it. The order is the store's own, and an empty history gives an empty
   * list. The id is what identifies an entry when it is opened.
   */
  protected readonly history = computed(() =>
    this.authorisations().map(({ authorisationId, changeSummary, requestDate }) => ({
      id: authorisationId,
      text: longDate(requestDate),
      subText: changeSummary,
      textRight: 'See more',
      hideIconRight: true,
    })),
  );
  /**
   * A template reaches only members of its class, so these four imported functions are repeated as
   * fields.
   */
  protected readonly endOfSharing = endOfSharing;
  protected readonly nameOfScope = nameOfScope;
  protected readonly sharingPeriod = sharingPeriod;
  protected readonly shortDate = shortDate;

  /**
   * Only opens the page for stopping; nothing is revoked or changed in the store here.
   */
  protected goToRevokeArrangementPage(): void {
    void this.routingService.navigateForward(PageKey.OpenBankingStopSharing, {
      routeOptions: { animation: 'vertical' },
    });
  }

  /**
   * The selection has to be dispatched first: the authorisation page gets no parameter and reads
   * the selected one from the store as soon as it is created.
   */
  protected openAuthorisation(consentId: string): void {
    this.store.dispatch(OpenBankingActions.selectAuthorisation({ consentId }));
    void this.routingService.navigateForward(PageKey.OpenBankingAuthorisationPage);
  }

  /**
   * The accounts are fetched behind a loading page, so that the joint data page is opened by the
   * loading flow and not directly by the tap.
   */
  protected loadMemberAccounts(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // Passed as a function, so the request belongs to the loading flow and does not start while
      // these options are being built. The three actions are the request and its two possible
      // endings, success and error; they must belong together, or the outcome could not be matched
      // to the request.
      load: () =>
        this.successOf(
          OpenBankingActions.getMemberAccounts(),
          OpenBankingActions.getMemberAccountsSuccess,
          OpenBankingActions.getMemberAccountsError,
        ),
      // Also a function, for the same reason: called right here, it would navigate before the
      // accounts have been asked for.
      loadedAction: () => this.routingService.navigateForward(PageKey.OpenBankingJointDataPage),
    });
  }
}
