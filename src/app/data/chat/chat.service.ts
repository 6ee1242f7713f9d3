/*
 * Keeps the Intercom session in step with the chat hash in the store: a hash signs the customer
 * in, its absence signs out. The constructor starts this and it runs for the life of the service.
 * `openChat` does not sign in itself; it asks for a hash when needed and waits on `attempts`,
 * through which `signIn` announces success or failure. While signed in, a poll keeps the unread
 * flag up to date.
 */
import { DOCUMENT, inject, Service, signal } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  catchError,
  concat,
  defer,
  distinctUntilChanged,
  EMPTY,
  exhaustMap,
  filter,
  fromEvent,
  ignoreElements,
  map,
  merge,
  Observable,
  of,
  Subject,
  Subscription,
  switchMap,
  take,
  takeUntil,
  tap,
  timeout,
  timer,
} from 'rxjs';
import { AppLogger } from '../../core/config/app-logger.service';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { RoutingService } from '../../core/routing/routing.service';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { IdleService } from '../../core/session/idle.service';
import { AuthActions } from '../../core/store/auth.actions';
import { Intercom } from '../../device/intercom';
import { customerDetailsSlice } from '../customer/customer-details.slice';
import { selectCustomerNickname } from '../customer/customer-preferences.selectors';
import { ChatSourcePage } from './chat-source';
import { ChatActions, type ChatHash, selectChatHash, selectChatLoading } from './chat.slice';

/**
 * Milliseconds from signing in to the first check for unread messages; the next constant is the
 * interval between later checks.
 */
const firstLook = 500;
const lookAgain = 10_000;
/** Milliseconds for which a tap waits for the chat. */
const patience = 15_000;

/**
 * The chat with the bank's team, which a phone shows over the app. Whoever is logged in is signed in to it in
 * the background; a log-out ends that, and drops the taps that still wait for it.
 */
@Service()
export class ChatService {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly logger = inject(AppLogger);
  private readonly idleService = inject(IdleService);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly document = inject(DOCUMENT);
  private readonly isIos = inject(AppMetadataService).metadata.isIosNative;

  private readonly nickname = this.store.selectSignal(selectCustomerNickname);
  private readonly firstName = this.store.selectSignal(customerDetailsSlice.selectFirstName);
  private readonly hashLoading = this.store.selectSignal(selectChatLoading);
  private readonly unread = signal(false);
  private readonly signedIn = signal(false);
  /**
   * Outcome of each sign-in, for those waiting at that moment. It replays nothing, so whoever
   * comes later reads `signedIn` instead.
   */
  private readonly attempts = new Subject<boolean>();
  /**
   * Starts as an empty subscription, so the first tap can unsubscribe without a check.
   */
  private opening = new Subscription();
  private readonly logout$ = this.actions$.pipe(ofType(AuthActions.logout));
  /** How often the customer came from each page since the log-in. */
  private visits = new Map<ChatSourcePage, number>();

  readonly hasUnreadChatMessages = this.unread.asReadonly();

  constructor() {
    // `switchMap` drops the earlier session's stream when the hash changes, which also stops its
    // polling. The errors are caught inside `signIn` and `signOut`; one that got through would end
    // this subscription, and later hashes would go unnoticed.
    this.store
      .select(selectChatHash)
      .pipe(
        distinctUntilChanged(),
        switchMap((hash) => (hash ? this.signIn(hash) : this.signOut())),
      )
      .subscribe();
  }

  /** Where there is no chat, the customer is offered a call. */
  openChat(source: ChatSourcePage = ChatSourcePage.Home, openComposer = false): void {
    // Taken at the time of the tap, before any waiting, and asked when the outcome arrives. If it
    // then says no, neither the chat nor the offer of a call appears.
    const isStillHere = this.whereabouts.note();
    this.opening.unsubscribe(); // people tap again when nothing seems to happen
    // `take(1)` stands before the filter: the first outcome settles the tap, and one that is
    // filtered out does not leave it waiting for another.
    this.opening = this.whenReady()
      .pipe(take(1), filter(isStillHere), takeUntil(this.logout$))
      .subscribe((ready) => {
        if (ready) {
          void this.show(source, openComposer);
        } else {
          this.store.dispatch(ChatActions.chatUnavailable());
        }
      });
  }

