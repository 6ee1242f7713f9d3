import { Component, computed, DestroyRef, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import {
  type AbstractControl,
  FormControl,
  FormGroup,
  type ValidationErrors,
} from '@angular/forms';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { formatters } from '../../../core/helpers/formatters';
import { ModalService } from '../../../core/overlays/modal.service';
import { resolveWhileAlive } from '../../../core/session/stream-operators';
import { buildBsbContact } from '../../../data/contacts/new-contact';
import { ContactType } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { AccountNameInputComponent } from '../../../design-system/inputs/payment-inputs/account-name-input.component';
import { AccountNumberInputComponent } from '../../../design-system/inputs/payment-inputs/account-number-input.component';
import { BsbInputComponent } from '../../../design-system/inputs/payment-inputs/bsb-input.component';
import { PayeeNicknameInputComponent } from '../../../design-system/inputs/payment-inputs/payee-nickname-input.component';
import { SendMoneyNavigationService } from '../state/send-money-navigation.service';
import { SendMoneyStage } from '../state/send-money-state';
import { SendMoneyStore } from '../state/send-money.store';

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
        (keydown.enter)="bsb.focusInput()"
      />
      <zt-bsb-input
        #bsb
        theme="v2"
        [showLabel]="true"
        [additionalErrorMessages]="ownAccountError"
        [controlGroup]="form"
        (keydown.enter)="number.focusInput()"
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
  private readonly navigation = inject(SendMoneyNavigationService);
  private readonly modalService = inject(ModalService);
  private readonly page = viewChild.required(ActionPageComponent);

  protected readonly comparesNames = inject(FeatureFlagService).isFeatureEnabled(
    'enableConfirmationOfPayee',
  );
  protected readonly ownAccountError = {
    internalAccountMatch:
      "The account details you've entered match the details of one of your own accounts.",
  };
  protected readonly lookupLoading = this.sendMoneyStore.lookupBsbLoading;

  private readonly earlier = this.sendMoneyStore.externalContactBsbDetails();
  protected readonly form = new FormGroup(
    {
      accountName: new FormControl(this.earlier?.accountName ?? ''),
      bsb: new FormControl(this.earlier?.bsb ?? ''),
      accountNumber: new FormControl(this.earlier?.accountNumber ?? ''),
      nickname: new FormControl(
        this.earlier?.nickname === this.earlier?.accountName ? '' : this.earlier?.nickname,
      ),
    },
    { validators: (form) => this.refuseOwnAccount(form) },
  );
  private readonly typed = toSignal(this.form.valueChanges, { initialValue: this.form.value });

  /** The branch that was looked up takes direct entry only. */
  private readonly isDirectEntry = computed(
    () =>
      this.sendMoneyStore.isDE() &&
      this.typed().bsb === this.sendMoneyStore.lookupBsbDetails()?.bsb,
  );
  /** What was typed before that was known stays. */
  protected readonly longest = computed(() =>
    this.isDirectEntry()
      ? Math.max(longestDirectEntryNumber, this.typed().accountNumber?.length ?? 0)
      : longestNumber,
  );
  protected readonly shownLength = computed(
    () => formatters.genericFormatter('0'.repeat(this.longest())).length,
  );

  private alive = true;

  constructor() {
    inject(DestroyRef).onDestroy(() => (this.alive = false));
  }

  protected async submit(): Promise<void> {
    const { accountName, accountNumber, bsb, nickname } = this.form.value;
    if (!accountName || !accountNumber || !bsb || this.form.invalid) {
      return;
    }
    try {
      await resolveWhileAlive(() => this.alive, this.lookUp({ accountName, accountNumber, bsb }));
    } catch {
      if (this.sendMoneyStore.isInvalidBsb()) {
        this.page().setFormControlError('bsb', 'invalidBsb');
      }
      return; // Other failures have a dialog of their own.
    }
    const name = nickname?.trim() || accountName;
    const contact = buildBsbContact(name, accountName, bsb, accountNumber);
    this.sendMoneyStore.selectTo({ ...contact, contactType: ContactType.bsbAccount }, true);
    if (this.isDirectEntry() && accountNumber.length > longestDirectEntryNumber) {
      this.page().setFormControlError('accountNumber', 'invalidAccountNumber');
      return;
    }
    if (!this.comparesNames) {
      await this.navigation.nextStage(SendMoneyStage.To);
      return;
    }
    const { SendMoneyNewContactMatchOutcomePage } =
      await import('./send-money-new-contact-match-outcome.page');
    await this.modalService.show({
      modalComponent: SendMoneyNewContactMatchOutcomePage,
      data: { hasNickname: !!nickname?.trim() },
      options: { backdropDismiss: true, cssClass: 'zt-modal-background-transparent' },
    });
  }

  /** Only what the bank has not answered already. */
  private async lookUp(details: {
    accountName: string;
    accountNumber: string;
    bsb: string;
  }): Promise<void> {
    const { externalContactBsbDetails, lookupBsbSuccess } = this.sendMoneyStore;
    const known = lookupBsbSuccess() ? externalContactBsbDetails() : null;
    if (known?.bsb !== details.bsb) {
      await (this.comparesNames
        ? this.sendMoneyStore.validateBsbAccount(details)
        : this.sendMoneyStore.lookupBsb(details));
    } else if (
      this.comparesNames &&
      (known.accountName !== details.accountName || known.accountNumber !== details.accountNumber)
    ) {
      await this.sendMoneyStore.validateBsbAccount(details);
    }
  }

  /** Marks both fields; their other errors stay. */
  private refuseOwnAccount(form: AbstractControl): ValidationErrors | null {
    const fields = [form.get('bsb'), form.get('accountNumber')].filter((field) => !!field);
    if (fields.length < 2) {
      return null; // the page is being taken down
    }
    const errors = fields.map((field) => withoutOwnAccount(field.errors));
    const [bsb, accountNumber] = fields.map((field) => field.value as string);
    const isOwn =
      errors.every((error) => !error) && this.sendMoneyStore.isInternalAccount(bsb, accountNumber);
    fields.forEach((field, i) => {
      if (isOwn || field.hasError('internalAccountMatch')) {
        field.setErrors(isOwn ? { internalAccountMatch: true } : errors[i], { emitEvent: false });
      }
    });
    return isOwn ? { internalAccountMatch: true } : null;
  }
}

function withoutOwnAccount(errors: ValidationErrors | null): ValidationErrors | null {
  const others = { ...errors };
  delete others['internalAccountMatch'];
  return Object.keys(others).length ? others : null;
}
