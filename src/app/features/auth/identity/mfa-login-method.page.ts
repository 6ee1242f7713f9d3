/*
 * Offers the ways to prove an identity and opens the page of the one chosen. The list and the link
 * for calling share one handler, because both pass an option that carries its own target page and,
 * where wanted, a label for analytics.
 */
import { Component, inject } from '@angular/core';
import { DebitCardLoginOption, PasswordLoginOption } from '../../../core/model/login';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import {
  LoginAnalyticsAction,
  LoginMethodAnalyticsLabel,
} from '../../../device/telemetry/login-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';

interface LoginMethodOption extends ListOption {
  page: PageKey;
  /**
   * For analytics only; an option without it opens its page without an event being tracked.
   */
  label?: string;
}

/** How the customer proves who they are. */
@Component({
  selector: 'page-mfa-login-method',
  imports: [LinkComponent, ListOptionsComponent, PageComponent],
  template: `
    <zt-page
      heading="Security check"
      bigHeading
      hideBackButton
      showCancelButton
      largePadding
      (cancelEvent)="cancel()"
    >
      <p zt-intro-text>Choose a way to verify it's you.</p>
      <zt-list-options [listOptions]="methods" (optionSelected)="open($event)" />
      <zt-link zt-page-bottom [hasIcon]="false" (linkClick)="open(callUs)">Or call us</zt-link>
    </zt-page>
  `,
  styles: `
    zt-link {
      justify-self: center;
    }
  `,
})
export class MfaLoginMethodPage {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /**
   * The shared options are spread first, so what is written after them wins: the password entry
   * gets its own text here, whatever the constant holds.
   */
  protected readonly methods: LoginMethodOption[] = [
    {
      ...PasswordLoginOption,
      bigIconWithBg: true,
      text: 'Online banking password',
      page: PageKey.MfaLoginPasswordInputPage,
    },
    {
      ...DebitCardLoginOption,
      bigIconWithBg: true,
      page: PageKey.MfaLoginEnterCardDetailsPage,
      label: LoginMethodAnalyticsLabel.card,
    },
  ];
  /**
   * Kept out of the list because the template shows it as a link at the foot of the page, yet
   * shaped like the others so that open() can take it.
   */
  protected readonly callUs: LoginMethodOption = {
    id: 'CALL-US',
    page: PageKey.MfaLoginCallUsPage,
    label: LoginMethodAnalyticsLabel.callUs,
  };

  /**
   * Choosing the card tracks LoginMethodAnalyticsLabel.card and then opens
   * MfaLoginEnterCardDetailsPage. A further way to log in needs just an entry with a page, and no
   * change here.
   */
  protected open({ page, label }: LoginMethodOption): void {
    if (label) {
      this.trackingService.trackAnonymousEvent(
        AnalyticsCategory.login,
        LoginAnalyticsAction.method,
        label,
      );
    }
    void this.routingService.navigateForward(page);
  }

  protected cancel(): void {
    void this.routingService.navigateBackward();
  }
}
