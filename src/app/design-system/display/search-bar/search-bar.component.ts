/*
 * Holds a text field and reports it in two ways: `changed` follows the typing, `submitted` gives
 * the text at the moment of submitting. Typing runs through a stream set up in `ngOnInit`, which
 * cleans the text, drops repeats, waits for a pause and lets nothing out while `hasSearch` is on.
 * Clearing resets the control, so it travels through the same stream as null, while `cleared` is
 * emitted at once. Both ways ask `keepsSpace` whether a trailing space counts.
 */
import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  OnInit,
  output,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { debounce, distinctUntilChanged, filter, map, timer } from 'rxjs';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { LoadingSpinnerComponent } from '../../foundation/animation/loading-spinner.component';
import { ButtonComponent } from '../../foundation/button/button.component';
import { BaseFormControl } from '../../inputs/base-form-control/base-form-control';

const autofocusDelayMs = 750;

/** A search field that reports what is looked for once the customer pauses, or only on "Search". */
@Component({
  selector: 'zt-search-bar',
  encapsulation: ViewEncapsulation.None,
  imports: [ButtonComponent, LoadingSpinnerComponent, ReactiveFormsModule],
  templateUrl: './search-bar.component.html',
  styleUrl: './search-bar.component.scss',
})
export class SearchBarComponent extends BaseFormControl implements OnInit {
  /**
   * Kept in a field because `ngOnInit` runs outside the injection context, where
   * `takeUntilDestroyed` needs it handed over.
   */
  private readonly destroyed = inject(DestroyRef);

  readonly placeholder = input<string>();
  readonly searchLabel = input<string>();
  /** Reports the submit of an empty field too. */
  readonly allowEmpty = input(false, { transform: booleanAttribute });
  readonly autofocus = input(true);
  readonly hasCancel = input(true);
  readonly hasClear = input(true);
  /** Shows a "Search" button; `changed` then stays silent. */
  readonly hasSearch = input(false, { transform: booleanAttribute });
  /** A text that reaches this length only through a trailing space keeps the space. */
  readonly searchTermMinlength = input(0);
  readonly showSearchIcon = input(true);
  /**
   * In milliseconds, and read again for each change of the cleaned text.
   */
  readonly debounceTime = input(250);
  /** How many results there are, once that is known: screen readers say it while the customer goes on typing. */
  readonly found = input<number | null>();
  readonly isLoading = input(false, { transform: booleanAttribute });

  /** Null after a clear. */
  readonly changed = output<string | null>();
  readonly submitted = output<string>();
  readonly searched = output<void>();
  readonly cleared = output<void>();
  readonly cancelled = output<void>();

  /**
   * An unknown number gives an empty text, while 0 is known and reads "No".
   */
  protected readonly foundText = computed(() => {
    const found = this.found();
    return found == null ? '' : `${found || 'No'} ${stringHelpers.makePlural('result', found)}`;
  });

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  constructor() {
    super();
    this.preset({ id: 'search-input' });
  }

  override ngOnInit(): void {
    super.ngOnInit();
    const control = this.control() as FormControl<string | null>;
    // Set before the subscription below, so a default text isn't reported as `changed`.
    if (this.defaultValue() != null) {
      control.setValue(String(this.defaultValue()));
    }
    // Repeats are dropped ahead of the pause, so a space typed after "coffee" neither restarts the
    // wait nor reports the text again.
    control.valueChanges
      .pipe(
        map((value) => this.clean(value)),
        distinctUntilChanged(),
        debounce(() => timer(this.debounceTime())),
        filter(() => !this.hasSearch()),
        takeUntilDestroyed(this.destroyed),
      )
      .subscribe((value) => this.changed.emit(value));
    if (this.autofocus()) {
      const waiting = setTimeout(() => {
        // Text that is there by now, typed or set as the default, leaves the focus where it is.
        if (!control.value) {
          this.field().nativeElement.focus();
        }
      }, autofocusDelayMs);
      // Otherwise the timer could still reach for the field after the component is gone.
      this.destroyed.onDestroy(() => clearTimeout(waiting));
    }
  }

  /**
   * `emit` silences only `cleared`; the reset still goes into the stream behind `changed`.
   */
  onInputClear(focus = true, emit = true): void {
    this.control()!.reset();
    if (focus) {
      setTimeout(() => this.field().nativeElement.focus());
    }
    if (emit) {
      this.cleared.emit();
    }
  }

  /** The enter key both searches and submits. */
  protected enterPressed(event: Event): void {
    event.preventDefault();
    this.onSearch();
    this.onSubmit();
  }

  onSubmit(): void {
    // Read from the field itself, so a submit doesn't wait for the pause in typing.
    const text = this.field().nativeElement.value;
    const term = this.keepsSpace(text) ? text : text.trim();
    if (term || this.allowEmpty()) {
      this.submitted.emit(term);
    }
  }

  onSearch(): void {
    this.searched.emit();
  }

  onSearchCancel(): void {
    this.cancelled.emit();
  }

  /**
   * Null, as a reset leaves it, passes through unchanged.
   */
  private clean(value: string | null): string | null {
    return typeof value !== 'string' || this.keepsSpace(value)
      ? value
      : stringHelpers.sanitizeStringInput(value.trim());
  }

  private keepsSpace(text: string): boolean {
    // With a minimum of 3, "ab " passes, but "a  " fails for its two spaces and "abc " for its
    // length. The default of 0 never matches, as the pattern needs two characters.
    return text.length === this.searchTermMinlength() && /\S\s$/.test(text);
  }
}
