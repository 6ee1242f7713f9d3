import { Directive, inject, input, output } from '@angular/core';
import { ShareService } from './share.service';

/** A tap opens the phone's sheet for sharing: `<zt-button zt-share="The text">`. */
@Directive({
  selector: '[zt-share]',
  host: { '[attr.aria-label]': 'chooserTitle()', '(click)': 'share()' },
})
export class ShareDirective {
  private readonly shareService = inject(ShareService);

  readonly message = input.required<string>({ alias: 'zt-share' });
  readonly subject = input<string>();
  readonly chooserTitle = input<string>();

  /** Whether the text was shared. */
  readonly shareCompleted = output<boolean>();

  protected async share(): Promise<void> {
    const [message, subject, chooserTitle] = [this.message(), this.subject(), this.chooserTitle()];
    this.shareCompleted.emit(await this.shareService.share({ message, subject, chooserTitle }));
  }
}
