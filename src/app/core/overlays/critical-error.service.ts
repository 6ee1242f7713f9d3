import { inject, Service } from '@angular/core';
import type { DialogButton, DialogData } from './dialog-data';
import { DialogService } from './dialog.service';

interface CriticalError {
  /** Nothing is shown without an error. */
  error?: string | { header?: string; message?: string } | null;
  /** Runs when the dialog closes without a retry, however that happens. */
  closed?: () => void;
  retry?: () => void;
  retryable?: boolean;
  retryText?: string;
  /** Replaces fields of the dialog. */
  config?: DialogData;
}

/** Shows a failure that the customer has to deal with, and offers to try again. */
@Service()
export class CriticalErrorService {
  private readonly dialogService = inject(DialogService);

  async show({
    error,
    closed,
    retry,
    retryable = false,
    retryText = 'Retry',
    config,
  }: CriticalError): Promise<void> {
    if (!error) {
      return;
    }
    let retried = false;
    const retryButton: DialogButton = {
      text: retryText,
      role: 'cancel',
      handler: () => {
        retried = true;
        retry?.();
      },
    };
    const { header, message } = typeof error === 'string' ? { message: error } : error;
    await this.dialogService.show(
      {
        type: 'error',
        title: header || 'Error',
        message,
        buttonsStacked: true,
        buttons: [
          ...(retryable ? [retryButton] : []),
          { text: 'OK', role: 'cancel', secondary: retryable },
        ],
        ...config,
      },
      {
        didDismiss: () => {
          if (!retried) {
            closed?.();
          }
        },
      },
    );
  }
}
