/*
 * Lets the customer pick accounts and a date range, then requests the monthly statements of those
 * accounts in one go. Two signals hold the choice: the account ids and the period. The option rows
 * are computed from them, and each row opens an action sheet that writes the new choice back when
 * it closes. The export turns the period into months, runs behind the loading page and ends in a
 * dialog: after going back to the accounts list on success, or after one step back on failure.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectSuccess } from '../../../core/store/outcome';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { ItemComponent } from '../../../design-system/display/item/item.component';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import {
  type ActionSheetData,
  ActionSheetId,
  type ActionSheetItem,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { exportStatementsErrorDialog } from '../statement-dialog';
import { monthsOf, statementPeriods } from './statement-periods';

const editable = { hideIconRight: true, textRight: 'Edit' };
const accountNumber = new AccountNumberPipe();

/** Puts the monthly statements of several accounts into one folder. */
@Component({
  selector: 'page-settings-export-statements',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, GroupComponent, ItemComponent, ListOptionsComponent],
  template: `
    <zt-action-page
      theme="v2"
      heading="Export Statement"
      actionText="Export"
      actionButtonIcon="download"
      [actionButtonDisabled]="!internalAccounts().length"
      (action)="onAction()"
    >
      <p zt-intro-text>
        You can export statements from the previous year or from the most recent financial year.
      </p>
      <zt-item>
        <zt-group headingWeightBold groupHeading="Accounts" [stickyHeading]="false">
          <zt-list-options [listOptions]="accountOptions()" (optionSelected)="editAccounts()" />
        </zt-group>
        <zt-group headingWeightBold groupHeading="Date range" [stickyHeading]="false">
          <zt-list-options [listOptions]="dateOptions()" (optionSelected)="editDates()" />
        </zt-group>
      </zt-item>
    </zt-action-page>
  `,
})
export class SettingsExportStatementsPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly trackingService = inject(TrackingService);
  private readonly successOf = injectSuccess();

  protected readonly internalAccounts = this.store.selectSignal(
    accountsFeature.selectInternalAccounts,
  );
  /**
   * Read after a successful export to choose the closing dialog: a count above zero means that
   * some statements couldn't be saved.
   */
  private readonly missing = this.store.selectSignal(accountsFeature.selectBulkStatementsMissing);
  /** Null: all, whichever there are. */
  private readonly chosenIds = signal<string[] | null>(null);
  /**
   * The value goes to monthsOf() and is compared with the values of the sheet's items to tick the
   * current one; the text is what the row shows.
   */
  private readonly period = signal({ value: '12', text: 'Last 12 months' });

  /**
   * As long as nothing was chosen this follows the store, so accounts that load after the page has
   * opened are included too.
   */
  private readonly selectedAccountIds = computed(
    () => this.chosenIds() ?? this.internalAccounts().map(({ id }) => id),
  );
  /**
   * Compares counts: with three accounts of which two are chosen the row lists their labels, such
   * as "Spend & Save", and with three chosen it says "All accounts". Chosen ids that are no longer
   * in the store drop out through the filter.
   */
  protected readonly accountOptions = computed(() => {
    const accounts = this.internalAccounts();
    const chosen = accounts.filter(({ id }) => this.selectedAccountIds().includes(id));
    return [
      chosen.length === accounts.length
        ? { ...editable, id: 'All', text: 'All accounts' }
        : { ...editable, id: 'Selected', text: listOf(chosen.map(({ label }) => label)) },
    ];
  });
  protected readonly dateOptions = computed(() => [
    { ...editable, id: this.period().value, text: this.period().text },
  ]);

  protected async editAccounts(): Promise<void> {
    const sheet: ActionSheetData = {
      actionSheetId: ActionSheetId.SettingsExportStatements,
      title: 'Select accounts',
      // Counts the items it is given, so two ticked out of three reads "2 of 3 selected".
      getDynamicSubtitles: ({ items = [] }) => [
        `${tickedOf(items).length} of ${items.length} selected`,
      ],
      items: this.internalAccounts().map(({ id, label, number }) => ({
        text: label,
        textBottom: `Acc ${accountNumber.transform(number)}`,
        value: id,
        checked: this.selectedAccountIds().includes(id),
      })),
      multiSelect: true,
      enableClear: true,
      allowEmptySubmit: false,
      submitTitle: 'Save',
    };
    await this.actionSheetService.create(sheet, {
      didDismiss: () => {
        // The ticks are read from the very items that were handed to the sheet, so this relies on
        // the sheet marking those objects.
        const ids = tickedOf(sheet.items).map(({ value }) => String(value));
        if (ids.length) {
          // A full selection is stored as null instead of a list of ids, so an account that is
          // added later is exported as well. With nothing ticked the earlier choice stays.
          this.chosenIds.set(ids.length === sheet.items?.length ? null : ids);
        }
      },
    });
  }

  protected async editDates(): Promise<void> {
    // The periods are worked out anew for today at each opening, and the current one is found by
    // its value.
    const sheet: ActionSheetData = {
      actionSheetId: ActionSheetId.SettingsExportStatements,
      title: 'Select date range',
      items: statementPeriods(new Date()).map((period) => ({
        ...period,
        checked: period.value === this.period().value,
      })),
      singleSelect: true,
      allowEmptySubmit: false,
      submitTitle: 'Save',
    };
    await this.actionSheetService.create(sheet, {
      didDismiss: () => {
        const [chosen] = tickedOf(sheet.items);
        if (chosen) {
          this.period.set({ value: String(chosen.value), text: chosen.text });
        }
      },
    });
  }

  protected onAction(): void {
    this.trackingService.trackButton('Download multiple statements button');
    const accountIds = this.selectedAccountIds();
    // The months are fixed when the export starts: "12" on 15 May 2025 gives 2024-05 to 2025-04,
    // so the running month is left out.
    const dates = monthsOf(this.period().value, new Date());
    void this.routingService.navigateToLoading({
      loadingText: 'Creating your statements...',
      load: () =>
        this.successOf(
          AccountsActions.getMultipleAccountStatements({ accountIds, dates }),
          AccountsActions.getBulkAccountStatementsSuccess,
          AccountsActions.getMultipleAccountStatementsError,
        ),
      loadedAction: () => this.celebrate(),
      errorAction: () => this.explain(),
    });
  }

  private async celebrate(): Promise<void> {
    const missing = this.missing();
    await this.routingService.navigateBackToPageInHistory(PageKey.SettingsAccountsListPage);
    await this.dialogService.show(
      missing
        ? {
            type: 'info',
            title: 'Some statements are missing',
            message: `${missing} of your statements couldn't be saved. The others are in your files.`,
          }
        : { title: 'Download complete', message: 'Statements saved to your files' },
    );
  }

  private async explain(): Promise<void> {
    // The loading page is left first, so that the dialog shows over the page from which the export
    // was started.
    await this.routingService.navigateBackward();
    await this.dialogService.show(exportStatementsErrorDialog);
  }
}

const tickedOf = (items: ActionSheetItem[] = []) => items.filter(({ checked }) => checked);

/** "Spend, Save & Bills". */
function listOf(names: string[]): string {
  // Commas join the names before the last one, and the ampersand adds that one. A single name
  // leaves an empty first part, which the filter drops so that no stray ampersand appears.
  return [names.slice(0, -1).join(', '), ...names.slice(-1)].filter(Boolean).join(' & ');
}
