/*
 * Shows a one-time code in a dialog, with a link for customers who did not expect it. The code
 * comes in as an input and is split for display; the link closes the dialog and opens a page in a
 * modal instead. Dialog and modal belong to separate services, so reportCode has to put the two
 * steps in order itself.
 */
import { Component, computed, inject, input } from '@angular/core';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { DialogComponent } from '../../../design-system/foundation/dialog/dialog.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';

/** The code that a customer reads out to the bank on the phone. */
@Component({
  selector: 'zt-dialog-one-time-passcode',
  imports: [DialogComponent, LinkComponent, ReadDigitsDirective],
  template: `
    <zt-dialog
      title="Use this code to verify your identity:"
      iconName="call-centre"
      iconWithoutOutline
      [buttons]="buttons"
    >
      @if (code()) {
        <p
          class="code amount"
          zt-automation-id="dialog-one-time-passcode-code"
          [zt-read-digits]="code()"
        ></p>
      }
      <zt-link
        zt-automation-id="dialog-one-time-passcode-link"
        [hasIcon]="false"
        (linkClick)="reportCode($event)"
      >
        Not expecting this?
      </zt-link>
    </zt-dialog>
  `,
  styles: `
    .code {
      margin-bottom: var(--zt-space-3);
      font: var(--zt-font-amount);
      letter-spacing: 0.04em;
    }
  `,
})
export class OneTimePasscodeDialogComponent {
  private readonly dialogService = inject(DialogService);
  private readonly modalService = inject(ModalService);

  protected readonly buttons = [{ role: 'cancel', text: "I'm done" }];
  readonly oneTimePasscode = input<string>('');
  /**
   * Follows the input, so a code that arrives after the dialog has opened still shows. The
   * template leaves the paragraph out while this is falsy.
   */
  protected readonly code = computed(() =>
    stringHelpers.splitStringInMiddle(this.oneTimePasscode()),
  );

  /** Somebody may be talking the customer out of it. */
  protected async reportCode(event: MouseEvent): Promise<void> {
    // Awaited first, so that the modal does not open while the dialog is still closing. The rest
    // needs only the injected services and not the dialog's view. The page is imported here
    // because few visits to the dialog need its code.
    await this.dialogService.dismiss();
    const { UnexpectedOneTimePasscodePage } = await import('./unexpected-one-time-passcode.page');
    await this.modalService.show({ modalComponent: UnexpectedOneTimePasscodePage, event });
  }
}
