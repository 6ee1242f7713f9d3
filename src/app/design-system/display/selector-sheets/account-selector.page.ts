/*
 * Lists the accounts that the opener passes in through `MODAL_DATA` and reports the choice by
 * dismissing the modal. A tap runs the item's own handler, moves the mark to that item and closes
 * the sheet with the item in the result. Cancelling closes it with the role alone.
 */
import { Component, inject, signal } from '@angular/core';
import { MODAL_DATA } from '../../../core/overlays/overlay-components';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { ActionSheetButtonRole } from '../../foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../foundation/action-sheet/action-sheet.component';
import {
  type AccountSelectorItem,
  AccountSelectorTileComponent,
} from './account-selector-tile.component';

export interface AccountSelectorData {
  title?: string;
  /**
   * Compared with `===`, so an object would have to be the very same instance to be marked.
   */
  selectedValue?: AccountSelectorItem['value'];
  /**
   * With five items or more the tiles turn compact; four still get the full height.
   */
  items: AccountSelectorItem[];
}

/** A sheet to pick an account from. It closes with the item that was tapped. */
@Component({
  selector: 'page-account-selector',
  imports: [AccountSelectorTileComponent, ActionSheetComponent],
  template: `
    <zt-action-sheet [title]="data.title" (cancelEvent)="cancel()">
      <ul>
        @for (item of data.items; track $index) {
          <li>
            <button
              type="button"
              zt-tap-state
              [attr.aria-pressed]="isSelected(item)"
              (click)="select(item)"
            >
              <zt-account-selector-tile
                [item]="item"
                [selected]="isSelected(item)"
                [isCompact]="data.items.length > 4"
              />
            </button>
          </li>
        }
      </ul>
    </zt-action-sheet>
  `,
  styles: `
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }
    li + li {
      border-top: 1px solid var(--zt-line);
    }
    button {
      width: 100%;
      padding: 0;
      background: none;
      color: inherit;
      font: inherit;
    }
  `,
})
export class AccountSelectorPage {
  static readonly modalName = PageKey.AccountSelectorPage;

  private readonly modalService = inject(ModalService);

  /**
   * The cast skips type checking, so the opener has to pass data of this shape.
   */
  protected readonly data: AccountSelectorData = inject(MODAL_DATA) as never;
  /**
   * A copy of the opening value, so that a tap can move the mark without changing the opener's
   * data. It reads `data` and must stay below it.
   */
  private readonly selectedValue = signal(this.data.selectedValue);

  protected isSelected({ value }: AccountSelectorItem): boolean {
    return value === this.selectedValue();
  }

  /**
   * The handler runs before the sheet is dismissed and gets the same result object as the opener.
   * Its return value is not awaited; if it throws, the mark stays where it was and the sheet is
   * not dismissed.
   */
  protected select(item: AccountSelectorItem): void {
    const result = { buttonClicked: ActionSheetButtonRole.select, item };
    item.handler?.(result);
    this.selectedValue.set(item.value);
    void this.modalService.dismiss(result);
  }

  /**
   * The result has no `item`, so openers have to look at `buttonClicked` first.
   */
  protected cancel(): void {
    void this.modalService.dismiss({ buttonClicked: ActionSheetButtonRole.cancel });
  }
}
