import {
  afterRenderEffect,
  Component,
  computed,
  contentChild,
  ElementRef,
  inject,
  input,
  linkedSignal,
  TemplateRef,
  viewChild,
} from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { ModalPagesService } from '../../../core/overlays/modal-pages';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { AccountListProvider, type ContactListItem, type ListItem } from './account-list-providers';

/** What can be done with a payee: behind the row, and in the sheet of its "more" button. */
export interface ItemOption {
  icon: string;
  label: string;
  onAction: (item: ContactListItem) => void;
  type: 'primary' | 'danger';
}

/** Rows that the first sight needs, and those that follow with each approach to the end of the list. */
const firstRows = 12;
const moreRows = 30;

/**
 * The items of the nearest provider, a row each in the look of the template `listItem`. With options a row
 * can be pushed aside to reach them.
 */
@Component({
  selector: 'zt-account-list',
  imports: [AlertTileComponent, IconComponent, NgTemplateOutlet, SkeletonComponent],
  templateUrl: './account-list.component.html',
  styleUrl: './account-list.component.scss',
})
export class AccountListComponent {
  private readonly provider = inject(AccountListProvider);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly modalPages = inject(ModalPagesService);

  readonly itemOptions = input<readonly ItemOption[]>([]);
  protected readonly listItem = contentChild.required<TemplateRef<unknown>>('listItem');
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');

  protected readonly loading = this.provider.loading;
  protected readonly error = this.provider.error;
  private readonly shown = linkedSignal({ source: this.provider.list, computation: () => firstRows });
  protected readonly rows = computed(() => this.provider.list().slice(0, this.shown()));
  protected readonly hasMore = computed(() => this.provider.list().length > this.shown());

  constructor() {
    afterRenderEffect((onCleanup) => {
      const end = this.end()?.nativeElement;
      if (end) {
        const observer = new IntersectionObserver(
          ([entry]) => entry.isIntersecting && this.shown.update((count) => count + moreRows),
          { rootMargin: '800px' },
        );
        observer.observe(end);
        onCleanup(() => observer.disconnect());
      }
      // A new batch moves the end: it may still be in sight.
      this.shown();
    });
  }

  protected reload(): void {
    this.provider.reload();
  }

  protected idOf = (item: ListItem): unknown =>
    (item as ContactListItem).contactId ?? (item as { id?: string }).id;

  protected nameOf = (item: ListItem): string => (item as ContactListItem).name;

  protected runOption(option: ItemOption, item: ListItem, row: HTMLElement): void {
    row.scrollTo({ left: 0 });
    option.onAction(item as ContactListItem);
  }

  /** Over a sheet that is open it opens on top. */
  protected async manageContact(item: ListItem): Promise<void> {
    const contact = item as ContactListItem;
    await this.actionSheetService.create(
      {
        page: await this.modalPages.load('ActionSheetManageContactPage'),
        actionSheetId: 'manage-contact',
        hashId: 'manage-contact',
        title: 'Manage Contact',
        contact,
        selectedValue: '',
        items: this.itemOptions().map(({ icon, label, onAction }) => ({
          text: label,
          value: label,
          iconName: icon,
          handler: () => onAction(contact),
        })),
      },
      {},
      false,
    );
  }
}
