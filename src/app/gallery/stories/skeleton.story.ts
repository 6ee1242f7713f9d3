/*
 * Shows a default skeleton, then one for each placeholder type with four repeats, and asks for a
 * header only for BillPlanner.
 */
import { Component } from '@angular/core';
import { ComponentsPlaceholders, DashboardModules } from '../../core/model/widgets';
import { SkeletonComponent } from '../../design-system/foundation/skeleton/skeleton.component';

@Component({
  selector: 'story-skeleton',
  imports: [SkeletonComponent],
  template: `
    <p>One value</p>
    <zt-skeleton />
    @for (type of types; track type) {
      <p>{{ type }}</p>
      <zt-skeleton [type]="type" [repeat]="4" [displayHeader]="type === 'BillPlanner'" />
    }
  `,
  styles: `
    p {
      margin: var(--zt-space-6) 0 var(--zt-space-2);
    }
  `,
})
export class SkeletonStory {
  /**
   * Read from the two objects at run time, so a new member appears here by itself, unless the
   * filter names it.
   */
  protected readonly types = [
    ...Object.values(DashboardModules).filter((type) => type !== 'ComingUp' && type !== 'Offers'),
    ...Object.values(ComponentsPlaceholders),
  ];
}
