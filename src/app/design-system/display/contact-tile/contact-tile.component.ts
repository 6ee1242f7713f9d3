/*
 * Shows a payee or account as a picture with initials, a name and a line of details. The kind of
 * the data is computed first, and the name, initials and details follow from it. The kind also
 * shapes the picture: the customer's own accounts have no initial, external accounts are square.
 * With a direction but no data the tile becomes a prompt to select, and with neither it stays
 * empty.
 */
import { booleanAttribute, Component, computed, input, ViewEncapsulation } from '@angular/core';
import type { Account } from '../../../data/accounts/account';
import { contactHelpers, type ContactOrAccount } from '../../../data/contacts/contact-helpers';
import { ContactType } from '../../../data/payments/payments';
import { IconComponent } from '../../foundation/icon/icon.component';
import { ProfileInitialsComponent } from '../profile-initials/profile-initials.component';
import { ContactDetailsComponent } from './contact-details.component';

/** A payee, or one of the customer's accounts, in a list to choose from. */
@Component({
  selector: 'zt-contact-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [ContactDetailsComponent, IconComponent, ProfileInitialsComponent],
  template: `
    @if (data(); as data) {
      <zt-profile-initials
        aria-hidden="true"
        [label]="tile().initials"
        [monochrome]="monochrome()"
        [hasInitial]="type() !== ContactType.internalAccount"
        [isSquare]="type() === ContactType.externalAccount"
        [isJoint]="account().isJointAccount"
        [accountType]="type()"
        [internalType]="account().type"
      />
      <span class="zt-contact-tile__texts">
        <span class="zt-contact-tile__name">
          @if (direction()) {
            <span class="zt-contact-tile__direction">{{ direction() }}</span>
          }
          {{ tile().name }}
          @if (selected()) {
            <zt-icon iconName="check" />
          }
        </span>
        @if (tile().details) {
          <zt-contact-details
            class="zt-contact-tile__details"
            [data]="data"
            [hasBillerCode]="!direction()"
          />
        }
      </span>
    } @else if (direction()) {
      <span class="zt-contact-tile__texts zt-contact-tile__name">
        <span class="zt-contact-tile__direction">{{ direction() }}</span>
        Select
      </span>
    }
  `,
  styles: `
    zt-contact-tile {
      display: flex;
      gap: var(--zt-space-3);
      align-items: center;
      min-width: 0;
      text-align: start;
    }
    .zt-contact-tile__texts {
      flex: 1;
      min-width: 0;
    }
    .zt-contact-tile__name,
    .zt-contact-tile__details {
      display: block;
      overflow-wrap: anywhere;
    }
    .zt-contact-tile__name {
      font-weight: 500;
      &:not(:has(.zt-contact-tile__direction)) {
        padding-inline-end: 24px; /* room for the tick: a choice moves nothing */
      }
      zt-icon {
        margin-inline-end: -24px;
        font-size: 1.25rem;
        line-height: 1;
      }
    }
    .zt-contact-tile__direction {
      color: var(--zt-text-secondary);
      font-weight: 400;
    }
    .zt-contact-tile__details {
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
      font-variant-numeric: tabular-nums;
    }
    .zt-contact-tile--selected .zt-contact-tile__name {
      color: var(--zt-link);
    }
  `,
  host: { '[class.zt-contact-tile--selected]': 'selected()' },
})
export class ContactTileComponent {
  /**
   * Also passed on to the details line, which determines the kind for itself; the line is left out
   * when the helpers give no details.
   */
  readonly data = input<ContactOrAccount | null>();
  /**
   * Adds the tick after the name and a class on the host that colours it. The room for the tick is
   * reserved beforehand in tiles without a direction.
   */
  readonly selected = input(false, { transform: booleanAttribute });
  /** "From" or "To", before the name: the row then stands for that side, also while it is empty. */
  readonly direction = input<string>();
  /**
   * On unless bound to false, unlike the selection flag.
   */
  readonly monochrome = input(true, { transform: booleanAttribute });

  /**
   * The template compares kinds with it and can see only members of the class.
   */
  protected readonly ContactType = ContactType;
  /**
   * Kept apart from the tile below because the template needs the kind as well, for the picture.
   */
  protected readonly type = computed(() => contactHelpers.getContactTileType(this.data()));
  protected readonly tile = computed(() =>
    contactHelpers.getContactTileDetails(this.type(), this.data()),
  );
  /**
   * A view of the data for reading the joint flag and the account's type, not a check that it is
   * an account. Partial makes both optional, since a payee need not have them. The value can be
   * null here, so it may be read only inside the template's branch with data.
   */
  protected readonly account = computed(() => this.data() as Partial<Account>);
}
