/*
 * Wraps `zt-dialog`, adding a cross in its header slot and an optional picture above the projected
 * text. There are two ways out: the buttons go through the card to the dialog's own `close`, while
 * the cross goes through `close` here. Only the cross emits `closed`.
 */
import { Component, inject, input, output } from '@angular/core';
import type { DialogButton } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ButtonComponent } from '../button/button.component';
import { IconComponent } from '../icon/icon.component';
import { ImgComponent } from '../theme/img.component';
import { DialogComponent } from './dialog.component';

/** A dialog with good news: a picture above its text, and a cross for those who are in a hurry. */
@Component({
  selector: 'zt-picture-dialog',
  imports: [ButtonComponent, DialogComponent, IconComponent, ImgComponent],
  template: `
    <zt-dialog [buttons]="buttons()">
      <zt-button
        zt-dialog-header
        class="close"
        isTransparent
        isCircle
        noPadding
        ariaLabel="Close"
        zt-automation-id="close"
        [isBlock]="false"
        (buttonClick)="close()"
      >
        <zt-icon iconName="x" />
      </zt-button>
      @if (image()) {
        <zt-img [image]="image()" [imageAltText]="imageAltText()" />
      }
      <ng-content />
      <ng-content select="[zt-dialog-footer]" ngProjectAs="[zt-dialog-footer]" />
    </zt-dialog>
  `,
  styles: `
    .close {
      position: absolute;
      top: var(--zt-space-2);
      right: var(--zt-space-2);
    }

    zt-img {
      display: block;
      width: 140px;
      margin: 0 auto var(--zt-space-3);
    }

    :host ::ng-deep h2 {
      margin-bottom: var(--zt-space-2);
    }
  `,
})
export class PictureDialogComponent {
  private readonly dialogService = inject(DialogService);

  /**
   * Without it no picture is drawn, and the alternative text goes unused.
   */
  readonly image = input<string>();
  readonly imageAltText = input<string>();
  /**
   * A replacement needs a button that closes, by the role "cancel" or by having neither role nor
   * handler; otherwise only the cross is left.
   */
  readonly buttons = input<DialogButton[]>([{ text: 'OK, great!', role: 'cancel' }]);

  /** By the cross; the buttons close the dialog too. */
  readonly closed = output();

  /**
   * Listeners run first, as `emit` calls them synchronously, and then the dialog is dismissed
   * without data.
   */
  protected close(): void {
    this.closed.emit();
    void this.dialogService.dismiss();
  }
}
