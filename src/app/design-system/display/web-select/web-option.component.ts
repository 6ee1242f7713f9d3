/*
 * Draws one choice and passes a click, with itself as the argument, to the owner it gets through
 * `OPTION_OWNER`. Depending on that token keeps this code free of an import of the select, which
 * itself imports the option. Being chosen and being under the keyboard are separate: `selected` is
 * derived from the owner, while a key manager sets `active` through the `Highlightable` methods.
 */
import type { Highlightable } from '@angular/cdk/a11y';
import {
  Component,
  computed,
  inject,
  InjectionToken,
  input,
  Signal,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import type { FormTheme } from '../../../core/model/widgets';
import { IconComponent } from '../../foundation/icon/icon.component';

/** What an option knows of the select around it. */
export interface OptionOwner {
  theme: Signal<FormTheme>;
  selectedOption: Signal<WebOptionComponent | undefined>;
  selectOption: (option: WebOptionComponent) => void;
}

export const OPTION_OWNER = new InjectionToken<OptionOwner>('The select around an option');

/** One choice of a `web-select`. */
@Component({
  selector: 'web-option',
  imports: [IconComponent],
  encapsulation: ViewEncapsulation.None,
  host: {
    role: 'option',
    '[attr.aria-selected]': 'active()',
    '[class.active]': 'active()',
    '(click)': 'owner.selectOption(this)',
  },
  template: `
    <div class="web-option web-option--{{ owner.theme() }}">
      <span class="web-option__text">{{ text() }}</span>
      @if (selected()) {
        <zt-icon iconName="check" />
      }
    </div>
  `,
})
export class WebOptionComponent implements Highlightable {
  /**
   * Required: an option without a provider of the token around it fails when it is created.
   */
  protected readonly owner = inject(OPTION_OWNER);

  /** The value, if there is none. */
  readonly label = input<string>();
  readonly value = input<unknown>();

  /**
   * A missing label gives way to the value, an empty one does not. A value of 0 reads "0"; null
   * and undefined read as empty text.
   */
  readonly text = computed(() => this.label() ?? String(this.value() ?? ''));
  /**
   * Compares the option itself and not its value, so at most one option carries the check mark
   * even if two share a value.
   */
  readonly selected = computed(() => this.owner.selectedOption() === this);
  /** Where the keyboard is. */
  readonly active = signal(false);

  setActiveStyles(): void {
    this.active.set(true);
  }

  setInactiveStyles(): void {
    this.active.set(false);
  }
}
