/*
 * Explains the benefits and trade-offs of offset accounts, with one content template in two
 * frames. As a page it has an action that records the intro as dealt with and goes on to managing
 * offsets. As a sheet it can merely be read and closed, and nothing is recorded.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { OffsetNavigationService } from './offset-navigation.service';

/** What an offset account is good for: a page before the first link, a sheet for those who ask later. */
@Component({
  selector: 'page-about-offset-accounts',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ActionSheetComponent, IconComponent, NgTemplateOutlet],
  template: `
    @if (isModal()) {
      <zt-action-sheet-v2 close [title]="title" [subTitles]="[subTitle]">
        <ng-container [ngTemplateOutlet]="content" />
      </zt-action-sheet-v2>
    } @else {
      <zt-action-page [heading]="title" (action)="next()">
        <p zt-intro-text>{{ subTitle }}</p>
        <ng-container [ngTemplateOutlet]="content" />
      </zt-action-page>
    }
    <ng-template #content>
      @for (list of lists; track list.heading) {
        <h2 class="h3">{{ list.heading }}</h2>
        <ul>
          @for (point of list.points; track point) {
            <li>
              <zt-icon [iconName]="list.icon" />
              {{ point }}
            </li>
          }
        </ul>
      }
    </ng-template>
  `,
  styleUrl: './offset-points.scss',
})
export class AboutOffsetAccountsPage {
  /**
   * The key of the page serves as the name of the sheet too, so one name stands for both forms.
   */
  static readonly modalName = PageKey.AboutOffsetAccountsPage;

  private readonly routingService = inject(RoutingService);
  private readonly elementEngagementService = inject(ElementEngagementService);
  private readonly navigation = inject(OffsetNavigationService);
  /**
   * Read once from the route when the component is created, and an empty string if the route has
   * no such parameter. It is used in next() alone, which the sheet never calls, so the sheet works
   * without the parameter.
   */
  private readonly accountId = inject(ActivatedRoute).snapshot.paramMap.get('accountId') ?? '';

  /**
   * False unless set from outside, so a plain route shows the page, and whoever opens the sheet
   * has to pass true.
   */
  readonly isModal = input(false);

  protected readonly title = 'About offset accounts';
  protected readonly subTitle =
    'An offset account is an everyday banking account linked to your home loan.';
  /**
   * Headings and points are also the track keys of the template's loops, so each heading has to be
   * unique, and each point unique within its list. The icon is given per list and repeated before
   * each of its points.
   */
  protected readonly lists = [
    {
      heading: 'What are the benefits',
      icon: 'check',
      points: [
        'Funds in your offset will reduce interest charged on your home loan.',
        'Your existing repayment will stay the same, but more of your repayment will go towards paying off your principal.',
        'You can access funds in your offset accounts anytime.',
        'You can link individual and shared Bills, Spend or Save accounts if they are in the same name(s) as the borrower(s).',
        'Pay no additional fees on an offset.',
      ],
    },
    {
      heading: 'What are the trade-offs?',
      icon: 'scale',
      points: [
        "Save accounts linked as offsets won't earn bonus interest from that month onwards. Instead, any funds in that account will reduce the interest charged on your linked home loan.",
      ],
    },
  ];

  /**
   * Bound to the action of the page form only.
   */
  protected next(): void {
    // Stored when the customer goes on, not when the page opens, so leaving by the back button
    // doesn't change the value. False stands for an intro that need not be shown again.
    this.elementEngagementService.setElementEngagementValue(
      ElementEngagementKey.ABOUT_OFFSET_ACCOUNTS_INTRO,
      false,
    );
    // The path is built by the navigation service from the account id and the ending, so this page
    // doesn't need to know the rest of it.
    void this.routingService.navigateForward(this.navigation.pathOf(this.accountId, '/manage'));
  }
}
