/*
 * Renders all payees or accounts at once as rows of buttons and turns each press into an event
 * with the item of that row. It keeps no state of its own: the selection comes in as an id, and
 * neither choosing nor deleting changes the list until the caller passes new inputs.
 */
import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';
import type { Contact } from '../../../data/contacts/contact';
import type { ContactOrAccount } from '../../../data/contacts/contact-helpers';
import { IconComponent } from '../../foundation/icon/icon.component';
import { RippleComponent } from '../../foundation/ripples/ripple.component';
import { ContactTileComponent } from './contact-tile.component';

/**
 * Payees or accounts to choose from. With `manageable` a row also has a button for what can be done with a
 * payee, and shows another one that deletes it when it is pushed aside.
 */
@Component({
  selector: 'zt-contact-list',
  encapsulation: ViewEncapsulation.None,
  imports: [ContactTileComponent, IconComponent, RippleComponent],
  template: `
    <ul class="zt-contact-list">
      @for (item of items(); track idOf(item)) {
        <li class="zt-contact-list__item">
          <div class="zt-contact-list__row">
            <button
              type="button"
              class="zt-contact-list__choice"
              [attr.aria-current]="idOf(item) === selectedId() || null"
              (click)="choose.emit($any(item))"
            >
              <zt-contact-tile [data]="item" [selected]="idOf(item) === selectedId()" />
              <zt-ripple />
            </button>
            @if (manageable()) {
              <button
                type="button"
                class="zt-contact-list__manage"
                zt-automation-id="zt-account-list-manage-button"
                [attr.aria-label]="'Open contact options for ' + nameOf(item)"
                (click)="manage.emit($any(item))"
              >
                <zt-icon isLarge iconName="dots" />
              </button>
            }
          </div>
          @if (manageable()) {
            <button
              type="button"
              class="zt-contact-list__delete"
              [attr.aria-label]="'Delete contact ' + nameOf(item)"
              (click)="delete.emit($any(item))"
            >
              <zt-icon isLarge iconName="trash" />
            </button>
          }
        </li>
      }
    </ul>
  `,
  styleUrl: './contact-list.component.scss',
})
export class ContactListComponent<Item extends ContactOrAccount = ContactOrAccount> {
  readonly items = input.required<readonly Item[]>();
  /**
   * Compared with the id of each row. Null or undefined matches none, because a row's id is a
   * string.
   */
  readonly selectedId = input<string | null>();
  /**
   * Adds two buttons per row, one for managing and one for deleting. Off, neither is in the page,
   * so their events cannot occur.
   */
  readonly manageable = input(false, { transform: booleanAttribute });

  /**
   * Emitted also for the row that is selected already.
   */
  readonly choose = output<Item>();
  readonly manage = output<Item>();
  /**
   * Emitted directly on the press. Nothing is asked here first, so a confirmation is up to the
   * listener.
   */
  readonly delete = output<Item>();

  /**
   * The key for tracking rows and for the selection. A payee without an id goes by name, so a
   * caller that wants it marked has to pass the name as selected id, and such names must not
   * repeat within the list.
   */
  protected idOf(item: Item): string {
    return 'paymentMethods' in item ? (item.contactId ?? item.name) : item.id;
  }

  protected nameOf(item: Item): string {
    // Used for the labels of the manage and delete buttons, which speak of contacts; the cast
    // itself checks nothing.
    return (item as Contact).name;
  }
}
