/*
 * Lays out rows of label and value as a description list, in the order in which the parent passes
 * them. The optional second lines are left out when they are missing or empty.
 */
import { Component, input } from '@angular/core';

export interface SummaryRow {
  /**
   * Also the key by which the template tracks the rows, so it must be unique within a table.
   */
  label: string;
  /** Below the label. */
  details?: string;
  /**
   * Shown as it is, so amounts and dates must be formatted by the parent.
   */
  value: string | number;
  /** Below the value. */
  more?: string;
}

/** Figures with their names, one below the other. */
@Component({
  selector: 'mb-summary-table',
  template: `
    <dl class="zt-envelope--featured">
      @for (row of rows(); track row.label) {
        <div>
          <dt>
            {{ row.label }}
            @if (row.details) {
              <span class="font-secondary">{{ row.details }}</span>
            }
          </dt>
          <dd>
            <strong>{{ row.value }}</strong>
            @if (row.more) {
              <span class="font-secondary">{{ row.more }}</span>
            }
          </dd>
        </div>
      }
    </dl>
  `,
  styles: `
    dl {
      margin: 0 0 var(--zt-space-6);
      padding: var(--zt-space-2) var(--zt-space-4);
    }

    div {
      display: flex;
      gap: var(--zt-space-3);
      justify-content: space-between;
      padding: var(--zt-space-3) 0;

      & + & {
        border-top: 1px solid var(--zt-line);
      }
    }

    dd {
      margin: 0;
      text-align: end;
      font-variant-numeric: tabular-nums;
    }

    span {
      display: block;
    }
  `,
})
export class SummaryTableComponent {
  /**
   * Read-only here; to change the table, the parent passes a new array.
   */
  readonly rows = input.required<readonly SummaryRow[]>();
}
