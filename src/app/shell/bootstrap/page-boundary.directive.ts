import { Directive, ErrorHandler, inject, type ViewContainerRef } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { DialogService } from '../../core/overlays/dialog.service';
import { RoutingService } from '../../core/routing/routing.service';

/**
 * A page that throws while it is drawn costs itself only. Angular would draw nothing any more, and no button would
 * lead away: now the customer is back where the page was opened, or has the tabs.
 */
@Directive({ selector: 'ion-router-outlet' })
export class PageBoundaryDirective {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly outlet = inject(IonRouterOutlet, { self: true });

  constructor() {
    // Only the outlet makes pages, and it has no setting for this.
    const activateWith = this.outlet.activateWith.bind(this.outlet);
    this.outlet.activateWith = (...route) => {
      this.guard(this.outlet.outletContent);
      this.outlet.activateWith = activateWith;
      activateWith(...route);
    };
  }

  private guard(pages: ViewContainerRef): void {
    const create = pages.createComponent.bind(pages) as ViewContainerRef['createComponent'];
    pages.createComponent = ((type: Parameters<typeof create>[0], options: object) => {
      let failed = false;
      const page = create(type, {
        ...options,
        onError: (error) => {
          this.errorHandler.handleError(error);
          if (!failed) {
            failed = true;
            void this.leave(
              () => this.outlet.isActivated && this.outlet.component === page.instance,
            );
          }
        },
      });
      return page;
    }) as typeof pages.createComponent;
  }

  private async leave(isInFront: () => boolean): Promise<void> {
    await this.routingService.settled();
    if (isInFront()) {
      await this.routingService.navigateBackward();
      await this.dialogService.show(DefaultErrorDialog);
    }
  }
}
