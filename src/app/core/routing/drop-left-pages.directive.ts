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
  private readonly outlet = inject(IonRouterOutlet, { self: true });
  private readonly pages = (this.outlet as unknown as { stackCtrl: LivePages }).stackCtrl;

  constructor() {
    this.outlet.stackDidChange.subscribe(({ enteringView }) => {
      // Otherwise the next page is on its way already, and needs the one that it takes the place of.
      if (enteringView === this.pages.activeView) {
        this.drop((view) => view !== enteringView && !this.routingService.isOnStack(view.url));
      }
    });
    this.routingService.pageRenewed$.pipe(takeUntilDestroyed()).subscribe((address) => {
      const shown = this.outlet.isActivated ? this.pages.activeView : undefined;
      this.drop((view) => view !== shown && view.url === address);
    });
  }

  private drop(isLeft: (view: View) => boolean): void {
    const left = this.pages.views.filter((view) => !tabPage.test(view.url) && isLeft(view));
    this.pages.views = this.pages.views.filter((view) => !left.includes(view));
    for (const view of left) {
      if (view === this.pages.activeView) {
        this.pages.activeView = undefined;
      }
      view.ref.destroy();
      view.unlistenEvents();
    }
  }
}
