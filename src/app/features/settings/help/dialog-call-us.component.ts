/*
 * Shows a dialog whose main button opens the sheet with the phone numbers. Every input has a
 * default, so it can be shown without any; `buttons` turns two of them into the list the dialog
 * draws.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { DialogButton, DialogType } from '../../../core/overlays/dialog-data';
import { DialogComponent } from '../../../design-system/foundation/dialog/dialog.component';
import { CallUsService } from './call-us.service';

/** For `DialogService.show` as `dialogComponent`: a problem that a call solves. */
@Component({
  selector: 'mb-dialog-call-us',
  imports: [DialogComponent],
  template: `
    <zt-dialog
      buttonsStacked
      iconWithoutOutline
      [title]="title()"
      [message]="message()"
      [iconName]="icon()"
      [iconClass]="'zt-dialog__icon--' + type()"
      [buttons]="buttons()"
    />
  `,
})
export class DialogCallUsComponent {
  private readonly callUsService = inject(CallUsService);

  readonly title = input('');
  readonly message = input('Call us');
  readonly icon = input('call-centre');
  /**
   * Also completes the class of the icon: "info" gives `zt-dialog__icon--info`.
   */
  readonly type = input<DialogType>('info');
  readonly secondaryButtonText = input('Go back');
  readonly showSecondaryButton = input(true);

  /**
   * Holds two buttons by default, "Call us" and "Go back", and only the first when
   * `showSecondaryButton` is false. The second has no handler, just the `cancel` role.
   */
  protected readonly buttons = computed((): DialogButton[] => [
    // The dialog stays under the sheet with the numbers.
    { text: 'Call us', role: 'call', handler: () => this.callUsService.openActionSheet() },
    ...(this.showSecondaryButton()
      ? [{ text: this.secondaryButtonText(), role: 'cancel', secondary: true }]
      : []),
  ]);
}
