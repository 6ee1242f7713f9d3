import { inject, Service } from '@angular/core';
import { ModalPage, ModalRequest, ModalService } from '../../../core/overlays/modal.service';
import { SecondTapService } from '../../../core/overlays/second-tap.service';
import { ActionSheetData, ActionSheetResult, ActionSheetShowOptions } from './action-sheet-data';

/** Opens sheets from below: lists of options, or pages of their own. */
@Service()
export class ActionSheetService {
  private readonly modalService = inject(ModalService);
  private readonly secondTap = inject(SecondTapService);

  /** With `dismissCurrent` the modal on top closes first, whatever it is. */
  async create(
    data: ActionSheetData = {},
    showOptions: ActionSheetShowOptions = {},
    dismissCurrent = true,
  ): Promise<HTMLIonModalElement> {
    this.secondTap.expectChange();
    // A pick's handler may open the next sheet: the first one closes with its pick before this goes on.
    await Promise.resolve();
    if (dismissCurrent) {
      await this.modalService.dismiss();
    }
    return this.modalService.show(
      sheetRequest((await import('./action-sheet.page')).ActionSheetPage, data, showOptions, {
        cssClass: 'zt-action-sheet-modal',
      }),
    );
  }

  dismiss(result: ActionSheetResult = {}): void {
    void this.modalService.dismiss(result);
  }

  /** Whether the sheet on top moves when it closes; off between the sheets of a chain. */
  setCurrentModalIsAnimated(animated: boolean): Promise<void> {
    return this.modalService.setCurrentModalIsAnimated(animated);
  }
}

export function sheetRequest(
  listPage: ModalPage,
  data: ActionSheetData,
  { options, ...request }: ActionSheetShowOptions,
  presentation: ModalRequest['options'],
): ModalRequest<ActionSheetResult> {
  return {
    modalComponent: data.page ?? listPage,
    data,
    ...request,
    options: {
      backdropDismiss: true,
      showBackdrop: true,
      htmlAttributes: { 'aria-label': data.title },
      ...presentation,
      ...options,
    },
  };
}
