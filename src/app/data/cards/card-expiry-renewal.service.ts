import { computed, inject, Service, Signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { differenceInMonths, parseISO } from 'date-fns';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import type { DialogData } from '../../core/overlays/dialog-data';
import { DialogService } from '../../core/overlays/dialog.service';
import { ElementEngagementService } from '../../core/storage/element-engagement.service';
import type { AppPreferences, CardConfirmation } from '../customer/customer-preferences';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { selectAppPreferences } from '../customer/customer-preferences.selectors';
import { HomeActionType } from '../insights/home-to-dos';
import type { Card } from './card';
import {
  checkCardNotNeededConfirmations,
  checkCardShouldHaveArrived,
  hasBeenRecentlyReissued,
  isConfirmed,
  isExpiringNextMonthAndToBeReissued,
} from './card-renewal';
import { CardEngagementType } from './cards';
import { selectCards } from './cards.selectors';

type Answers = NonNullable<AppPreferences['cardExpiry']>;
type AnswerList = Exclude<keyof Answers, 'mailingAddressConfirmationDate'>;
type RenewedCard = Pick<Card, 'cardId' | 'expiryDate'>;

/** The thanks for an address to which a new card can be sent. */
export const mailingAddressConfirmedDialog: DialogData = {
  title: 'Thanks for confirming your address',
  message: "You're all set! We'll let you know once your card is on its way to you.",
  type: 'success',
  buttons: [{ text: 'OK, got it', role: 'cancel' }],
};

/**
 * Leads the customer through the renewal of a card: what there is to confirm, which card comes first, and
 * whether the tab "Cards" has a dot. Nothing is kept here: it follows cards, answers and what has been seen.
 */
@Service()
export class CardExpiryRenewalService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly elementEngagementService = inject(ElementEngagementService);
  private readonly featureFlagService = inject(FeatureFlagService);

  private readonly cards = this.store.selectSignal(selectCards);
  private readonly preferences = this.store.selectSignal(selectAppPreferences);
  /** What the customer has answered, on any device. */
  readonly answers = computed((): Answers => this.preferences().cardExpiry ?? {});

  /** The address holds for a month. */
  readonly needToConfirmMailingAddress = computed(() => {
    const { mailingAddressConfirmationDate: date } = this.answers();
    return !date || differenceInMonths(new Date(), parseISO(date)) >= 1;
  });

  readonly processedCards = computed(() =>
    this.cards().map((card) => ({
      card,
      cardId: card.cardId,
      cardStatus: {
        isExpiring: isExpiringNextMonthAndToBeReissued(card, this.needToConfirmMailingAddress()),
        isExpiringInactiveCardUser: checkCardNotNeededConfirmations(
          card,
          this.answers().cardNotNeededConfirmations,
        ),
        isReissued: hasBeenRecentlyReissued(card),
        shouldHaveArrived: checkCardShouldHaveArrived(
          card,
          this.answers().cardReceivedConfirmations,
        ),
      },
    })),
  );

  /** The prompts that apply, the most urgent first. Each has a key under which the device notes that it was seen. */
  private readonly prompts = computed(() => {
    const find = (
      status: 'isReissued' | 'shouldHaveArrived' | 'isExpiringInactiveCardUser',
      type: CardEngagementType,
    ) => {
      const found = this.processedCards().find(({ cardStatus }) => cardStatus[status]);
      return found ? [{ status, key: engagementKey(found.card, type) }] : [];
    };
    return [
      ...find('isReissued', CardEngagementType.CardDetailsUpdated),
      ...find('shouldHaveArrived', CardEngagementType.CardShouldHaveArrived),
      ...(this.featureFlagService.isFeatureEnabled('cardExpiryInactiveCardUser', true)
        ? find('isExpiringInactiveCardUser', CardEngagementType.CardIsExpringInactiveCardUser)
        : []),
    ];
  });
  private readonly isExpiring = computed(() =>
    this.processedCards().some(({ cardStatus }) => cardStatus.isExpiring),
  );

  /** Whether there is something on the cards page that the customer has not seen or must do. */
  readonly hasCardsActivityToAction: Signal<boolean> = computed(
    () =>
      this.featureFlagService.isFeatureEnabled('cardExpiry', true) &&
      (this.isExpiring() ||
        this.prompts().some(({ key }) =>
          this.elementEngagementService.getElementEngagementValue(key, true)(),
        )),
  );

  /** The card that the cards page shows first. */
  readonly initialCardId = computed(() => {
    const cards = this.processedCards();
    const { isExpiring, isExpiringInactiveCardUser, isReissued, shouldHaveArrived } = {
      isExpiring: cards.find(({ cardStatus }) => cardStatus.isExpiring),
      isExpiringInactiveCardUser: cards.findLast(
        ({ cardStatus }) => cardStatus.isExpiringInactiveCardUser,
      ),
      isReissued: cards.findLast(({ cardStatus }) => cardStatus.isReissued),
      shouldHaveArrived: cards.findLast(({ cardStatus }) => cardStatus.shouldHaveArrived),
    };
    const first = isExpiring ?? isExpiringInactiveCardUser ?? isReissued ?? shouldHaveArrived;
    return first?.cardId ?? null;
  });

  /** Marks the first prompt as seen. */
  setCardsPageElementEngagement(): void {
    const prompt = this.prompts().find(
      ({ status }) => status !== 'shouldHaveArrived' || !this.isExpiring(),
    );
    if (prompt) {
      this.elementEngagementService.setElementEngagementValue(prompt.key, false);
    }
  }

  /** Without the request to confirm the mailing address when nobody needs the answer. */
  handleGetInsightsCardExpiryToDo<ToDo extends { actionName?: string }>(todos: ToDo[]): ToDo[] {
    const isNeeded =
      this.featureFlagService.isFeatureEnabled('cardExpiry', true) &&
      this.needToConfirmMailingAddress();
    return isNeeded
      ? todos
      : todos.filter(
          ({ actionName }) => actionName !== HomeActionType.CONFIRM_MAILING_ADDRESS_ACTION,
        );
  }

  updateMailingAddressConfirmationDate(): void {
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { cardExpiry: { mailingAddressConfirmationDate: new Date().toISOString() } },
      }),
    );
  }

  async confirmCardIsNotNeeded(card: RenewedCard): Promise<void> {
    await this.dialogService.show({
      title: "Are you sure you don't want to renew your card?",
      message:
        "If you don't renew your card, you won't be able to use the physical or digital version once it expires. You'll still be able to make non-card payments.",
      type: 'error',
      buttonsStacked: true,
      buttons: [
        {
          text: "OK, don't renew",
          role: 'cancel',
          handler: () => void this.doNotRenewHandler(card),
        },
        { text: 'No, go back', role: 'cancel', secondary: true },
      ],
    });
  }

  async doNotRenewHandler(card: RenewedCard): Promise<void> {
    this.addAnswer('cardNotNeededConfirmations', card);
    await this.dialogService.show({
      title: "You're all set!",
      message: 'Keep using your current Visa Debit card until it expires.',
      buttons: [{ text: 'OK, got it', role: 'cancel' }],
    });
  }

  async confirmCardHasBeenReceived(card: RenewedCard): Promise<void> {
    this.addAnswer('cardReceivedConfirmations', card);
    await this.dialogService.show({ title: "You're set", withButtons: false });
  }

  /** The customer has looked at the new details of the card. */
  storeSeenCard(card: RenewedCard): void {
    if (!isConfirmed(card, this.answers().cardNewDetailsSeenConfirmations)) {
      this.addAnswer('cardNewDetailsSeenConfirmations', card);
    }
  }

  private addAnswer(list: AnswerList, { cardId, expiryDate = '' }: RenewedCard): void {
    const answer: CardConfirmation = { cardId, expiryDate };
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { cardExpiry: { [list]: [answer, ...(this.answers()[list] ?? [])] } },
      }),
    );
  }
}

/** The device keeps this text, so the order of its parts must stay. */
function engagementKey({ cardId, expiryDate }: RenewedCard, type: CardEngagementType) {
  return `{"cardId":${JSON.stringify(cardId)},"expiryDate":${JSON.stringify(expiryDate)},"type":"${type}"}` as const;
}
