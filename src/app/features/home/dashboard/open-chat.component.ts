/*
 * Draws a round chat button with a dot for unread messages, and opens the chat when it is tapped.
 * Both the dot and the opening rely on the same chat service, so this component keeps no state of
 * its own. The tap is also passed on to tracking.
 */
import { Component, inject } from '@angular/core';
import { ChatOpenButtonLabel, ChatTrackingLabel } from '../../../device/telemetry/chat-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { ChatService } from '../../../data/chat/chat.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** The way to the bank's team, in the bar; a dot says that they have written. */
@Component({
  selector: 'mb-open-chat',
  imports: [ButtonComponent, IconComponent],
  template: `
    <zt-button
      isTransparent
      isCircle
      isSmall
      noPadding
      ariaLabel="Open chat"
      (buttonClick)="openChat()"
    >
      <zt-icon iconName="chat" />
    </zt-button>
    @if (hasUnreadMessages()) {
      <span class="unread" role="img" aria-label="Unread chat messages"></span>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      flex: none;
      border-radius: 50%;
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }

    .unread {
      position: absolute;
      top: 2px;
      right: 2px;
      width: 10px;
      height: 10px;
      border: 2px solid var(--zt-background);
      border-radius: 50%;
      background: var(--zt-color-red);
      box-sizing: content-box;
    }
  `,
})
export class OpenChatComponent {
  private readonly chatService = inject(ChatService);
  private readonly trackingService = inject(TrackingService);

  /**
   * The service's own signal and not a copy: the dot comes and goes with it, without a
   * subscription here.
   */
  protected readonly hasUnreadMessages = this.chatService.hasUnreadChatMessages;

  protected openChat(): void {
    // Recorded before the chat opens, so the tap counts whatever the opening leads to.
    this.trackingService.trackButton(
      ChatOpenButtonLabel.OpenChatInsightsButton,
      ChatTrackingLabel.OpenChat,
    );
    // Names the home page as the place from which the customer came.
    this.chatService.openChat(ChatSourcePage.Home);
  }
}
