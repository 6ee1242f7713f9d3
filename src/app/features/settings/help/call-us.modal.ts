/*
 * Draws an action sheet with up to three parts: an offer to chat when `chatSource` is set, the
 * contact hours when asked for, and a button for each support line. The inputs bear the names
 * under which `CallUsService` passes its values to `create`. Each line brings its own `call()`, so
 * the sheet knows nothing about dialling. Calling, chatting and cancelling all lead to `close()`,
 * which leaves the dismissal to `ActionSheetService`.
 */
import { Component, inject, input } from '@angular/core';
import { CmsDataService } from '../../../core/content/cms-data.service';
import { PageKey } from '../../../core/routing/page-key';
import { ChatOpenButtonLabel, ChatTrackingLabel } from '../../../device/telemetry/chat-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ChatService } from '../../../data/chat/chat.service';
import type { ChatSourcePage } from '../../../data/chat/chat-source';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import type { SupportLine } from './support-line';

/** The sheet with the bank's numbers. `CallUsService` opens it. */
@Component({
  selector: 'modal-call-us',
  imports: [ActionSheetComponent, ButtonComponent, IconComponent],
  template: `
    <zt-action-sheet [title]="title()" (cancelEvent)="close()">
      @if (chatSource()) {
        <div zt-automation-id="mb-modal-call-us__chat">
          <h2 class="h4">Chat with us</h2>
          <zt-button isTertiary iconLeft [isBlock]="false" (buttonClick)="openChat()">
            <zt-icon iconName="chat" />
            Start a new chat
          </zt-button>
        </div>
      }
      <h2 class="h4">Call us</h2>
      @if (showContactHours()) {
        <p
          class="font-secondary"
          zt-automation-id="mb-modal-call-us__contact-hours"
          [innerHTML]="contactHours"
        ></p>
      }
      @for (line of lines(); track line.number) {
        <zt-button isTertiary iconLeft [isBlock]="false" (buttonClick)="call(line)">
          <zt-icon iconName="phone-call" />
          <span>
            {{ line.number }}&nbsp;
            <small class="font-secondary">{{ line.buttonText }}</small>
          </span>
        </zt-button>
      }
    </zt-action-sheet>
  `,
  styles: `
    h2 {
      margin-top: var(--zt-space-4);
    }

    zt-button {
      display: block;
      width: fit-content;
    }

    p {
      margin: var(--zt-space-1) 0 var(--zt-space-2);
    }

    small {
      display: block;
      text-align: start;
    }
  `,
})
export class CallUsModal {
  static readonly modalName = PageKey.CallUsModal;

  private readonly actionSheetService = inject(ActionSheetService);
  private readonly chatService = inject(ChatService);
  private readonly trackingService = inject(TrackingService);

  readonly title = input<string>();
  readonly showContactHours = input<boolean>();
  /**
   * Does two jobs: its presence decides whether the chat part is drawn, and its value tells
   * `ChatService` where the chat was started.
   */
  readonly chatSource = input<ChatSourcePage>();
  /**
   * The rows are tracked by `number`, so no two lines should share one.
   */
  readonly lines = input.required<SupportLine[]>();

  /**
   * Taken once, when the sheet is created. The template binds it with `innerHTML`, so markup in
   * the text is rendered after Angular has sanitised it.
   */
  protected readonly contactHours = inject(CmsDataService).cmsData.contactHours;

  /**
   * Waits for the line before closing. If `line.call()` rejects, `close()` is not reached and the
   * sheet stays open with the numbers still in view.
   */
  protected async call(line: SupportLine): Promise<void> {
    await line.call();
    this.close();
  }

  protected openChat(): void {
    this.trackingService.trackButton(
      ChatOpenButtonLabel.OpenChatCallUsModalButton,
      ChatTrackingLabel.OpenChat,
    );
    // The sheet is told to go before the chat is opened, so that the request to dismiss comes
    // ahead of whatever `openChat` puts on the screen.
    this.close();
    this.chatService.openChat(this.chatSource());
  }

  protected close(): void {
    this.actionSheetService.dismiss();
  }
}
