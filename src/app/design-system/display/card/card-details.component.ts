import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import { formatters } from '../../../core/helpers/formatters';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import type { AccountType } from '../../../data/accounts/accounts';
import { coreCardHelpers } from '../../../data/cards/core-card-helpers';
import { IconComponent } from '../../foundation/icon/icon.component';
import { ReadDigitsDirective } from '../../inputs/read-digits/read-digits.directive';

/** The back of a debit card, with all that is needed to pay on a website. */
@Component({
  selector: 'zt-card-details',
  imports: [IconComponent, ReadDigitsDirective],
  templateUrl: './card-details.component.html',
  styleUrls: ['./card-colours.scss', './card-details.component.scss'],
})
export class CardDetailsComponent {
  /** 16 digits. */
  readonly cardNumber = input('');
  readonly cardHolderName = input('');
  /** As it is to be shown. */
  readonly expiryDate = input('');
  readonly cvv = input('');
  readonly isJoint = input(false, { transform: booleanAttribute });
  readonly accountType = input<AccountType>();
  readonly useNewCardArt = input(false, { transform: booleanAttribute });
  /** Marks expiry date and CVV as new. */
  readonly cardDetailsAlertDotsEnabled = input(false, { transform: booleanAttribute });

  readonly copyCardNumber = output<void>();

  protected readonly colorStyle = computed(() =>
    coreCardHelpers.getCardColorStyle(this.isJoint(), this.accountType()),
  );
  protected readonly groupedNumber = computed(() =>
    formatters.numberMaskFormatter(this.cardNumber(), NumberMaskKind.FourDigits),
  );
}
