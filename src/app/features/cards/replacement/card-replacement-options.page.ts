/*
 * Asks why the card is to be replaced and adds the reason to the answers in the navigation state,
 * which then travel with each following step. A damaged card goes directly to the address step. A
 * lost or stolen one goes to the fraud page first, and that page takes over the address step.
 */
import { Component, inject, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import type { CardReplacementState } from '../../../data/cards/card';
import { CardReplacementReason, cardReplacementState } from '../../../data/cards/cards';
import {
  RadioTileGroupComponent,
  RadioTileOption,
} from '../../../design-system/display/radio-tile-group/radio-tile-group.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ReplacementAddressService } from './replacement-address.service';

/** Why the card is to be replaced. */
@Component({
  selector: 'page-card-replacement-options',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, RadioTileGroupComponent],
  template: `
    <zt-action-page
      headerTitle="Replace card"
      heading="Why do you need to replace your card?"
      [controlGroup]="form"
      [loading]="asking()"
      (action)="next()"
    >
      <zt-radio-tile-group
        id="reason"
        label="Why do you need to replace your card?"
        labelForError="a reason"
        [showLabel]="false"
        [selectDefaultValue]="false"
        [controlGroup]="form"
        [options]="reasons"
      />
    </zt-action-page>
  `,
})
export class CardReplacementOptionsPage {
  private readonly routingService = inject(RoutingService);
  private readonly replacementAddressService = inject(ReplacementAddressService);

  /**
   * Starts empty. The tile group gets this form and the id reason, the name under which next()
   * looks for the choice.
   */
  protected readonly form = new FormGroup({});
  /**
   * The chosen value later goes into the order request and also selects the texts of the
   * confirmation and success pages.
   */
  protected readonly reasons: RadioTileOption[] = [
    { label: "It's damaged", value: CardReplacementReason.damaged },
    { label: "It's lost", value: CardReplacementReason.lost },
    { label: 'It was stolen', value: CardReplacementReason.stolen },
  ];
  protected readonly asking = signal(false);

  protected async next(): Promise<void> {
    // The form is declared without controls, so its type knows no fields and the cast has to name
    // the one that the tile group adds.
    const { reason } = this.form.value as { reason: CardReplacementReason };
    const answers = {
      ...this.routingService.getCurrentNavigationStateValue(
        cardReplacementState,
        {} as CardReplacementState,
      ),
      reason,
    };
    // Lost and stolen lead to the fraud question, and the address is asked for from there. Damaged
    // falls through to ask() below, so fraudSuspected isn't asked on that path.
    if (reason !== CardReplacementReason.damaged) {
      await this.routingService.navigateForward(PageKey.CardsReplacementFraud, {
        routeOptions: { state: { [cardReplacementState]: answers } },
      });
      return;
    }
    // Set on the damaged path only, because this is where the page itself waits for the customer
    // details and the address sheet.
    this.asking.set(true);
    await this.replacementAddressService.ask(answers);
    this.asking.set(false);
  }
}
