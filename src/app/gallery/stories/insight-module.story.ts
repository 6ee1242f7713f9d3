/*
 * Shows the insight module in two states, the header on its own, and a list that can be reordered.
 * The first module gets its heading as an input, while the loading one has a header component
 * projected into it. Only the list carries state, which lives in the items signal.
 */
import { Component, signal } from '@angular/core';
import { InsightModuleHeaderComponent } from '../../design-system/display/insight-module/insight-module-header.component';
import { InsightModuleComponent } from '../../design-system/display/insight-module/insight-module.component';
import { ReorderListComponent } from '../../design-system/display/reorder-list/reorder-list.component';
import { SkeletonComponent } from '../../design-system/foundation/skeleton/skeleton.component';

@Component({
  selector: 'story-insight-module',
  imports: [
    InsightModuleComponent,
    InsightModuleHeaderComponent,
    ReorderListComponent,
    SkeletonComponent,
  ],
  template: `
    <zt-insight-module heading="Offers" notificationLabel="3" showLink>
      <zt-skeleton type="PrimaryAccount" />
    </zt-insight-module>
    <zt-insight-module loading>
      <zt-insight-module-header
        heading="In & Out"
        [badgeLabels]="[{ label: '2 accounts' }, { label: 'New', theme: 'orange' }]"
      />
      <zt-skeleton type="PrimaryAccount" />
    </zt-insight-module>
    <zt-insight-module-header heading="Total savings" [isHeaderLink]="false" />
    <zt-reorder-list [(items)]="items">
      <ng-template #row let-item>{{ item.label }}</ng-template>
    </zt-reorder-list>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-5);
    }
  `,
})
export class InsightModuleStory {
  /**
   * The template binds the signal itself with [(items)], so an order that the list emits is
   * written straight back here. The row template reads label alone.
   */
  protected readonly items = signal([
    { id: 'account', label: 'Primary account' },
    { id: 'bills', label: 'Bill planner' },
    { id: 'savings', label: 'Total savings' },
  ]);
}
