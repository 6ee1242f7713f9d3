/*
 * Shows label and value pairs as a description list. A changed value gets a colour and a heavier
 * weight, plus a hidden word for screen readers, who would otherwise miss the difference.
 */
import { Component, input } from '@angular/core';
import type { AgreementTerm } from './pay-to-agreement-terms';

/** Lines of an agreement in two columns. What the merchant wants to change stands out. */
@Component({
  selector: 'mb-agreement-terms',
  template: `
    <dl>
      @for (term of terms(); track term.label) {
        <div>
          <dt>{{ term.label }}</dt>
          <dd [class.pay-to-agreement-amended]="term.amended">
            {{ term.value }}
            @if (term.amended) {
              <span class="sr-only">, changed</span>
            }
          </dd>
        </div>
      }
    </dl>
  `,
  styles: `
    dl {
      margin: 0;
    }

    div {
      display: grid;
      grid-template-columns: minmax(0, 2fr) minmax(0, 3fr);
      gap: var(--zt-space-3);
      padding: var(--zt-space-3) 0;
    }

    div + div {
      border-top: 1px solid var(--zt-line);
    }

    dt {
      color: var(--zt-text-secondary);
    }

    dd {
      margin: 0;
      overflow-wrap: anywhere;
    }

    .pay-to-agreement-amended {
      color: var(--zt-warning);
      font-weight: 600;
    }
  `,
})
export class AgreementTermsComponent {
  /**
   * Labels must be unique within the list, as the loop tracks the lines by them; with duplicates,
   * Angular can't tell lines apart when the terms change.
   */
  readonly terms = input.required<AgreementTerm[]>();
}
