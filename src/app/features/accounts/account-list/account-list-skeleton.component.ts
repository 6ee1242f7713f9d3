import { Component } from '@angular/core';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';

/** Stands for the accounts until the first ones are known. */
@Component({
  selector: 'mb-account-list-skeleton',
  imports: [SkeletonComponent],
  template: `
    <p class="sr-only" role="status">Loading your accounts</p>
    <zt-skeleton type="PrimaryAccount" />
    <zt-skeleton type="TransactionItem" displayHeader [headerLength]="8" [repeat]="3" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-5);
      margin-top: 4px;
    }
  `,
})
export class AccountListSkeletonComponent {}
