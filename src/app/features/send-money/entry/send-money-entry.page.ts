/*
 * Offers a transfer to oneself or a payment to somebody else, and starts the flow that was picked.
 * A transfer starts at once. A payment first needs the accounts: with them loaded it starts too,
 * otherwise `startFlow` records the wish, and the effect in the constructor settles it when the
 * store reports the accounts or an error. Both ways end in `start`, which closes the sheet, tracks
 * the button and navigates.
 */
import { Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { InternalOrExternal } from '../../../data/payments/payments';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { preloadPages } from '../preload-pages';
import { SendMoneyNavigationService } from '../state/send-money-navigation.service';
import { EntryActionSheetComponent } from './entry-action-sheet.component';
import type { EntryLink } from './entry-links.component';

/** The door of send money: to oneself, or to somebody else. */
@Component({
  selector: 'zt-send-money-entry-page',
  imports: [EntryActionSheetComponent],
  template: `
    <zt-entry-action-sheet title="Let's send money" [links]="links" />
  `,
})
export class SendMoneyEntryPage {
  static readonly modalName = PageKey.SendMoneyEntryPage;

  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly dialogService = inject(DialogService);
  private readonly navigation = inject(SendMoneyNavigationService);
  private readonly trackingService = inject(TrackingService);
  private readonly store = inject(Store);
  private readonly summaryLoaded = this.store.selectSignal(
    accountsFeature.selectAccountsSummaryLoaded,
  );
  private readonly allLoaded = this.store.selectSignal(accountsFeature.selectAllAccountsLoaded);
  /**
   * Either load will do. With the summary there, a failed load of the full list doesn't stop a
   * payment.
   */
  private readonly accountsKnown = computed(() => this.summaryLoaded() || this.allLoaded());
  private readonly loadError = this.store.selectSignal(accountsFeature.selectAllAccountsLoadError);

  /** A payment begins when it is known which accounts can pay: until then the sheet stays. */
  private readonly startFlow = signal(false);

  protected readonly links: EntryLink[] = [
    {
      label: 'Transfer',
      iconName: 'transfers',
      ztAutomationId: 'zt-send-money-start-transfer',
      linkClick: () =>
        this.start(InternalOrExternal.INTERNAL, SendMoneyAnalyticsLabel.entryPanelStartTransfer),
    },
    {
      label: 'Pay someone or BPAY',
      iconName: 'user',
      ztAutomationId: 'zt-send-money-start-payment',
      linkClick: () => this.startPayment(),
    },
  ];

  constructor() {
    // The preload is only a head start that nobody waits for, so its failure is swallowed here and
    // doesn't surface as an unhandled rejection.
    void preloadPages().catch(() => undefined); // while the customer reads
    // Acts for a tap that came before the accounts did. Known accounts are checked before the
    // error, so the error counts only when neither load has succeeded.
    effect(() => {
      if (this.startFlow() && this.accountsKnown()) {
        // The flag is cleared first, so one wish leads to one start. `untracked` keeps the signals
        // read by `startPayment` from becoming dependencies of the effect.
        untracked(() => {
          this.startFlow.set(false);
          this.startPayment();
        });
      } else if (this.startFlow() && this.loadError()) {
        // The wish is dropped together with the error, so the dialog shows once per attempt and
        // the sheet stays open for another tap.
        untracked(() => {
          this.startFlow.set(false);
          void this.dialogService.show(DefaultErrorDialog);
        });
      }
    });
  }

  private startPayment(): void {
    if (this.accountsKnown()) {
      this.start(InternalOrExternal.EXTERNAL, SendMoneyAnalyticsLabel.entryPanelStartPayment);
      return;
    }
    // After a failure the accounts are asked for again. Without one nothing is dispatched, and the
    // page just waits for the store to change.
    if (this.loadError()) {
      this.store.dispatch(AccountsActions.getAllAccounts());
    }
    // Setting it while it is already true changes nothing, so impatient taps don't queue up
    // several payments.
    this.startFlow.set(true);
  }

  private start(internalOrExternal: InternalOrExternal, label: SendMoneyAnalyticsLabel): void {
    // The dismissal isn't awaited: tracking and navigation go on while the sheet closes.
    void this.actionSheetService.dismiss();
    this.trackingService.trackButton(label);
    void this.navigation.startSendMoney({ internalOrExternal });
  }
}
