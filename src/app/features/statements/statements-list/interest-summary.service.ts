/*
 * Offers the interest summary in two ways: one download for two financial years, or a sheet in
 * which the customer picks a single year. The sheet needs the list of years from the store, so
 * opening it either uses what is there or fetches it behind the loading page first. Each download
 * runs behind the loading page as well, and every failure ends in the same dialog.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { FileService } from '../../../device/file.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { StatementType } from '../../../data/statements/statement';
import { ExportFormat } from '../../../data/transactions/transactions';
import {
  type ActionSheetData,
  ActionSheetId,
  type ActionSheetResult,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { statementRetrievalErrorDialog } from '../statement-dialog';

/** The interest that the bank paid in a financial year, as a file for the tax return. */
@Service()
export class InterestSummaryService {
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly fileService = inject(FileService);
  private readonly trackingService = inject(TrackingService);
  private readonly years = inject(Store).selectSignal(
    accountsFeature.selectStatementInterestFinancialYears,
  );

  /** Lets the customer choose the year; the years load first if they are missing. */
  open(): void {
    // Years that are already in the store are used as they are, without another request.
    if (this.years()) {
      void this.chooseYear();
      return;
    }
    void this.routingService.navigateToLoading({
      loadingText: 'Crunching numbers...',
      load: () =>
        this.successOf(
          AccountsActions.getStatementInterestFinancialYears(),
          AccountsActions.getStatementInterestFinancialYearsSuccess,
          AccountsActions.getStatementInterestFinancialYearsError,
        ),
      loadedAction: async () => {
        // The loading page must be gone before the sheet opens, or the sheet would come up over a
        // page that is about to close.
        await this.routingService.navigateBackward();
        await this.chooseYear();
      },
      errorAction: () => this.explain(),
    });
  }

  /** The first version: one file for this financial year and the last. */
  downloadBothYears(): void {
    // Checked before tracking and loading, so without the plugins the customer sees the dialog and
    // no download is counted or started.
    if (!this.fileService.arePluginsInstalled()) {
      this.fileService.showMissingPackagesDialog();
      return;
    }
    this.trackingService.trackButton('End of Financial Year download button');
    void this.routingService.navigateToLoading({
      loadingText: 'Creating your statement...',
      load: () =>
        this.successOf(
          AccountsActions.getAccountStatement({
            payload: { exportType: ExportFormat.PDF, statementType: StatementType.INTEREST },
          }),
          AccountsActions.getAccountStatementSuccess,
          AccountsActions.getAccountStatementError,
        ),
      loadedAction: () => this.routingService.navigateBackward(),
      errorAction: () => this.explain(),
    });
  }

  private async chooseYear(): Promise<void> {
    // The first year in the store's order starts out ticked, so the customer can download it
    // without choosing. If there are no years, the sheet has no items.
    const sheet: ActionSheetData = {
      actionSheetId: ActionSheetId.SettingsEOFYInterestV2,
      title: 'Interest summary',
      items: (this.years()?.years ?? []).map(({ year, title, description }, index) => ({
        text: title,
        textBottom: description,
        value: year,
        checked: index === 0,
      })),
      singleSelect: true,
      allowEmptySubmit: false,
      submitTitle: 'Download',
    };
    await this.actionSheetService.create(sheet, {
      didDismiss: (result?: ActionSheetResult) => {
        const chosen = sheet.items?.find(({ checked }) => checked);
        // Since a year is ticked from the start, a tick alone doesn't show that the customer wants
        // the file. The download therefore also requires that the sheet was closed with its submit
        // button, reported as "apply".
        if (result?.buttonClicked === 'apply' && chosen) {
          this.download(Number(chosen.value));
        }
      },
    });
  }

  /**
   * The sheet is already dismissed when this runs, so the loading page doesn't open beneath it.
   * Success leads one step back, without a dialog of its own.
   */
  private download(year: number): void {
    this.trackingService.trackButton('End of Financial Year download button V2');
    void this.routingService.navigateToLoading({
      loadingText: 'Creating your statement...',
      load: () =>
        this.successOf(
          AccountsActions.getInterestStatementByYear({ year }),
          AccountsActions.getInterestStatementByYearSuccess,
          AccountsActions.getInterestStatementByYearError,
        ),
      loadedAction: () => this.routingService.navigateBackward(),
      errorAction: () => this.explain(),
    });
  }

  private async explain(): Promise<void> {
    // Both the loading of the years and the downloads fail while the loading page is showing, so
    // one step back is right for each of them.
    await this.routingService.navigateBackward();
    await this.dialogService.show(statementRetrievalErrorDialog);
  }
}
