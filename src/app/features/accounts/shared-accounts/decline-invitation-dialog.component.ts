/*
 * Asks whether an invitation should really be declined, and lets the customer block the inviter in
 * the same step. The checkbox and the buttons meet in one form control, which is read when the
 * customer confirms.
 */
import { Component, inject, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { DialogService } from '../../../core/overlays/dialog.service';
import { CheckboxComponent } from '../../../design-system/display/checkbox/checkbox.component';
import { DialogComponent } from '../../../design-system/foundation/dialog/dialog.component';

/** Closes with `{ blockInviter }`, or with nothing if the customer thinks again. */
@Component({
  selector: 'zt-dialog-decline-shared-account-invitation',
  imports: [CheckboxComponent, DialogComponent],
  template: `
    <zt-dialog
      iconName="alert"
      iconClass="zt-dialog__icon--error"
      iconWithoutOutline
      message="Are you sure you want to decline this&nbsp;invitation?"
      [buttons]="buttons"
    >
      <zt-checkbox id="blockInviter" [required]="false" [control]="blockInviter">
        Block future invitations from {{ inviterName() }} (we won't notify them)
      </zt-checkbox>
    </zt-dialog>
  `,
  styles: `
    zt-checkbox {
      display: block;
      margin-top: var(--zt-space-4);
      text-align: start;
    }
  `,
})
export class DeclineSharedAccountInvitationDialogComponent {
  private readonly dialogService = inject(DialogService);

  /**
   * The default keeps the checkbox's sentence readable when no name is passed.
   */
  readonly inviterName = input('this person');

  /**
   * Starts unticked, so blocking takes a deliberate act. `nonNullable` keeps the value a boolean,
   * even after a reset.
   */
  protected readonly blockInviter = new FormControl(false, { nonNullable: true });
  /**
   * Cancel has no handler and so passes no `blockInviter`; callers can tell the two ways out by
   * that.
   */
  protected readonly buttons = [
    { text: 'Cancel', role: 'cancel', secondary: true },
    {
      text: 'Yes, Decline',
      role: 'decline',
      // Reads the checkbox at the press, not when the dialog opens: ticked gives `{ blockInviter:
      // true }`, untouched gives `{ blockInviter: false }`.
      handler: () => this.dialogService.dismiss({ blockInviter: this.blockInviter.value }),
    },
  ];
}
