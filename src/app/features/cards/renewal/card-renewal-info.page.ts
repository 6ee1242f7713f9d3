/*
 * Shows a customer whose new card is in the post an estimated arrival date, a way to ask for help
 * and a list of advice. The wording depends on the navigation state, which is read once while the
 * page is constructed, and on whether the app runs natively on iOS. Field initialisers run from
 * top to bottom, so the state and the platform flag have to be set before the arrival date and the
 * advice are derived from them. The same renewal type later decides which question the help button
 * asks.
 */
import { Component, inject } from '@angular/core';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { getEstimatedArrivalDate } from '../../../data/cards/card-replacement.service';
import { CardReplacementReason, CardRenewalType } from '../../../data/cards/cards';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { CardHelpService } from './card-help.service';

interface Advice {
  icon: string;
  /** Mark-up. */
  text: string;
}

/**
 * Contains mark-up, so a text built with it has to be bound through innerHTML; plain interpolation
 * would show the tags.
 */
const reveal = "Go to <b>'Reveal card details'</b> to view";

/** What to do while a new card is in the post. */
@Component({
  selector: 'page-card-renewal-info',
  hostDirectives: [HideTabBarDirective],
  imports: [ButtonComponent, IconComponent, PageComponent],
  template: `
    <zt-page largePadding>
      <h1>All you need to know about your new card</h1>
      <section>
        <h2 class="h3">Your card is on its way!</h2>
        @if (arrival) {
          <p>
            <zt-icon iconName="truck-delivery" />
            Estimated arrival by {{ arrival }}
          </p>
        }
        <zt-button isLink noPadding [isBlock]="false" (buttonClick)="getHelp()">
          Need help? Talk to us
        </zt-button>
      </section>
      <ul>
        @for (item of advice; track item.icon) {
          <li>
            <zt-icon hasRoundedBox [iconName]="item.icon" />
            <span [innerHTML]="item.text"></span>
          </li>
        }
      </ul>
    </zt-page>
  `,
  styles: `
    section {
      display: grid;
      gap: var(--zt-space-3);
      justify-items: start;
      margin-block: var(--zt-space-6);
      padding: var(--zt-space-4);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }

    section p {
      display: flex;
      gap: var(--zt-space-2);
      align-items: center;
      width: 100%;
      padding-bottom: var(--zt-space-3);
      border-bottom: 1px solid var(--zt-line);
    }

    ul {
      display: grid;
      gap: var(--zt-space-5);
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      gap: var(--zt-space-4);
    }
  `,
})
export class CardRenewalInfoPage {
  private readonly cardHelpService = inject(CardHelpService);
  /**
   * Has to stand above the advice, because buildAdvice() reads it to choose between the Apple and
   * Google wording.
   */
  private readonly isIos = inject(AppMetadataService).metadata.isIosNative;

  /**
   * Everything in here is optional. Without a navigation state the page still renders, with no
   * arrival line and with the advice for a renewal.
   */
  private readonly state = inject(RoutingService).getCurrentNavigationOptions()?.state as
    | { lastProductionDate?: string; renewalType?: CardRenewalType; reason?: CardReplacementReason }
    | undefined;
  /**
   * Stays falsy when there is no production date, and the template then leaves out the whole
   * arrival paragraph.
   */
  protected readonly arrival =
    this.state?.lastProductionDate && getEstimatedArrivalDate(this.state.lastProductionDate);
  /**
   * Built once per page. The template tracks the items by icon, so an icon may appear only once in
   * the list.
   */
  protected readonly advice = this.buildAdvice();

  /**
   * Whatever is not a replacement counts as a renewal, a missing state included. buildAdvice()
   * splits the cases the same way, so help and advice agree.
   */
  protected getHelp(): void {
    if (this.state?.renewalType === CardRenewalType.replaced) {
      this.cardHelpService.askAboutReplacement();
    } else {
      this.cardHelpService.askAboutRenewal(ChatSourcePage.CardIssuedInPost);
    }
  }

  private buildAdvice(): Advice[] {
    const isReplaced = this.state?.renewalType === CardRenewalType.replaced;
    // There are three cases: a renewal, a replacement for damage, and a replacement for another
    // reason or none. A replaced card with the reason lost on iOS, for example, gets the sentence
    // about paying with Apple wallet before activation.
    const newDetails = !isReplaced
      ? `Use your new card details now! ${reveal} your updated card expiry date and CVV. Card number and PIN are the same.`
      : this.state?.reason === CardReplacementReason.damaged
        ? `New card details are in the app. ${reveal} updated expiry date and CVV. Card number and PIN will be the same as the previous card.`
        : `Before activating your physical card, you can use ${this.isIos ? 'Apple' : 'Google'} wallet for purchases that don't need a pin.`;
    // Null only for a replacement outside iOS. The spread below then adds nothing, and the list
    // has three items instead of four.
    const wallet = !isReplaced
      ? 'Cards added to digital wallets or wearables will automatically update. Keep using them as normal.'
      : this.isIos
        ? 'Cards added to Apple wallet will update automatically, this can take up to 24 hours.'
        : null;
    return [
      { icon: 'card-tick', text: newDetails },
      ...(wallet ? [{ icon: 'tap-mobile', text: wallet }] : []),
      {
        icon: 'clock-recurring',
        text: isReplaced
          ? "Monitor your regular card payments. Some will update to the new card details, but others you'll need to change."
          : "Check your saved card payments. Some automatically update, but others you'll need to change.",
      },
      { icon: 'scissors', text: 'Cut up your old physical card before you throw it away.' },
    ];
  }
}
