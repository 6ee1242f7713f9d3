/*
 * Offers three rows of the search filter: accounts, types to leave out, and a spending category.
 * Each row wraps the same choice component, handing it options, the initial selection and a fixed
 * sheet description, and passes the strings that come back to its own output. No selection is kept
 * here, so the parent has to hold it. Account and category options are computed signals that
 * follow the store, whereas the types to exclude are worked out once, at construction.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { Store } from '@ngrx/store';
import { CmsDataService } from '../../../core/content/cms-data.service';
import type { Account } from '../../../data/accounts/account';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import {
  selectSpendingFootprintSubCategoryNames,
  SpendingFootprintActions,
} from '../../../data/merchants/spending-footprint.slice';
import { smartSearchHelpers } from '../../../data/transactions/smart-search';
import { ActionSheetItemHelpers } from '../../../design-system/foundation/action-sheet/account-items';
import { ActionSheetId } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ChoiceFilterComponent } from './choice-filter.component';

/**
 * An account whose type is missing here can still be offered, but only while the initial selection
 * names its id.
 */
const accountTypes: readonly AccountType[] = [
  AccountType.Transaction,
  AccountType.Savings,
  AccountType.Bills,
  AccountType.Loan,
  AccountType.CreditCard,
];
/**
 * The text doubles as the value, so the sheet hands back the displayed string itself: "Travel"
 * becomes { text: "Travel", value: "Travel" }. Two options with equal text could not be told
 * apart.
 */
const asOption = (text: string) => ({ text, value: text });

@Component({
  selector: 'mb-account-filter',
  imports: [ChoiceFilterComponent],
  template: `
    <mb-choice-filter
      label="Accounts"
      plural="accounts"
      [options]="options()"
      [initialSelection]="initialSelection()"
      [sheet]="sheet"
      [tracked]="{ action: 'Account filter', unit: 'Account' }"
      (selected)="selectedAccountIds.emit($event)"
    />
  `,
})
export class AccountFilterComponent {
  private readonly store = inject(Store);

  readonly initialSelection = input.required<readonly string[]>();
  readonly selectedAccountIds = output<string[]>();

  protected readonly sheet = {
    actionSheetId: ActionSheetId.SmartSearchAccountsFilter,
    title: 'Filter by accounts',
  };
  private readonly own = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly external = this.store.selectSignal(accountsFeature.selectExternalAccounts);
  /** A search that begins in an account of another type says so, and can leave it. */
  protected readonly options = computed(() => {
    // A Savings account passes on its type alone. An account of an unlisted type with the id "a7"
    // passes only if initialSelection() contains "a7", and that read makes the options depend on
    // the input.
    const isOffered = ({ id, type }: Account) =>
      accountTypes.includes(type) || this.initialSelection().includes(id);
    // Each external group is rebuilt with nothing but its filtered accounts, so a group can arrive
    // here with an empty list and without its other fields. The narrowing is up to isOffered,
    // since the types passed along cover the whole enum.
    return ActionSheetItemHelpers.createActionSheetItemsForAllAccounts(
      this.own().filter(isOffered),
      this.external().map(({ accounts }) => ({ accounts: accounts.filter(isOffered) })),
      [],
      { types: Object.values(AccountType) },
    );
  });
}

/** What the search leaves out. */
@Component({
  selector: 'mb-transaction-type-filter',
  imports: [ChoiceFilterComponent],
  template: `
    <mb-choice-filter
      label="Exclude"
      plural="types"
      [options]="options"
      [initialSelection]="initialSelection()"
      [sheet]="sheet"
      [tracked]="{ action: 'Transaction types filter', unit: 'Transaction type' }"
      (selected)="selectedTransactionTypes.emit($event)"
    />
  `,
})
export class TransactionTypeFilterComponent {
  readonly initialSelection = input.required<readonly string[]>();
  readonly selectedTransactionTypes = output<string[]>();

  protected readonly sheet = {
    actionSheetId: ActionSheetId.SmartSearchTransactionTypesFilter,
    title: 'Filter by type',
    subTitles: ["I don't want to see..."],
  };
  /**
   * A field initialiser is an injection context, which inject() needs. The list is a plain array,
   * so it stays the same for the life of the component.
   */
  protected readonly options = smartSearchHelpers
    .getExcludeOptions(inject(CmsDataService).version)
    .map(asOption);
}

@Component({
  selector: 'mb-spending-footprint-filter',
  imports: [ChoiceFilterComponent],
  template: `
    <mb-choice-filter
      pickOne
      label="Category"
      plural="categories"
      [options]="options()"
      [initialSelection]="initialSelection()"
      [sheet]="sheet"
      [tracked]="{ action: 'Spending footprint filter', unit: 'Category' }"
      (selected)="selectedSpendingFootprintSubCategories.emit($event)"
    />
  `,
})
export class SpendingFootprintFilterComponent {
  readonly initialSelection = input.required<readonly string[]>();
  readonly selectedSpendingFootprintSubCategories = output<string[]>();

  protected readonly sheet = {
    actionSheetId: ActionSheetId.SmartSearchSpendingFootprintFilter,
    title: 'Filter by category',
  };
  private readonly store = inject(Store);
  /**
   * A missing value counts as not loaded yet. With the names Food and Travel and an initial
   * selection of Rent, the options are Food, Travel, Rent; with Travel selected, the Set drops the
   * repeat.
   */
  private readonly names = this.store.selectSignal(selectSpendingFootprintSubCategoryNames);
  /** The chosen one is there even if the figures of the period lack it. */
  protected readonly options = computed(() =>
    [...new Set([...(this.names() ?? []), ...this.initialSelection()])].map(asOption),
  );

  /**
   * Required inputs have no value yet at this point, so only store data may be read here.
   */
  constructor() {
    // An empty list is truthy and causes no request. After a dispatch the options fill in by
    // themselves once the names reach the store, because they read the signal.
    if (!this.names()) {
      this.store.dispatch(SpendingFootprintActions.getSpendingFootprint());
    }
  }
}
