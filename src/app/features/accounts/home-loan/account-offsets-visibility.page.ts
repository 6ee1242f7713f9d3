/*
 * A sheet that explains why some accounts are missing when a customer links offsets, and offers a
 * chat to remove a linked one. Its content is fixed and depends on no account, so it can be opened
 * from anywhere without preparation.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { ChatService } from '../../../data/chat/chat.service';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';

/**
 * Has no directive to hide the tab bar, unlike the full pages beside it, as it is shown as a sheet
 * over another page.
 */
@Component({
  selector: 'page-account-offsets-visibility',
  imports: [ActionSheetComponent, LinkComponent],
  template: `
    <zt-action-sheet-v2 close title="Why can't I see all of my accounts?">
      <p>You won't be able to link or see accounts which are:</p>
      <ul>
        <li>already linked as an offset to this home loan or another home loan</li>
        <li>
          not in the same name(s) as the borrower(s) on this home loan. For joint loans your
          individual accounts will remain private
        </li>
        <li>not eligible to become an offset; such as other home loan accounts</li>
      </ul>
      <p>Need to remove a linked offset?</p>
      <zt-link [hasIcon]="false" (linkClick)="openChat()">Chat with us</zt-link>
    </zt-action-sheet-v2>
  `,
  styles: `
    ul {
      display: grid;
      gap: var(--zt-space-2);
      margin: var(--zt-space-3) 0 var(--zt-space-5);
      padding-inline-start: 1.25rem;
    }
  `,
})
export class AccountOffsetsVisibilityPage {
  /**
   * The name under which the sheet is opened, taken from the page keys so that it is written in
   * one place.
   */
  static readonly modalName = PageKey.AccountOffsetsVisibilityPage;

  private readonly chatService = inject(ChatService);

  /**
   * Passes the offset accounts as the source, the same one that the offsets page uses, so chats
   * from both places count as one topic.
   */
  protected openChat(): void {
    this.chatService.openChat(ChatSourcePage.OffsetAccounts);
  }
}
