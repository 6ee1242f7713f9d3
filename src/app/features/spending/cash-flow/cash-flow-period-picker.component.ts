/*
 * Shows the chosen cash flow frequency as a title and, on a tap, opens an action sheet in which
 * another can be picked. The current choice is read from the preferences store and a new one is
 * written back there, so a host gets no value from this component, just the notice that the sheet
 * was opened. The pay cycle store decides whether a pay cycle is among the choices, and whether
 * the sheet is topped by a tile that offers to set one up. That tile is a template declared here
 * and rendered inside the sheet.
 */
import {
  Component,
  computed,
  inject,
  input,
  output,
  type TemplateRef,
  viewChild,
} from '@angular/core';
import { CallOutImage } from '../../../core/model/widgets';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { CashFlowFrequency } from '../../../data/cash-flow/cash-flow';
import { getFrequencyNoun } from '../../../data/cash-flow/cash-flow-periods';
import { CashFlowPreferencesStore } from '../../../data/cash-flow/cash-flow-preferences.store';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import {
  ActionSheetId,
  type ActionSheetResult,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { PickerTitleComponent } from '../periods/picker-title.component';

const { Weekly, Fortnightly, Monthly, PayCycle } = CashFlowFrequency;

/** How long the periods of the cash flow are; a tap opens the choice. Each view follows at once. */
@Component({
  selector: 'mb-cash-flow-period-picker',
  imports: [ButtonComponent, CallOutTileComponent, PickerTitleComponent],
  template: `
    <mb-picker-title
      zt-automation-id="mb-cash-flow-period-picker-button"
      action="Select cash flow frequency"
      [text]="frequencyDisplayText()"
      (pressed)="showFrequencyOptions()"
    />
    <ng-template #callOut>
      @if (showPayCycleCallOut()) {
        <zt-call-out-tile
          title="Set up your pay cycle"
          description="Keep track and budget your money between paydays."
          zt-automation-id="mb-cash-flow-pay-cycle-call-out"
          [image]="image"
        >
          <div cta class="links">
            <zt-button
              isLink
              isSmall
              noPadding
              zt-automation-id="mb-cash-flow-pay-cycle-call-out-setup"
              [isBlock]="false"
              (buttonClick)="setUpPayCycle()"
            >
              Set up pay cycle
            </zt-button>
            <span aria-hidden="true">·</span>
            <zt-button
              isLink
              isSmall
              noPadding
              zt-automation-id="mb-cash-flow-pay-cycle-call-out-dismiss"
              [isBlock]="false"
              (buttonClick)="preferences.dismissPayCycleCallOut()"
            >
              No, thanks
            </zt-button>
          </div>
        </zt-call-out-tile>
      }
    </ng-template>
  `,
  styles: `
    .links {
      display: flex;
      gap: var(--zt-space-2);
    }
  `,
})
export class CashFlowPeriodPickerComponent {
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly routingService = inject(RoutingService);
  private readonly payCycle = inject(PayCycleStore).activePayCycle;
  protected readonly preferences = inject(CashFlowPreferencesStore);

  /** "This month"; otherwise "Monthly". */
  readonly includeFrequencyPrefix = input(false);

  readonly periodPickerOpen = output<void>();

  /**
   * An ng-template renders nothing where it stands, so it has to be queried and handed over. A
   * required query throws when read before the view exists; here it is read by the sheet's
   * callback, after a tap on that very view.
   */
  private readonly callOut = viewChild.required<TemplateRef<unknown>>('callOut');
  protected readonly image = CallOutImage.DEFAULT;
  /**
   * The condition sits inside the template, so the sheet is given the template even when there is
   * nothing to show, and the tile follows both signals while the sheet is open.
   */
  protected readonly showPayCycleCallOut = computed(
    () => !this.payCycle() && !this.preferences.payCycleCallOutDismissed(),
  );
  protected readonly frequencyDisplayText = computed(() => {
    const frequency = this.preferences.shownFrequency();
    return this.includeFrequencyPrefix() ? `This ${getFrequencyNoun(frequency)}` : frequency;
  });

  protected async showFrequencyOptions(): Promise<void> {
    // With an active pay cycle the sheet lists PayCycle, Weekly, Fortnightly, Monthly; without
    // one, just the last three. The enum's values serve as the texts too, so changing a value
    // changes what the customer reads.
    const frequencies = [...(this.payCycle() ? [PayCycle] : []), Weekly, Fortnightly, Monthly];
    await this.actionSheetService.create(
      {
        actionSheetId: ActionSheetId.CashFlowPeriodPicker,
        title: 'Frequency',
        selectedValue: this.preferences.shownFrequency(),
        items: frequencies.map((frequency) => ({ text: frequency, value: frequency })),
        preContent: () => this.callOut(),
      },
      { didDismiss: (result) => this.choose(result) },
    );
    // Sent after the sheet has been created, so a failed creation reports no opening.
    this.periodPickerOpen.emit();
  }

  protected async setUpPayCycle(): Promise<void> {
    // Awaited so that the sheet is dismissed before the navigation starts.
    await this.actionSheetService.dismiss();
    void this.routingService.navigateForward(PageKey.PayCycleManagePage);
  }

  private choose(result?: ActionSheetResult): void {
    // Looking the value up in the enum narrows its type and drops the rest: a sheet closed without
    // a result or an item gives undefined, and nothing is saved.
    const frequency = Object.values(CashFlowFrequency).find((one) => one === result?.item?.value);
    // Compared with the stored frequency, not the shown one. Where the two differ, picking the one
    // already shown is still saved.
    if (frequency && frequency !== this.preferences.frequency()) {
      this.preferences.updateCashFlowPreferences({ frequency });
    }
  }
}
