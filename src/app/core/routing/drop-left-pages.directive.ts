import { Directive, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { RoutingService } from './routing.service';

type View = NonNullable<ReturnType<IonRouterOutlet['getLastRouteView']>>;

/** What Ionic's outlet keeps to itself. */
interface LivePages {
  views: View[];
  activeView?: View;
}

/** The tabs, and the first page of each: they stay for the next visit. */
const tabPage = /^\/home\/tabs(\/[^/]+)?$/;

/**
 * Ionic keeps pages that no way leads back to, and shows them again in place of the next ones with their address:
 * a second payment would be the first. Whatever has left the app's own stack goes.
 */
@Directive({ selector: 'ion-router-outlet' })
export class DropLeftPagesDirective {
  private readonly routingService = inject(RoutingService);
  private readonly pages = (
    inject(IonRouterOutlet, { self: true }) as unknown as { stackCtrl: LivePages }
  ).stackCtrl;

  constructor() {
    inject(IonRouterOutlet, { self: true }).stackDidChange.subscribe(({ enteringView }) => {
      // Otherwise the next page is on its way already, and needs the one that it takes the place of.
      if (enteringView === this.pages.activeView) {
        this.dropLeftPages();
      }
    });
    this.routingService.pageRenewed$.pipe(takeUntilDestroyed()).subscribe((address) => {
      const page = this.pages.views.find(({ url }) => url === address && !tabPage.test(url));
      if (page) {
        page.url = ''; // Ionic does not find it any more, and builds a new one
      }
    });
  }

  private dropLeftPages(): void {
    const { views, activeView } = this.pages;
    const stays = (view: View) =>
      view === activeView || tabPage.test(view.url) || this.routingService.isOnStack(view.url);
    this.pages.views = views.filter(stays);
    for (const { ref, unlistenEvents } of views.filter((view) => !stays(view))) {
      ref.destroy();
      unlistenEvents();
    }
  }
}
