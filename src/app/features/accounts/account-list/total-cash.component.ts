/*
 * Shows one amount as a large figure under the heading "Total cash", with dollars and cents in
 * separate elements. The parent supplies amount and currency, and `parts` works out the text again
 * whenever either changes. What a tap on the info button does is left to the parent.
 */
import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import { AmountSign } from '../../../core/model/money';
import { money, splitCents } from '../../../design-system/display/money';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** What the customer has in all, on the lit surface of the page. */
@Component({
  selector: 'mb-total-cash',
  imports: [IconComponent],
  template: `
    <section class="zt-envelope--lit on-lit">
      <h2>
        Total cash
        @if (hasInfo()) {
          <button type="button" aria-label="What's total cash?" (click)="infoClick.emit($event)">
            <zt-icon iconName="info" />
          </button>
        }
      </h2>
      <p class="amount amount--hero" zt-automation-id="total-cash">
        <span [textContent]="parts().dollars"></span>
        <small [textContent]="parts().cents"></small>
      </p>
    </section>
  `,
  styles: `
    @use '../../../../styles/finger-target' as *;

    section {
      margin-top: 4px;
    }

    h2 {
      display: flex;
      align-items: center;
      min-height: 24px;
      margin-bottom: var(--zt-space-1);
      color: var(--zt-lit-text-secondary);
      font: 500 0.9375rem/1.4 var(--zt-font-family);
      letter-spacing: 0;
    }

    button {
      @include finger-target;

      z-index: 1;
      display: grid;
      margin-inline-start: 6px;
      padding: 0;
      border: 0;
      border-radius: 50%;
      background: none;
      color: inherit;
      font-size: 1.125rem;
    }
  `,
})
export class TotalCashComponent {
  readonly amount = input.required<number>();
  readonly currency = input.required<string>();
  /**
   * Thanks to the transform, the bare attribute `hasInfo` in a template counts as true, while the
   * string "false" counts as false.
   */
  readonly hasInfo = input(false, { transform: booleanAttribute });

  /**
   * Can fire only while `hasInfo` is true, since the button isn't rendered otherwise.
   */
  readonly infoClick = output<MouseEvent>();

  /** Dollars and cents: the cents stand smaller. */
  protected readonly parts = computed(() => {
    // The sign is asked for only below zero: -5 gets the negative sign, while 0 and 5 get none.
    const sign = this.amount() < 0 ? AmountSign.negative : AmountSign.none;
    return splitCents(money(this.amount(), this.currency(), sign));
  });
}
