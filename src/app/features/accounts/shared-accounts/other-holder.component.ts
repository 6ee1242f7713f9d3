/*
 * Presents the other holder of a shared account with initials, name and, if there is one, mobile
 * number.
 */
import { Component, computed, input } from '@angular/core';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { ProfileInitialsComponent } from '../../../design-system/display/profile-initials/profile-initials.component';

/** With whom the account is shared. */
@Component({
  selector: 'mb-other-holder',
  imports: [ProfileInitialsComponent],
  template: `
    <zt-profile-initials medium [label]="initials()" />
    <strong>{{ name() }}</strong>
    @if (mobile()) {
      <span class="font-secondary">{{ mobile() }}</span>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-2);
      justify-items: center;
      text-align: center;
      overflow-wrap: anywhere;
    }

    strong {
      font: var(--zt-font-h3);
    }
  `,
})
export class OtherHolderComponent {
  /**
   * Required, as the initials are derived from it as well.
   */
  readonly name = input.required<string>();
  /**
   * Optional: the empty default is falsy, so the template leaves the line out altogether.
   */
  readonly mobile = input('');

  /**
   * Follows the name, so the initials can't fall out of step with it when the input changes.
   */
  protected readonly initials = computed(() => stringHelpers.getNameInitials(this.name()));
}
