/*
 * Shows a dialog with today's date and a clock that moves on each second. The date is worked out
 * once, when the dialog is created, while the time comes from a timer turned into a signal.
 */
import { Component } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { format } from 'date-fns';
import { map, timer } from 'rxjs';
import { DialogComponent } from '../../../design-system/foundation/dialog/dialog.component';

/** Staff show it at the counter; the running clock tells it from a picture. */
@Component({
  selector: 'zt-dialog-staff-perks',
  imports: [DialogComponent],
  template: `
    <zt-dialog title="Moravel Team Perks Pass">
      <p zt-automation-id="dialog-staff-perks-date">{{ date }}</p>
      <p class="time" zt-automation-id="dialog-staff-perks-time">{{ time() }}</p>
    </zt-dialog>
  `,
  styles: `
    p {
      text-align: center;
    }

    .time {
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class StaffPerksDialogComponent {
  protected readonly date = format(new Date(), 'EEEE d MMMM yyyy');
  /**
   * The first tick comes at once and not after a second, though until it arrives the signal is
   * undefined. Five past three in the afternoon reads "3:05:00 pm". toSignal ends the subscription
   * when the component is destroyed, so the timer stops with the dialog.
   */
  protected readonly time = toSignal(
    timer(0, 1000).pipe(map(() => format(new Date(), 'h:mm:ss aaa'))),
  );
}
