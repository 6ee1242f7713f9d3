/*
 * Draws one full-width button with a label at the start and the current value at the end, or "All"
 * when the value is empty. It keeps no state: a tap goes out through pressed, and the parent has
 * to open the choice and pass the new text back in.
 */
import { Component, input, output } from '@angular/core';

/** One line of the filter: what it narrows, and how. */
@Component({
  selector: 'mb-filter-row',
  template: `
    <button type="button" zt-tap-state (click)="pressed.emit()">
      <span>{{ label() }}</span>
      <span class="value">{{ value() || 'All' }}</span>
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    :host-context(:not(:first-child)) {
      border-top: 1px solid var(--zt-line);
    }

    button {
      display: flex;
      justify-content: space-between;
      align-items: center;
      gap: var(--zt-space-4);
      width: 100%;
      min-height: 58px;
      padding: var(--zt-space-2) 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
    }

    .value {
      min-width: 0;
      color: var(--zt-link);
      overflow-wrap: anywhere;
      text-align: end;
    }
  `,
})
export class FilterRowComponent {
  readonly label = input.required<string>();
  /** Empty while the filter lets everything through. */
  readonly value = input('');

  /**
   * Carries no payload, so a parent with several rows needs a handler for each.
   */
  readonly pressed = output<void>();
}
