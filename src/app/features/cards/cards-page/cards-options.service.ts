/*
 * Works out which rows to offer for each card and publishes them as one computed map from card id
 * to rows. The map reads cards, accounts, replacements, shown details and busy flags from the
 * store, so a change in what it has read rebuilds the rows of all cards. listOptions settles the
 * expired and pending cases first, then sends an active card to activeCardOptions and builds a
 * shorter list for the rest. The service only describes rows; CardsPage acts on the id of the
 * chosen one.
 */
import { computed, inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { formatters } from '../../../core/helpers/formatters';
import { BadgeFontSize, BadgeTheme } from '../../../core/model/widgets';
import type { Account } from '../../../data/accounts/account';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import type { Card } from '../../../data/cards/card';
import { CardExpiryRenewalService } from '../../../data/cards/card-expiry-renewal.service';
import { cardHelper } from '../../../data/cards/card-helper';
import { isConfirmed } from '../../../data/cards/card-renewal';
import { CardReplacementService } from '../../../data/cards/card-replacement.service';
import { CardStatusHelper } from '../../../data/cards/card-status-helper';
import { CardReplacementReason, CardStatus } from '../../../data/cards/cards';
import {
  selectCardDetails,
  selectCardDetailsLoading,
  selectCardReplacements,
  selectCards,
  selectCardStatusChanging,
} from '../../../data/cards/cards.selectors';
import type { ListOption } from '../../../design-system/display/list-options/list-options.component';

/**
 * An id ties a row to its action: it is set on a row here and CardsPage.choose switches on it, so
 * a new id needs both a row and a case.
 */
export const CardOptionId = {
  controlCardUsage: 'control-card-usage',
  changePin: 'change-pin',
  lostOrStolen: 'lost-or-stolen',
  cardReplace: 'card-replace',
  revealCard: 'reveal-card',
  setupApplePay: 'setup-apple-pay',
  setupSamsungPay: 'setup-samsung-pay',
  travelNotification: 'travel-notification',
  lockCard: 'lock-card',
} as const;
/**
 * The union of the values above, so an id added to the object joins the type by itself.
 */
export type CardOptionId = (typeof CardOptionId)[keyof typeof CardOptionId];

const updatedBadge: ListOption['badgeOptions'] = {
  label: 'Updated',
  theme: BadgeTheme.orange,
  fontSize: BadgeFontSize.small,
  isCapitalized: false,
};

/** What the customer can do with each card. */
@Service()
export class CardsOptionsService {
  private readonly store = inject(Store);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly cardExpiryRenewalService = inject(CardExpiryRenewalService);
  private readonly cardReplacementService = inject(CardReplacementService);

  private readonly cards = this.store.selectSignal(selectCards);
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly replacements = this.store.selectSignal(selectCardReplacements);
  private readonly details = this.store.selectSignal(selectCardDetails);
  private readonly revealing = this.store.selectSignal(selectCardDetailsLoading);
  private readonly lockChanging = this.store.selectSignal(selectCardStatusChanging);

  /** By card id. */
  readonly cardsListOptions = computed(
    () => new Map(this.cards().map((card) => [card.cardId, this.listOptions(card)])),
  );

  /**
   * Runs inside the computed map, so the signals read here and in the helpers become its
   * dependencies. The first check must stay ahead of the choice by status: an expired or pending
   * card gets at most the lock row, whatever the type of its account.
   */
  private listOptions(card: Card): ListOption[] {
    const replacements = this.replacements();
    if (
      CardStatusHelper.isCardExpired(card.cardStatus) ||
      this.cardReplacementService.isDamagedCardPending(card, replacements) ||
      this.cardReplacementService.isCardPending(card, replacements)
    ) {
      // A damaged card is used on: whoever has locked it must be able to unlock it. Not so one that was reported as lost
      // or stolen, which the bank may still list as usable.
      const reported = replacements.filter(
        ({ reason }) => reason !== CardReplacementReason.damaged,
      );
      // Example: a locked card of active status with a damaged replacement queued leaves
      // "reported" empty, so the lock row is returned. With the reason stolen, the entry stays in
      // "reported", the card counts as pending there, and the list is empty.
      return card.locked &&
        CardStatusHelper.isCardActive(card.cardStatus) &&
        !this.cardReplacementService.isCardPending(card, reported)
        ? [this.lockRow(card)]
        : [];
    }
    // Only the first linked account counts here, and it may not be found. Then an active card gets
    // no lock row and an inactive one no account row.
    const account = this.accounts().find(({ id }) => id === card.accountIds[0]);
    return CardStatusHelper.isCardActive(card.cardStatus)
      ? this.activeCardOptions(card, account)
      : [
          ...(card.cardStatus === CardStatus.inactive && account
            ? [inactiveCardRow(card, account)]
            : []),
          ...(CardStatusHelper.isCardReplacing(card.cardStatus) ? [] : [reportRow]),
          ...this.walletRows(card),
        ];
  }

  private activeCardOptions(card: Card, account?: Account): ListOption[] {
    const hasControls = this.isOn('cxeCardControlsV2');
    const { Transaction, Bills } = AccountType;
    // The type admits undefined because the account may be missing; includes then finds no match.
    // With the controls flag on, cards of Bills accounts can be locked, too.
    const lockable: (AccountType | undefined)[] = hasControls
      ? [Transaction, Bills]
      : [Transaction];
    const allowedUses = card.cardControls?.filter(({ enabled }) => !enabled).length;
    // Example: an unlocked card on a Transaction account, with only the cardReplacement flag on
    // and no wallet rows, gets reveal, lock, replace, PIN and travel, in this order. Once locked,
    // it loses the reveal row.
    return [
      ...(card.locked ? [] : [this.revealRow(card)]),
      ...(lockable.includes(account?.type) ? [this.lockRow(card)] : []),
      ...(hasControls && !card.locked && card.cardControls?.length
        ? [
            {
              id: CardOptionId.controlCardUsage,
              text: 'Control card usage',
              textRight: `${allowedUses} active`,
            },
          ]
        : []),
      this.isOn('cardReplacement')
        ? {
            id: CardOptionId.cardReplace,
            text: 'Replace card',
            subText: this.isLinkedToSpend(card)
              ? 'Lost, stolen, or damaged'
              : 'Report stolen card details',
          }
        : reportRow,
      { id: CardOptionId.changePin, text: 'Change card PIN' },
      ...this.walletRows(card),
      { id: CardOptionId.travelNotification, text: 'Travelling overseas' },
    ];
  }

  /**
   * Looks at all linked accounts, while listOptions takes the first: a Bills account followed by a
   * Transaction account gives true. CardsPage asks it as well, so the subtext of the replace row
   * and the page that opens agree.
   */
  isLinkedToSpend({ accountIds }: Pick<Card, 'accountIds'>): boolean {
    return this.accounts().some(
      ({ id, type }) => type === AccountType.Transaction && accountIds.includes(id),
    );
  }

  /**
   * The busy flag is not tied to a card, so a change under way shows as loading on the lock row of
   * every card that has one.
   */
  private lockRow({ locked }: Card): ListOption {
    return {
      id: CardOptionId.lockCard,
      text: 'Lock card',
      isSwitchButton: true,
      switchChecked: locked,
      isLoading: this.lockChanging(),
    };
  }

  /**
   * The store holds the details of one card at a time, so showing another card's details turns
   * this row back to "Show".
   */
  private revealRow(card: Card): ListOption {
    return {
      id: CardOptionId.revealCard,
      text: 'Reveal card details',
      textRight: this.details()?.cardId === card.cardId ? 'Hide' : 'Show',
      isLoading: this.revealing(),
      hideIconRight: true,
      badgeOptions: this.hasNewDetails(card) ? updatedBadge : undefined,
    };
  }

  /** Of a renewed or replaced card that the customer has not looked at yet. */
  private hasNewDetails(card: Card): boolean {
    const { cardNewDetailsSeenConfirmations } = this.cardExpiryRenewalService.answers();
    // Once confirmed as seen, a card has no badge, whatever the flags say. Otherwise an updated
    // card needs cardExpiry and a replacement needs cardReplacement; either is enough.
    return (
      !isConfirmed(card, cardNewDetailsSeenConfirmations) &&
      ((this.isOn('cardExpiry') && cardHelper.isCardUpdated(card)) ||
        (this.isOn('cardReplacement') &&
          this.cardReplacementService.isCardReplacement(card, this.replacements(), this.cards())))
    );
  }

  private walletRows(card: Card): ListOption[] {
    const { environment, isIosNative, hasSamsungPayApp } = this.appMetadataService.metadata;
    if (environment === 'staff' || CardStatusHelper.isCardReplacing(card.cardStatus)) {
      return [];
    }
    // On native iOS a card is left out only if it cannot be added and already has a
    // panReferenceId. The Samsung row needs an active card, so an inactive one can have the Apple
    // row alone.
    return [
      ...(isIosNative && (card.canBeAddedToAppleWallet || !card.panReferenceId)
        ? [
            {
              id: CardOptionId.setupApplePay,
              text: 'Add to Apple Wallet',
              prefixImage: 'applePayBorder' as const,
              prefixImageAltText: 'Apple Pay logo',
            },
          ]
        : []),
      ...(hasSamsungPayApp && CardStatusHelper.isCardActive(card.cardStatus)
        ? [
            {
              id: CardOptionId.setupSamsungPay,
              text: 'Add to Samsung Pay',
              prefixImage: 'samsungPay' as const,
              prefixImageAltText: 'Samsung Pay logo',
            },
          ]
        : []),
    ];
  }

  private isOn(flag: 'cardExpiry' | 'cardReplacement' | 'cxeCardControlsV2'): boolean {
    return this.featureFlagService.isFeatureEnabled(flag, true);
  }
}

/**
 * Stands below the class that uses it, which works because the methods read it only when called,
 * after the whole module has been evaluated.
 */
const reportRow: ListOption = {
  id: CardOptionId.lostOrStolen,
  text: 'Report lost or stolen card',
};

/** Says which account the card will draw on. */
function inactiveCardRow(card: Card, { label, number, type, isJointAccount }: Account): ListOption {
  const picture =
    type === AccountType.Bills
      ? isJointAccount
        ? ({ prefixImage: 'tinyLightRedCard', prefixImageAltText: 'Light red debit card' } as const)
        : ({ prefixImage: 'tinyRedCard', prefixImageAltText: 'Red debit card' } as const)
      : isJointAccount
        ? ({
            prefixImage: 'tinyLightAquaCard',
            prefixImageAltText: 'Light joint debit card',
          } as const)
        : ({ prefixImage: 'tinyAquaCardV2', prefixImageAltText: 'Aqua debit card' } as const);
  // The id is the card's own and not a CardOptionId, so CardsPage.choose has no case for this row.
  return {
    id: card.cardId,
    text: label,
    subText: `Acc ${formatters.formatAccountNumber(number ?? '')}`,
    hideIconRight: true,
    ...picture,
  };
}
