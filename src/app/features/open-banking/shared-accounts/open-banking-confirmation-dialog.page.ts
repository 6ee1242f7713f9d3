/*
 * Asks the customer to confirm or refuse a data sharing change and hands the answer to whoever
 * opened the modal. The first button answers yes at once. The second goes through `refuse`, which
 * may ask a further question before it counts as a no. Both ways end in `answer`, which closes the
 * modal with the result that the opener's `didDismiss` receives.
 */
import { Component, inject, input } from '@angular/core';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { ConfirmationComponent } from '../../../design-system/foundation/modal-frames/confirmation.component';
import type { DataSharingConfirmationDialogData } from './data-sharing-change';
import { OpenBankingConfirmationDialogComponent } from './open-banking-confirmation-dialog.component';

/** Closes with `{ data: true }` or `{ data: false }`; whoever just leaves has given no answer. */
@Component({
  selector: 'zt-open-banking-confirmation-dialog-page',
  imports: [ConfirmationComponent, OpenBankingConfirmationDialogComponent],
  template: `
    @let dialog = dialogData();
    <mb-confirmation
      [heading]="dialog.heading"
      [buttonInfoText]="dialog.buttonInfoText"
      [firstButtonText]="dialog.firstButtonText"
      [secondButtonText]="dialog.secondButtonText"
      [centerContent]="false"
      (firstButtonClick)="answer(true)"
      (secondButtonClick)="refuse()"
    >
      <open-banking-confirmation-dialog [dialogData]="dialog" />
    </mb-confirmation>
  `,
})
export class OpenBankingConfirmationDialogPage {
  static readonly modalName = 'OpenBankingConfirmationDialogPage';

  private readonly modalService = inject(ModalService);
  private readonly dialogService = inject(DialogService);

  readonly dialogData = input.required<DataSharingConfirmationDialogData>();

  /**
   * Wraps the boolean in an object so that the opener can tell a no, `{ data: false }`, from a
   * close without an answer.
   */
  protected answer(data: boolean): void {
    void this.modalService.dismiss({ data });
  }

  protected async refuse(): Promise<void> {
    const question = this.dialogData().additionalConfirmationDialog;
    // Without a further question this stays undefined and no dialog opens.
    const answer =
      question &&
      (await this.dialogService.query({
        type: 'error',
        icon: 'info',
        title: question.heading,
        buttons: [
          { text: question.firstButtonText, secondary: true },
          { text: question.secondButtonText, secondary: true },
        ],
      }));
    // Compares by button text, so the two texts of a question must differ. With no question both
    // sides are undefined, which are equal, and the refusal goes through directly. Another answer,
    // such as the second button's text, leaves this modal open.
    if (answer === question?.firstButtonText) {
      this.answer(false);
    }
  }
}
