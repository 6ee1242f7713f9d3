/*
 * Offers popular banks as a list, and a modal search for the others, then starts connecting the
 * chosen one. Creating the page dispatches the load of the popular banks; the store's signals then
 * decide between list, spinner and neither. A tap on the list, the extra button of test
 * environments and the result of the modal all end in connectBank, which records the choice in the
 * store before it starts the connection.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { environmentHelpers } from '../../../core/config/environment-helpers';
import { ModalService } from '../../../core/overlays/modal.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ExternalBanksActions } from '../../../data/external-banks/external-banks.actions';
import { externalBanksSlice } from '../../../data/external-banks/external-banks.slice';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { BankLogoPipe } from '../../../design-system/display/pipes/bank-logo.pipe';
import { LoadingSpinnerComponent } from '../../../design-system/foundation/animation/loading-spinner.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ConnectBankService } from '../fastlink/connect-bank.service';
import { ChosenBank, ExternalBankListPage } from './external-bank-list.page';

/** The customer chooses the bank to connect: a popular one, or any other by its name. */
@Component({
  selector: 'page-select-external-bank',
  hostDirectives: [HideTabBarDirective],
  imports: [ButtonComponent, ListOptionsComponent, LoadingSpinnerComponent, PageComponent],
  providers: [BankLogoPipe],
  template: `
    <zt-page
      bigHeading
      heading="Choose which accounts to connect"
      [hideBackButton]="connectMoreAccounts"
      [showCancelButton]="connectMoreAccounts"
      (cancelEvent)="close()"
    >
      @if (shouldShowDAGButton) {
        <zt-button
          isSecondary
          zt-automation-id="yodlee-dag"
          (buttonClick)="connectBank({ providerId: '16441', text: 'Yodlee Dag' })"
        >
          Yodlee Dag
        </zt-button>
      }
      @if (popularBanks().length) {
        <zt-list-options [listOptions]="popularBanks()" (optionSelected)="connectBank($event)" />
      } @else if (loading()) {
        <zt-loading-spinner />
      }
      <zt-button
        zt-page-bottom
        zt-automation-id="find-financial-institution"
        [isSecondary]="popularBanks().length > 0 || loading()"
        (buttonClick)="openBanksModal()"
      >
        Find your financial institution
      </zt-button>
    </zt-page>
  `,
  styles: `
    zt-button,
    zt-list-options,
    zt-loading-spinner {
      display: block;
      margin-top: var(--zt-space-5);
    }
  `,
})
export class SelectExternalBanksPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);
  private readonly connectBankService = inject(ConnectBankService);
  /**
   * Called from code in popularBanks and not from the template, which is why the pipe stands in
   * the component's providers and not in its imports.
   */
  private readonly bankLogo = inject(BankLogoPipe);

  /** Some are connected already. */
  protected readonly connectMoreAccounts = this.routingService.getCurrentNavigationStateValue(
    'connectMoreAccounts',
    false,
  );
  /** The aggregator's test bank. */
  protected readonly shouldShowDAGButton = isTestEnvironment(
    inject(AppMetadataService).metadata.environment,
  );
  /**
   * The spinner shows only while there are no popular banks to list, so banks already in the store
   * stay visible during a reload. The search button is secondary while banks are listed or
   * loading, and becomes the main button when neither is the case.
   */
  protected readonly loading = this.store.selectSignal(
    externalBanksSlice.selectPopularExternalBanksLoading,
  );
  private readonly banks = this.store.selectSignal(externalBanksSlice.selectPopularExternalBanks);
  /**
   * The spread comes first, so the added fields win over any of the same name in the bank. With
   * providerId and text each option also has the shape of a ChosenBank, which lets the template
   * pass the selected option straight to connectBank.
   */
  protected readonly popularBanks = computed(() =>
    this.banks().map((bank) => ({
      ...bank,
      prefixImage: this.bankLogo.transform(bank.id),
      prefixImageAltText: '',
      providerId: bank.id,
      text: bank.fullName,
    })),
  );

  constructor() {
    this.store.dispatch(ExternalBanksActions.getPopularExternalBanks());
  }

  /**
   * The store keeps the id as a string while the connect service takes a number: '16441' is
   * dispatched as it is and handed on as 16441. Ids must therefore be numeric strings, as other
   * text would turn into NaN.
   */
  protected connectBank({ providerId, text }: ChosenBank): void {
    this.store.dispatch(ExternalBanksActions.selectExternalBank({ providerId, text }));
    // The tracking call is passed as a callback, so it is the connect service that decides when it
    // runs.
    this.connectBankService.connect({ flow: 'add', providerId: Number(providerId) }, () =>
      this.trackingService.trackButton('Connected accounts external bank'),
    );
  }

  protected openBanksModal(): void {
    this.trackingService.trackButton('Connected accounts financial institution');
    void this.modalService.show<Partial<ChosenBank>>({
      modalComponent: ExternalBankListPage,
      didDismiss: (bank) => {
        // A cancelled search brings no bank: nothing is dispatched and the customer stays on this
        // page. The result is typed as partial, hence the check of the id and the fallback for the
        // name.
        if (bank?.providerId) {
          this.connectBank({ providerId: bank.providerId, text: bank.text ?? '' });
        }
      },
    });
  }

  /**
   * Reached through the cancel button, which is shown only when connectMoreAccounts is set; the
   * back button is hidden in just that case.
   */
  protected close(): void {
    void this.routingService.navigateBackward();
  }
}

/**
 * A missing or empty name counts as not a test environment, so the test bank stays hidden when the
 * environment is unknown. The page asks once, while it is being created.
 */
function isTestEnvironment(name: string | undefined): boolean {
  return !!name && !environmentHelpers.isProductionOrStaffEnvironment(name);
}
