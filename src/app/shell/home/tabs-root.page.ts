import { Component, inject, Signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import type { ViewDidEnter, ViewDidLeave, ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { Store } from '@ngrx/store';
import { filter, map, startWith } from 'rxjs';
import { DropLeftPagesDirective } from '../../core/routing/drop-left-pages.directive';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { uiSlice } from '../../core/store/ui.slice';
import { PayButtonAnalyticsName } from '../../device/telemetry/payments-analytics';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { selectHasFerrowHomeLoanButNoAccount } from '../../data/accounts/accounts.selectors';
import { CardExpiryRenewalService } from '../../data/cards/card-expiry-renewal.service';
import { SEND_MONEY } from '../../data/payments/send-money-start';
import { PageBoundaryDirective } from '../bootstrap/page-boundary.directive';
import { Tab, tabs } from './tabs';

const homeTab = 'insights';

type Lifecycle = ViewWillEnter & ViewDidEnter & ViewWillLeave & ViewDidLeave;

/** The logged-in customer's main pages with the bar that leads to them. */
@Component({
  selector: 'tabs-root-root',
  imports: [DropLeftPagesDirective, IonRouterOutlet, PageBoundaryDirective],
  templateUrl: './tabs-root.page.html',
  styleUrl: './tabs-root.page.scss',
})
export class TabsRootPage implements Lifecycle {
  private readonly router = inject(Router);
  private readonly routingService = inject(RoutingService);
  private readonly sendMoney = inject(SEND_MONEY);
  private readonly trackingService = inject(TrackingService);
  private readonly outlet = viewChild.required(IonRouterOutlet);

  protected readonly tabs = tabs;
  protected readonly barHidden = inject(Store).selectSignal(uiSlice.selectNavigationBarHidden);
  protected readonly currentPath = toSignal(
    this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd),
      startWith(null),
      map(() => this.router.url.split(/[/?]/)),
      map(([, home, tabs, tab]) =>
        `/${home}/${tabs}/${tab}` === PageKey.FerrowOnlyHomeLoanDashboard ? homeTab : tab,
      ),
    ),
  );
  /** "Home" then leads to a page for those who have no account here. */
  private readonly hasNoAccount = inject(Store).selectSignal(selectHasFerrowHomeLoanButNoAccount);
  /** By the path of the tab: there is something that the customer has not seen. */
  protected readonly news: Partial<Record<string, Signal<boolean>>> = {
    cards: inject(CardExpiryRenewalService).hasCardsActivityToAction,
  };
  /** The tab's page, since a page opened above the tabs. */
  private covered?: HTMLElement;

  protected openTab({ loadChildren, path }: Tab): void {
    if (!loadChildren) {
      this.trackingService.trackButton(PayButtonAnalyticsName.PayButton);
      void this.sendMoney.startSendMoney();
      return;
    }
    const page =
      path === homeTab && this.hasNoAccount()
        ? PageKey.FerrowOnlyHomeLoanDashboard
        : `/home/tabs/${path}`;
    void this.routingService.navigateForward(page, { routeAsRoot: true });
  }

  // Ionic tells only this page when a page above it opens or closes: the tab's own page must hear it too.

  ionViewWillEnter(): void {
    this.tellCovered('ionViewWillEnter');
  }

  ionViewDidEnter(): void {
    this.tellCovered('ionViewDidEnter');
  }

  ionViewWillLeave(): void {
    this.covered = this.current;
    this.tellCovered('ionViewWillLeave');
  }

  ionViewDidLeave(): void {
    this.tellCovered('ionViewDidLeave');
  }

  private get current(): HTMLElement | undefined {
    const outlet = this.outlet();
    return outlet.getLastRouteView(outlet.getActiveStackId())?.element;
  }

  /** Where another page takes its place, Ionic tells both. */
  private tellCovered(event: keyof Lifecycle): void {
    if (this.covered === this.current) {
      this.covered?.dispatchEvent(new CustomEvent(event));
    }
  }
}