  /**
   * Answers at once when the customer is signed in or the chat is switched off. Otherwise it gives
   * the outcome of the next sign-in, false when the hash cannot be fetched, or false after 15
   * seconds without either.
   */
  private whenReady(): Observable<boolean> {
    if (this.signedIn() || !this.isEnabled()) {
      return of(this.signedIn());
    }
    // A hash that is already being loaded is not requested twice; this tap waits for the same one.
    if (!this.hashLoading()) {
      this.store.dispatch(ChatActions.getChatHash());
    }
    return merge(
      this.attempts,
      this.actions$.pipe(
        ofType(ChatActions.getChatHashError),
        map(() => false),
      ),
    ).pipe(timeout({ first: patience, with: () => of(false) }));
  }

  private signIn(hash: ChatHash): Observable<unknown> {
    if (!this.isEnabled()) {
      return EMPTY;
    }
    // The counts in `show` belong to one session and begin again here.
    this.visits = new Map();
    const name = this.nickname() || this.firstName() || undefined;
    // The order matters: the old session ends first, and the hash is set before the user it
    // vouches for is registered. `defer` holds each call back until the one before has finished;
    // without it all would start at once.
    return concat(
      defer(() => Intercom.logout()),
      defer(() => Intercom.setUserHash({ hmac: this.isIos ? hash.ios : hash.android })),
      defer(() => Intercom.registerIdentifiedUser({ userId: hash.userId })),
      defer(() => Intercom.updateUser({ customAttributes: {}, name })),
      defer(() => {
        // Reached only once the customer is registered. The signal is set before the waiting taps
        // are told, so both agree when `show` runs.
        this.signedIn.set(true);
        this.attempts.next(true);
        return Intercom.displayInAppMessages();
      }),
      this.watchUnreadMessages(),
    ).pipe(
      catchError((error: unknown) => {
        // Whichever step failed, the waiting taps learn of it right away and need not sit out the
        // timeout.
        this.logger.info('ChatService.signIn() - Unable to open chat', error);
        this.signedIn.set(false);
        this.attempts.next(false);
        return EMPTY;
      }),
    );
  }

  private signOut(): Observable<unknown> {
    this.signedIn.set(false);
    this.unread.set(false);
    // Each call has its own catch, so one that fails does not keep the others from running.
    return merge(
      ...[Intercom.hideInAppMessages, Intercom.hideMessenger, Intercom.logout].map((call) =>
        defer(() => call()).pipe(catchError(() => EMPTY)),
      ),
    );
  }

  private watchUnreadMessages(): Observable<never> {
    // `exhaustMap` skips a check while the previous one is still unanswered. A failed check is
    // swallowed and leaves the flag as it was. The timer never completes, so the sign-in stream
    // stays open until it is unsubscribed.
    return timer(firstLook, lookAgain).pipe(
      exhaustMap(() =>
        defer(() => Intercom.getUnreadConversationCount()).pipe(catchError(() => EMPTY)),
      ),
      tap((count) => this.unread.set(!!count?.unreadMessages)),
      ignoreElements(),
    );
  }

  private async show(source: ChatSourcePage, openComposer: boolean): Promise<void> {
    // The first visit from a page counts as 1, the next one from the same page as 2.
    const sessionCount = (this.visits.get(source) ?? 0) + 1;
    this.visits.set(source, sessionCount);
    const route = this.routingService.getCurrentNavigation()?.url ?? '';
    try {
      // The entry point and the events are sent before the messenger opens, and each is awaited.
      // If any of these calls fails, the messenger is not shown and the customer is offered a call
      // instead.
      await Intercom.updateUser({
        customAttributes: { chatEntryPoint: route, lastEnquiry: source },
      });
      await Intercom.logEvent({ name: source, data: { sessionCount } });
      if (route) {
        await Intercom.logEvent({ name: 'Page', data: { route } });
      }
      await Intercom.displayMessenger();
    } catch {
      this.store.dispatch(ChatActions.chatUnavailable());
      return;
    }
    // The composer follows half a second after the messenger, without holding up the idle pause
    // below.
    if (openComposer) {
      setTimeout(() => void Intercom.displayMessageComposer({ message: ' ' }), 500);
    }
    this.pauseIdleWatch();
  }

  /** Whoever writes to the team does not touch the app: until they are back, it does not log them out. */
  private pauseIdleWatch(): void {
    // A change of route, a touch or the page becoming visible again counts as being back. With
    // `capture` the touch is noticed even where an element stops it from bubbling, and `passive`
    // promises not to block scrolling.
    this.idleService.pause(
      merge(
        this.routingService.routeChanged(),
        fromEvent(this.document.defaultView!, 'touchstart', { capture: true, passive: true }),
        fromEvent(this.document, 'visibilitychange').pipe(filter(() => !this.document.hidden)),
      ),
    );
  }

  private isEnabled(): boolean {
    return this.featureFlagService.isFeatureEnabled('chat', true);
  }
}
