import { Component, input, output, signal } from '@angular/core';
import { DialogButton } from '../../../core/overlays/dialog-data';
import { DialogCard, DialogCardComponent, okButton } from './dialog-card.component';

/** The same card as `DialogComponent`, for a host that closes it itself, on `dismiss`. */
@Component({
  selector: 'zt-dialog',
  imports: [DialogCardComponent],
  template: `
    <div
      class="zt-dialog zt-dialog--standalone"
      zt-automation-id="dialog"
      [class.zt-dialog--small]="!withButtons()"
    >
      <zt-dialog-card [dialog]="this">
        <ng-content select="[zt-dialog-header]" ngProjectAs="[zt-dialog-header]" />
        <ng-content />
        <ng-content select="[zt-dialog-footer]" ngProjectAs="[zt-dialog-footer]" />
      </zt-dialog-card>
    </div>
  `,
})
export class StandaloneDialogComponent implements DialogCard {
  readonly title = input('', { transform: or('') });
  /** Mark-up, shown sanitised. */
  readonly message = input('', { transform: or('') });
  readonly iconName = input('', { transform: or('') });
  readonly iconClass = input('', { transform: or('') });
  readonly iconWithoutOutline = input(false, { transform: or(false) });
  /** Animation file, shown in place of the icon. */
  readonly animation = input('', { transform: or('') });
  readonly animationLoop = input(false, { transform: or(false) });
  /** The first two are shown. */
  readonly buttons = input([okButton], { transform: or<DialogButton[]>([okButton]) });
  readonly withButtons = input(true, { transform: or(true) });
  readonly dismissSelf = input(false, { transform: or(false) });
  /** Milliseconds. */
  readonly dismissSelfTime = input(2000, { transform: or(2000) });
  readonly animationStart = output<void>();
  readonly dismiss = output<void>();

  readonly buttonsStacked = signal(false);

  onAnimationStarted(): void {
    this.animationStart.emit();
  }

  close(): void {
    this.dismiss.emit();
  }
}

/** Takes the default for a value that is not there yet. */
function or<T>(fallback: T): (value: T | null | undefined) => T {
  return (value) => value ?? fallback;
}
