import { NgTemplateOutlet } from '@angular/common';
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
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { debounceTime, Subject } from 'rxjs';
import { FormTheme } from '../../../core/model/widgets';
import { KeyboardService } from '../../../device/keyboard.service';
import { ErrorSummaryComponent } from '../../display/error-summary/error-summary.component';
import { ButtonComponent } from '../button/button.component';
import { HeaderComponent } from '../header/header.component';
import { IconComponent } from '../icon/icon.component';
import { KeyboardScrollDirective } from '../page/keyboard-scroll.directive';
import { BaguetteComponent } from './baguette.component';
import { KeyboardSuggestion, renderKeyboardSuggestions } from './keyboard-suggestion';

/**
 * The frame of forms and of every page that ends in one action. With a `controlGroup` it is the form
 * itself: `action` comes only when all is valid, and otherwise the customer is led to what is wrong.
 */
@Component({
  selector: 'zt-action-page',
  imports: [
    BaguetteComponent,
    ButtonComponent,
    ErrorSummaryComponent,
    HeaderComponent,
    IconComponent,
    IonContent,
    KeyboardScrollDirective,
    NgTemplateOutlet,
  ],
  encapsulation: ViewEncapsulation.None,
  host: { class: 'ion-page' },
  templateUrl: './action-page.component.html',
  styleUrls: ['../page/page-frame.scss', './action-page.component.scss'],
})
export class ActionPageComponent implements OnInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly destroyRef = inject(DestroyRef);
  protected readonly keyboard = inject(KeyboardService);

  /** The page's form. */
  readonly controlGroup = input<FormGroup | null>();
  /** `v2` shows the first error in a bar at the foot, the others all errors above the form. */
  readonly theme = input<FormTheme>('default');
  /** Without a text there is no button. */
  readonly actionText = input<string | null>('Next');
  readonly actionButtonIcon = input<string | null>('');
  readonly actionButtonDisabled = input(false, { transform: booleanAttribute });
  readonly actionButtonSecondary = input(false, { transform: booleanAttribute });
  readonly loading = input(false, { transform: booleanAttribute });
  /** Milliseconds of quiet after a press before it counts. Read once. */
  readonly debounceCTATime = input(0);
  /** May hold mark-up. */
  readonly heading = input<string | null>();
  readonly headerTitle = input<string | null>('');
  readonly showHeader = input(true, { transform: booleanAttribute });
  readonly hideBackButton = input(false, { transform: booleanAttribute });
  readonly disableBackButton = input(false, { transform: booleanAttribute });
  readonly showCancelButton = input(false, { transform: booleanAttribute });
  readonly hasHeaderLogo = input(false, { transform: booleanAttribute });
  readonly showErrorSummary = input(true, { transform: booleanAttribute });
  /** In theme `v2`: the fields show their errors, without the bar. */
  readonly disableErrorBaguette = input(false, { transform: booleanAttribute });
  /** The button may ride on top of the open keyboard. */
  readonly hasFloatingAction = input(false, { transform: booleanAttribute });
  readonly stickyAction = input(false, { transform: booleanAttribute });
  readonly contentRestrictedHeight = input(false, { transform: booleanAttribute });
  readonly contentVerticallyCentered = input(false, { transform: booleanAttribute });
  readonly largePadding = input(true, { transform: booleanAttribute });
  readonly mediumPadding = input(false, { transform: booleanAttribute });
  /** Quick values above the open keyboard. */
  readonly keyboardSuggestions = input<KeyboardSuggestion[]>([]);

  /** `form` is the value of the form. */
  readonly action = output<{ event: MouseEvent; form?: unknown }>();
  readonly cancelEvent = output<{ event: MouseEvent }>();
  /** The header then goes back by itself. */
  readonly backButton = output<{ event: void }>();

  private readonly errorSummary = viewChild(ErrorSummaryComponent);

  protected readonly isV2 = computed(() => this.theme() === FormTheme.v2);
  protected readonly hasErrorSummary = computed(() => !this.isV2() && this.showErrorSummary());
  protected readonly mayFloat = computed(() => this.isV2() || this.hasFloatingAction());
  readonly floatingAction = computed(() => this.mayFloat() && this.keyboard.isOpen());

  readonly renderedKeyboardSuggestions = computed(() => {
    const group = this.controlGroup();
    return group ? renderKeyboardSuggestions(this.keyboardSuggestions(), group) : [];
  });
  protected readonly suggestionsShown = computed(
    () => this.keyboard.isOpen() && this.renderedKeyboardSuggestions().length > 0,
  );

  protected readonly baguetteErrorMessage = signal('');
  /** An empty required field; only theme `v2` waits for it with its button. */
  private readonly answerMissing = signal(false);
  protected readonly actionDisabled = computed(
    () =>
      this.actionButtonDisabled() ||
      !!this.baguetteErrorMessage() ||
      (this.isV2() && this.answerMissing()),
  );

  protected readonly presses = new Subject<MouseEvent>();

  ngOnInit(): void {
    this.presses
      .pipe(debounceTime(this.debounceCTATime()), takeUntilDestroyed(this.destroyRef))
      .subscribe((event) => this.act(event));

    const group = this.controlGroup();
    if (group && this.isV2()) {
      const follow = () =>
        this.answerMissing.set(
          Object.values(group.controls).some((control) => control.hasError('required')),
        );
      follow();
      group.events.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(follow);
      group.valueChanges
        .pipe(takeUntilDestroyed(this.destroyRef))
        .subscribe(() => this.baguetteErrorMessage.set(''));
    }
  }

  /** For what only the bank can tell: the field shows its own text for the error's key. */
  setFormControlError(controlName: string, errorKey: string): void {
    const control = this.controlGroup()?.get([controlName]);
    if (control) {
      control.setErrors({ [errorKey]: true });
      if (this.isV2()) {
        this.showFirstError();
      }
    }
  }

  protected suggest({ forControl, value }: { forControl: string; value: string | number }): void {
    this.controlGroup()?.get([forControl])?.setValue(String(value));
  }

  private act(event: MouseEvent): void {
    const group = this.controlGroup();
    if (!group) {
      this.action.emit({ event });
      return;
    }
    if (this.isV2()) {
      this.showFirstError();
    } else {
      this.errorSummary()?.checkForErrors();
    }
    if (group.valid) {
      this.action.emit({ event, form: group.value });
    }
  }

  private showFirstError(): void {
    for (const control of Object.values(this.controlGroup()?.controls ?? {})) {
      control.markAsDirty();
      control.markAsTouched();
    }
    if (this.disableErrorBaguette()) {
      return;
    }
    // The fields write their errors when they are next drawn.
    const timer = setTimeout(() => {
      const messages = this.element.querySelectorAll('form zt-error-message');
      const first = [...messages].find((message) => message.textContent?.trim());
      this.baguetteErrorMessage.set(first?.textContent?.trim() ?? '');
      first
        ?.closest('.zt-input, .zt-date-input, .zt-select')
        ?.querySelector<HTMLElement>('input, textarea, button')
        ?.focus();
    });
    this.destroyRef.onDestroy(() => clearTimeout(timer));
  }
}
