/*
 * Renders a list of payees or accounts in growing batches and reports the one chosen. An invisible
 * element after the last row is watched; when it comes near the viewport the count of shown rows
 * grows, which renders more rows and moves the element down, until all items are out. With options
 * given, each row also gets buttons behind it and a "more" button, and both ways end in the same
 * action of the option.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import type { Contact } from '../../../data/contacts/contact';
import type { ContactOrAccount } from '../../../data/contacts/contact-helpers';
import { ActionSheetService } from '../../foundation/action-sheet/action-sheet.service';
import { IconComponent } from '../../foundation/icon/icon.component';
import { ContactTileComponent } from './contact-tile.component';

/** What can be done with a payee: behind the row, and in the sheet of its "more" button. */
export interface ItemOption {
  icon: string;
  /**
   * Must be unique within the options: the rows track their buttons by it, and the sheet uses it
   * as text and as value.
   */
  label: string;
  onAction: (contact: Contact) => void;
  /**
   * Styles the button behind the row. It is not handed on to the sheet.
   */
  type: 'primary' | 'danger';
}

/** Rows that the first sight needs, and those that follow with each approach to the end of the list. */
const firstRows = 12;
/**
 * With 50 items the count goes 12, 42, 72. At 72 nothing is left over, so the end element
 * disappears and the watching stops.
 */
const moreRows = 30;

/** Payees or accounts to choose from. With options a row can be pushed aside to reach them. */
@Component({
  selector: 'zt-account-list',
  encapsulation: ViewEncapsulation.None,
  imports: [ContactTileComponent, IconComponent],
  template: `
    <ul class="zt-account-list">
      @for (item of rows(); track idOf(item)) {
        @let selected = !!selectedId() && idOf(item) === selectedId();
        <li
          #row
          class="zt-account-list__item"
          [class.zt-account-list__item--pushable]="itemOptions().length"
        >
          <div class="zt-account-list__row">
            <button
              type="button"
              class="zt-account-list__choice"
              [attr.aria-current]="selected || null"
              (click)="choose.emit(item)"
            >
              <zt-contact-tile [data]="item" [selected]="selected" />
            </button>
            @if (itemOptions().length) {
              <button
                type="button"
                class="zt-account-list__more"
                zt-automation-id="zt-account-list-manage-button"
                [attr.aria-label]="'Open contact options for ' + nameOf(item)"
                (click)="manageContact(item)"
              >
                <zt-icon iconName="dots" />
              </button>
            }
          </div>
          @for (option of itemOptions(); track option.label) {
            <!-- The "more" button leads there too, without a finger. -->
            <button
              type="button"
              tabindex="-1"
              class="zt-account-list__option zt-account-list__option--{{ option.type }}"
              [attr.aria-label]="option.label + ' ' + nameOf(item)"
              (click)="runOption(option, item, row)"
            >
              <zt-icon isLarge [iconName]="option.icon" />
            </button>
          }
        </li>
      }
    </ul>
    @if (hasMore()) {
      <div #end></div>
    }
  `,
  styleUrl: './account-list.component.scss',
})
export class AccountListComponent<Item extends ContactOrAccount = ContactOrAccount> {
  private readonly actionSheetService = inject(ActionSheetService);

  /**
   * A new array starts again at the first batch, even if it holds the same items.
   */
  readonly items = input.required<readonly Item[]>();
  readonly selectedId = input<string | null>();
  /** For lists of payees only. */
  readonly itemOptions = input<readonly ItemOption[]>([]);

  readonly choose = output<Item>();

  /**
   * Undefined once all rows are shown, as the template then drops the element.
   */
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');
  /**
   * Linked to the items for its reset, yet writable, so that the observer can raise it.
   */
  private readonly shown = linkedSignal({ source: this.items, computation: () => firstRows });
  protected readonly rows = computed(() => this.items().slice(0, this.shown()));
  protected readonly hasMore = computed(() => this.items().length > this.shown());

  constructor() {
    // Runs after rendering because the end element has to be in the page before it can be
    // observed. It runs again when that element or the count changes, and the cleanup disconnects
    // the old observer first. A new observer reports its state at once, whereas the old one would
    // stay silent as long as the end did not leave the margin and come back.
    afterRenderEffect((onCleanup) => {
      const end = this.end()?.nativeElement;
      if (end) {
        const observer = new IntersectionObserver(
          ([entry]) => entry.isIntersecting && this.shown.update((count) => count + moreRows),
          { rootMargin: '800px' },
        );
        // The margin of 800px makes the end count as in sight early, so rows are added before the
        // user gets there.
        observer.observe(end);
        onCleanup(() => observer.disconnect());
      }
      // A new batch moves the end: it may still be in sight.
      this.shown();
    });
  }

  /**
   * Only payees have payment methods, which is how the two kinds are told apart. A payee's id can
   * be undefined; the template therefore checks that there is a selected id at all, or undefined
   * would match undefined.
   */
  protected idOf(item: Item): string | undefined {
    return 'paymentMethods' in item ? item.contactId : item.id;
  }

  protected nameOf(item: Item): string {
    // The cast rests on the options being for payees only: just their labels ask for the name.
    return (item as Contact).name;
  }

  protected runOption(option: ItemOption, item: Item, row: HTMLElement): void {
    // The row is the list item itself. It is scrolled back to its start before the action, so it
    // does not stay pushed aside.
    row.scrollTo({ left: 0 });
    option.onAction(item as Contact);
  }

  /** Over a sheet that is open it opens on top. */
  protected async manageContact(item: Item): Promise<void> {
    const contact = item as Contact;
    // Loaded on demand, so the page's code is fetched with the first use and not with the list.
    const { ActionSheetPayeeDetailPage } = await import('./manage-contact.page');
    await this.actionSheetService.create(
      {
        page: ActionSheetPayeeDetailPage,
        actionSheetId: 'manage-contact',
        hashId: 'manage-contact',
        title: 'Manage contact',
        contact,
        items: this.itemOptions().map(({ icon, label, onAction }) => ({
          text: label,
          value: label,
          iconName: icon,
          // Closes over the payee of this row, as the option's action needs it as argument.
          handler: () => onAction(contact),
        })),
      },
      {},
      false,
    );
  }
}
