/*
 * Offers to add the new card to the phone's wallet and then leads on to the PayID offer. The
 * embedded card component reports what happened: added and postponed both go on, as does the
 * page's own button, while failed is only tracked and leaves the customer here to try again or
 * skip. Where to go next depends on the Spend account and the alias availability in the store at
 * that moment.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { payIdSlice } from '../../../data/pay-id/pay-id.slice';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { AddSpendCardComponent } from '../../cards/public-widgets';
import { PostSignupService } from './post-signup.service';
import { selectSpendAccount } from './spend-account';

/** The phone can pay before the card has come in the post. */
@Component({
  selector: 'page-post-signup-add-your-digital-card',
  imports: [AddSpendCardComponent, ButtonComponent, ImgComponent, PageComponent],
  template: `
    <zt-page largePadding [showHeader]="false">
      @if (wallet) {
        <zt-img isBlock image="cardPhone" [imageAltText]="wallet" />
      }
      <h1>Add your digital card</h1>
      <p>Get tapping straightaway before your physical card arrives.</p>
      <ng-container ngProjectAs="[zt-page-bottom]">
        <mb-add-spend-card
          (added)="goOn('successful')"
          (failed)="track('failed')"
          (postponed)="goOn('skipped')"
        />
        <zt-button isTertiary (buttonClick)="goOn('skipped')">Remind me later</zt-button>
      </ng-container>
    </zt-page>
  `,
  styles: `
    zt-img {
      width: 120px;
      height: 120px; // the heading does not move when the picture arrives
      margin: var(--zt-space-10) auto 0;
    }

    h1,
    p {
      text-align: center;
    }

    h1 {
      margin-top: var(--zt-space-8);
    }

    p {
      margin-top: var(--zt-space-2);
      color: var(--zt-text-secondary);
    }
  `,
})
export class PostSignupAddYourDigitalCardPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly postSignupService = inject(PostSignupService);
  private readonly trackingService = inject(TrackingService);

  private readonly metadata = inject(AppMetadataService).metadata;
  /**
   * Holds the name of the wallet, or false when the app runs natively on neither platform, and
   * then the template leaves the picture out. On Android the first part already gives "Google
   * Wallet" and the second is not looked at.
   */
  protected readonly wallet =
    (this.metadata.isAndroidNative && 'Google Wallet') ||
    (this.metadata.isIosNative && 'Apple Wallet');
  /**
   * This and the account below stay signals and are read only in goOn, so data that arrives while
   * the customer is on the page still counts.
   */
  private readonly aliases = this.store.selectSignal(payIdSlice.selectAliasAvailability);
  private readonly spendAccount = this.store.selectSignal(selectSpendAccount);

  constructor() {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.postSignup,
      'View post signup add your digital card',
      AnalyticsDefaultLabel,
    );
  }

  /**
   * The outcome becomes part of the event name, as in "Add digital card skipped". The label
   * depends on native iOS alone; everything else is reported as "Google wallet".
   */
  protected track(outcome: string): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.postSignup,
      `Add digital card ${outcome}`,
      this.metadata.isIosNative ? 'Apple wallet' : 'Google wallet',
    );
  }

  /**
   * Skipping and success differ only in what is tracked; the way on is the same.
   */
  protected goOn(outcome: 'successful' | 'skipped'): void {
    this.track(outcome);
    const account = this.spendAccount();
    // A PayID needs an account to belong to, so without a Spend account the offer is passed over
    // and the app's root page opens. With one, PostSignupService picks a free alias, or goes to
    // the card-is-ready page if it finds none, which is also what happens when the aliases are
    // null.
    void (account
      ? this.postSignupService.goToPayIdOrNavigationRootPage(this.aliases(), account.id)
      : this.routingService.navigateForward(PageKey.NavigationRootPage, { routeAsRoot: true }));
  }
}
