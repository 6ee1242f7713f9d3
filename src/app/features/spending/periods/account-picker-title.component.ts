/*
 * Shows how many accounts are chosen and opens a sheet to change that. The component keeps no
 * choice of its own: it emits the new ids, and the heading changes once the parent passes them
 * back in through `chosen`.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { Store } from '@ngrx/store';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AccountsSheetService } from '../../../design-system/foundation/action-sheet/accounts-sheet.service';
import { ActionSheetId } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { convertToHeading } from './account-choice';
import { PickerTitleComponent } from './picker-title.component';

/** Whose money is counted: "All accounts" or how many; a tap opens the choice. */
@Component({
  selector: 'mb-account-picker-title',
  imports: [PickerTitleComponent],
  template: `
    <mb-picker-title
      zt-automation-id="manage-insights-account-picker-title"
      action="Select accounts"
      [text]="heading()"
      (pressed)="manageAccountPickerTitle()"
    />
  `,
})
export class AccountPickerTitleComponent {
  private readonly accountsSheetService = inject(AccountsSheetService);
  private readonly accounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);

  /** Ids; none means all. */
  readonly chosen = input.required<readonly string[]>();

  readonly accountPickerOpen = output<void>();
  readonly chosenChange = output<string[]>();

  /**
   * No ids give "All accounts", two ids give "2 accounts".
   */
  protected readonly heading = computed(() => convertToHeading(this.chosen(), 'All accounts'));

  protected async manageAccountPickerTitle(): Promise<void> {
    // Emitted before the sheet opens, so the parent hears of the tap even if no choice follows.
    this.accountPickerOpen.emit();
    const choice = await this.accountsSheetService.choose(
      ActionSheetId.InsightsAccountPickerTitleManage,
      { internal: this.accounts(), chosen: this.chosen() },
    );
    // Without a result the old choice stays and nothing is emitted. The check is on the object,
    // not on its ids, so an empty list still gets through and means all accounts.
    if (choice) {
      this.chosenChange.emit(choice.ids);
    }
  }
}
