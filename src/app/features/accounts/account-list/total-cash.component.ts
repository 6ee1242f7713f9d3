import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import { AmountSign } from '../../../core/model/money';
import { money } from '../../../design-system/display/money';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** What the customer has in all, on the lit surface of the page. */
@Component({
  selector: 'mb-total-cash',
  imports: [IconComponent],
  template: `
    <section>
      <h2>
        Total cash
        @if (hasInfo()) {
          <button type="button" aria-label="What's total cash?" (click)="infoClick.emit($event)">
            <zt-icon iconName="info" />
          </button>
        }
      </h2>
      <p class="amount amount--hero" zt-automation-id="total-cash">
        <span [textContent]="parts()[0]"></span>
        <small [textContent]="parts()[1]"></small>
      </p>
    </section>
  `,
  styles: `
    section {
      margin-top: 4px;
      padding: var(--zt-space-5);
      border-radius: 1.25rem;
      background: var(--zt-lit-surface);
      box-shadow: var(--zt-shadow-lit);
      color: var(--zt-lit-text);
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
      width: 44px;
      height: 44px;
      margin: -12px 0 -12px -6px;
      border: 0;
      background: none;
      color: inherit;
      font-size: 1.125rem;
    }
  `,
})
export class TotalCashComponent {
  readonly amount = input.required<number>();
  readonly currency = input.required<string>();
  readonly hasInfo = input(false, { transform: booleanAttribute });

  readonly infoClick = output<MouseEvent>();

  /** Dollars and cents: the cents stand smaller. */
  protected readonly parts = computed(() => {
    const sign = this.amount() < 0 ? AmountSign.negative : AmountSign.none;
    const text = money(this.amount(), this.currency(), sign);
    return [text.slice(0, -3), text.slice(-3)];
  });
}
