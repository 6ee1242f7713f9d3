/*
 * Draws a visually hidden native radio with a label and a drawn mark, and ties it to the form
 * control that the parent passes in. The template reads checked, disabled and invalid from
 * `controlState`, and a change goes back through `choose`. The control thus holds the choice, and
 * the input mirrors it.
 */
import { Component, input, ViewEncapsulation } from '@angular/core';
import { FormControl } from '@angular/forms';
import { choose, controlState } from '../control-state';

/** One option of `zt-radio-group`. */
@Component({
  selector: 'zt-radio',
  encapsulation: ViewEncapsulation.None,
  template: `
    <div class="zt-radio">
      <input
        type="radio"
        class="zt-radio__input sr-only"
        [id]="inputId()"
        [name]="groupId()"
        [checked]="state.value() === value()"
        [disabled]="state.disabled()"
        [attr.aria-invalid]="state.invalid()"
        (change)="select()"
      />
      <label class="zt-radio__label" [attr.for]="inputId()">
        <span class="zt-radio-mark"></span>
        <span>{{ label() }}</span>
      </label>
    </div>
  `,
  styleUrl: './radio-mark.scss',
  styles: `
    .zt-radio {
      position: relative;
    }
    .zt-radio__label {
      display: flex;
      align-items: center;
      gap: var(--zt-space-3);
      min-height: 44px;
      overflow-wrap: anywhere;
    }
    .zt-radio__input:disabled + .zt-radio__label {
      opacity: 0.5;
    }
    .zt-radio__input:focus-visible + .zt-radio__label .zt-radio-mark {
      outline: 2px solid var(--zt-focus-ring);
      outline-offset: 2px;
    }
  `,
})
export class RadioComponent {
  readonly id = input('radio-field');
  /** The name that the radios of a group share. */
  readonly groupId = input('radio-group');
  readonly label = input<string | undefined>('Radio Button');
  /**
   * Matched by value and type: while the control holds 2, an option with '2' stays unchecked.
   */
  readonly value = input<unknown>();
  readonly control = input<FormControl>();

  protected readonly state = controlState(this.control);

  /**
   * Radios of a group get the same `id`, so this part keeps their element ids apart. Without it
   * the labels' `for` would lead to the first radio.
   */
  private readonly hash = crypto.randomUUID();

  protected inputId(): string {
    return `${this.id()}-${this.hash}`;
  }

  protected select(): void {
    choose(this.control(), this.value());
  }
}
