/*
 * Collects a PIN in two steps and emits it when both entries agree. The signal `first` decides
 * which keypad is drawn: null shows the one for choosing, whose entry is validated and checked
 * through the store, and any other value shows the one for confirming. Refusals from either step
 * meet in one method, which shakes the keypad, shows the error and starts over once that is
 * closed. Both keypads are given the same form group, and a parent can start over through `reset`
 * as well.
 */
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AbstractControl, FormGroup } from '@angular/forms';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { map } from 'rxjs';
import { DefaultErrorMessage, pinAdviceText } from '../../../core/errors/default-texts';
import type { DateOfBirthResult } from '../../../core/helpers/form-validators';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { AccountType } from '../../../data/accounts/accounts';
import { CardsActions } from '../../../data/cards/cards.actions';
import {
  selectCardPinValidating,
  selectSelectedCardAccount,
} from '../../../data/cards/cards.selectors';
import { PasscodeComponent } from '../../../design-system/display/passcode/passcode.component';
import { InModuleLoaderComponent } from '../../../design-system/foundation/loader/in-module-loader.component';

/** Takes a new PIN for the selected card, twice, and refuses what others could guess. */
@Component({
  selector: 'zt-set-pin',
  imports: [InModuleLoaderComponent, PasscodeComponent],
  template: `
    @if (first() === null) {
      <zt-passcode
        id="pin"
        isValidationRequired
        isDobAsyncValidationRequired
        [label]="setPinLabel()"
        [infoBoxContent]="advice"
        [errorMessages]="{ asyncError }"
        [controlGroup]="form"
        [isDobAsyncValidationAction]="check"
        [isDobAsyncValidationResult$]="checked$"
        (completed)="confirm($event)"
      />
      <zt-in-module-loader loadingText="Checking..." [loading]="checking()" />
    } @else {
      <h1 #heading class="sr-only" tabindex="-1">{{ confirmPinLabel() }}</h1>
      <zt-passcode
        id="confirm"
        hideFromScreenReader
        [label]="confirmPinLabel()"
        [description]="use()"
        [controlGroup]="form"
        (completed)="compare($event)"
      />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      flex: 1;
    }
  `,
})
export class SetPinComponent {
  private readonly store = inject(Store);
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly criticalErrorService = inject(CriticalErrorService);

  readonly setPinLabel = input.required<string>();
  readonly confirmPinLabel = input.required<string>();

  readonly completed = output<string>();

  protected readonly form = new FormGroup({});
  protected readonly advice = pinAdviceText;
  protected readonly asyncError = DefaultErrorMessage;
  protected readonly first = signal<string | null>(null);
  /**
   * Gives whichever keypad is drawn at the moment. After a change of `first` it must be read only
   * once the view has been rendered, or it still gives the old one.
   */
  private readonly keypad = viewChild.required(PasscodeComponent);
  /**
   * Not required, as the heading exists only in the second step.
   */
  private readonly heading = viewChild<ElementRef<HTMLElement>>('heading');

  private readonly account = this.store.selectSignal(selectSelectedCardAccount);
  /**
   * The ATM is left out only for an account of type `Bills`. While the account is unknown, the
   * longer text shows.
   */
  protected readonly use = computed(() =>
    this.account()?.type === AccountType.Bills
      ? "You'll use it to make card payments."
      : "You'll use it to make card payments or at the ATM.",
  );

  protected readonly checking = this.store.selectSignal(selectCardPinValidating);
  /** Silent until the bank has answered, or could not be asked. */
  protected readonly checked$ = inject(Actions).pipe(
    ofType(CardsActions.validateCardPinSuccess, CardsActions.validateCardPinError),
    map((outcome): DateOfBirthResult =>
      outcome.type === CardsActions.validateCardPinSuccess.type
        ? { isDob: outcome.payload?.isDob }
        : { error: outcome.payload },
    ),
  );
  /**
   * An arrow function, because the template hands it to the keypad as a value and a plain method
   * would lose its `this`.
   */
  protected readonly check = (pin: string) =>
    this.store.dispatch(CardsActions.validateCardPin({ payload: { pin } }));

  constructor() {
    // The form group starts empty and the keypad adds the control, so there is nothing to watch
    // until the first render.
    afterNextRender(() => this.watchFirst());
  }

  reset(): void {
    this.first.set(null);
    this.form.reset();
    this.store.dispatch(CardsActions.resetValidateCardPin());
    // Coming from the second step, the first keypad is drawn again only by the next render, so
    // clearing has to wait for it. The injector is passed because there is no injection context
    // outside construction.
    afterNextRender(() => this.keypad().clear(), { injector: this.injector });
  }

  protected confirm(pin: string): void {
    this.first.set(pin);
    // The heading is created by the render that setting `first` brings about. Focusing it lets a
    // screen reader announce the second step, whose keypad is marked `hideFromScreenReader`.
    afterNextRender(() => this.heading()?.nativeElement.focus(), { injector: this.injector });
  }

  protected compare(pin: string): void {
    // After 2580, a second 2580 is emitted. 2581 is refused, and the customer starts again with
    // the first step, not just the second.
    if (pin === this.first()) {
      this.completed.emit(pin);
    } else {
      this.refuse("Those PINs don't match. Please try again.");
    }
  }

  private watchFirst(): void {
    // Found under the `id` that the template gives the first keypad, so the two names must stay
    // alike. The entry of the second step isn't watched here; `compare` judges it.
    const control = this.form.get('pin') as AbstractControl<string | null>;
    control.statusChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((status) => {
      // A PIN that is still being typed may be invalid as well, but is no reason to complain. With
      // four digits, 43 passes in silence and 4321 is refused.
      if (status === 'INVALID' && control.value?.length === this.keypad().size()) {
        this.refuse(this.keypad().getControlError());
      }
    });
  }

  private refuse(error: string): void {
    // The entry isn't cleared yet. That happens through `closed`, when the customer has put the
    // message away.
    this.keypad().shake();
    void this.criticalErrorService.show({
      error,
      config: { title: '' },
      // Whoever left during the check may read the answer on the next page.
      closed: () => !this.destroyRef.destroyed && this.reset(),
    });
  }
}
