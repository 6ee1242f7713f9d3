/*
 * Asks a question about an address in a sheet and runs the callback that belongs to the chosen
 * answer. Texts and callbacks come in as required inputs, so what an answer leads to is up to the
 * opener. Both buttons hand their callback to one method, which lets the first answer through,
 * waits for it and then closes the sheet. Cancelling closes it without running either.
 */
import { Component, inject, input } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import type { ToDoTileItem } from '../../../design-system/display/to-do-tile/to-do-tile.component';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';

/** Asks whether a new card goes to the right place. `MailingAddressSheetService` opens it. */
@Component({
  selector: 'page-mailing-address-confirmation',
  imports: [ActionSheetComponent, ButtonComponent],
  template: `
    <zt-action-sheet
      [title]="title()"
      [subTitles]="[subTitle()]"
      [headerTodo]="headerTodo()"
      (cancelEvent)="close()"
    >
      <div class="answers">
        <zt-button isSecondary (buttonClick)="answer(confirmAddressFn())">
          {{ confirmAddressButtonText() }}
        </zt-button>
        <zt-button isSecondary (buttonClick)="answer(updateAddressFn())">
          {{ updateAddressButtonText() }}
        </zt-button>
      </div>
    </zt-action-sheet>
  `,
  styles: `
    .answers {
      display: grid;
      gap: var(--zt-space-3);
      padding-top: var(--zt-space-5);
    }
  `,
})
export class MailingAddressConfirmationPage {
  static readonly modalName = 'MailingAddressConfirmationPage';

  private readonly modalService = inject(ModalService);

  readonly title = input.required<string>();
  readonly subTitle = input.required<string>();
  /** The address. */
  readonly headerTodo = input.required<ToDoTileItem>();
  readonly confirmAddressButtonText = input.required<string>();
  readonly updateAddressButtonText = input.required<string>();
  /**
   * The input holds a function: `confirmAddressFn()` reads the input and gives that function back
   * without running it, which is why the template can pass the result to `answer`.
   */
  readonly confirmAddressFn = input.required<() => unknown>();
  readonly updateAddressFn = input.required<() => unknown>();

  private answered = false;

  /** The sheet goes when what follows stands behind it. */
  protected async answer(carryOut: () => unknown): Promise<void> {
    if (!this.answered) {
      // Set before the wait, so a second tap, or a tap on the other button while the callback
      // runs, does nothing.
      this.answered = true;
      await carryOut();
      this.close();
    }
  }

  protected close(): void {
    void this.modalService.dismiss();
  }
}
