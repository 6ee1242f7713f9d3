import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { ModalService } from '../../../core/overlays/modal.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountCreationService } from '../../../data/onboarding/account-creation.service';
import { aboutTaxDetails } from '../../../design-system/display/faq/about-tax-details';
import { FaqPage } from '../../../design-system/display/faq/faq.page';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { TaxNumberQuestionComponent } from '../../../design-system/inputs/questions/tax-number-question.component';

/** The last question. Any answer makes the person a customer. */
@Component({
  selector: 'page-onboarding-tax-details',
  imports: [
    ActionPageComponent,
    ButtonComponent,
    InfoBoxComponent,
    LinkComponent,
    TaxNumberQuestionComponent,
  ],
  template: `
    <zt-action-page
      heading="Sweet... got your TFN handy?"
      hideBackButton
      [controlGroup]="form"
      (action)="createAccount('Next', form.value)"
    >
      <zt-info-box
        title="Cheat sheet"
        message="Your tax file number is a unique number given by the Australian Tax Office. An exemption might be for you if you receive certain government benefits or allowances."
      />
      <zt-link
        class="more"
        zt-automation-id="learn-more-link"
        [hasIcon]="false"
        (linkClick)="explain($event)"
      >
        Learn more about why we ask for your TFN (or exemption) and your options >
      </zt-link>
      <mb-tax-number-question [controlGroup]="form" />
      <zt-button
        zt-pre-action
        isSecondary
        zt-automation-id="add-it-later-button"
        (buttonClick)="createAccount('Click Later', {})"
      >
        Remind me later
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    .more {
      display: block;
      margin: var(--zt-space-4) 0 var(--zt-space-6);
    }
  `,
})
export class OnboardingTaxDetailsPage {
  private readonly accountCreationService = inject(AccountCreationService);
  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);

  protected readonly form = new FormGroup({});

  protected explain(event: MouseEvent): void {
    void this.modalService.show({
      modalComponent: FaqPage,
      data: aboutTaxDetails,
      event,
      options: { cssClass: 'full-height-modal', showBackdrop: true },
    });
  }

  protected createAccount(
    label: string,
    answer: Parameters<AccountCreationService['createAccount']>[0],
  ): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.onboarding, 'TFN', label);
    this.accountCreationService.createAccount(answer);
  }
}
