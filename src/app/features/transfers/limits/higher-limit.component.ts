/*
 * Shows the largest limit on offer with a link for those who need more, either to a chat or to a
 * sheet for calling. A feature flag, read once at creation, decides which of the two appears. The
 * parent passes the amount as finished text, and no limit is changed here.
 */
import { Component, inject, input } from '@angular/core';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { ChatService } from '../../../data/chat/chat.service';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { CallUsService } from '../../settings/public-widgets';

/** For customers who need more than the app offers. */
@Component({
  selector: 'mb-higher-limit',
  imports: [LinkComponent],
  template: `
    For a limit over {{ limit() }}
    @if (hasChat) {
      <zt-link [hasIcon]="false" (linkClick)="chat()">chat with us</zt-link>
    } @else {
      <zt-link [hasIcon]="false" (linkClick)="callUs()">call us</zt-link>
    }
  `,
  styles: `
    :host {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class HigherLimitComponent {
  private readonly callUsService = inject(CallUsService);
  private readonly chatService = inject(ChatService);
  protected readonly hasChat = inject(FeatureFlagService).isFeatureEnabled(
    'replaceCallUsWithChatPaymentLimit',
  );

  /** The largest on offer, in short: "$10K". */
  readonly limit = input.required<string>();

  /**
   * The chat is told the same source page wherever this component stands, so chats begun on the
   * page for the temporary limit carry EditPaymentLimits too.
   */
  protected chat(): void {
    this.chatService.openChat(ChatSourcePage.EditPaymentLimits);
  }

  protected callUs(): void {
    void this.callUsService.openActionSheet({ title: 'Give us a call', showContactHours: true });
  }
}
