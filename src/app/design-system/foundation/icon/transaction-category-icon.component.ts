/*
 * Looks up a category by its id and draws it through `zt-icon`. The item found gives both the
 * icon's name and the colour modifier in `classes`, so a new id or grey switch reaches the
 * template through these two computed values.
 */
import { booleanAttribute, Component, computed, input, ViewEncapsulation } from '@angular/core';
import { categoryDataById } from '../../../data/transactions/transaction-categories';
import { CategoryColour } from '../../../data/transactions/transactions';
import { IconComponent } from './icon.component';

/** The round, coloured sign of a spending or income category. */
@Component({
  selector: 'zt-transaction-category-icon',
  imports: [IconComponent],
  encapsulation: ViewEncapsulation.None,
  template: `
    <zt-icon
      zt-automation-id="zt-transaction-category-icon"
      [iconName]="item().icon"
      [additionalClasses]="classes()"
    />
  `,
  styleUrl: './transaction-category-icon.component.scss',
})
export class TransactionCategoryIconComponent {
  readonly categoryId = input(0);
  readonly isGrayScale = input(false, { transform: booleanAttribute });
  readonly size = input<'small' | 'medium'>('small');

  readonly item = computed(() => {
    const item = categoryDataById(this.categoryId());
    // The spread makes a new object, so the entry that was looked up keeps its own colour.
    return this.isGrayScale() ? { ...item, colour: CategoryColour.Gray } : item;
  });
  /**
   * The empty first modifier yields the bare class; size 'small' adds
   * `zt-transaction-category-icon--small`.
   */
  protected readonly classes = computed(() =>
    ['', `--${this.item().colour}`, `--${this.size()}`]
      .map((modifier) => `zt-transaction-category-icon${modifier}`)
      .join(' '),
  );
}
