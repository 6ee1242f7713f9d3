/*
 * Lets the customer edit the payment's description and, where the payment may have one, go on to
 * its reference. The form is a working copy: it is filled from SendMoneyStore when the page is
 * entered and written back by keep(), on saving or on leaving for the reference page.
 */
import { Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { DescriptionInputComponent } from '../../../design-system/inputs/payment-inputs/description-input.component';
import { SendMoneyStore } from '../state/send-money.store';

@Component({
  selector: 'zt-send-money-edit-description-page',
  imports: [
    ActionPageComponent,
    ButtonComponent,
    DescriptionInputComponent,
    IconComponent,
    InputAutofocusDirective,
  ],
  template: `
    <zt-action-page theme="v2" [controlGroup]="descriptionForm" (action)="save()">
      <h1 class="sr-only">Description</h1>
      <zt-description-input
        #description
        label="What's your description?"
        theme="v2"
        [hasClear]="true"
        [showLabel]="true"
        [controlGroup]="descriptionForm"
        [settlementSystem]="settlementSystem()"
        [zt-input-autofocus]="description"
        [disableAutoFocus]="!!descriptionForm.value.description"
      />
      @if (mayHaveReference()) {
        <zt-button iconLeft isSecondary isSmall [isBlock]="false" (buttonClick)="editReference()">
          <zt-icon iconName="edit" />
          {{ reference() ? 'Edit reference' : 'Add reference' }}
        </zt-button>
      }
    </zt-action-page>
  `,
})
export class SendMoneyEditDescriptionPage implements ViewWillEnter {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /**
   * The action page and the input share this group. The input takes the focus by itself only while
   * the description is empty.
   */
  protected readonly descriptionForm = new FormGroup({
    description: new FormControl<string | null>(null),
  });
  protected readonly settlementSystem = this.sendMoneyStore.settlementSystem;
  protected readonly reference = this.sendMoneyStore.reference;
  /**
   * Leaves an immediate payment to somebody else. Scheduling it, or turning it into a bill or an
   * internal transfer, hides the button at once, as these are signals.
   */
  protected readonly mayHaveReference = computed(
    () =>
      !this.sendMoneyStore.isScheduled() &&
      !this.sendMoneyStore.isBpay() &&
      !this.sendMoneyStore.isInternalTransfer(),
  );

  /**
   * Ionic calls this at each entry, also on coming back from the reference page, when the
   * component may still exist. With no description in the store the form keeps what it has.
   */
  ionViewWillEnter(): void {
    const description = this.sendMoneyStore.description();
    if (description) {
      this.descriptionForm.setValue({ description });
    }
  }

  protected save(): void {
    this.keep();
    void this.routingService.navigateBackward();
  }

  /**
   * Opens the reference page even when the text is invalid; such a text isn't stored, so the store
   * keeps its earlier description.
   */
  protected editReference(): void {
    if (this.descriptionForm.valid) {
      this.keep();
    }
    this.trackingService.trackButton(SendMoneyAnalyticsLabel.reviewReference);
    void this.routingService.navigateForward(PageKey.SendMoneyEditReferencePage);
  }

  /**
   * Stores the text as it stands in the form. An emptied field stays an empty string, since ??
   * replaces just null and undefined.
   */
  private keep(): void {
    const description = this.descriptionForm.value.description ?? null;
    this.sendMoneyStore.patchSendMoneyDetails({ description });
  }
}
