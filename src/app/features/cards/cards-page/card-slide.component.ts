/*
 * Turns one carousel entry, together with details and a lock change that may belong to another
 * card, into what a single slide draws. Computed signals compare ids to pick out what concerns
 * this card, then derive its kind, colours, images and padlock. Effects carry the results to what
 * isn't a signal binding: the padlock's trigger, the flip and the keyboard focus. Events for
 * activating, copying and a finished animation go up to the parent.
 */
import {
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { Store } from '@ngrx/store';
import { format, parseISO } from 'date-fns';
import { Subject } from 'rxjs';
import { AccountType } from '../../../data/accounts/accounts';
import type { CardDetails } from '../../../data/cards/card';
import { CardReplacementService } from '../../../data/cards/card-replacement.service';
import { CardStatusHelper, useNewCardArt } from '../../../data/cards/card-status-helper';
import { selectCardReplacements } from '../../../data/cards/cards.selectors';
import { coreCardHelpers } from '../../../data/cards/core-card-helpers';
import { CardDetailsComponent } from '../../../design-system/display/card/card-details.component';
import {
  CardAnimationEnum,
  CardComponent,
} from '../../../design-system/display/card/card.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { FlipContentComponent } from '../../../design-system/foundation/layout-helpers/flip-content.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import type { ShownCard } from './card-list';

/** The padlock closes or opens: first the customer reads that it was done, then it is shown. */
export interface LockChange {
  cardId: string;
  /**
   * During 'waiting' the slide keeps the old look; during 'playing' the animated padlock replaces
   * the static one.
   */
  stage: 'waiting' | 'playing';
}

/** A card as its state calls for: to turn over, to activate, or a stand-in. */
@Component({
  selector: 'mb-card-slide',
  imports: [
    ButtonComponent,
    CardComponent,
    CardDetailsComponent,
    FlipContentComponent,
    IconComponent,
    ImgComponent,
  ],
  templateUrl: './card-slide.component.html',
  styleUrls: [
    '../../../design-system/display/card/card-colours.scss',
    './card-slide.component.scss',
  ],
})
export class CardSlideComponent {
  private readonly cardReplacementService = inject(CardReplacementService);

  readonly card = input.required<ShownCard>();
  /** Of whichever card is revealed. */
  readonly cardDetails = input<CardDetails | null>(null);
  readonly lockChange = input<LockChange | null>(null);
  readonly cardArtUpliftEnabled = input(false);
  readonly cardDetailsAlertDotsEnabled = input(false);

  readonly activate = output<void>();
  readonly animationComplete = output<void>();
  readonly copyCardNumber = output<string>();

  private readonly replacements = inject(Store).selectSignal(selectCardReplacements);
  /**
   * Not required, because the element may be absent for some kinds of card; the effects below
   * therefore use optional access.
   */
  private readonly flip = viewChild(FlipContentComponent);
  private readonly back = viewChild<unknown, ElementRef<HTMLElement>>('back', { read: ElementRef });

  /** Undefined for an account without a card. */
  protected readonly availableCard = computed(() => {
    const card = this.card();
    // The null test also narrows the union: past it, TypeScript knows the entry as a card with a
    // lock state.
    return card.cardId === null ? undefined : card;
  });
  protected readonly kind = computed(() => {
    const card = this.card();
    const { cardStatus } = card;
    // The order matters. Expired and inactive are settled first, so a pending replacement doesn't
    // change them. Replacing comes before active, so a card with an active status and a pending
    // replacement is drawn as 'replacing'. What is left over is 'not ready'.
    if (CardStatusHelper.isCardExpired(cardStatus)) {
      return 'expired';
    }
    if (CardStatusHelper.isCardInactive(cardStatus)) {
      return 'inactive';
    }
    if (
      CardStatusHelper.isCardReplacing(cardStatus) ||
      this.cardReplacementService.isDamagedCardPending(card, this.replacements()) ||
      this.cardReplacementService.isCardPending(card, this.replacements())
    ) {
      return 'replacing';
    }
    return CardStatusHelper.isCardActive(cardStatus) ? 'active' : 'not ready';
  });
  protected readonly newArt = computed(() =>
    useNewCardArt(this.cardArtUpliftEnabled(), this.card()),
  );
  protected readonly colorStyle = computed(() =>
    coreCardHelpers.getCardColorStyle(this.card().isJointCard, this.card().accountType),
  );

  protected readonly revealed = computed(() => {
    const details = this.cardDetails();
    // Details of another card count as none, and so do those of a locked card. An account without
    // a card has the id null, which never equals the undefined of missing details, so it stays
    // unrevealed too.
    return details?.cardId === this.card().cardId && !this.availableCard()?.locked ? details : null;
  });
  protected readonly expiryDate = computed(() => {
    const { expiryDate } = this.revealed() ?? {};
    // '2027-09-30' becomes '09/27'. While nothing is revealed, the text is empty.
    return expiryDate ? format(parseISO(expiryDate), 'MM/yy') : '';
  });

  /**
   * A plain Subject keeps no past value, so a listener must have subscribed before the padlock is
   * told to move.
   */
  protected readonly lockSignals = new Subject<void>();
  /**
   * The stage if the change concerns this card, else null. The assertion holds because a matching
   * id means that there is a change: without one, undefined is compared with a string or null.
   */
  private readonly changing = computed(() =>
    this.lockChange()?.cardId === this.card().cardId ? this.lockChange()!.stage : null,
  );
  /** The card looks as it did before until the padlock moves; while it moves, there is one to see. */
  protected readonly drawnLocked = computed(() => {
    const locked = !!this.availableCard()?.locked;
    // After locking, locked is true: 'waiting' draws it open, 'playing' and rest draw it locked.
    // After unlocking, locked is false: 'waiting' and 'playing' draw it locked, so there is a
    // padlock to open, and rest draws it open.
    return this.changing() === 'waiting' ? !locked : locked || this.changing() === 'playing';
  });
  protected readonly showStaticLock = computed(() => this.changing() !== 'playing');
  /**
   * Follows the new lock state, which the card already has by then: locked now means that the
   * padlock closes.
   */
  protected readonly lockAnimation = computed(() =>
    this.availableCard()?.locked ? CardAnimationEnum.CardLock : CardAnimationEnum.CardUnLock,
  );

  protected readonly isSpend = computed(() => this.card().accountType === AccountType.Transaction);
  protected readonly isBills = computed(() => this.card().accountType === AccountType.Bills);
  protected readonly replacementImage = computed(() => {
    const { isJointCard } = this.card();
    // Two sets of pictures cover all account types: whatever isn't a Transaction account gets the
    // bills one, so a joint Savings account shows replacementCardBillsJoint.
    return this.isSpend()
      ? isJointCard
        ? 'replacementCardSpendJoint'
        : 'replacementCardSpend'
      : isJointCard
        ? 'replacementCardBillsJoint'
        : 'replacementCardBills';
  });

  constructor() {
    // Runs again when the stage of this card changes, so one change gives one signal, and changes
    // to other cards give none.
    effect(() => {
      if (this.changing() === 'playing') {
        this.lockSignals.next();
      }
    });
    // Reading flip here makes the effect run again when the flip element appears later, so it
    // starts on the right side.
    effect(() => this.flip()?.flipState.set(this.revealed() ? 'active' : 'inactive'));
    effect((onCleanup) => {
      if (this.revealed()) {
        // Screen readers go on with the back once it can be seen.
        const turned = setTimeout(() => this.back()?.nativeElement.focus(), turnTime);
        // If the details are hidden or the slide is destroyed within the 800 milliseconds, the
        // timer is dropped and focus doesn't jump to a back that is no longer in view.
        onCleanup(() => clearTimeout(turned));
      }
    });
  }

  /**
   * Gives the template the same number that the focus timer uses, so the two stay in step. The
   * constant may stand below the class, since it is read when a slide is created, after the module
   * has loaded.
   */
  protected readonly turnTime = turnTime;
}

/** Milliseconds. */
const turnTime = 800;
