/*
 * Writes text to the clipboard and, unless told otherwise, confirms it.
 */
import { inject, Service } from '@angular/core';
import { DialogService } from './dialog.service';

@Service()
export class ClipboardService {
  private readonly dialogService = inject(DialogService);

  /** Copies a text and says so with a short dialog. */
  async copyToClipboard(text: string, showDialog = true, title = 'Copied'): Promise<void> {
    const { Clipboard } = await import('@capacitor/clipboard');
    await Clipboard.write({ string: text });
    // An empty title suppresses the dialog too. Without buttons it closes by itself.
    if (showDialog && title) {
      await this.dialogService.show({ title, withButtons: false });
    }
  }
}
