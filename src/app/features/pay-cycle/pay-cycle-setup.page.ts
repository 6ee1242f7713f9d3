/*
 * Shows the sheet that opens over the pay cycle, with three choices and a switch for the payday
 * animation. A tapped option arrives at choose, which dismisses the sheet and then runs the
 * callback the option carries, so no switch on ids is needed. Changing and splitting end in a
 * forward navigation, while removal first asks in a dialog and then runs behind a loading page.
 * The switch reads its state from the store's preferences and hands the opposite value to the
 * money rain service, keeping no copy here.
 */
import { Component, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../core/overlays/dialog.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { AnalyticsCategory } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import {
  selectPayCyclePreferences,
  selectSetAsidePreferences,
} from '../../data/customer/customer-preferences.selectors';
import { PayCycleStore } from '../../data/pay-cycle/pay-cycle.store';
import {
  type ListOption,
  ListOptionsComponent,
} from '../../design-system/display/list-options/list-options.component';
import { ActionSheetComponent } from '../../design-system/foundation/action-sheet/action-sheet.component';
import { ActionSheetService } from '../../design-system/foundation/action-sheet/action-sheet.service';
import { ToggleTileComponent } from '../../design-system/foundation/toggle-tile/toggle-tile.component';
import { MoneyRainService } from './money-rain.service';

/**
 * Carries its own action along with what the list displays, so a new entry in the list needs no
 * extra branch in choose.
 */
interface Choice extends ListOption {
  open: () => void;
}

/** What the customer can do with the pay cycle. */
@Component({
  selector: 'page-pay-cycle-setup',
  imports: [ActionSheetComponent, ListOptionsComponent, ToggleTileComponent],
  template: `
    <zt-action-sheet [title]="title()" [subTitles]="subTitles()" (cancelEvent)="close()">
      <zt-list-options [listOptions]="choices" (optionSelected)="choose($event)" />
      <zt-toggle-tile
        leftSwitch
        noPadding
        title="Play animation on home screen when it's pay day"
        [whiteBackground]="false"
        [checked]="preferences().showMoneyRain"
        (toggleEvent)="moneyRain.switch(!preferences().showMoneyRain)"
      />
    </zt-action-sheet>
  `,
})
export class PayCycleSetupPage {
  static readonly modalName = 'PayCycleSetupPage';

  private readonly store = inject(Store);
  private readonly payCycleStore = inject(PayCycleStore);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);
  private readonly actionSheetService = inject(ActionSheetService);
  protected readonly moneyRain = inject(MoneyRainService);

  readonly title = input<string>();
  readonly subTitles = input<string[]>();

  protected readonly preferences = this.store.selectSignal(selectPayCyclePreferences);
  private readonly setAside = this.store.selectSignal(selectSetAsidePreferences);

  /**
   * The callbacks are arrow functions, so this stays bound to the page and nothing runs until an
   * option is chosen.
   */
  protected readonly choices: Choice[] = [
    { id: 'change', text: 'Change pay cycle', open: () => this.change() },
    { id: 'remove', text: 'Remove pay cycle', open: () => this.askToRemove() },
    { id: 'split', text: 'Split income', open: () => this.splitIncome() },
  ];

  protected choose(choice: ListOption): void {
    // The sheet is dismissed first because each action opens a dialog or another page, which
    // should not come up beneath it. The dismissal is not awaited.
    this.close();
    // The list emits the general ListOption type. The cast holds because the template feeds it
    // nothing but choices, whose entries all have open.
    (choice as Choice).open();
  }

  protected close(): void {
    this.actionSheetService.dismiss();
  }

  private change(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.payCycle,
      'Click on change pay cycle on modal',
      'Start updating pay cycle flow',
    );
    this.trackingService.trackButton('Bill Planner click on change pay cycle on modal');
    void this.routingService.navigateForward(PageKey.PayCycleManagePage);
  }

  private askToRemove(): void {
    // Both buttons have the cancel role, but just the first has a handler, so going back leaves
    // the pay cycle untouched.
    void this.dialogService.show({
      type: 'error',
      title: 'Are you sure you want to remove your pay cycle?',
      buttonsStacked: true,
      buttons: [
        { text: 'Remove pay cycle', role: 'cancel', handler: () => this.remove() },
        { text: 'Go back', role: 'cancel', secondary: true },
      ],
    });
  }

  private remove(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Removing pay cycle',
      // Passed as a function so that the loading page decides when removal starts; loadedAction
      // then holds what follows a successful removal.
      load: () => this.payCycleStore.removeActivePayCycle(),
      loadedAction: async () => {
        // Awaited so that the loading page is left before the confirmation appears over the page
        // underneath.
        await this.routingService.navigateBackward();
        this.trackingService.trackButton('Bill Planner click on remove pay cycle on modal');
        await this.dialogService.show({ message: 'Pay cycle<br> removed', withButtons: false });
      },
    });
  }

  private splitIncome(): void {
    // On the first landing the customer sees the feature introduction; later visits go straight to
    // finding the pay, and just that path tracks the button.
    if (this.setAside().splitIncomeFirstLanding) {
      void this.routingService.navigateForward(PageKey.SetAsideFeatureIntroPage);
    } else {
      this.trackingService.trackButton('Set aside entry split your salary button click');
      void this.routingService.navigateForward(PageKey.SetAsideFindYourPay);
    }
  }
}
