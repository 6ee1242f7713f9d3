import {
  booleanAttribute,
  afterNextRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { DialogButton } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { DialogCard, DialogCardComponent, okButton } from './dialog-card.component';

/** The dialog that the dialog service shows. A feature's own dialog embeds it and fills its slots. */
@Component({
  selector: 'zt-dialog',
  imports: [DialogCardComponent],
  template: `
    <dialog
      #frame
      open
      aria-modal="true"
      tabindex="-1"
      class="zt-dialog"
      zt-automation-id="dialog"
      [class.zt-dialog--small]="!withButtons()"
      [attr.aria-labelledby]="title() ? 'dialog-title' : null"
    >
      <zt-dialog-card [dialog]="this">
        <ng-content select="[zt-dialog-header]" ngProjectAs="[zt-dialog-header]" />
        <ng-content />
        <ng-content select="[zt-dialog-footer]" ngProjectAs="[zt-dialog-footer]" />
      </zt-dialog-card>
    </dialog>
  `,
})
export class DialogComponent implements DialogCard {
  private readonly dialogService = inject(DialogService);

  readonly title = input('');
  /** Mark-up, shown sanitised. */
  readonly message = input('');
  readonly iconName = input('');
  readonly iconClass = input('');
  readonly iconWithoutOutline = input(false, { transform: booleanAttribute });
  /** Animation file, shown in place of the icon. */
  readonly animation = input('');
  readonly animationLoop = input(false, { transform: booleanAttribute });
  /** The first two are shown. */
  readonly buttons = input<DialogButton[]>([okButton]);
  readonly buttonsStacked = input(false, { transform: booleanAttribute });
  readonly withButtons = input(true, { transform: booleanAttribute });
  readonly dismissSelf = input(false, { transform: booleanAttribute });
  /** Milliseconds. */
  readonly dismissSelfTime = input(2000);
  readonly animationStart = output<void>();

  private readonly frame = viewChild.required<ElementRef<HTMLElement>>('frame');

  constructor() {
    let focusing: ReturnType<typeof setTimeout> | undefined;
    inject(DestroyRef).onDestroy(() => clearTimeout(focusing));
    // Once the dialog stands, so that a screen reader reads it out.
    afterNextRender(() => {
      focusing = setTimeout(() => {
        const frame = this.frame().nativeElement;
        if (!frame.contains(document.activeElement)) {
          frame.focus();
        }
      }, 900);
    });
  }

  onAnimationStarted(): void {
    this.animationStart.emit();
  }

  close(data?: unknown): void {
    // Its own popover: a newer one may lie on top when a short message ends by itself.
    const popover = this.frame().nativeElement.closest('ion-popover') ?? undefined;
    void this.dialogService.dismiss(data, popover);
  }
}
