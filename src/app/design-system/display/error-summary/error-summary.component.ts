import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  DOCUMENT,
  effect,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  signal,
} from '@angular/core';
import type { AbstractControl, FormArray, FormGroup } from '@angular/forms';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { ErrorSummaryType } from '../../../core/model/widgets';
import { IconComponent } from '../../foundation/icon/icon.component';
import { LinkComponent } from '../../foundation/links/link.component';

export interface ErrorSummaryItem {
  element: HTMLElement;
  label: string;
}

/**
 * What a form still needs, as links to the fields; the form calls `checkForErrors` when it is submitted.
 * Where little is wrong, only screen readers hear it and the first field takes the focus. It also shows
 * one message for the whole page.
 */
@Component({
  selector: 'zt-error-summary',
  imports: [IconComponent, LinkComponent],
  host: { tabindex: '-1', '[class.sr-only]': 'visuallyHideSummary()' },
  templateUrl: './error-summary.component.html',
  styleUrl: './error-summary.component.scss',
})
export class ErrorSummaryComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly document = inject(DOCUMENT);
  private readonly injector = inject(Injector);

  readonly controlGroup = input<FormGroup | FormArray | null>();
  /** Shown instead of the fields. */
  readonly errorMessage = input<string | null>();
  readonly errorMode = input<ErrorSummaryType>('error');
  /** Text of a link after the message. */
  readonly navigationPrompt = input<string | null>();

  readonly clickOnLink = output<MouseEvent>();

  protected readonly items = signal<ErrorSummaryItem[]>([]);
  protected readonly visuallyHideSummary = signal(false);
  protected readonly sentence = computed(() => {
    const count = this.items().length;
    const fields = stringHelpers.makePlural('field', count);
    return `You'll need to update ${count > 1 ? 'these' : 'this'} ${count} ${fields} to continue`;
  });

  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
    effect((onCleanup) => {
      const changes = this.controlGroup()?.valueChanges.subscribe(() =>
        this.forgetFieldsThatHaveGone(),
      );
      onCleanup(() => changes?.unsubscribe());
    });
  }

  checkForErrors(): void {
    const group = this.controlGroup();
    if (!group) {
      return;
    }
    this.validateControls(group);
    // The fields mark themselves when they are next drawn.
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.collect(Object.keys(group.controls).length));
  }

  validateControls(group: AbstractControl): void {
    group.markAsDirty();
    group.markAsTouched();
    // No `instanceof`: pages without a form then load none of the forms library.
    if ('controls' in group) {
      Object.values((group as FormGroup | FormArray).controls).forEach((control) =>
        this.validateControls(control),
      );
    }
  }

  protected jumpToControl(event: Event, element: HTMLElement): void {
    event.preventDefault();
    element.focus();
  }

  /** Another answer may ask for other fields. */
  private forgetFieldsThatHaveGone(): void {
    if (this.items().some(({ element }) => !element.isConnected)) {
      this.items.update((items) => items.filter(({ element }) => element.isConnected));
    }
  }

  private collect(controls: number): void {
    // The pages beneath this one are still in the document.
    const scope = this.host.closest('form') ?? this.host.closest('.ion-page') ?? this.document;
    const marked = [...scope.querySelectorAll<HTMLElement>('[zt-error-summary-item]')];
    this.items.set(
      marked.map((element) => ({
        element,
        label: capitalised(element.getAttribute('zt-error-summary-item') ?? ''),
      })),
    );
    this.visuallyHideSummary.set(marked.length < 3 && controls < 5);
    if (marked.length) {
      const target = this.visuallyHideSummary() ? marked[0] : this.host;
      afterNextRender(() => target.focus(), { injector: this.injector });
    }
  }
}

const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);
