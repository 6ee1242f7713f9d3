/*
 * Creates the chat button in code and appends it to the host element, driven by `shouldStartChat`.
 * Each value waits a moment, then loads the component or gives null; the old button is removed in
 * both cases and a new one is attached only after a load. Unread messages are bound through to the
 * button, and its `openChat` is emitted again here.
 */
import {
  ApplicationRef,
  booleanAttribute,
  ComponentRef,
  createComponent,
  DestroyRef,
  Directive,
  ElementRef,
  inject,
  input,
  inputBinding,
  output,
  outputBinding,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { delay, from, of, switchMap } from 'rxjs';
import type { FloatingChatButtonComponent } from './floating-chat-button.component';

/**
 * Holds back both values of `shouldStartChat`, so the button also goes this much later.
 */
const attachDelayMs = 50;

/**
 * Puts the chat button into its element while the chat runs: a fresh one after each login. The button's
 * code loads with the first one.
 */
@Directive({ selector: '[ztFloatingChatButton]' })
export class FloatingChatButtonDirective {
  private readonly host: HTMLElement = inject(ElementRef).nativeElement;
  private readonly app = inject(ApplicationRef);

  readonly shouldStartChat = input(false, { transform: booleanAttribute });
  readonly hasUnreadMessages = input(false, { transform: booleanAttribute });

  readonly openChat = output<void>();

  private button?: ComponentRef<FloatingChatButtonComponent>;

  constructor() {
    // `switchMap` drops a load that is still running when the value changes, so a late import
    // can't attach a button after the chat was stopped. `takeUntilDestroyed` stands last to end
    // that inner load, too.
    toObservable(this.shouldStartChat)
      .pipe(
        delay(attachDelayMs),
        switchMap((start) => (start ? from(import('./floating-chat-button.component')) : of(null))),
        takeUntilDestroyed(),
      )
      .subscribe((module) => {
        // Runs for null as well, which is how the button goes. Before an attach it ensures that
        // there is never more than one.
        this.detach();
        if (module) {
          this.attach(module.FloatingChatButtonComponent);
        }
      });
    // Ending the subscription wouldn't remove a button that is already attached.
    inject(DestroyRef).onDestroy(() => this.detach());
  }

  /**
   * The class comes in as an argument because the file imports only its type; a normal import
   * would load the button's code at once.
   */
  private attach(component: typeof FloatingChatButtonComponent): void {
    // The binding gets the signal itself, not its present value, so later changes of
    // `hasUnreadMessages` reach the button.
    this.button = createComponent(component, {
      environmentInjector: this.app.injector,
      bindings: [
        inputBinding('hasUnreadMessages', this.hasUnreadMessages),
        outputBinding('openChat', () => this.openChat.emit()),
      ],
    });
    const element: HTMLElement = this.button.location.nativeElement;
    // Marks the element even while the button inside it is hidden.
    element.classList.add('zt-floating-chat');
    this.host.append(element);
    // A component created this way belongs to no template. Without this step the application's
    // change detection would pass it by.
    this.app.attachView(this.button.hostView);
  }

  private detach(): void {
    // Destroying the component also takes its element off the page and ends its part in change
    // detection.
    this.button?.destroy();
    this.button = undefined;
  }
}
