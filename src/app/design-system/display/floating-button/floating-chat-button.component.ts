/*
 * Decides on which pages the chat button shows and passes a click on as `openChat`. It shows once
 * the feature flags have arrived, if its flag is on, the button back to the top isn't visible and
 * the route fits the flag's patterns. These conditions meet in `shouldShowButton`, and
 * FloatingActionButtonComponent does the drawing. A click is tracked first and then emitted;
 * opening the chat is left to the listener.
 */
import { booleanAttribute, Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { map } from 'rxjs';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { selectNavigationBarHidden } from '../../../core/store/ui.slice';
import { ChatOpenButtonLabel, ChatTrackingLabel } from '../../../device/telemetry/chat-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { withoutTypedNumbers } from '../../../device/telemetry/typed-text';
import { VisibilityService } from '../../foundation/back-to-top/visibility.service';
import { FloatingActionButtonComponent } from './floating-action-button.component';

/**
 * The JSON value of the flag "floatingChatButton", whose on/off state is asked for separately.
 */
interface ChatButtonFlag {
  /** Patterns in which "*" stands for anything. */
  routes?: string[];
}

/** Opens the chat from the pages that the bank allows. `ztFloatingChatButton` puts it into the app. */
@Component({
  selector: 'zt-floating-chat-button',
  imports: [FloatingActionButtonComponent],
  template: `
    <zt-floating-action-button
      [config]="config"
      [isNavbarHidden]="isNavbarHidden()"
      [shouldShow]="shouldShowButton()"
      [additionalCssClasses]="classes()"
      (buttonClick)="onChatClick()"
    />
  `,
})
export class FloatingChatButtonComponent {
  /**
   * Read for its address at creation and again at each navigation end, so that the button knows
   * its page before the first navigation it sees.
   */
  private readonly router = inject(Router);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly visibilityService = inject(VisibilityService);

  /**
   * Adds the class for the dot to the button.
   */
  readonly hasUnreadMessages = input(false, { transform: booleanAttribute });

  readonly openChat = output<void>();

  protected readonly config = { ariaLabel: 'Open chat', icon: 'chat' };
  protected readonly isNavbarHidden = inject(Store).selectSignal(selectNavigationBarHidden);
  /**
   * Undefined until the stream first emits, which `shouldShowButton` treats as not ready. It uses
   * `featureFlagService`, so it has to stay below that field.
   */
  private readonly flagsInitialised = toSignal(
    this.featureFlagService.identityFeatureFlagsInitialised$,
  );
  /** Where the customer arrived: a log-in opens "/home", which leads on to its first tab. */
  private readonly currentRoute = toSignal(
    this.routingService.routeNavigationEnd().pipe(map(() => this.router.url)),
    { initialValue: this.router.url },
  );

  protected readonly classes = computed(() =>
    this.hasUnreadMessages()
      ? ['zt-floating-chat-button', 'zt-floating-chat-button__dot']
      : ['zt-floating-chat-button'],
  );

  /**
   * The arrival of the flags is checked first. As `&&` stops at the first false value, neither the
   * flag nor its patterns are read before that.
   */
  protected readonly shouldShowButton = computed(
    () =>
      Boolean(this.flagsInitialised()) &&
      this.featureFlagService.isFeatureEnabled('floatingChatButton') &&
      !this.visibilityService.isBackToTopVisible() &&
      isRouteAllowed(this.currentRoute(), this.allowedRoutes()),
  );

  /**
   * Stands below the signal that reads it, which works because a computed signal does no work
   * until it is read.
   */
  private readonly allowedRoutes = computed(() => {
    const flag = this.featureFlagService.getFeatureFlagJsonValue<ChatButtonFlag | null>(
      'floatingChatButton',
      null,
    );
    // A flag without a value and a value without `routes` both become an empty list, which allows
    // every route.
    return flag?.routes ?? [];
  });

  protected onChatClick(): void {
    // The label joins a fixed prefix and the route, as in "Floating action button source page:
    // /home/tabs/insights". The route goes through `withoutTypedNumbers` before it is sent to
    // tracking.
    this.trackingService.trackButton(
      ChatOpenButtonLabel.OpenChatFloatingActionButton,
      `${ChatTrackingLabel.FloatingActionButtonSourcePage} ${withoutTypedNumbers(this.currentRoute())}`,
    );
    this.openChat.emit();
  }
}

/** Without patterns every route is allowed. */
function isRouteAllowed(route: string, patterns: string[]): boolean {
  // One fitting pattern is enough.
  return (
    !patterns.length ||
    patterns.some((pattern) => {
      // Splitting at "*" comes before the escaping, so the wildcard survives while other special
      // characters are taken literally. "/cards.*" becomes "^/cards\..*$", which doesn't match
      // "/cards/list".
      const parts = pattern.split('*').map((part) => part.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'));
      // The anchors make a pattern cover the whole address, query included: "/home/tabs/insights"
      // doesn't fit "/home/tabs/insights?tab=1". A "*" may also stand for nothing.
      return new RegExp(`^${parts.join('.*')}$`).test(route);
    })
  );
}
