import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  inject,
  input,
  OnInit,
  output,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { delay, EMPTY, filter, map, Observable, throttleTime } from 'rxjs';
import { pinValidationErrorText } from '../../../core/errors/default-texts';
import { DateOfBirthResult, formValidators } from '../../../core/helpers/form-validators';
import { HapticsService } from '../../../device/haptics.service';
import { BaseFormControl } from '../../inputs/base-form-control/base-form-control';
import { InfoBoxComponent } from '../info-box/info-box.component';

const pinButtons = [
  { key: '1', letters: '' },
  { key: '2', letters: 'ABC' },
  { key: '3', letters: 'DEF' },
  { key: '4', letters: 'GHI' },
  { key: '5', letters: 'JKL' },
  { key: '6', letters: 'MNO' },
  { key: '7', letters: 'PQRS' },
  { key: '8', letters: 'TUV' },
  { key: '9', letters: 'WXYZ' },
  { key: '0', letters: '' },
];

const completedDelayMs = 300;
const emptyDelayMs = 500;
const shakeMs = 500;

/**
 * A keypad for a PIN. It shows dots only and no error text: the page reads `getControlError()`,
 * shows the text, calls `shake()` and then `clear()`.
 */
@Component({
  selector: 'zt-passcode',
  encapsulation: ViewEncapsulation.None,
  imports: [InfoBoxComponent],
  templateUrl: './passcode.component.html',
  styleUrl: './passcode.component.scss',
})
export class PasscodeComponent extends BaseFormControl implements OnInit {
  private readonly haptics = inject(HapticsService);
  private readonly destroyed = inject(DestroyRef);

  readonly size = input(4);
  readonly showLetters = input(true);
  readonly showBackspaceButton = input(true);
  /** Mark-up, as the next two; with it the heading is large. */
  readonly description = input<string>();
  readonly subheading = input<string>();
  readonly infoBoxContent = input<string>();
  /** Refuses rows such as 1234 and 1111. */
  readonly isValidationRequired = input(false, { transform: booleanAttribute });
  readonly isDobAsyncValidationRequired = input(false, { transform: booleanAttribute });
  /** Starts the check whether the PIN is the customer's date of birth. */
  readonly isDobAsyncValidationAction = input<(pin: string) => void>();
  /** Its next answer after a start counts. */
  readonly isDobAsyncValidationResult$ = input<Observable<DateOfBirthResult>>();
  readonly invertedColors = input(false, { transform: booleanAttribute });
  readonly alignToBottom = input(false, { transform: booleanAttribute });
  readonly hideFromScreenReader = input(false, { transform: booleanAttribute });

  /** A PIN that keeps all rules. */
  readonly completed = output<string>();

  protected readonly buttons = pinButtons;
  protected readonly shouldShake = signal(false);
  private readonly pin = signal('');
  protected readonly entered = computed(() => this.pin().length);
  protected readonly dots = computed(() => Array.from({ length: this.size() }, (_, i) => i));

  /** A pointer press was counted, so that the click that belongs to it is not. */
  private pressed = false;
  private emptying?: ReturnType<typeof setTimeout>;

  constructor() {
    super();
    // A keypad that is shown again under the same name goes on with the same control.
    this.preset({ id: 'pin', keepControl: true });
  }

  override ngOnInit(): void {
    super.ngOnInit();
    this.clear();
    this.watchForCompletion();
    this.addRules();
  }

  clear(): void {
    clearTimeout(this.emptying);
    this.pin.set('');
    this.control()!.setValue(null);
  }

  shake(): void {
    this.shouldShake.set(true);
    void this.haptics.error();
    this.later(() => this.shouldShake.set(false), shakeMs);
  }

  /** The text of the first rule that the PIN breaks; it holds mark-up. */
  getControlError(): string {
    return this.getErrorMessage(this.inputErrors()[0]);
  }

  shouldValidationTrigger(): boolean {
    return this.control()?.value?.length === this.size();
  }

  /** Presses count at once. Clicks count where no pointer was: from a keyboard or a screen reader. */
  protected counts(event: MouseEvent): boolean {
    if (event.type === 'pointerdown') {
      this.pressed = event.button === 0;
      return this.pressed;
    }
    const isRepetition = this.pressed && event.detail > 0;
    this.pressed = false;
    return !isRepetition;
  }

  protected increment(key: string): void {
    if (this.entered() < this.size()) {
      this.pin.update((pin) => pin + key);
      if (this.entered() === this.size()) {
        this.control()!.setValue(this.pin());
        this.emptying = this.later(() => this.pin.set(''), emptyDelayMs);
      }
    }
    void this.haptics.light();
  }

  protected decrement(): void {
    this.pin.update((pin) => pin.slice(0, -1));
  }

  private watchForCompletion(): void {
    const control = this.control()!;
    control.statusChanges
      .pipe(
        filter((status) => status === 'VALID' && this.shouldValidationTrigger()),
        throttleTime(emptyDelayMs),
        delay(completedDelayMs),
        map(() => control.value as string | null),
        takeUntilDestroyed(this.destroyed),
      )
      .subscribe((pin) => {
        if (pin) {
          this.completed.emit(pin);
        }
      });
  }

  private addRules(): void {
    const size = this.size();
    this.addValidators(
      ['maxlength', Validators.maxLength(size), 'max'],
      ['minlength', Validators.minLength(size), 'min'],
    );
    if (this.isValidationRequired()) {
      this.addValidators(
        ['pinSequence', formValidators.pinSequence(size), pinValidationErrorText],
        ['pinRepeated', formValidators.pinRepeated(size), pinValidationErrorText],
      );
    }
    if (this.isDobAsyncValidationRequired()) {
      this.addAsyncValidator(
        'dateOfBirth',
        formValidators.dateOfBirth(
          () => this.shouldValidationTrigger(),
          (pin) => this.isDobAsyncValidationAction()?.(pin),
          this.isDobAsyncValidationResult$() ?? EMPTY,
        ),
        pinValidationErrorText,
      );
    }
  }

  private later(action: () => void, ms: number): ReturnType<typeof setTimeout> {
    const timer = setTimeout(action, ms);
    this.destroyed.onDestroy(() => clearTimeout(timer));
    return timer;
  }
}
