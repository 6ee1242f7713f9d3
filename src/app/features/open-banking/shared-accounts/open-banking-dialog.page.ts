/*
 * Shows the result of a data sharing change in a modal with a single OK button. The icon and the
 * texts come from the `dialogData` that the opener passes in, and the inner component turns it
 * into heading and paragraphs. OK closes the modal.
 */
import { Component, inject, input } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import { ConfirmationComponent } from '../../../design-system/foundation/modal-frames/confirmation.component';
import type { DataSharingInfoDialogData } from './data-sharing-change';
import { OpenBankingInfoDialogComponent } from './open-banking-info-dialog.component';

/** Says what a change has led to. */
@Component({
  selector: 'open-banking-dialog',
  imports: [ConfirmationComponent, OpenBankingInfoDialogComponent],
  template: `
    <mb-confirmation
      showIcon
      firstButtonText="OK"
      [firstButtonIsSecondary]="false"
      [showCancelButton]="false"
      [iconName]="dialogData().iconName"
      [iconClass]="dialogData().iconClass"
      (firstButtonClick)="close()"
    >
      <zt-open-banking-info-dialog [dialogData]="dialogData()" />
    </mb-confirmation>
  `,
})
export class OpenBankingDialogPage {
  static readonly modalName = 'OpenBankingDialogPage';

  private readonly modalService = inject(ModalService);

  readonly dialogData = input.required<DataSharingInfoDialogData>();

  protected close(): void {
    // The value carries no choice, as there is just one button. `OpenBankingJointDataPage` opens
    // this modal without a `didDismiss`.
    void this.modalService.dismiss(true);
  }
}
