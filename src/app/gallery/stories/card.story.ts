/*
 * Pairs one card that can be locked and unlocked by a button with a static grid of card
 * combinations. The button changes two signals and then emits on a subject that the card receives
 * as its animation trigger.
 */
import { Component, signal } from '@angular/core';
import { Subject } from 'rxjs';
import { AccountType } from '../../data/accounts/accounts';
import { CardComponent } from '../../design-system/display/card/card.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';

@Component({
  selector: 'story-card',
  imports: [ButtonComponent, CardComponent],
  template: `
    <zt-card
      useNewCardArt
      cardNumber="1234"
      accountType="TRANSACTION"
      [cardLocked]="locked()"
      [showStaticLock]="resting()"
      [cardAnimation]="locked() ? 'card-lock' : 'card-unlock'"
      [triggerAnimation$]="signals"
      (animationComplete)="resting.set(true)"
    />
    <zt-button isSecondary (buttonClick)="toggleLock()">
      {{ locked() ? 'Unlock' : 'Lock' }} card
    </zt-button>
    @for (card of cards; track $index) {
      <zt-card
        cardNumber="1234"
        [useNewCardArt]="card.isNew"
        [accountType]="card.type"
        [isJoint]="card.isJoint"
        [cardLocked]="card.locked"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-6);
      max-width: 334px;
    }
  `,
})
export class CardStory {
  protected readonly signals = new Subject<void>();
  protected readonly locked = signal(false);
  /**
   * True while no lock animation is running: toggleLock clears it and animationComplete sets it
   * again.
   */
  protected readonly resting = signal(true);

  /**
   * Every combination of four two-way choices, 2 x 2 x 2 x 2 = 16 cards. The innermost choice
   * changes fastest, so the first two cards differ only in locked.
   */
  protected readonly cards = [true, false].flatMap((isNew) =>
    [AccountType.Transaction, AccountType.Bills].flatMap((type) =>
      [false, true].flatMap((isJoint) =>
        [false, true].map((locked) => ({ isNew, type, isJoint, locked })),
      ),
    ),
  );

  protected toggleLock(): void {
    this.resting.set(false);
    this.locked.update((locked) => !locked);
    // Emits last, after both signals hold their new values.
    this.signals.next();
  }
}
