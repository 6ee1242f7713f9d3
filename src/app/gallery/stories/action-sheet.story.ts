/*
 * Offers a set of buttons that each open a sheet with a different shape of data: a plain item
 * list, a component supplied as the page, or a list asked for as a card. Some go through
 * ActionSheetService and others through ActionSheetV2Service, but every open method passes options
 * built by the shared reporting helper. The open methods return nothing themselves. The outcome
 * comes back through the dismissal callback in those options, which writes it into one signal
 * shown in the paragraph below the buttons.
 */
import { Component, inject, signal } from '@angular/core';
import { DialogService } from '../../core/overlays/dialog.service';
import { ElementEngagementKey } from '../../core/storage/element-engagement.service';
import { AccountSelectorPage } from '../../design-system/display/selector-sheets/account-selector.page';
import type { AccountSelectorItem } from '../../design-system/display/selector-sheets/account-selector-tile.component';
import { DateSelectorPage } from '../../design-system/display/selector-sheets/date-selector.page';
import { FeatureRatingComponent } from '../../design-system/display/selector-sheets/feature-rating.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import {
  ActionSheetData,
  ActionSheetItem,
  ActionSheetResult,
} from '../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetV2Service } from '../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ActionSheetComponent } from '../../design-system/foundation/action-sheet/action-sheet.component';
import { ActionSheetService } from '../../design-system/foundation/action-sheet/action-sheet.service';

/** A sheet with content of its own, as a feature would write it. */
@Component({
  selector: 'story-offer-sheet',
  imports: [ActionSheetComponent],
  template: `
    <zt-action-sheet-v2
      headerType="GRADIENT_HEADER"
      image="celebrate"
      badgeText="New"
      title="Earn bonus interest"
      submitTitle="Show me how"
      secondaryButtonText="Not now"
      [subTitles]="['Put money aside each month and we add to it.']"
    />
  `,
})
class OfferSheet {
  /**
   * A string literal, so it keeps its value even if a minifier renames the class.
   */
  static readonly modalName = 'OfferSheet';
}

