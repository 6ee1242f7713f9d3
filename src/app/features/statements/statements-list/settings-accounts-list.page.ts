/*
 * Shows the accounts by group on an active and a closed tab, above them the ways to export and to
 * get the interest summary. The groups are computed from the store, so they follow its changes,
 * while the option rows and the starting tab are settled when the page is created. A tap on an
 * account takes one of two paths: accounts with an external address open in the in-app browser,
 * the others are selected in the store and handed to the statements service. The interest rows
 * hand over to their own service.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { environment } from '../../../core/config/environment';
import { FeatureFlagDirective } from '../../../core/flags/feature-flag.directive';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectFerrowHomeLoanAccounts } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { InfoTileComponent } from '../../../design-system/display/info-tile/info-tile.component';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BsbNumberPipe } from '../../../design-system/display/pipes/bsb-number.pipe';
import { InAppBrowserService } from '../../../design-system/foundation/links/in-app-browser.service';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { TabComponent, TabsComponent } from '../../../design-system/foundation/tabs/tabs.component';
import { ChatWithUsComponent } from '../../settings/public-widgets';
import { OpenStatementsService } from '../open-statements.service';
import { InterestSummaryService } from './interest-summary.service';

/**
 * The address travels with the option itself, so open() can tell from the tapped row which way to
 * go and needn't look the account up again.
 */
interface AccountOption extends ListOption {
  /** Where the sister brand shows its statements. */
  externalUrl?: string;
}

interface AccountGroup {
  bsb: string;
  /**
   * Also the key by which the template tracks the groups, so it must be unique within a tab.
   */
  automationId: string;
  listOptions: AccountOption[];
}

const accountNumber = new AccountNumberPipe();

