/*
 * Collects the details of a bank account step by step, showing each further field when the one
 * before has been dealt with. The page has one action, and `next` works out from the form what it
 * means: show the BSB field, look the BSB up, or go on. `foundBsb` remembers which BSB was
 * confirmed, so an unchanged one is not looked up again and a changed one is. Once all three
 * values are there and they are not one of the customer's own accounts, the payee and the payment
 * type are stored and the flow moves on.
 */
import {
  afterNextRender,
  Component,
  computed,
  inject,
  Injector,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AbstractControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { paymentSlice } from '../../../data/earlier-payment/payment.slice';
import { PaymentType } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { AccountNameInputComponent } from '../../../design-system/inputs/payment-inputs/account-name-input.component';
import { AccountNumberInputComponent } from '../../../design-system/inputs/payment-inputs/account-number-input.component';
import { BsbInputComponent } from '../../../design-system/inputs/payment-inputs/bsb-input.component';
import { PaymentAnalyticsDetails, PaymentAnalyticsLabel } from '../earlier-payment-analytics';
import { PaymentFlowService } from './payment-flow.service';

/**
 * The last two are optional because their fields do not exist from the start; the form's value
 * lacks them until then.
 */
interface AccountDetails {
  accountName: string;
  bsb?: string;
  accountNumber?: string;
}

/**
 * One key for three uses: setting the error, finding it again and looking up its message in
 * `bsbErrors`.
 */
const ownAccountError = 'internalAccountMatch';

/** Asks for one thing after the other: the name, the BSB, which is looked up, and the account number. */
@Component({
  selector: 'page-payment-bsb-account-number',
  imports: [
    AccountNameInputComponent,
    AccountNumberInputComponent,
    ActionPageComponent,
    BsbInputComponent,
    IconComponent,
    InputAutofocusDirective,
  ],
  template: `
    <zt-action-page
      theme="v2"
      heading="Enter account details"
      [controlGroup]="form"
      [loading]="looking()"
      (action)="next()"
    >
      <zt-account-name-input
        #name
        theme="v2"
        [showLabel]="true"
        [zt-input-autofocus]="name"
        [controlGroup]="form"
      />
      @if (fields() > 1) {
        <div class="bsb">
          <zt-bsb-input
            #bsb
            theme="v2"
            [showLabel]="true"
            [controlGroup]="form"
            [ignoreKeypress]="looking()"
            [additionalErrorMessages]="bsbErrors"
          />
          @if (bsbIsFound()) {
            <zt-icon isLarge iconName="check-filled" iconLabel="BSB found" />
          }
        </div>
      }
      @if (fields() > 2) {
        <zt-account-number-input #number theme="v2" [showLabel]="true" [controlGroup]="form" />
      }
    </zt-action-page>
  `,
  styles: `
    .bsb {
      display: flex;
      gap: var(--zt-space-2);
      align-items: center;
    }
    zt-icon {
      color: var(--zt-success);
    }
  `,
})
export class PaymentBsbAccountNumberPage {
  private readonly store = inject(Store);
  private readonly injector = inject(Injector);
  private readonly flow = inject(PaymentFlowService);

  private readonly page = viewChild.required(ActionPageComponent);
  /**
   * Undefined until the template has rendered the field, as with the account number below, so both
   * are read with care for that.
   */
  private readonly bsbField = viewChild(BsbInputComponent);
  private readonly numberField = viewChild(AccountNumberInputComponent);

  protected readonly form = new FormGroup({});
  /** How many fields are there to fill in. */
  protected readonly fields = signal(1);
  /**
   * The last BSB whose lookup succeeded. It is undefined before the first success and again while
   * a new lookup runs.
   */
  private readonly foundBsb = signal<string | undefined>(undefined);
  protected readonly looking = this.store.selectSignal(paymentSlice.selectBsbLooking);
  /**
   * Decides on the tick beside the field. It compares with what is typed now, so the tick goes as
   * soon as the customer edits a confirmed BSB and returns if the same number is entered again.
   */
  protected readonly bsbIsFound = computed(
    () => !!this.flow.payment().resolutionData && this.bsbField()?.value() === this.foundBsb(),
  );
  private readonly ownAccounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);

  protected readonly bsbErrors = {
    invalidBsb: "This isn't a valid BSB",
    [ownAccountError]:
      "The account details you've entered match the details of one of your own accounts.",
  };

  constructor() {
    // The slice outlives the page, so an error from an earlier visit is cleared before a new
    // lookup can be judged.
    this.store.dispatch(EarlierPaymentActions.lookupBSBErrorReset());
    // Either of the two may be the wrong one: a change of one clears both.
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => {
      // The own account error was set by hand, not by a validator, so running the validators again
      // removes it. `emitEvent: false` is needed because the update would otherwise fire
      // `valueChanges` and enter this handler again.
      for (const control of Object.values<AbstractControl>(this.form.controls)) {
        if (control.hasError(ownAccountError)) {
          control.updateValueAndValidity({ emitEvent: false });
        }
      }
    });
  }

  /**
   * For a new payee the first press shows the BSB field, the second looks the BSB up and then
   * shows the account number, and the third finds the BSB unchanged and goes on to the checks.
   */
  protected next(): void {
    const { bsb } = this.form.value as AccountDetails;
    if (!bsb) {
      this.showField(2);
    } else if (bsb === this.foundBsb()) {
      this.goOn();
    } else {
      this.lookUp(bsb);
    }
  }

  private lookUp(bsb: string): void {
    // Forgotten before the request, so that a failed lookup does not leave the previous BSB
    // standing as confirmed.
    this.foundBsb.set(undefined);
    this.store.dispatch(EarlierPaymentActions.lookupBSB({ payload: bsb }));
    this.flow.lookedUp('bsbLooking').subscribe(({ bsbLookupError }) => {
      if (bsbLookupError) {
        this.page().setFormControlError('bsb', 'invalidBsb');
      } else {
        // Must be set before going on, as the next press compares with it to skip a second lookup.
        this.foundBsb.set(bsb);
        this.goOn();
      }
    });
  }

  /**
   * Runs both after a fresh lookup and directly from `next` when the BSB was already confirmed. It
   * reads the form again, so it works with the values of that moment.
   */
  private goOn(): void {
    const { accountName, accountNumber, bsb } = this.form.value as AccountDetails;
    if (!accountNumber) {
      this.showField(3);
      return;
    }
    // Both numbers have to belong to the same own account; sharing just a BSB is allowed. Both
    // fields are marked, since either could be the mistaken one.
    if (this.ownAccounts().some((own) => own.bsb === bsb && own.number === accountNumber)) {
      this.page().setFormControlError('bsb', ownAccountError);
      this.page().setFormControlError('accountNumber', ownAccountError);
      return;
    }
    // The nickname starts out as the account name.
    this.store.dispatch(
      EarlierPaymentActions.selectPayee({
        payload: { accountName, accountNumber, bsb, payeeNickname: accountName },
      }),
    );
    this.store.dispatch(EarlierPaymentActions.setPaymentType({ payload: PaymentType.BSB }));
    this.flow.next(
      PageKey.PaymentConfirmAccountDetailsPage,
      PaymentAnalyticsLabel.contactDetailsConfirmed,
      PaymentAnalyticsDetails.bsbAccountNumberConfirmed,
    );
  }

  /**
   * The new field is not there until Angular has rendered the raised count, so the focus has to
   * wait. The injector is passed because this runs outside an injection context. The account
   * number is tried first: at 2 it does not exist and the BSB field gets the focus, at 3 it does.
   */
  private showField(count: number): void {
    this.fields.set(count);
    afterNextRender(() => (this.numberField() ?? this.bsbField())?.focusInput(), {
      injector: this.injector,
    });
  }
}
