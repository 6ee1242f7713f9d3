/*
 * Lists an account's statements and exports one of them in the format the customer picks. Lists,
 * errors and account are signals from the store; `refreshStatements` only dispatches, and the
 * answer shows once the store has it. An export runs from the format sheet through
 * `openStatementWithId` to a loading page, which is left again on success and on failure. The
 * current and the earlier platform have separate lists and errors, told apart by the
 * `earlierPlatform` argument.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { format, parseISO } from 'date-fns';
import { StatementsErrorMessage } from '../../../core/errors/default-texts';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectSuccess } from '../../../core/store/outcome';
import { FileService } from '../../../device/file.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountStatus, AccountType } from '../../../data/accounts/accounts';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import {
  selectSelectedInternalAccount,
  selectSelectedMoravel1AccountDetails,
} from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { StatementType } from '../../../data/statements/statement';
import { statementHelpers, type StatementOption } from '../../../data/statements/statement-helpers';
import { ExportFormat } from '../../../data/transactions/transactions';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BsbNumberPipe } from '../../../design-system/display/pipes/bsb-number.pipe';
import { ActionSheetId } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { BadgeComponent } from '../../../design-system/foundation/badge/badge.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { statementRetrievalErrorDialog } from '../statement-dialog';

/** The statements of one account, by year. Those of the earlier platform stand below. */
@Component({
  selector: 'page-account-statements',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccountNumberPipe,
    BadgeComponent,
    BsbNumberPipe,
    GroupComponent,
    InfoBoxComponent,
    LinkComponent,
    ListOptionsComponent,
    NgTemplateOutlet,
    PageComponent,
    ReadDigitsDirective,
  ],
  templateUrl: './account-statements.page.html',
  styleUrl: './account-statements.page.scss',
})
export class AccountStatementsPage {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly dialogService = inject(DialogService);
  private readonly fileService = inject(FileService);
  private readonly trackingService = inject(TrackingService);
  /**
   * Asked once, when the page is created, and used for the statements of the current platform
   * only; `earlierGroups` passes false in its place.
   */
  private readonly withInterim = inject(FeatureFlagService).isFeatureEnabled(
    'exportInterimStatement',
    true,
  );

  protected readonly errorMessage = StatementsErrorMessage;
  protected readonly account = this.store.selectSignal(selectSelectedInternalAccount);
  protected readonly earlierAccount = this.store.selectSignal(selectSelectedMoravel1AccountDetails);
  protected readonly error = this.store.selectSignal(accountsFeature.selectStatementsError);
  protected readonly earlierError = this.store.selectSignal(
    accountsFeature.selectStatementsMoravel1Error,
  );
  private readonly statements = this.store.selectSignal(accountsFeature.selectStatements);
  private readonly earlierStatements = this.store.selectSignal(
    accountsFeature.selectStatementsMoravel1,
  );

  /**
   * Upper-cased first, so the spelling of the status in the data makes no difference. While no
   * account is selected the page counts as not closed.
   */
  protected readonly isClosed = computed(
    () => this.account()?.status?.toUpperCase() === AccountStatus.CLOSED,
  );
  protected readonly groups = computed(() => {
    // The empty object lets the grouping run before an account is there; type and status are then
    // undefined.
    const { type, status } = this.account() ?? {};
    return statementHelpers.groupStatements(
      this.statements(),
      false,
      this.withInterim,
      type,
      status,
    );
  });
  /**
   * Groups with the loan type whatever the selected account is, and without its status, unlike
   * `groups`.
   */
  protected readonly earlierGroups = computed(() =>
    statementHelpers.groupStatements(this.earlierStatements(), true, false, AccountType.Loan),
  );
  /**
   * A closing date of 2021-03-05 becomes "05/03/2021"; without a date the text is empty, so the
   * template can use it as a condition too.
   */
  protected readonly earlierClosed = computed(() => {
    const closedDate = this.earlierAccount()?.closedDate;
    return closedDate ? format(parseISO(closedDate), 'dd/MM/yyyy') : '';
  });

  /**
   * Both requests carry the id of the selected current account, also the one for the earlier
   * platform.
   */
  protected refreshStatements(earlierPlatform = false): void {
    const accountId = this.account()?.id ?? '';
    this.store.dispatch(
      earlierPlatform
        ? AccountsActions.getAccountStatementsMoravel1({ accountId })
        : AccountsActions.getAccountStatements({ accountId }),
    );
  }

  protected async showExportOptions(option: StatementOption, earlierPlatform = false) {
    // CSV is offered only for statements without a `statementType` that come from the current
    // platform; all others can be exported as PDF alone.
    const isMonthly = !option.data.statementType && !earlierPlatform;
    await this.actionSheetService.create(
      {
        actionSheetId: ActionSheetId.ShowExportOptions,
        title: `Export ${option.text} as...`,
        items: [
          { text: 'PDF', value: ExportFormat.PDF },
          ...(isMonthly ? [{ text: 'CSV', value: ExportFormat.CSV }] : []),
        ],
      },
      {
        // Runs for every way of closing the sheet. Without a tapped item there is no format, and
        // nothing is exported.
        didDismiss: (result) => {
          const exportType = result?.item?.value as ExportFormat | undefined;
          if (exportType) {
            this.openStatementWithId(option, exportType);
          }
        },
      },
    );
  }

  private openStatementWithId({ id, text, data }: StatementOption, exportType: ExportFormat): void {
    // Checked before anything else, so that without the plugins no export is tracked, no loading
    // page opens and no statement is requested.
    if (!this.fileService.arePluginsInstalled()) {
      this.fileService.showMissingPackagesDialog();
      return;
    }
    // One parsed date serves both the year in the tracking label and the request.
    const statementDate = parseISO(data.statementDate);
    // Carries its own trailing space, so the label reads well either way: "March - 2024" for an
    // open account, "March (Closed) - 2024" for a closed one.
    const closed = this.isClosed() ? '(Closed) ' : '';
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.statements,
      `${text} ${closed}- ${format(statementDate, 'yyyy')}`,
      exportType,
    );
    void this.routingService.navigateToLoading({
      loadingText: 'Creating your statement...',
      // Handed over as a function, so the request is not dispatched here but when the loading step
      // calls it. The success and error actions go along with it to mark the two possible ends.
      load: () =>
        this.successOf(
          AccountsActions.getAccountStatement({
            payload: {
              accountId: this.account()?.id,
              exportType,
              statementDate,
              statementId: id,
              statementType: data.statementType as StatementType | undefined,
            },
          }),
          AccountsActions.getAccountStatementSuccess,
          AccountsActions.getAccountStatementError,
        ),
      // The loading page is only a stopover, so success leads back to the list of statements.
      loadedAction: () => this.routingService.navigateBackward(),
      errorAction: () => this.explain(),
    });
  }

  /**
   * Waits until the loading page has been left before showing the dialog, so that the message
   * appears over the statements and closing it leaves the customer there, ready to try again.
   */
  private async explain(): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show(statementRetrievalErrorDialog);
  }
}
