/*
 * Shows a sheet of options on a private copy of the data that the opener provides through
 * MODAL_DATA. The option list edits that copy through a two-way binding, and the subtitles and the
 * state of the submit button are derived from it. Applying carries the choice into the opener's
 * object and then dismisses the modal with the role of the button. The V2 page wraps the first and
 * sets isV2, under which cancelling does not dismiss from here.
 */
import { booleanAttribute, Component, computed, inject, input, signal } from '@angular/core';
import { keyboardScrollHelpers } from '../../../core/helpers/keyboard-scroll-helpers';
import { MODAL_DATA } from '../../../core/overlays/overlay-components';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import {
  ActionSheetButtonRole,
  ActionSheetData,
  ActionSheetOptionsConfig,
} from './action-sheet-data';
import { ActionSheetOptionsComponent } from './action-sheet-options.component';
import { ActionSheetComponent } from './action-sheet.component';

/** The sheet with a list of options. It works on a copy: only the main button writes the choice back. */
@Component({
  selector: 'page-action-sheet',
  imports: [ActionSheetComponent, ActionSheetOptionsComponent],
  template: `
    <zt-action-sheet
      [isV2]="isV2()"
      [title]="data.title"
      [subTitles]="subTitles()"
      [hideTitle]="data.hideTitle"
      [enableClear]="data.enableClear"
      [submitTitle]="data.submitTitle"
      [disableSubmitButton]="nothingChosen()"
      [todo]="data.todo"
      [headerTodo]="data.headerTodo"
      [preContent]="data.preContent"
      (apply)="apply()"
      (cancelEvent)="cancel()"
      (clear)="clear()"
    >
      <zt-action-sheet-options [(config)]="options" />
    </zt-action-sheet>
  `,
})
export class ActionSheetPage {
  static readonly modalName = PageKey.ActionSheetPage;

  private readonly modalService = inject(ModalService);
  readonly isV2 = input(false, { transform: booleanAttribute });

  protected readonly data: ActionSheetData = inject(MODAL_DATA);

  protected readonly options = signal(copyOptions(this.data));
  /**
   * Computed from the copy, so a count in the subtitle follows the ticks before anything is saved.
   * Without a getter, or when it returns nothing, the fixed subtitles stand.
   */
  protected readonly subTitles = computed(
    () => this.data.getDynamicSubtitles?.(this.options()) ?? this.data.subTitles,
  );
  protected readonly nothingChosen = computed(() => {
    const { allowEmptySubmit, items, multiSelect, singleSelect, selectedValue } = this.options();
    // Selecting lists keep the choice in the checked flags of their items, plain lists in
    // selectedValue. Without items, some gives undefined, which counts as nothing chosen.
    const chosen =
      multiSelect || singleSelect ? items?.some(({ checked }) => checked) : selectedValue;
    return !allowEmptySubmit && !chosen;
  });

  protected apply(): void {
    const { items, multiSelect, singleSelect, selectedValue } = this.options();
    if (multiSelect || singleSelect) {
      // Matched by position and written into the opener's own item objects, so references to them
      // stay valid. This needs the copy to keep the order and number of the items.
      this.data.items?.forEach((item, index) => (item.checked = items![index].checked));
    } else {
      this.data.selectedValue = selectedValue;
    }
    this.close(ActionSheetButtonRole.apply);
  }

  protected clear(): void {
    this.options.update((options) => ({
      ...options,
      ...(options.multiSelect
        ? { items: options.items?.map((item) => ({ ...item, checked: false })) }
        : { selectedValue: null }),
    }));
    if (!this.data.submitTitle) {
      this.apply();
    }
  }

  protected cancel(): void {
    if (!this.isV2()) {
      this.close(ActionSheetButtonRole.cancel);
    }
  }

  private close(buttonClicked: ActionSheetButtonRole): void {
    // Only an explicit false keeps the sheet open; left undefined, it closes. The choice has been
    // written back by then in either case.
    if (this.data.dismissBackdrop !== false) {
      keyboardScrollHelpers.removeCssAttributeToEnableScroll();
      void this.modalService.dismiss({ buttonClicked });
    }
  }
}

/** The same in the frame that can be dragged away. */
@Component({
  selector: 'page-action-sheet-v2',
  imports: [ActionSheetPage],
  template: '<page-action-sheet isV2 />',
  styles: `
    page-action-sheet {
      display: contents;
    }
  `,
})
export class ActionSheetV2Page {
  static readonly modalName = PageKey.ActionSheetPage;
}

/**
 * Each item is spread into a new object, so a tick in the copy cannot reach the opener's item;
 * nested values and handlers are still shared. A missing list stays undefined.
 */
function copyOptions(data: ActionSheetData): ActionSheetOptionsConfig {
  const { actionSheetId, allowEmptySubmit, hashId, items } = data;
  const { multiSelect, selectedValue, singleSelect } = data;
  return {
    actionSheetId,
    allowEmptySubmit,
    hashId,
    items: items?.map((item) => ({ ...item })),
    multiSelect,
    selectedValue,
    singleSelect,
  };
}
