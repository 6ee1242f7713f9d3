/*
 * Takes an account name, a BSB and an account number, has them checked and stores the answer with
 * the contact as the new payee. A feature flag sets the course: with name comparison on, the whole
 * account is validated and the outcome opens as a modal; with it off, the branch is looked up and
 * the confirmation page follows. The stored lookup feeds back into the form, where it limits the
 * length of the account number and spares a repeated question. A validator over the whole group
 * refuses the customer's own accounts.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import {
  type AbstractControl,
  FormControl,
  FormGroup,
  type ValidationErrors,
} from '@angular/forms';
import { distinctUntilChanged, type Observable } from 'rxjs';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { formatters } from '../../../core/helpers/formatters';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { buildBsbContact } from '../../../data/contacts/new-contact';
import type { AccountValidationReply } from '../../../data/payments/payment-replies';
import { AccountValidationErrorCode, ContactType } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { AccountNameInputComponent } from '../../../design-system/inputs/payment-inputs/account-name-input.component';
import { AccountNumberInputComponent } from '../../../design-system/inputs/payment-inputs/account-number-input.component';
import { BsbInputComponent } from '../../../design-system/inputs/payment-inputs/bsb-input.component';
import { PayeeNicknameInputComponent } from '../../../design-system/inputs/payment-inputs/payee-nickname-input.component';
import { LookupFailuresService } from '../state/lookup-failures.service';
import type { BsbLookupDetails, PayeeLookup } from '../state/send-money-state';
import { SendMoneyStore } from '../state/send-money.store';
import { isDirectEntryOnly, lookupFailure } from '../state/with-payee-lookups';
import { payeeQuestion } from './payee-question';

/** Digits of an account number; direct entry carries one less. */
const longestNumber = 10;
const longestDirectEntryNumber = 9;

