/*
 * Works out the call-out tiles for one card from its data, the stored cards and replacements, and
 * the answers the customer gave before. One computed list gathers at most three tiles: a renewal
 * question, a notice of reissue and a notice about a replacement, with feature flags deciding
 * which are considered. The template draws the list and knows nothing of the rules behind it.
 * Links act through services, except the one for the card details, which is passed to the parent
 * as an event.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { Store } from '@ngrx/store';
import { format, setDate } from 'date-fns';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import type { AvailableCard } from '../../../data/cards/card';
import { CardExpiryRenewalService } from '../../../data/cards/card-expiry-renewal.service';
import {
  checkCardNotNeededConfirmations,
  checkCardShouldHaveArrived,
  hasBeenRecentlyReissued,
  isExpiringNextMonthAndToBeReissued,
} from '../../../data/cards/card-renewal';
import {
  CardReplacementService,
  getEstimatedArrivalDate,
} from '../../../data/cards/card-replacement.service';
import { CardRenewalType, CardStatus } from '../../../data/cards/cards';
import { selectCardReplacements, selectCards } from '../../../data/cards/cards.selectors';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import type { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { MailingAddressSheetService } from '../mailing-address/mailing-address-sheet.service';
import { CardHelpService } from '../renewal/card-help.service';

/**
 * A tile as plain data: the methods below decide what it says, and the template decides how it
 * looks.
 */
interface CallOut {
  /**
   * Also the key by which the template tracks tiles, so a tile whose title changes is built anew.
   */
  title: string;
  /** Mark-up. */
  description: string;
  image: AssetImage;
  imagePadding: boolean;
  /**
   * The text is the tracking key within a tile. The template ignores what open returns, so a
   * handler may return a promise or nothing.
   */
  links: { text: string; open: () => unknown }[];
}

/** What the customer should know or do about a card that is renewed or replaced. */
@Component({
  selector: 'mb-card-call-outs',
  imports: [ButtonComponent, CallOutTileComponent],
  template: `
    @for (tile of callOuts(); track tile.title) {
      <zt-call-out-tile
        [title]="tile.title"
        [description]="tile.description"
        [image]="tile.image"
        [imagePadding]="tile.imagePadding"
      >
        <div cta class="links">
          @for (link of tile.links; track link.text) {
            @if (!$first) {
              <span aria-hidden="true">·</span>
            }
            <zt-button isLink isSmall noPadding [isBlock]="false" (buttonClick)="link.open()">
              {{ link.text }}
            </zt-button>
          }
        </div>
      </zt-call-out-tile>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-3);

      &:empty {
        display: none;
      }
    }

    .links {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--zt-space-2);
      align-items: center;
      margin-top: var(--zt-space-1);
    }
  `,
})
export class CardCallOutsComponent {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly cardHelpService = inject(CardHelpService);
  private readonly mailingAddressSheetService = inject(MailingAddressSheetService);
  private readonly renewal = inject(CardExpiryRenewalService);
  private readonly replacement = inject(CardReplacementService);

  readonly card = input.required<AvailableCard>();
  /**
   * Affects just the wording of the details link. The parent holds the state and changes it in
   * response to toggleDetails.
   */
  readonly detailsShown = input(false);

  /** Asks for the card's number and code, or hides them. */
  readonly toggleDetails = output<void>();

  private readonly cards = this.store.selectSignal(selectCards);
  private readonly replacements = this.store.selectSignal(selectCardReplacements);

  /**
   * A method with nothing to say returns undefined, which filter(Boolean) removes; the cast then
   * tells the template that the entries are there. With both flags off the list is empty, and the
   * :empty style takes the host out of the layout.
   */
  protected readonly callOuts = computed(() => [
    ...(this.isOn('cardExpiry') ? [this.renewalQuestion(), this.reissued()].filter(Boolean) : []),
    ...(this.isOn('cardReplacement') ? [this.replaced()].filter(Boolean) : []),
  ]) as () => CallOut[];

  /** The first that applies. */
  private renewalQuestion(): CallOut | undefined {
    const card = this.card();
    const answers = this.renewal.answers();
    // Tested before the question for inactive cards, so a card that meets both conditions is asked
    // for its mailing address and not whether it is needed.
    if (isExpiringNextMonthAndToBeReissued(card, this.renewal.needToConfirmMailingAddress())) {
      // The deadline is the 14th of the current month on the device's calendar: opened on 3 June,
      // the text names 14 Jun with its weekday in front.
      return {
        title: "This card renews soon, we'll send you a new card",
        description: `Confirm where to mail your new card by ${format(setDate(new Date(), 14), 'EEE d MMM')}.`,
        image: 'geotag',
        imagePadding: true,
        links: [
          {
            text: 'Confirm mailing address',
            open: () => this.mailingAddressSheetService.openForRenewal(),
          },
        ],
      };
    }
    // Needs a flag of its own on top of cardExpiry, which callOuts has already checked. With this
    // flag off, the card isn't dropped but goes on to the check for late cards.
    if (
      this.isOn('cardExpiryInactiveCardUser') &&
      checkCardNotNeededConfirmations(card, answers.cardNotNeededConfirmations)
    ) {
      return {
        title: 'Do you need a new card? This one expires soon',
        description: "Since you haven't used your card much, request it to be renewed.",
        image: 'techBankCardReverse',
        imagePadding: true,
        links: [
          {
            text: 'Renew card',
            open: () => this.cardHelpService.askAboutRenewal(ChatSourcePage.InactiveCardRenewal),
          },
          { text: "I don't need a card", open: () => this.renewal.confirmCardIsNotNeeded(card) },
        ],
      };
    }
    // Reached when neither question above applies. The confirmations of receipt go into the check,
    // so that it can take account of what the customer has already said.
    return checkCardShouldHaveArrived(card, answers.cardReceivedConfirmations)
      ? this.lateCard(() =>
          this.cardHelpService.askAboutRenewal(ChatSourcePage.CardReissuedNotReceived),
        )
      : undefined;
  }

