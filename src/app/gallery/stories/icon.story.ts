/*
 * Shows one icon in its sizes and styles, a few others, and then the transaction category icons by
 * number, with a single grey one at the end.
 */
import { Component } from '@angular/core';
import { IconComponent } from '../../design-system/foundation/icon/icon.component';
import { TransactionCategoryIconComponent } from '../../design-system/foundation/icon/transaction-category-icon.component';

@Component({
  selector: 'story-icon',
  imports: [IconComponent, TransactionCategoryIconComponent],
  template: `
    <zt-icon iconName="bell" />
    <zt-icon iconName="bell" isLarge iconLabel="Notifications" />
    <zt-icon iconName="bell" isFilled />
    <zt-icon iconName="bell" isFilled isSmall />
    <zt-icon iconName="check" isOutlined />
    <zt-icon iconName="device-mobile" isLarge hasRoundedBox />
    <div>
      @for (id of categories; track id) {
        <zt-transaction-category-icon size="medium" [categoryId]="id" />
      }
      <zt-transaction-category-icon isGrayScale [categoryId]="1" />
    </div>
  `,
  styles: `
    div {
      display: flex;
      flex-wrap: wrap;
      gap: var(--zt-space-2);
    }
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--zt-space-4);
      align-items: center;
    }
  `,
})
export class IconStory {
  protected readonly categories = Array.from({ length: 52 }, (_, i) => i + 1);
}