/** A payee by BSB and account number. */
@Component({
  selector: 'zt-send-money-new-bsb-contact',
  imports: [
    AccountNameInputComponent,
    AccountNumberInputComponent,
    ActionPageComponent,
    BsbInputComponent,
    InputAutofocusDirective,
    PayeeNicknameInputComponent,
  ],
  template: `
    <zt-action-page
      theme="v2"
      actionText="Check"
      [controlGroup]="form"
      [loading]="lookupLoading()"
      (action)="submit()"
    >
      <h1 class="sr-only">Who are you paying?</h1>
      <zt-account-name-input
        #name
        theme="v2"
        [showLabel]="true"
        [controlGroup]="form"
        [zt-input-autofocus]="name"
        (keydown.enter)="bsb.focusInput(); $event.preventDefault()"
      />
      <zt-bsb-input
        #bsb
        theme="v2"
        [showLabel]="true"
        [additionalErrorMessages]="ownAccountError"
        [controlGroup]="form"
        (keydown.enter)="number.focusInput(); $event.preventDefault()"
      />
      <zt-account-number-input
        #number
        theme="v2"
        [showLabel]="true"
        [maxLength]="shownLength()"
        [pattern]="'[0-9]{6,' + longest() + '}'"
        [controlGroup]="form"
      />
      @if (comparesNames) {
        <zt-payee-nickname-input
          id="nickname"
          label="Nickname"
          theme="v2"
          postText="Add a nickname to make this account easier to find in your contacts."
          [required]="false"
          [showLabel]="true"
          [controlGroup]="form"
        />
      }
    </zt-action-page>
  `,
  styles: `
    zt-account-name-input,
    zt-bsb-input,
    zt-account-number-input {
      display: block;
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class SendMoneyNewBsbContactPage {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly routingService = inject(RoutingService);
  private readonly lookupFailures = inject(LookupFailuresService);
  private readonly modalService = inject(ModalService);
  private readonly page = viewChild.required(ActionPageComponent);

  /**
   * Read once, so the nickname field, the kind of lookup, the handling of failures and the next
   * step agree for as long as the page lives.
   */
  protected readonly comparesNames = inject(FeatureFlagService).isFeatureEnabled(
    'enableConfirmationOfPayee',
  );
  /**
   * The key has to be the one that refuseOwnAccount() sets on the fields, or the message would not
   * be found.
   */
  protected readonly ownAccountError = {
    internalAccountMatch:
      "The account details you've entered match the details of one of your own accounts.",
  };
  private readonly question = payeeQuestion();
  protected readonly lookupLoading = this.question.loading;

  private readonly earlier = this.sendMoneyStore.externalContactBsbDetails();
  /**
   * Angular runs the group's validator while the group is being built, so refuseOwnAccount() may
   * use only fields of this class that are set above, such as the store. A nickname equal to the
   * account name is left out: submit() falls back to the account name anyway, and the field would
   * otherwise show a nickname nobody gave.
   */
  protected readonly form = new FormGroup(
    {
      accountName: new FormControl(this.earlier?.accountName ?? ''),
      bsb: new FormControl(this.earlier?.bsb ?? ''),
      accountNumber: new FormControl(this.earlier?.accountNumber ?? ''),
      // Where its field isn't shown, nobody could give another one to another payee.
      nickname: new FormControl(
        this.comparesNames && this.earlier?.nickname !== this.earlier?.accountName
          ? this.earlier?.nickname
          : '',
      ),
    },
    { validators: (form) => this.refuseOwnAccount(form) },
  );
  /**
   * The computed values below need a signal to follow the typing. valueChanges sends nothing at
   * the start, hence the initial value.
   */
  private readonly typed = toSignal(this.form.valueChanges, { initialValue: this.form.value });

  /** The branch that was looked up takes direct entry only. */
  private readonly isDirectEntry = computed(() => {
    // The stored lookup counts only while its BSB is the one in the field. Typing another BSB
    // lifts the shorter limit at once, before anything new is asked.
    const lookup = this.sendMoneyStore.newPayee()?.lookup;
    return (
      !!lookup && isDirectEntryOnly(lookup) && this.typed().bsb === lookup.lookupBsbDetails?.bsb
    );
  });
  /** What was typed before that was known stays. */
  protected readonly longest = computed(() =>
    this.isDirectEntry()
      ? Math.max(longestDirectEntryNumber, this.typed().accountNumber?.length ?? 0)
      : longestNumber,
  );
  /**
   * The field's maximum length counts characters as shown, so a string of longest() zeros is
   * formatted and measured. For a direct-entry branch longest() is 9, but with ten digits already
   * typed it is max(9, 10) = 10 and none is cut off; deleting one brings it down to 9.
   */
  protected readonly shownLength = computed(
    () => formatters.genericFormatter('0'.repeat(this.longest())).length,
  );

  constructor() {
    // The number's errors depend on the BSB too, yet Angular revalidates only the control that
    // changed and its parents. The subscription lives in the constructor because
    // takeUntilDestroyed() without an argument needs an injection context.
    const { bsb, accountNumber } = this.form.controls;
    // Another branch may take a number that was too long for the one before.
    bsb.valueChanges
      .pipe(distinctUntilChanged(), takeUntilDestroyed())
      .subscribe(() => accountNumber.updateValueAndValidity());
  }

  protected async submit(): Promise<void> {
    const { accountName, accountNumber, bsb, nickname } = this.form.value;
    // An own account stops here as well, since the group's validator makes the form invalid.
    if (!accountName || !accountNumber || !bsb || this.form.invalid) {
      return;
    }
    const details = { accountName, accountNumber, bsb };
    // Without a lookup nothing is stored and the form stays as it is.
    const lookup = this.known(details) ?? (await this.question.ask(this.lookUp(details)));
    if (!lookup) {
      return;
    }
    const failure = lookupFailure(lookup);
    // Where the names are compared, the next page tells.
    if (failure && !this.comparesNames) {
      if (failure.isUnexpected) {
        await this.lookupFailures.offerRetry(failure.message, () => this.submit());
      } else {
        // An expected failure is put down to the BSB, as only the branch was asked about when
        // names are not compared.
        this.page().setFormControlError('bsb', 'invalidBsb');
      }
      return;
    }
    // A nickname of blanks trims to an empty string and gives way to the account name.
    const name = nickname?.trim() || accountName;
    const contact = {
      ...buildBsbContact(name, accountName, bsb, accountNumber),
      contactType: ContactType.bsbAccount,
    };
    // This has to come before the check below: isDirectEntry() reads the lookup from the store and
    // would otherwise judge by the previous one. The payee stays stored even if that check fails,
    // which also shortens the limit on the field.
    this.sendMoneyStore.patchSendMoneyDetails({ newPayee: { contact, lookup, reference: null } });
    // Ten digits could be typed because the limit was not known before the answer. A number of 9
    // digits passes, one of 10 does not.
    if (this.isDirectEntry() && accountNumber.length > longestDirectEntryNumber) {
      // Without a proper answer the number is not blamed. The retry does ask again, because
      // known() passes over unanswered lookups.
      if (isUnanswered(lookup)) {
        await this.lookupFailures.offerRetry(null, () => this.submit());
      } else {
        this.page().setFormControlError('accountNumber', 'invalidAccountNumber');
      }
      return;
    }
    if (!this.comparesNames) {
      await this.routingService.navigateForward(PageKey.SendMoneyNewContactConfirmationPage);
      return;
    }
    // Imported on demand, so the modal's code loads only when names are compared.
    const { SendMoneyNewContactMatchOutcomePage } =
      await import('./send-money-new-contact-match-outcome.page');
    await this.modalService.show({
      modalComponent: SendMoneyNewContactMatchOutcomePage,
      data: { hasNickname: !!nickname?.trim() },
      options: { backdropDismiss: true, cssClass: 'zt-modal-background-transparent' },
    });
  }

  private lookUp(details: Required<BsbLookupDetails>): Observable<PayeeLookup> {
    return this.comparesNames
      ? this.sendMoneyStore.validateBsbAccount(details)
      : this.sendMoneyStore.lookupBsb(details);
  }

  /** What the bank has answered already: about the branch, or about this very account. */
  private known(details: Required<BsbLookupDetails>): PayeeLookup | null {
    const lookup = this.sendMoneyStore.newPayee()?.lookup;
    // The comparison must cover just what lookUp() asked about. Without name comparison a new
    // account number at the same BSB reuses the answer; with it, a changed account name alone is
    // enough to ask again. JSON.stringify also minds the order of the keys, so building the
    // details in another order would make equal ones look different.
    const asked = this.comparesNames ? details : { bsb: details.bsb };
    const isSame = JSON.stringify(lookup?.lookupBsbDetails) === JSON.stringify(asked);
    return lookup && isSame && !isUnanswered(lookup) ? lookup : null;
  }

  /** Marks both fields; their other errors stay. */
  private refuseOwnAccount(form: AbstractControl): ValidationErrors | null {
    const fields = [form.get('bsb'), form.get('accountNumber')].filter((field) => !!field);
    if (fields.length < 2) {
      return null; // the page is being taken down
    }
    // A group's validator runs after those of its fields, but a field that was not edited still
    // carries the mark from the last run. It is taken off here, or it would count as another error
    // and block the check below.
    const errors = fields.map((field) => withoutOwnAccount(field.errors));
    const [bsb, accountNumber] = fields.map((field) => field.value as string);
    // The store is asked only when both fields are otherwise in order, so setting the mark never
    // replaces another error.
    const isOwn =
      errors.every((error) => !error) && this.sendMoneyStore.isInternalAccount(bsb, accountNumber);
    fields.forEach((field, i) => {
      if (isOwn || field.hasError('internalAccountMatch')) {
        // Say both fields are marked and the BSB is changed: its own validation has cleared it
        // already, and this puts the account number back to its other errors, here null. Without
        // emitEvent: false each call would send status events in the middle of the validation.
        field.setErrors(isOwn ? { internalAccountMatch: true } : errors[i], { emitEvent: false });
      }
    });
    return isOwn ? { internalAccountMatch: true } : null;
  }
}

/** Nobody could compare the names, or say how the account can be paid: the next try may go better. */
function isUnanswered({ lookupBsbResponse }: PayeeLookup): boolean {
  // A lookup without a response has no error code and so counts as answered.
  const { errorCode } = (lookupBsbResponse ?? {}) as Partial<AccountValidationReply>;
  return errorCode === AccountValidationErrorCode.GENERIC;
}

/**
 * Works on a copy, as the errors belong to the control. Nothing left must become null: Angular
 * takes even an empty object for an error and would keep the field invalid.
 */
function withoutOwnAccount(errors: ValidationErrors | null): ValidationErrors | null {
  const others = { ...errors };
  delete others['internalAccountMatch'];
  return Object.keys(others).length ? others : null;
}
