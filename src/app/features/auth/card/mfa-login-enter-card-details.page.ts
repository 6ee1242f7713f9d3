/*
 * Asks for the last four digits of a card and moves on as soon as they are complete. On each entry
 * the form is emptied and the picture is told to turn to its back, where the input sits. The
 * input's completed event calls next(), which stores the digits and opens the PIN page, with no
 * button in between.
 */
import { Component, inject, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { FlipContentComponent } from '../../../design-system/foundation/layout-helpers/flip-content.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { CardInputComponent } from '../../../design-system/inputs/card-inputs/card-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';

/** The customer's card as the first factor: which one it is. The picture turns to the side with the number. */
@Component({
  selector: 'page-mfa-login-enter-card-details',
  imports: [
    CardInputComponent,
    FlipContentComponent,
    ImgComponent,
    InputAutofocusDirective,
    PageComponent,
  ],
  template: `
    <zt-page heading="Enter card details" bigHeading largePadding>
      <p zt-intro-text>Use the last 4 digits of any of your active Moravel cards.</p>
      <zt-flip-content flipOnceOnly [animationDuration]="600" [animationDelay]="700">
        <zt-img zt-flip-front imageAltText="spend account card" [image]="cardImage" />
        <zt-card-input
          #field
          zt-flip-back
          [disableAutoFocus]="true"
          [zt-input-autofocus]="field"
          [delayDuration]="1300"
          [controlGroup]="form"
          (completed)="next($event)"
        />
      </zt-flip-content>
    </zt-page>
  `,
})
export class MfaLoginEnterCardDetailsPage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  /**
   * Reading a required query before the view exists throws, so it is read in ionViewWillEnter and
   * not during construction.
   */
  private readonly card = viewChild.required(FlipContentComponent);

  /**
   * Starts without controls and is passed to the card input; this class adds none itself.
   */
  protected readonly form = new FormGroup({});
  /**
   * Read once, when the page is created; a later change of the flag does not swap the picture.
   */
  protected readonly cardImage = inject(FeatureFlagService).isFeatureEnabled('cardArtUplift', true)
    ? 'dcFrontSpendV2'
    : 'dcFrontNew';

  /**
   * Ionic can keep a page alive under the next one, so this runs on every entry, while
   * construction does not.
   */
  ionViewWillEnter(): void {
    // Digits that stand already would lead nowhere: the next page opens as they are typed.
    this.form.reset();
    // The turn waits 700 and takes 600, which adds up to the 1300 set as the delay of the
    // autofocus, so the field is not focused before the turn is over.
    this.card().toggleFlip();
  }

  protected next(lastFourDigits: string): void {
    // Dispatched before navigating, so the digits have reached the store when the next page opens.
    this.store.dispatch(MfaLoginActions.addCardDetails({ payload: lastFourDigits }));
    void this.routingService.navigateForward(PageKey.MfaLoginEnterCardPinPage);
  }
}
