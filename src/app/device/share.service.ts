import { inject, Service } from '@angular/core';
import { ClipboardService } from '../core/overlays/clipboard.service';

export interface ShareRequest {
  message: string;
  subject?: string;
  /** Names the list of apps, where the phone shows a title. */
  chooserTitle?: string;
}

/** The phone's own sheet for sending a text on. In a browser without one the text is copied. */
@Service()
export class ShareService {
  private readonly clipboardService = inject(ClipboardService);

  /** False when the customer changed their mind, or the phone refused. */
  async share({ message, subject, chooserTitle }: ShareRequest): Promise<boolean> {
    try {
      const { Share } = await import('@capacitor/share');
      if ((await Share.canShare()).value) {
        await Share.share({ text: message, title: subject, dialogTitle: chooserTitle });
      } else {
        await this.clipboardService.copyToClipboard(message);
      }
      return true;
    } catch {
      return false; // closing the sheet counts as a failure too
    }
  }
}
