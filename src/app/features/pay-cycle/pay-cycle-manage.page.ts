/*
 * Lets the customer set the next payday, frequency, income and nickname of the pay cycle and
 * switch the money rain. The page works on a draft in `PayCycleStore`, which is reset on opening
 * and filled from the form on saving. `save` runs `send` behind a loading page and then `leave`,
 * which goes back and confirms. The money rain switch changes a local signal and reaches the
 * preferences with the save.
 */
import { Component, computed, effect, inject, signal, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { addMonths, format, parseISO, startOfDay, subDays } from 'date-fns';
import { ApiDateFormat } from '../../core/model/dates';
import { DialogService } from '../../core/overlays/dialog.service';
import { ModalPagesService } from '../../core/overlays/modal-pages';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { HideTabBarDirective } from '../../core/store/hide-tab-bar.directive';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { AccountNicknamePattern } from '../../data/accounts/accounts';
import { selectPayCyclePreferences } from '../../data/customer/customer-preferences.selectors';
import { InsightsFrequency } from '../../data/customer/preference-values';
import { getNextPayday } from '../../data/insights/pay-day';
import { PayCycleStore } from '../../data/pay-cycle/pay-cycle.store';
import { AlertTileComponent } from '../../design-system/display/alert-tile/alert-tile.component';
import { DatepickerService } from '../../design-system/display/date-picker/datepicker.service';
import { ActionPageComponent } from '../../design-system/foundation/action-page/action-page.component';
import { ActionSheetService } from '../../design-system/foundation/action-sheet/action-sheet.service';
import { SkeletonComponent } from '../../design-system/foundation/skeleton/skeleton.component';
import { ToggleTileComponent } from '../../design-system/foundation/toggle-tile/toggle-tile.component';
import { DateInputComponent } from '../../design-system/inputs/date-inputs/date-input.component';
import { InputComponent } from '../../design-system/inputs/input/input.component';
import { AmountInputComponent } from '../../design-system/inputs/payment-inputs/amount-input.component';
import { SelectComponent } from '../../design-system/inputs/select/select.component';
import { MoneyRainService } from './money-rain.service';

interface PayCycleForm {
  frequency: InsightsFrequency;
  /** "yyyy-MM-dd" */
  nextPayday: string;
  income: string;
  nickname: string;
}

/** When, how often and how much the customer is paid. */
@Component({
  selector: 'page-pay-cycle-manage',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ActionPageComponent,
    AlertTileComponent,
    AmountInputComponent,
    DateInputComponent,
    InputComponent,
    SelectComponent,
    SkeletonComponent,
    ToggleTileComponent,
  ],
  templateUrl: './pay-cycle-manage.page.html',
})
export class PayCycleManagePage {
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly datepickerService = inject(DatepickerService);
  private readonly trackingService = inject(TrackingService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly modalPagesService = inject(ModalPagesService);
  private readonly moneyRain = inject(MoneyRainService);
  protected readonly store = inject(PayCycleStore);

  /**
   * Starts empty. `send` casts its value to `PayCycleForm`, so controls with those four names must
   * have joined the group by then.
   */
  protected readonly form = new FormGroup({});
  protected readonly frequencies = Object.values(InsightsFrequency);
  protected readonly nicknamePattern = AccountNicknamePattern;
  /**
   * Both limits are fixed when the page is created and lie just outside the allowed range. Opened
   * on 10 March, the page accepts 10 March to 9 April and rejects 9 March and 10 April.
   */
  private readonly yesterday = subDays(startOfDay(new Date()), 1);
  private readonly inAMonth = addMonths(startOfDay(new Date()), 1);
  private readonly dateField = viewChild(DateInputComponent);
  /**
   * Follows the draft, so it changes as soon as `send` writes a new payday there. An empty string
   * means that no payday is known.
   */
  protected readonly defaultDate = computed(() => {
    const payday = getNextPayday(this.store.draftPayCycle());
    return payday ? format(payday.payDate, ApiDateFormat) : '';
  });
  /**
   * Read once as the starting value; later changes to the stored preference don't move the switch.
   */
  protected readonly showMoneyRain = signal(
    inject(Store).selectSignal(selectPayCyclePreferences)()?.showMoneyRain === true,
  );

  constructor() {
    // Drops what an earlier visit may have left in the draft, before the form takes its defaults
    // from it.
    this.store.resetDraft();
    // Without an answer it isn't known whether there is one to change.
    if (!this.store.loaded() && !this.store.loading()) {
      this.store.getPayCycles();
    }
    // The field is undefined until it is rendered. The effect runs again when the view child
    // appears, which is when the validator can be added.
    effect(() =>
      this.dateField()?.addValidator(
        'dateMoreThanMonth',
        ({ value }) => {
          // An empty value parses to an invalid date, for which both comparisons are false. This
          // validator then reports nothing and leaves empty input to others.
          const day = parseISO(value ?? '');
          return day <= this.yesterday || day >= this.inAMonth ? { dateMoreThanMonth: true } : null;
        },
        'Enter a date within a month.',
      ),
    );
  }

  protected openCalendar(): void {
    // The assertions hold only while the date field is rendered, so the calendar must not be
    // opened before that.
    const nextPayday = this.dateField()!.control()!;
    // Starts from the entered date if it is valid, else from today. The calendar gets the same
    // limits as the validator, so that the two agree.
    void this.datepickerService.show({
      title: "When's your next pay?",
      datepickerDate: nextPayday.valid ? parseISO(nextPayday.value) : new Date(),
      disableFromTo: { toDate: this.yesterday, fromDate: this.inAMonth },
      onDateSelected: (date) => nextPayday.setValue(format(date, ApiDateFormat)),
    });
  }

  /**
   * Tracks the click and previews the rain when switched on, but saves nothing: leaving the page
   * without saving keeps the old preference.
   */
  protected toggleMoneyRain(): void {
    this.showMoneyRain.update((isOn) => !isOn);
    this.moneyRain.trackSwitch(this.showMoneyRain());
    if (this.showMoneyRain()) {
      this.moneyRain.preview();
    }
  }

  protected save(): void {
    // Read before saving, since the save can turn an unset pay cycle into a set one. Both steps
    // need the earlier state to tell "updated" from "added".
    const wasSet = this.store.isPayCycleSet();
    void this.routingService.navigateToLoading({
      loadingText: 'Saving ...',
      load: () => this.send(wasSet),
      loadedAction: () => this.leave(wasSet),
    });
  }

  private async send(wasSet: boolean): Promise<void> {
    const { frequency, nextPayday, income, nickname } = this.form.value as PayCycleForm;
    // Must come before the draft is changed below. `defaultDate` is computed from the draft, so
    // afterwards it would follow the new payday and the change would go unnoticed. A new payday
    // resets the stored day to 1 January 1970, which is never today, so `playOnPayday` finds that
    // it hasn't rained yet.
    this.moneyRain.save({
      showMoneyRain: this.showMoneyRain(),
      // It can rain on the new payday, too.
      ...(nextPayday !== this.defaultDate() && {
        moneyRainLatestPayday: new Date(1970, 0, 1).toISOString(),
      }),
    });
    // The date means local midnight and is sent as the same instant in UTC. At UTC+10,
    // "2024-03-15" becomes "2024-03-14T14:00:00.000Z".
    this.store.setDraftPayCycleFrequency({
      frequency,
      value: startOfDay(parseISO(nextPayday)).toISOString(),
    });
    this.store.setDraftPayCycleIncomeAmount(income);
    this.store.setDraftPayCycleNickname(nickname);
    this.trackingService.trackButton(
      'Pay cycle manage page save button',
      wasSet ? 'Update pay cycle' : 'Create pay cycle',
    );
    // Comes after all three draft setters, as it saves what they have put there. Awaiting it keeps
    // the loading page up until the save has settled.
    await this.store.saveDraftPayCycle();
  }

  private async leave(wasSet: boolean): Promise<void> {
    this.routingService.removePreviousPages();
    // Worked out before going back and kept for the dismiss callback, which runs later.
    const isForBills = this.routingService.getCurrentNavigation()?.url === PageKey.BillPlannerPage;
    await this.routingService.navigateBackward();
    // The explanation waits until the confirmation has gone, so the two don't overlap. It appears
    // for a newly added pay cycle and not for an updated one.
    await this.dialogService.show(
      { message: `Pay cycle <br> ${wasSet ? 'updated' : 'added'}`, withButtons: false },
      { didDismiss: () => void (isForBills && !wasSet && this.explainForBills()) },
    );
  }

  /**
   * Loads the page before creating the sheet, which needs it at once. The id matches the selector
   * of `PayCycleConfirmationPage`.
   */
  private async explainForBills(): Promise<void> {
    await this.actionSheetService.create({
      actionSheetId: 'page-pay-cycle-confirmation',
      page: await this.modalPagesService.load('PayCycleConfirmation'),
    });
  }
}
