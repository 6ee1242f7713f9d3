/*
 * Presents the planner on a page of fixed text and a picture, with two ways on: the action opens
 * the planner, and the back button opens the insights dashboard. It loads nothing and keeps no
 * state.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** For links of the bank that advertise the planner. */
@Component({
  selector: 'bill-planner-intro',
  imports: [ActionPageComponent, ImgComponent],
  template: `
    <zt-action-page
      text-center
      heading="Get your bills on track with Bill Planner"
      actionText="Sounds good!"
      (action)="next()"
      (backButton)="back()"
    >
      <div>
        <h2>See what you've got coming up</h2>
        <zt-img image="billPlannerIntro" imageAltText="bill planner" />
        <p>
          Add the regulars like rent, utilities, and subscriptions. Get a better view of what's due
          each month or pay cycle.
        </p>
      </div>
    </zt-action-page>
  `,
  styles: `
    div {
      display: grid;
      gap: var(--zt-space-10);
      justify-items: center;
    }
  `,
})
export class BillPlannerIntroPage {
  private readonly routingService = inject(RoutingService);

  protected next(): void {
    // The planner's guard still applies, so the introduction slides may come in between.
    void this.routingService.navigateForward(PageKey.BillPlannerPage);
  }

  protected back(): void {
    // Someone who arrived by a link may have no earlier page to return to, so this goes to a fixed
    // page and makes it the new root.
    void this.routingService.navigateForward(PageKey.InsightsDashboardPage, { routeAsRoot: true });
  }
}
