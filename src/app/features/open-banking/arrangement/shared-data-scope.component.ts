/*
 * Shows a title that depends on the status of an authorisation, with the permissions as a bulleted
 * list below it.
 */
import { Component, computed, input } from '@angular/core';
import type { OpenBankingAuthorisation } from '../../../data/open-banking/open-banking';
import { authorisationContextualCopy } from './shared-data';

/** One kind of data, item by item. */
@Component({
  selector: 'mb-shared-data-scope',
  template: `
    <h3 class="h4">{{ title() }}</h3>
    @if (permissions().length) {
      <ul>
        @for (permission of permissions(); track $index) {
          <li>{{ permission }}</li>
        }
      </ul>
    }
  `,
  styles: `
    ul {
      margin: var(--zt-space-2) 0 0;
      padding-inline-start: 1.25rem;
    }
  `,
})
export class SharedDataScopeComponent {
  readonly status = input.required<OpenBankingAuthorisation['status']>();
  /**
   * May be empty, in which case the title stands without a list. Entries are tracked by position,
   * so the same text may occur twice.
   */
  readonly permissions = input.required<string[]>();

  protected readonly title = computed(() => authorisationContextualCopy[this.status()]);
}
