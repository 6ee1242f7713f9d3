/*
 * Shows a button that opens the sheet with the phone numbers through `CallUsService`. Some inputs
 * shape the button itself, while `showContactHours` and `chatEvent` are only handed on to the
 * sheet.
 */
import { booleanAttribute, Component, inject, input } from '@angular/core';
import type { ChatSourcePage } from '../../../data/chat/chat-source';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { CallUsService } from './call-us.service';

/** Offers the bank's numbers. */
@Component({
  selector: 'zt-call-us-button',
  imports: [ButtonComponent],
  host: { '[class.margin-bottom]': 'marginBottom()' },
  template: `
    <zt-button
      zt-automation-id="call-us-button"
      [isSecondary]="color() === 'secondary'"
      [isTertiary]="isTertiary()"
      (buttonClick)="open()"
    >
      {{ buttonText() }}
    </zt-button>
  `,
  styles: `
    :host {
      display: block;
    }

    :host(.margin-bottom) {
      margin-bottom: var(--zt-space-3);
    }
  `,
})
export class CallUsButtonComponent {
  private readonly callUsService = inject(CallUsService);

  readonly buttonText = input('Call Us');
  readonly color = input<'primary' | 'secondary'>('primary');
  /**
   * `booleanAttribute` lets a parent write the bare attribute `isTertiary` for true; the text
   * "false" counts as false.
   */
  readonly isTertiary = input(false, { transform: booleanAttribute });
  readonly marginBottom = input(false, { transform: booleanAttribute });
  readonly showContactHours = input(false, { transform: booleanAttribute });
  /** Offers the chat too. */
  readonly chatEvent = input<ChatSourcePage>();

  /**
   * The inputs are read at the tap, so the sheet gets their values of that moment. No title is
   * passed, which leaves the service's own "Get in touch".
   */
  protected open(): void {
    void this.callUsService.openActionSheet({
      showContactHours: this.showContactHours(),
      chatSource: this.chatEvent(),
    });
  }
}