/** The way to every statement: of an account, of several, and of the year's interest. */
@Component({
  selector: 'page-settings-accounts-list',
  hostDirectives: [HideTabBarDirective],
  imports: [
    BsbNumberPipe,
    ChatWithUsComponent,
    FeatureFlagDirective,
    GroupComponent,
    InfoTileComponent,
    ListOptionsComponent,
    PageComponent,
    TabComponent,
    TabsComponent,
  ],
  template: `
    <zt-page bigHeading heading="Statements">
      <ng-container *featureFlag="'exportEofyInterestStatement'">
        <h2>EOFY statements</h2>
        <zt-info-tile
          iconRight
          icon="download"
          text="Interest summary"
          [subText]="bothYearsText"
          (iconClick)="interestSummaryService.downloadBothYears()"
        />
      </ng-container>
      <zt-list-options [listOptions]="options" (optionSelected)="$event.open()" />
      <h2>Account statements</h2>
      <zt-tabs>
        <zt-tab key="Active" label="Active accounts" [active]="!startsWithClosed">
          @for (group of activeGroups(); track group.automationId) {
            <zt-group
              [groupHeading]="'BSB ' + (group.bsb | bsbNumber)"
              [stickyHeading]="false"
              [attr.zt-automation-id]="group.automationId"
            >
              <zt-list-options [listOptions]="group.listOptions" (optionSelected)="open($event)" />
            </zt-group>
          }
        </zt-tab>
        <zt-tab key="Closed" label="Closed accounts" [active]="startsWithClosed">
          @for (group of closedGroups(); track group.automationId) {
            <zt-group
              [groupHeading]="'BSB ' + (group.bsb | bsbNumber)"
              [stickyHeading]="false"
              [attr.zt-automation-id]="group.automationId"
            >
              <zt-list-options [listOptions]="group.listOptions" (optionSelected)="open($event)" />
            </zt-group>
          } @empty {
            <p class="font-secondary">You have no closed accounts at the moment</p>
          }
        </zt-tab>
      </zt-tabs>
      <zt-chat-with-us chatEvent="statements-dashboard" />
    </zt-page>
  `,
  styles: `
    h2 {
      margin: var(--zt-space-6) 0 var(--zt-space-3);
    }

    p,
    zt-chat-with-us {
      text-align: center;
    }
  `,
})
export class SettingsAccountsListPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly inAppBrowserService = inject(InAppBrowserService);
  private readonly openStatementsService = inject(OpenStatementsService);
  private readonly featureFlagService = inject(FeatureFlagService);
  protected readonly interestSummaryService = inject(InterestSummaryService);

  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly closedAccounts = this.store.selectSignal(
    accountsFeature.selectClosedInternalAccounts,
  );
  /**
   * Each entry holds a list of accounts of its own, which is why the groups flatten them before
   * use.
   */
  private readonly homeLoans = this.store.selectSignal(selectFerrowHomeLoanAccounts);

  /** Decided once: the tabs don't move under the customer's finger. */
  protected readonly startsWithClosed =
    this.closedAccounts().length > 0 && !this.accounts().length && !this.homeLoans().length;

  /**
   * The customer's own accounts come first, then the home loans whose external status code is 0. A
   * group without accounts yields an empty array, and spreading that adds nothing, so no bare
   * heading is left behind.
   */
  protected readonly activeGroups = computed(() => [
    ...groupOf(this.accounts(), 'settings-accounts-list-group'),
    ...groupOf(
      this.homeLoans()
        .flatMap(({ accounts }) => accounts)
        .filter(({ externalInfo }) => externalInfo?.statusCode === 0),
      'settings-accounts-list-group-external-moravel1-ferrow',
      { externalUrl: environment.ferrowKelmisUrl, iconRight: 'external-link' },
    ),
  ]);
  /**
   * Closed accounts get no external address, so a tap on one opens its statements within the app.
   * An empty result makes the template show its line about having no closed accounts.
   */
  protected readonly closedGroups = computed(() =>
    groupOf(this.closedAccounts(), 'settings-closed-accounts-list-group'),
  );

  protected readonly bothYearsText = interestYearsText(new Date());
  /**
   * Each row carries its own action, which the template calls when the row is tapped, so a new row
   * needs no change elsewhere. The flags are checked once, when the page is created: a flag that
   * changes later has no effect until the page is created again.
   */
  protected readonly options = [
    {
      flag: 'settingsMultiStatementDownload' as const,
      id: 'multipleStatementDownload',
      icon: 'document',
      text: 'Export account statements',
      subText: 'Quickly select and export your account statements',
      open: () => this.routingService.navigateForward(PageKey.SettingsExportStatementsPage),
    },
    {
      flag: 'customTransactionList' as const,
      id: 'customTransactionList',
      icon: 'cash',
      text: 'Custom transaction list',
      subText: 'Filter and export transactions for your personal records',
      open: () => this.routingService.navigateForward(PageKey.AccountSmartSearch),
    },
    {
      flag: 'exportEofyInterestStatementV2' as const,
      id: 'eofyInterestStatement',
      icon: 'bonus-interest',
      text: 'Interest summary',
      subText: 'Shows interest earned on your accounts for tax records',
      // Wrapped in a function so that the method keeps its service as `this`; passed on bare, it
      // would lose it.
      open: () => this.interestSummaryService.open(),
    },
  ].filter(({ flag }) => this.featureFlagService.isFeatureEnabled(flag, true));

  constructor() {
    // Asks for the years ahead of time. If they have arrived by the time the customer taps the
    // interest summary, its sheet opens without the loading page.
    this.store.dispatch(AccountsActions.getStatementInterestFinancialYears());
  }

  protected open({ id, externalUrl }: AccountOption): void {
    // Leaves early, so an account with an external address never becomes the selected one.
    if (externalUrl !== undefined) {
      this.inAppBrowserService.createLink(externalUrl);
      return;
    }
    // The selection must come before the service is called: the service looks at the selected
    // account to decide whether a second list is needed.
    this.store.dispatch(AccountsActions.selectAccount({ accountId: String(id) }));
    this.openStatementsService.open(String(id));
  }
}

/** None without accounts. */
function groupOf(
  accounts: Account[],
  automationId: string,
  more: Partial<AccountOption> = {},
): AccountGroup[] {
  // The extras are spread last, so they win over the fields above them and apply to every row of
  // the group.
  const listOptions = accounts.map((account) => ({
    id: account.id,
    text: account.label,
    subText: `Acc ${accountNumber.transform(account.number)}`,
    accountIconData: account,
    ...more,
  }));
  // The heading shows a single BSB, taken from the first account, so the accounts passed in are
  // expected to share it.
  return accounts.length ? [{ bsb: accounts[0].bsb ?? '', automationId, listOptions }] : [];
}

/** The financial year ends with June and is named after that. */
function interestYearsText(today: Date): string {
  // Months count from 0, so 6 is July. On 30 June 2025 the text names 2025 and 2024, and a day
  // later 2026 and 2025.
  const year = today.getFullYear() + (today.getMonth() >= 6 ? 1 : 0);
  return `Get a summary of interest paid for the ${year} and ${year - 1} financial years`;
}
