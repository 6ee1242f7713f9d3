/*
 * Creates the chat button outside any template: the constructor of the service builds the
 * component, moves its element into `ion-app` and attaches its view to the application. Injecting
 * the service is therefore all that a caller does, and while the instance lives, further
 * injections add no second button.
 */
import {
  ApplicationRef,
  Component,
  createComponent,
  DOCUMENT,
  EnvironmentInjector,
  inject,
  Service,
} from '@angular/core';
import { Store } from '@ngrx/store';
import { authSlice } from '../../core/store/auth.slice';
import { ChatSourcePage } from '../../data/chat/chat-source';
import { ChatService } from '../../data/chat/chat.service';
import { FloatingChatButtonDirective } from '../../design-system/display/floating-button/floating-chat-button.directive';

@Component({
  selector: 'mb-chat-launcher',
  imports: [FloatingChatButtonDirective],
  template: `
    <div
      ztFloatingChatButton
      [shouldStartChat]="authenticated()"
      [hasUnreadMessages]="chatService.hasUnreadChatMessages()"
      (openChat)="chatService.openChat(source)"
    ></div>
  `,
})
class ChatLauncherComponent {
  protected readonly chatService = inject(ChatService);
  protected readonly authenticated = inject(Store).selectSignal(authSlice.selectAuthenticated);
  protected readonly source = ChatSourcePage.ChatFab;
}

/** Puts the chat button over all pages, from the first log-in on. It goes with the session. */
@Service()
export class ChatLauncher {
  constructor() {
    // The component gets the injector in which this service was created, and finds the chat
    // service and the store through it.
    const launcher = createComponent(ChatLauncherComponent, {
      environmentInjector: inject(EnvironmentInjector),
    });
    inject(DOCUMENT).querySelector('ion-app')?.append(launcher.location.nativeElement);
    // A component made by hand has no parent view; without this its bindings would not be checked,
    // and unread messages would not show.
    inject(ApplicationRef).attachView(launcher.hostView);
  }
}
