/*
 * Chooses between two pictures for an account. The logo is drawn only if the account has a
 * `providerId` and its `bankId` differs from `ownBankId`; otherwise `zt-profile-initials` draws
 * the mark from the account's type and joint flag. `bankLogo` is read in the first branch alone,
 * so no logo is looked up for accounts that get the mark.
 */
import { Component, computed, inject, input, ViewEncapsulation } from '@angular/core';
import { Account } from '../../../data/accounts/account';
import { ownBankId } from '../../../data/accounts/accounts';
import { ImgComponent } from '../../foundation/theme/img.component';
import { BankLogoPipe } from '../pipes/bank-logo.pipe';
import { ProfileInitialsComponent } from '../profile-initials/profile-initials.component';

/** The icon before an account: the other bank's logo, or our own mark. */
@Component({
  selector: 'zt-account-icon',
  encapsulation: ViewEncapsulation.None,
  imports: [ImgComponent, ProfileInitialsComponent],
  providers: [BankLogoPipe],
  template: `
    <span class="zt-account-icon" zt-automation-id="zt-account-icon">
      @if (account()?.providerId && account()?.bankId !== ownBankId) {
        <zt-img
          class="zt-account-icon__image"
          zt-automation-id="zt-account-icon__external-icon"
          [image]="bankLogo()"
        />
      } @else {
        <zt-profile-initials
          class="zt-account-icon__image"
          [hasInitial]="false"
          [isJoint]="account()?.isJointAccount"
          [internalType]="account()?.type"
        />
      }
    </span>
  `,
  styles: `
    zt-account-icon {
      display: block;
      flex: none;
      align-self: flex-start;
    }
    .zt-account-icon {
      display: block;
      width: 1.5rem;
      height: 1.5rem;
      margin: 4px 16px 0 0;
      overflow: hidden;
      border-radius: 0.25rem;
    }
    .zt-account-icon__image,
    .zt-account-icon__image > img,
    .zt-account-icon__image > .zt-profile-initials__icon {
      display: block;
      width: 100%;
      height: 100%;
    }
  `,
})
export class AccountIconComponent {
  /**
   * A pipe can be injected only where it is provided, hence its entry in `providers`; the class
   * calls `transform` itself instead of piping in the template.
   */
  private readonly logos = inject(BankLogoPipe);

  /**
   * While this is undefined the optional chaining in the template fails the first test, so the own
   * mark stands there until an account arrives.
   */
  readonly account = input<Pick<Account, 'providerId' | 'bankId' | 'isJointAccount' | 'type'>>();

  /**
   * Templates see only members of the class, so the imported constant is repeated here.
   */
  protected readonly ownBankId = ownBankId;
  /** Computed here, it also follows flags that arrive later. */
  protected readonly bankLogo = computed(() => this.logos.transform(this.account()?.providerId));
}
