import { Component } from '@angular/core';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';

/** Stands for a card and its options until the first ones are known. */
@Component({
  selector: 'mb-cards-skeleton',
  imports: [SkeletonComponent],
  template: `
    <p class="sr-only" role="status">Loading your cards</p>
    <div class="card" aria-hidden="true"></div>
    <zt-skeleton type="TransactionItem" [repeat]="5" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-10);
      margin-top: 4px;
    }

    .card {
      width: calc(100% - 16px);
      aspect-ratio: 1 / 0.63;
      margin: 0 auto;
      border-radius: 12px;
      background: var(--zt-foreground-sunken);
    }
  `,
})
export class CardsSkeletonComponent {}
