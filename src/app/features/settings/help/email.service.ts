/*
 * Offers to copy an email address or to open the phone's mail app with a prepared message.
 * `openEmailActionSheet()` shows the choice, and its second item leads to
 * `openWithEmailComposer()`, which can also be called directly. That method packs the message into
 * a `mailto:` URL.
 */
import { inject, Service } from '@angular/core';
import { AppLauncher } from '@capacitor/app-launcher';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { ClipboardService } from '../../../core/overlays/clipboard.service';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';

export interface Email {
  to: string[];
  subject?: string;
  body?: string;
}

/** Writes to the bank from the customer's own mail app. */
@Service()
export class EmailService {
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly clipboardService = inject(ClipboardService);
  private readonly appMetadataService = inject(AppMetadataService);

  /** Not every phone has a mail app: the address can be copied too. */
  async openEmailActionSheet(email: Email): Promise<void> {
    await this.actionSheetService.create({
      actionSheetId: 'select-email-options',
      title: 'Send an email',
      hideTitle: true,
      items: [
        {
          text: 'Copy email address',
          value: 'copy',
          // Copies the addresses alone, joined by a comma and a space; the subject and body are
          // not part of it.
          handler: () => this.clipboardService.copyToClipboard(email.to.join(', ')),
        },
        {
          text: 'Open in Mail app',
          value: 'open',
          handler: () => this.openWithEmailComposer(email),
        },
      ],
    });
  }

  /** With the device's details at the end, which whoever answers would ask for. */
  async openWithEmailComposer({ to, subject = '', body = '' }: Email): Promise<void> {
    const fields = { subject, body: `${body}\n\n${this.deviceDetails()}` };
    // Fields without text are left out, so a missing subject adds no bare `subject=`. Line breaks
    // become CRLF before encoding, the form `mailto:` expects: one "\n" ends up as `%0D%0A`.
    const query = Object.entries(fields)
      .filter(([, text]) => text)
      .map(([name, text]) => `${name}=${encodeURIComponent(text.replaceAll('\n', '\r\n'))}`)
      .join('&');
    // Each address is encoded by itself, so that the commas between them remain separators.
    await AppLauncher.openUrl({ url: `mailto:${to.map(encodeURIComponent).join(',')}?${query}` });
  }

  private deviceDetails(): string {
    const { platform, deviceVersion, manufacturer, model, version } =
      this.appMetadataService.metadata;
    // If manufacturer and model are both empty, their line is a single space, trims to nothing and
    // is dropped.
    return [
      '-----',
      'Your device info:',
      `${platform} ${deviceVersion}`,
      `${manufacturer} ${model}`,
      `v${version}`,
    ]
      .map((line) => line.trim())
      .filter(Boolean)
      .join('\n');
  }
}