  /**
   * Stands beside the renewal question, not in its order of precedence, so both tiles can show for
   * the same card.
   */
  private reissued(): CallOut | undefined {
    const card = this.card();
    return hasBeenRecentlyReissued(card)
      ? {
          title: 'Your card is on its way!',
          description: `Estimated arrival by ${getEstimatedArrivalDate(card.lastProductionDate ?? '')}<br/>While you wait, start using your new card details.`,
          image: 'techBankCardReverseChecked',
          imagePadding: false,
          links: [this.detailsLink(), this.aboutLink(CardRenewalType.expired)],
        }
      : undefined;
  }

  private replaced(): CallOut | undefined {
    // Reading the three signals up front makes callOuts depend on all of them, whichever branch
    // returns below.
    const [card, cards, replacements] = [this.card(), this.cards(), this.replacements()];
    const { cardReceivedConfirmations } = this.renewal.answers();
    // The notice of a recent replacement wins. The check for a late one further down runs when
    // this is false, so this method yields one tile at most.
    if (this.replacement.hasBeenRecentlyReplaced(replacements, cards, card)) {
      // A damaged card that is still pending gets no links. Otherwise the link about the card is
      // there, and the details link joins it for the status normal: two links for a normal card,
      // one for an inactive one.
      return {
        title: this.replacement.getCardReplacementCallOutTileTitle(card, replacements),
        description: this.replacement.getCardReplacementCallOutTileDescription(
          card,
          replacements,
          cards,
        ),
        image: 'techBankCardReverseChecked',
        imagePadding: false,
        links: this.replacement.isDamagedCardPending(card, replacements)
          ? []
          : [
              ...(card.cardStatus === CardStatus.normal ? [this.detailsLink()] : []),
              this.aboutLink(CardRenewalType.replaced),
            ],
      };
    }
    return this.replacement.cardReplacementShouldHaveArrived(
      replacements,
      cards,
      card,
      cardReceivedConfirmations,
    )
      ? this.lateCard(() => this.cardHelpService.askAboutReplacement())
      : undefined;
  }

  /**
   * Shared by renewals and replacements. The caller brings its own way to get help, because the
   * two open different enquiries, while receipt is confirmed through the renewal service in both
   * cases.
   */
  private lateCard(getHelp: () => void): CallOut {
    return {
      title: 'Got your card yet?',
      description: "If your card has not arrived by now, tell us and we'll get it sorted ASAP",
      image: 'techBankCardReverse',
      imagePadding: false,
      links: [
        { text: 'Get help', open: getHelp },
        {
          text: 'I got my card!',
          // Reads the card at the moment of the tap, so the confirmation is for the card then
          // bound to this component.
          open: () => this.renewal.confirmCardHasBeenReceived(this.card()),
        },
      ],
    };
  }

  private detailsLink() {
    // A locked card reads 'Hide details' even when nothing is shown. This agrees with
    // CardReveal.toggle, where a locked card leads to a reset of the details and not to a request
    // for them.
    return {
      text: `${this.detailsShown() || this.card().locked ? 'Hide' : 'Show'} details`,
      open: () => this.toggleDetails.emit(),
    };
  }

  private aboutLink(renewalType: CardRenewalType) {
    return {
      text: 'About your card',
      // The page gets what it needs as navigation state, put together at the tap. A reason is
      // looked up for a replaced card; for an expired one it stays undefined.
      open: () =>
        this.routingService.navigateForward(PageKey.CardRenewalInfoPage, {
          routeOptions: {
            state: {
              lastProductionDate: this.card().lastProductionDate,
              renewalType,
              reason:
                renewalType === CardRenewalType.replaced
                  ? this.replacement.getCardReplacementReason(
                      this.card(),
                      this.replacements(),
                      this.cards(),
                    )
                  : undefined,
            },
          },
        }),
    };
  }

  /**
   * The union type lets the compiler reject a misspelt flag name.
   */
  private isOn(flag: 'cardExpiry' | 'cardExpiryInactiveCardUser' | 'cardReplacement'): boolean {
    return this.featureFlagService.isFeatureEnabled(flag, true);
  }
}
