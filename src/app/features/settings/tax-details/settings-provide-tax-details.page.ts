/*
 * Shows a form with one field for the tax file number and saves it through the store. Pressing
 * Save hands over to a loading page, which sends the action and then calls one of two endings:
 * finish() leaves for the root page, apologise() returns to the form. Both endings navigate first
 * and show their dialog afterwards, so that the message does not appear over the loading page.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectSuccess } from '../../../core/store/outcome';
import { ProfileActions } from '../../../data/tax-file-number/profile.slice';
import { aboutTaxDetails } from '../../../design-system/display/faq/about-tax-details';
import { FaqPage } from '../../../design-system/display/faq/faq.page';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { TfnInputComponent } from '../../../design-system/inputs/identity-inputs/tfn-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';

/** Takes the tax file number, so that no tax is withheld from interest. */
@Component({
  selector: 'page-settings-provide-tax-details',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, InputAutofocusDirective, LinkComponent, TfnInputComponent],
  template: `
    <zt-action-page
      theme="v2"
      headerTitle="Provide your tax details"
      actionText="Save"
      [controlGroup]="form"
      (action)="save()"
    >
      <zt-tfn-input
        #field
        [zt-input-autofocus]="field"
        theme="v2"
        [displayOptional]="false"
        [controlGroup]="form"
      />
      <p class="font-secondary">
        Providing your tax file details means we won't have to deduct tax from any interest you
        earn.
        <zt-link
          zt-automation-id="tfn-learn-more-link"
          [hasIcon]="false"
          (linkClick)="explain($event)"
        >
          Learn more
        </zt-link>
      </p>
    </zt-action-page>
  `,
})
export class SettingsProvideTaxDetailsPage {
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly modalService = inject(ModalService);

  /**
   * The group starts empty and is handed to both the action page and the input. The key is
   * optional because no control exists at construction, so code that reads the value must expect
   * undefined.
   */
  protected readonly form = new FormGroup<{ taxFileNumber?: FormControl<string> }>({});

  protected explain(event: Event): void {
    // The click event is passed on to the modal service along with the FAQ content. Nothing waits
    // for the modal to close, hence the void.
    void this.modalService.show({
      modalComponent: FaqPage,
      data: aboutTaxDetails,
      event,
      options: { cssClass: 'full-height-modal', showBackdrop: true },
    });
  }

  protected save(): void {
    const payload = this.form.value.taxFileNumber;
    // A missing control and an empty string both end here, before any navigation, so the loading
    // page never opens without a number to send.
    if (!payload) {
      return;
    }
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // Passed as a function, so the request starts when the loading page calls it and not while
      // these options are being built. The success and error actions tell successOf which answers
      // belong to setTfn.
      load: () =>
        this.successOf(
          ProfileActions.setTfn({ payload }),
          ProfileActions.setTfnInfoSuccess,
          ProfileActions.setTfnInfoError,
        ),
      loadedAction: () => this.finish(),
      errorAction: () => this.apologise(),
    });
  }

  private async finish(): Promise<void> {
    await this.routingService.navigateToRoot();
    await this.dialogService.show({ message: 'Tax details provided', withButtons: false });
  }

  /**
   * The reason for the failure is not passed in, so the customer reads the same text whatever went
   * wrong.
   */
  private async apologise(): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show({
      type: 'error',
      message: 'Something seems to have gone wrong. Please try again',
    });
  }
}
