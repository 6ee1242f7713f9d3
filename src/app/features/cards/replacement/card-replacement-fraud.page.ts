/*
 * Asks whether there is suspicious activity on the card and adds the reply to the answers
 * collected before. Those are read from the navigation state on each tap, merged with the form and
 * passed on to the next page. With a reason the address step follows; without one the page goes
 * straight to the confirmation.
 */
import { Component, inject, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import type { CardReplacementState } from '../../../data/cards/card';
import { cardReplacementState } from '../../../data/cards/cards';
import {
  RadioTileGroupComponent,
  RadioTileOption,
} from '../../../design-system/display/radio-tile-group/radio-tile-group.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ReplacementAddressService } from './replacement-address.service';

/** Whether somebody else has used the card. */
@Component({
  selector: 'page-card-replacement-fraud',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, RadioTileGroupComponent],
  template: `
    <zt-action-page
      headerTitle="Report fraud"
      [controlGroup]="form"
      [loading]="asking()"
      (action)="next()"
    >
      <zt-radio-tile-group
        id="fraudSuspected"
        theme="v2"
        direction="horizontal"
        label="Is there suspicious activity on your card?"
        labelForError="yes or no: do you suspect fraud?"
        [selectDefaultValue]="false"
        [controlGroup]="form"
        [options]="answers"
      />
    </zt-action-page>
  `,
})
export class CardReplacementFraudPage {
  private readonly routingService = inject(RoutingService);
  private readonly replacementAddressService = inject(ReplacementAddressService);

  /**
   * Starts empty. next() relies on the tile group to add its value under the group's id,
   * fraudSuspected.
   */
  protected readonly form = new FormGroup({});
  protected readonly answers: RadioTileOption[] = [
    { label: 'Yes', value: true },
    { label: 'No', value: false },
  ];
  protected readonly asking = signal(false);

  protected async next(): Promise<void> {
    // The form is spread last, so the current choice wins over an older one. Reason lost plus a
    // tap on Yes gives the earlier answers with fraudSuspected set to true.
    const answers: CardReplacementState = {
      ...this.routingService.getCurrentNavigationStateValue(
        cardReplacementState,
        {} as CardReplacementState,
      ),
      ...this.form.value,
    };
    if (!answers.reason) {
      // The card is in the app alone: nothing is sent by post.
      await this.routingService.navigateForward(PageKey.CardsReplacementConfirm, {
        routeOptions: { state: { [cardReplacementState]: answers } },
      });
      return;
    }
    // Shows the page as loading while the customer details are fetched and the address sheet is
    // handled, and is reset once ask() is through.
    this.asking.set(true);
    await this.replacementAddressService.ask(answers);
    this.asking.set(false);
  }
}
