/*
 * Opens sheets through the shared modal service, either as a draggable sheet or as a card, and
 * passes closing and the animation setting on to the same service. The page component is imported
 * only when a sheet is opened.
 */
import { DOCUMENT, inject, Service } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import { SecondTapService } from '../../../core/overlays/second-tap.service';
import { ActionSheetData, ActionSheetResult, ActionSheetShowOptions } from './action-sheet-data';
import { sheetRequest } from './action-sheet.service';

/** As `ActionSheetService`, for sheets that can be dragged away or stand as a card before the page. */
@Service()
export class ActionSheetV2Service {
  private readonly modalService = inject(ModalService);
  private readonly secondTap = inject(SecondTapService);
  private readonly document = inject(DOCUMENT);

  async create(
    data: ActionSheetData = {},
    { card, ...showOptions }: ActionSheetShowOptions = {},
    dismissCurrent = true,
  ): Promise<HTMLIonModalElement> {
    // Runs before the first await, so it takes effect within the caller's own turn.
    this.secondTap.expectChange();
    await Promise.resolve(); // as in the first version
    // Not awaited: opening goes on while the current modal is closing.
    if (dismissCurrent) {
      void this.modalService.dismiss();
    }
    // Breakpoint 0 lets a drag close the sheet, and 1 opens it at full height. A card gets the
    // router outlet as the element it stands before.
    const presentation = card
      ? { presentingElement: this.document.querySelector('ion-router-outlet') ?? undefined }
      : { breakpoints: [0, 1], initialBreakpoint: 1, handleBehavior: 'none' as const };
    return this.modalService.show(
      sheetRequest((await import('./action-sheet.page')).ActionSheetV2Page, data, showOptions, {
        cssClass: 'zt-action-sheet-v2-modal',
        ...presentation,
      }),
    );
  }

  async dismiss(result: ActionSheetResult = {}): Promise<void> {
    await this.modalService.dismiss(result);
  }

  setCurrentModalIsAnimated(animated: boolean): Promise<void> {
    return this.modalService.setCurrentModalIsAnimated(animated);
  }
}
