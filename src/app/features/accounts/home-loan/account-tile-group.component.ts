/*
 * Stacks account tiles into one card: the host carries background, radius and shadow, the tiles
 * inside drop theirs and get a hairline from the second one on.
 */
import { Component, input } from '@angular/core';
import type { Account } from '../../../data/accounts/account';
import { AccountTileComponent } from './account-tile.component';

/** Accounts in one tile. What stands between its tags follows them. */
@Component({
  selector: 'zt-account-tile-group',
  imports: [AccountTileComponent],
  template: `
    @for (account of accounts(); track account.id) {
      <zt-account-tile withAccountType [account]="account" [withBadge]="withBadge()(account)" />
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
      overflow: hidden;
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }
    zt-account-tile {
      border-radius: 0;
      background: none;
      box-shadow: none;
    }
    zt-account-tile + zt-account-tile {
      background: linear-gradient(var(--zt-line), var(--zt-line)) 16px 0 / 100% 1px no-repeat;
    }
  `,
})
export class AccountTileGroupComponent {
  readonly accounts = input.required<readonly Account[]>();
  /**
   * Called with an account while the template renders, so signals it reads are tracked there. Left
   * out, it answers false and no tile has a badge.
   */
  readonly withBadge = input<(account: Account) => boolean>(() => false);
}
