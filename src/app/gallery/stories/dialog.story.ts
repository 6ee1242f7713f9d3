/*
 * Offers a row of buttons, each of which opens a dialog from a plain data object, and one dialog
 * card placed straight in the template. The button hands its object to the service unchanged, so a
 * new example needs an entry in the list and no new code.
 */
import { Component, inject } from '@angular/core';
import { DialogData } from '../../core/overlays/dialog-data';
import { DialogService } from '../../core/overlays/dialog.service';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { StandaloneDialogComponent } from '../../design-system/foundation/dialog/standalone-dialog.component';

/** Dialogs open through the dialog service; the card at the end stands in the page. */
@Component({
  selector: 'story-dialog',
  imports: [ButtonComponent, StandaloneDialogComponent],
  template: `
    @for (example of examples; track example.name) {
      <zt-button isSecondary (buttonClick)="open(example.data)">{{ example.name }}</zt-button>
    }
    <zt-dialog
      title="Enter security code"
      message="We sent it to your mobile."
      iconName="device-mobile"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-3);
    }
  `,
})
export class DialogStory {
  private readonly dialogService = inject(DialogService);

  /**
   * The entries leave out different parts on purpose of display: one has stacked buttons and line
   * breaks as markup in its message, one has no type, one has no message and one turns its buttons
   * off. Names must differ, because the template tracks the entries by name.
   */
  protected readonly examples: { name: string; data: DialogData }[] = [
    {
      name: 'Error with a retry',
      data: {
        type: 'error',
        title: 'Insufficient funds',
        message:
          "You don't have enough money in your account to make this payment.<br><br>Try sending a smaller amount or transfer more money into your Everyday Spend.",
        buttonsStacked: true,
        buttons: [{ text: 'Retry' }, { text: 'OK', role: 'cancel', secondary: true }],
      },
    },
    {
      name: 'Question',
      data: {
        type: 'info',
        title: 'Leave this page?',
        message: 'Your changes are not saved.',
        buttons: [
          { text: 'Stay', role: 'cancel', secondary: true },
          { text: 'Leave', role: 'cancel' },
        ],
      },
    },
    { name: 'Success', data: { title: 'Payment sent', message: '$250.00 to Amara Osei' } },
    { name: 'Pending', data: { type: 'pending', title: 'Payment on its way' } },
    { name: 'Short message', data: { title: 'Copied', withButtons: false } },
  ];

  /**
   * The result is dropped with void, so the page does not react to the button that closes the
   * dialog. The same data object is passed again at the next tap.
   */
  protected open(data: DialogData): void {
    void this.dialogService.show(data);
  }
}
