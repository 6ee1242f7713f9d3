/*
 * Runs two paginations over the same items and the same page signal, so a page change in either
 * one moves both. They differ in page size, button size and links.
 */
import { Component, signal } from '@angular/core';
import { PaginationComponent } from '../../design-system/foundation/pagination/pagination.component';

@Component({
  selector: 'story-pagination',
  imports: [PaginationComponent],
  template: `
    <zt-pagination
      responsive
      [items]="items"
      [itemsPerPage]="4"
      [currentPage]="page()"
      (pageChange)="page.set($event)"
    >
      <ng-template #itemTemplate let-item>{{ item }}</ng-template>
    </zt-pagination>
    <zt-pagination
      buttonSize="small"
      screenReaderPaginationLabel="Pages with numbers"
      [maxSize]="5"
      [directionLinks]="false"
      [items]="items"
      [itemsPerPage]="2"
      [currentPage]="page()"
      (pageChange)="page.set($event)"
    >
      <ng-template #itemTemplate let-item>{{ item }}</ng-template>
    </zt-pagination>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-8);
    }
  `,
})
export class PaginationStory {
  /**
   * 25 items give 7 pages of 4 and 13 pages of 2, each with a single item on the last page.
   */
  protected readonly items = Array.from({ length: 25 }, (_, i) => `Statement ${i + 1}`);
  protected readonly page = signal(3);
}
