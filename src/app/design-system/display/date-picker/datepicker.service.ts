import { inject, Service } from '@angular/core';
import { DialogPopoverOptions, DialogService } from '../../../core/overlays/dialog.service';
import type { DatepickerOptions } from './datepicker-options';

/** Asks for a date, or for the first and last day of a time, in a calendar. */
@Service()
export class DatepickerService {
  private readonly dialogService = inject(DialogService);

  /** Either `onDateSelected` or `onCancel` runs when the calendar has closed. */
  async show(options: DatepickerOptions, dialogOptions: DialogPopoverOptions = {}): Promise<void> {
    const { DatepickerComponent } = await import('./datepicker.component');
    await this.dialogService.show(
      { ...options, dialogComponent: DatepickerComponent },
      {
        didDismiss: ({ data }) => {
          if (data) {
            options.onDateSelected(data as never);
          } else {
            options.onCancel?.();
          }
        },
      },
      dialogOptions,
    );
  }

  hide(): Promise<void> {
    return this.dialogService.dismiss();
  }
}
