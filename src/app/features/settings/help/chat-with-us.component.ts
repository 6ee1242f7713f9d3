/*
 * Shows a line of text with a link that opens the chat, provided the `replaceCallUsWithChat` flag
 * is on. With the flag off the template draws nothing and the host element is hidden as well.
 */
import { booleanAttribute, Component, inject, input } from '@angular/core';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { ChatService } from '../../../data/chat/chat.service';
import type { ChatSourcePage } from '../../../data/chat/chat-source';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';

/** Offers the chat where the bank prefers it to calls, and nothing elsewhere. */
@Component({
  selector: 'zt-chat-with-us',
  imports: [LinkComponent],
  host: { '[hidden]': '!isOffered' },
  template: `
    @if (isOffered) {
      <p>
        {{ showNeedHelp() ? 'Need help? ' : '' }}
        <zt-link [hasIcon]="false" (linkClick)="chatService.openChat(chatEvent())">
          Chat with us
        </zt-link>
      </p>
    }
  `,
})
export class ChatWithUsComponent {
  protected readonly chatService = inject(ChatService);

  readonly chatEvent = input.required<ChatSourcePage>();
  readonly showNeedHelp = input(true, { transform: booleanAttribute });

  /**
   * Asked once, when the component is created, so a flag that changes later has no effect on a
   * component already on the screen.
   */
  protected readonly isOffered =
    inject(FeatureFlagService).isFeatureEnabled('replaceCallUsWithChat');
}