@Component({
  selector: 'story-action-sheet',
  imports: [ButtonComponent],
  template: `
    <zt-button isSecondary (buttonClick)="openAccounts($event)">Several choices</zt-button>
    <zt-button isSecondary (buttonClick)="openFrequencies($event)">One choice</zt-button>
    <zt-button isSecondary (buttonClick)="openExport($event)">Can be dragged away</zt-button>
    <zt-button isSecondary (buttonClick)="openOffer($event)">An offer</zt-button>
    <zt-button isSecondary (buttonClick)="openCard($event)">As a card</zt-button>
    <zt-button isSecondary (buttonClick)="openAccount($event)">One account</zt-button>
    <zt-button isSecondary (buttonClick)="openDates($event)">A span of time</zt-button>
    <zt-button isSecondary (buttonClick)="openRating($event)">A rating</zt-button>
    <p zt-automation-id="sheet-result">{{ result() }}</p>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-3);
    }
  `,
})
export class ActionSheetStory {
  private readonly dialogService = inject(DialogService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly actionSheetV2Service = inject(ActionSheetV2Service);

  /**
   * Holds the last outcome. Opening another sheet doesn't clear it, so the old text stays visible
   * until the next dismissal overwrites it.
   */
  protected readonly result = signal('');

  /**
   * Two of the three entries start checked, so the subtitle computed in openAccounts works out as
   * "2 of 3 accounts selected" for this list. The same array is passed on each opening, not a
   * fresh copy.
   */
  private readonly accounts: ActionSheetItem[] = [
    { text: 'Everyday Spend', textBottom: '$4,218.60', value: 1, checked: true },
    { text: 'Rainy day Save', textBottom: '$25,300.00', value: 2, checked: true },
    { text: 'Shared Bills', textBottom: '$1,147.82', value: 3 },
  ];
  /**
   * Shared by openFrequencies and openCard, so a change here shows in both. selectedValue refers
   * to an item by its value, here the second one.
   */
  private readonly frequencies: ActionSheetData = {
    actionSheetId: 'frequency',
    title: 'How often?',
    selectedValue: 'monthly',
    items: [
      { text: 'Weekly', value: 'weekly' },
      { text: 'Monthly', value: 'monthly' },
      { text: 'Yearly', value: 'yearly', disabled: true },
      {
        text: 'What is a cycle?',
        value: 'help',
        iconName: 'info',
        doNotDismiss: true,
        // The arrow function keeps "this" bound to the story when it is called from outside. The
        // item is a help entry rather than an answer, hence doNotDismiss beside it.
        handler: () =>
          this.dialogService.show({ type: 'info', title: 'The time between two pays' }),
      },
    ],
  };

  protected openAccounts(event: Event): void {
    void this.actionSheetService.create(
      {
        actionSheetId: 'accounts',
        title: 'Accounts',
        submitTitle: 'Save',
        enableClear: true,
        multiSelect: true,
        items: this.accounts,
        // Counts the items it is handed rather than reading the accounts field. If items is
        // undefined, the empty default gives "0 of 0 accounts selected" instead of an error.
        getDynamicSubtitles: ({ items = [] }) => [
          `${items.filter((item) => item.checked).length} of ${items.length} accounts selected`,
        ],
      },
      this.reporting(event),
    );
  }

  protected openFrequencies(event: Event): void {
    void this.actionSheetService.create(this.frequencies, this.reporting(event));
  }

  protected openExport(event: Event): void {
    // The index starts at 0, so adding 1 gives "Statement 1" to "Statement 20" with values 1 to
    // 20.
    const items = Array.from({ length: 20 }, (_, i) => ({
      text: `Statement ${i + 1}`,
      value: i + 1,
      iconName: 'document',
    }));
    void this.actionSheetV2Service.create(
      { actionSheetId: 'export', title: 'Export', subTitles: ['Choose a statement'], items },
      this.reporting(event),
    );
  }

  protected openOffer(event: Event): void {
    // The component class is passed, not an instance, and no items go with it because OfferSheet
    // sets its texts in its own template.
    void this.actionSheetV2Service.create({ page: OfferSheet }, this.reporting(event));
  }

  protected openCard(event: Event): void {
    // The spread keeps event and didDismiss, so this sheet reports its outcome like the others;
    // card is the sole addition.
    void this.actionSheetV2Service.create(this.frequencies, {
      ...this.reporting(event),
      card: true,
    });
  }

  protected openAccount(event: Event): void {
    const items: AccountSelectorItem[] = [
      { text: 'Everyday Spend', accountNumber: '123456789', balance: 4218.6, value: 1 },
      { text: 'Nora Quill', identifier: 'nora@quill.example', balance: 0, value: 2 },
    ];
    const data = { page: AccountSelectorPage, title: 'Choose account or PayID', selectedValue: 1 };
    // The properties of data arrive through a spread, so TypeScript doesn't apply its excess
    // property check to them as it would to names written directly in the literal.
    void this.actionSheetService.create({ ...data, items }, this.reporting(event));
  }

  protected openDates(event: Event): void {
    void this.actionSheetService.create(
      { page: DateSelectorPage, title: 'Date range', submitTitle: 'Save', enableClear: true },
      this.reporting(event),
    );
  }

  protected openRating(event: Event): void {
    const config = {
      title: 'How easy was it to find the sheet?',
      analyticsKey: ElementEngagementKey.FEATURES_AND_TIPS,
    };
    void this.actionSheetV2Service.create(
      { page: FeatureRatingComponent, config },
      this.reporting(event),
    );
  }

  /**
   * Builds a new options object per call, so openCard can extend its own without affecting the
   * other sheets.
   */
  private reporting(event: Event) {
    return {
      event,
      // Without a result both fallbacks apply and the text is "closed" followed by a space. With
      // one, it is the buttonClicked value, a space and the text of the item; a result that has no
      // item leaves the part after the space empty.
      didDismiss: (result?: ActionSheetResult) =>
        this.result.set(`${result?.buttonClicked ?? 'closed'} ${result?.item?.text ?? ''}`),
    };
  }
}
