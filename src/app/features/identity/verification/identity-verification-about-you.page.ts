/*
 * Collects a person's name, date of birth and gender and keeps them in the store, from which the
 * identity check later builds its request. On entry the form is filled with answers given before;
 * the action button reads the form, stores the answers, tells analytics and moves on to the
 * address page. The form group starts empty and is shared with the fields component and the action
 * page.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { differenceInYears } from 'date-fns/differenceInYears';
import { parseISO } from 'date-fns/parseISO';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TealiumService } from '../../../device/tealium.service';
import { TrackingContentId, TrackingEventName } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import {
  IdentityVerificationActions,
  identityVerificationSlice,
} from '../../../data/identity-verification/identity-verification.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { aboutYouEvent } from '../about-you/about-you-event';
import { aboutYouAnswer, AboutYouFieldsComponent } from '../about-you/about-you-fields.component';

/** Who a person is, for the identity service. */
@Component({
  selector: 'page-identity-verification-about-you',
  imports: [AboutYouFieldsComponent, ActionPageComponent],
  template: `
    <zt-action-page
      heading="About you"
      actionText="Next, your address"
      hideBackButton
      stickyAction
      [controlGroup]="form"
      (action)="next()"
    >
      <mb-about-you-fields [additionalNames]="known().additionalNames" [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class IdentityVerificationAboutYouPage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly tealiumService = inject(TealiumService);

  /**
   * patchValue skips names that have no control, so a prefill reaches only the fields registered
   * by then.
   */
  protected readonly form = new FormGroup({});
  protected readonly known = this.store.selectSignal(
    identityVerificationSlice.selectAboutYouFormData,
  );

  /**
   * Ionic runs this hook on each entry, also when somebody comes back to a page still on the
   * stack.
   */
  ionViewWillEnter(): void {
    const { dateOfBirth, firstName, gender, lastName, middleName } = this.known();
    // The first name stands for the whole set: without it nothing is prefilled. A middle name
    // stored as '' makes isMiddleNameOptional true, so the answer "there is none" survives a
    // return to the page.
    if (firstName) {
      this.form.patchValue({
        dateOfBirth,
        firstName,
        gender,
        isMiddleNameOptional: !middleName,
        lastName,
        middleName,
      });
    }
  }

  protected next(): void {
    const answers = aboutYouAnswer(this.form);
    const { additionalNames, dateOfBirth, firstName, gender, lastName } = answers;
    // An empty middle name is an answer, too: there is none.
    const middleName = answers.middleName ?? '';
    // Must come before the navigation, because the pages ahead read the answers from the store and
    // get nothing through the route.
    this.store.dispatch(
      IdentityVerificationActions.setAboutYouData({
        payload: { additionalNames, dateOfBirth, firstName, gender, lastName, middleName },
      }),
    );
    this.tealiumService.track(aboutYouEvent(answers));
    // Counts completed years: for a birth date of 2007-06-15 it gives 17 on 2025-06-14 and 18 a
    // day later. The result only picks the event name; both ages go on to the address page.
    const isAdult = differenceInYears(new Date(), parseISO(dateOfBirth)) >= 18;
    void this.trackingService.trackEvent(
      isAdult ? TrackingEventName.Over18ID : TrackingEventName.Under18ID,
      { contentId: TrackingContentId.Onboarding },
    );
    void this.routingService.navigateForward(PageKey.IdentityVerificationYourAddressPage);
  }
}
