/*
 * Shows one tile for each account of an authorisation, with a badge that tells whether its data is
 * still shared. The three account lists of the input are merged into one list of accounts paired
 * with badges, which the template walks in order.
 */
import { Component, computed, input } from '@angular/core';
import type { OpenBankingAuthorisation } from '../../../data/open-banking/open-banking';
import { InfoTileWithBadgeComponent } from '../../../design-system/display/info-tile/info-tile-with-badge.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BsbNumberPipe } from '../../../design-system/display/pipes/bsb-number.pipe';
import { BadgePropertiesDisabled, BadgePropertiesEnabled } from '../data-sharing-badges';

/** The accounts of an agreement: those whose data is shared, then those whose data no longer is. */
@Component({
  selector: 'mb-shared-data-accounts',
  imports: [AccountNumberPipe, BsbNumberPipe, InfoTileWithBadgeComponent],
  template: `
    @for (entry of accounts(); track entry.account.accountId) {
      <zt-info-tile-with-badge
        [header]="entry.account.label"
        [subtext]="'BSB ' + (entry.account.bsb | bsbNumber)"
        [subtext2]="'Acc ' + (entry.account.accountNumber | accountNumber)"
        [badgeProperties]="entry.badge"
      />
    }
  `,
  styles: `
    :host {
      --zt-shadow-tile: none;
      display: block;
    }

    zt-info-tile-with-badge {
      margin-inline: calc(-1 * var(--zt-space-4));
    }

    zt-info-tile-with-badge + zt-info-tile-with-badge {
      margin-top: calc(-1 * var(--zt-space-2));
    }
  `,
})
export class SharedDataAccountsComponent {
  readonly authorisation = input.required<OpenBankingAuthorisation>();

  /**
   * Revoked and invalid accounts get the same badge, so the customer sees no difference between
   * them. Two valid, one revoked and one invalid account give four tiles: two enabled, then two
   * disabled. The template tracks tiles by accountId, so an id should occur in just one of the
   * lists. The spreads build new arrays and leave those of the input untouched.
   */
  protected readonly accounts = computed(() => {
    const { validAccounts, revokedAccounts, invalidAccounts } = this.authorisation();
    return [
      ...validAccounts.map((account) => ({ account, badge: BadgePropertiesEnabled })),
      ...[...revokedAccounts, ...invalidAccounts].map((account) => ({
        account,
        badge: BadgePropertiesDisabled,
      })),
    ];
  });
}
