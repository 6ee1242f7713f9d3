/*
 * Shows the planner's settings menu with three entries: tracked bills, reminders and an
 * explanation. Each entry carries its own open function, and the template calls it on the entry
 * that was selected, so no lookup by id is needed. Two entries navigate to pages, while the third
 * opens a modal over this one.
 */
import { Component, inject } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { FaqPage } from '../../../design-system/display/faq/faq.page';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { BillsAnalyticsName } from '../bills-analytics';
import { billPlannerFaq } from './about-bill-planner';

/** The planner's own menu. */
@Component({
  selector: 'bill-settings',
  imports: [ListOptionsComponent, PageComponent],
  template: `
    <zt-page bigHeading heading="Bill Settings">
      <zt-list-options [listOptions]="options" (optionSelected)="$event.open()" />
    </zt-page>
  `,
})
export class BillSettingsPage {
  private readonly routingService = inject(RoutingService);
  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);

  /**
   * To add an entry, give it an id, text, icon and open function; the template needs no change.
   * The list is built once with the component and is not reactive.
   */
  protected readonly options = [
    {
      id: 'view-all-tracked-bills',
      text: 'View all tracked bills',
      icon: 'bills',
      open: () => void this.routingService.navigateForward(PageKey.BillListPage),
    },
    {
      id: 'bill-reminders',
      text: 'Bill reminders',
      icon: 'bell',
      // Wrapped in an arrow function, because the bare method would lose its this when called as
      // $event.open().
      open: () => this.openReminders(),
    },
    {
      id: 'about-bill-planner',
      text: 'About Bill Planner',
      icon: 'alert',
      open: () => this.explain(),
    },
  ];

  /**
   * The only entry that sends a tracking event from this class.
   */
  private openReminders(): void {
    this.trackingService.trackButton(BillsAnalyticsName.BillReminderSettingsEntry);
    void this.routingService.navigateForward(PageKey.BillRemindersPage);
  }

  /**
   * The FAQ page is a general one, so the questions and the heading are passed in as data.
   */
  private explain(): void {
    void this.modalService.show({
      modalComponent: FaqPage,
      data: { faqs: billPlannerFaq, heading: 'About Bill Planner', smallMargin: true },
      options: { cssClass: 'full-height-modal' },
    });
  }
}
