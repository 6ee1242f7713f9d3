/*
 * Tells the customer how the new payee's name compared with the bank's answer and lets them go on,
 * take over the found name or turn back. The outcome comes from the match outcome service; title,
 * view and the first state of the save switch are derived from it. The same component runs as a
 * modal over the form or as a page, and this decides how it closes. Going on accepts the payee in
 * the store before the flow moves to the review.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { MODAL_DATA } from '../../../core/overlays/overlay-components';
import { ModalService } from '../../../core/overlays/modal.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { MatchResult } from '../../../data/payments/payments';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { ListSwitchComponent } from '../../../design-system/display/list-switch/list-switch.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { SendMoneyNavigationService } from '../state/send-money-navigation.service';
import { SendMoneyStage } from '../state/send-money-state';
import { SendMoneyStore } from '../state/send-money.store';
import { CardAccountTileComponent } from './card-account-tile.component';
import { getNewContactMatchOutcomeMapping, MatchOutcomeButtonType } from './match-outcomes';
import { NewContactMatchOutcomeService } from './new-contact-match-outcome.service';
import { ResultPageLayoutComponent } from './result-page-layout.component';

/** What the bank found about a new payee's name, before anything is paid. A modal, or a page of the flow. */
@Component({
  selector: 'mb-send-money-new-contact-match-outcome',
  imports: [
    ActionPageComponent,
    ButtonComponent,
    CardAccountTileComponent,
    GroupComponent,
    ListSwitchComponent,
    ResultPageLayoutComponent,
  ],
  templateUrl: './send-money-new-contact-match-outcome.page.html',
  styles: `
    :host {
      background: var(--zt-background);
    }

    .tile {
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }

    zt-list-switch {
      display: block;
      border-top: 1px solid var(--zt-line);
    }

    zt-group {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class SendMoneyNewContactMatchOutcomePage {
  static readonly modalName = 'SendMoneyNewContactMatchOutcomePage';

  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly matchOutcomeService = inject(NewContactMatchOutcomeService);
  private readonly navigation = inject(SendMoneyNavigationService);
  private readonly modalService = inject(ModalService);
  private readonly routingService = inject(RoutingService);
  /**
   * Modal data present means a modal. The token is optional because it may not be provided when
   * the router opens this as a page, and inject() would then throw.
   */
  private readonly isModal = !!inject(MODAL_DATA, { optional: true });

  readonly hasNickname = input<boolean>();

  protected readonly outcome = computed(() => this.matchOutcomeService.getNewContactMatchOutcome());
  /**
   * Without an outcome there is no view either, and the title below falls back to an empty string.
   */
  protected readonly view = computed(() => {
    const outcome = this.outcome();
    return outcome && getNewContactMatchOutcomeMapping(outcome);
  });
  protected readonly title = computed(() =>
    this.matchOutcomeService.replaceNamePlaceholder(
      this.view()?.title ?? '',
      this.outcome()?.displayAccountName ?? '',
    ),
  );
  /** Until the customer says otherwise, only a payee whose name is right is saved. */
  protected readonly saves = linkedSignal(() => this.outcome()?.matchResult === MatchResult.MATCH);
  /**
   * The nickname is named only if the customer gave one; otherwise the plain label stands.
   */
  protected readonly toggleLabel = computed(() =>
    this.hasNickname() ? `Save to contacts as ${this.outcome()?.nickname}` : 'Save to contacts',
  );

  protected async press(type: MatchOutcomeButtonType): Promise<void> {
    const outcome = this.outcome();
    // Turning back accepts nothing, and neither does any button while the outcome is missing.
    if (type === MatchOutcomeButtonType.Dismiss || !outcome) {
      await this.close();
      return;
    }
    if (type === MatchOutcomeButtonType.UpdateName) {
      // This has to precede acceptNewPayee(), so that the payee is accepted under the corrected
      // name. The second argument is true when no nickname was given.
      this.matchOutcomeService.updateAccountNameInSendMoneyStore(outcome, !this.hasNickname());
    }
    this.sendMoneyStore.acceptNewPayee(this.saves());
    // The modal is gone before the flow moves on, so it does not lie over the next page.
    if (this.isModal) {
      await this.modalService.dismiss();
    }
    await this.navigation.nextStage(SendMoneyStage.ReviewNewContact);
  }

  /**
   * Closing the modal uncovers the form beneath it; as a page, the way back is a navigation.
   */
  protected async close(): Promise<void> {
    await (this.isModal ? this.modalService.dismiss() : this.routingService.navigateBackward());
  }
}
