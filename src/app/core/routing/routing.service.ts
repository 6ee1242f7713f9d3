import { inject, Service } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { delay, filter, Observable, race, Subject } from 'rxjs';
import { LoadingManagerService, LoadingRequest } from './loading-manager.service';
import { NavigationEntry, NavigationOptions, NavigationState } from './navigation-entry';
import { NavigationStack, type Stack } from './navigation-stack';
import { PageKey } from './page-key';
import { pageTransition } from './page-transitions';

/** Some page keys lack the slash at the start. */
const pathOf = (url: string) => url.replace(/^\/?/, '/');

const haveSameState = (a: NavigationEntry, b: NavigationEntry) => {
  const [left = {}, right = {}] = [a.navigationOptions.state, b.navigationOptions.state];
  const keys = Object.keys({ ...left, ...right });
  return keys.every((key) => left[key] === right[key]);
};

/**
 * Moves between pages by their key and keeps the way back. Loading pages are never on it: one that waits for an
 * outcome is left with that, or with the end of the session, and by nobody else.
 */
@Service()
export class RoutingService {
  private readonly router = inject(Router);
  private readonly navController = inject(NavController);
  private readonly loadingManager = inject(LoadingManagerService);

  private readonly stack = new NavigationStack();
  private urlBeforeNavigation: string | undefined;
  private isLeaving = false;
  /** Changes with each page that is opened. */
  moves = 0;
  private readonly renewed = new Subject<string>();

  /** The address of a page that is to be built anew: one that is still alive may be about something else. */
  readonly pageRenewed$ = this.renewed.asObservable();

  private readonly navigationStart$ = this.router.events.pipe(
    filter((event) => event instanceof NavigationStart),
  );

  constructor() {
    this.navigationStart$
      .pipe(filter(({ navigationTrigger }) => navigationTrigger === 'popstate'))
      .subscribe(({ url }) => this.followBrowserHistory(url));
  }

  /** Opens a page; false when a guard refused it. */
  navigateForward(
    page: string,
    { routeAsRoot = false, routeOptions = {} as NavigationOptions } = {},
  ): Promise<boolean> {
    const current = this.getCurrentNavigation();
    // Opened once more, the start of the stack remains its start.
    const isRoot = routeAsRoot || (current?.url === page && current.isRoot);
    const entry = { url: page, isRoot, navigationOptions: routeOptions };
    this.renew([entry], routeAsRoot);
    return this.navigate(
      (stack) => {
        const below = stack.at(-1)?.url === page ? stack.slice(0, -1) : stack;
        return routeAsRoot ? [entry] : [...below, entry];
      },
      () => this.show(entry, routeAsRoot ? 'navigateRoot' : 'navigateForward'),
    );
  }

  /**
   * Leaves the pages of a session that has ended. Whatever was on its way there may still lead to another page: until
   * this one has opened, nothing else opens.
   */
  async leaveFor(page: string, routeOptions: NavigationOptions): Promise<void> {
    if (this.isLeaving) {
      return;
    }
    this.stopWaiting();
    const opening = this.navigateForward(page, { routeAsRoot: true, routeOptions });
    this.isLeaving = true;
    try {
      await opening;
    } finally {
      this.isLeaving = false;
    }
  }

  /**
   * From a loading page it returns to the page that opened it, without a slide: most often a dialog follows at once.
   * False when there is no way back.
   */
  async navigateBackward(animated = true): Promise<boolean> {
    const stack = this.stack.entries;
    const current = stack.at(-1);
    if (this.loadingPageShown && current) {
      this.stopWaiting();
      return this.show(current, 'navigateBack', { animated: false });
    }
    const previous = stack.at(-2);
    if (!current || !previous) {
      return false;
    }
    const { animation } = current.navigationOptions;
    return this.backTo(previous, { animated, animation });
  }

  /** Returns to the page that the present stack began with, or opens `page` if there is none. */
  navigateToRoot(
    options: NavigationOptions = {},
    page: string = PageKey.NavigationRootPage,
  ): Promise<boolean> {
    const root = this.stack.entries.findLast(({ isRoot }) => isRoot);
    const entry = {
      url: root?.url ?? page,
      isRoot: true,
      navigationOptions: { ...root?.navigationOptions, ...options },
    };
    return this.navigate(
      () => [entry],
      () => this.show(entry, 'navigateRoot'),
    );
  }

  /** Goes back several pages at once; a page that is not below the present one is replaced by the fallback. */
  async navigateBackToPageInHistory(page: string, fallbackPage?: string): Promise<void> {
    const stack = this.stack.entries;
    const entry = stack.find(({ url }) => url === page);
    const belowCurrent =
      entry && (entry !== stack.at(-1) || this.loadingPageShown) ? entry : undefined;
    if (belowCurrent) {
      await this.backTo(belowCurrent);
    } else if (fallbackPage) {
      await this.navigateForward(fallbackPage, { routeAsRoot: true });
    } else {
      await this.navigateToRoot();
    }
  }

  /** Opens the last of the pages; the ones before it become the way back. */
  async setNavigationStackAndNavigate(
    pages: (Pick<NavigationEntry, 'url' | 'isRoot'> & Partial<NavigationEntry>)[],
    clearFirst = true,
  ): Promise<boolean> {
    const entries = pages.map((page) => ({ navigationOptions: {}, ...page }));
    const last = entries.at(-1);
    if (!last) {
      return false;
    }
    this.renew(entries, clearFirst);
    return this.navigate(
      (stack) => (clearFirst ? entries : [...stack, ...entries]),
      () => this.show(last, 'navigateRoot'),
    );
  }

  /** Takes the newest page off the way back: in a route guard the one being opened. The first one stays. */
  removePreviousPages(): void {
    const newest = this.stack.entries.slice(1).at(-1);
    this.stack.change((stack) => stack.filter((entry) => entry !== newest));
  }

  removeIfPageExists(url: string): void {
    const entry = this.stack.entries.find((candidate) => candidate.url === url);
    this.stack.change((stack) => stack.filter((candidate) => candidate !== entry));
  }

  removeIfPagesExist(urls: string[]): void {
    this.stack.change((stack) => stack.filter(({ url }) => !urls.includes(url)));
  }

  getCurrentNavigationStateValue<T>(key: string, defaultValue: T): T;
  getCurrentNavigationStateValue<T>(key: string): T | null;
  getCurrentNavigationStateValue<T>(key: string, defaultValue: T | null = null): T | null {
    const state = this.getCurrentNavigationOptions()?.state;
    return state && key in state ? (state[key] as T) : defaultValue;
  }

  updateCurrentNavigationState(state: NavigationState): void {
    const current = this.stack.entries.at(-1);
    if (current) {
      const updated = { ...current, navigationOptions: { ...current.navigationOptions, state } };
      this.stack.change((stack) => stack.map((entry) => (entry === current ? updated : entry)));
    }
  }

  getCurrentNavigationOptions(): NavigationOptions | undefined {
    return this.stack.entries.at(-1)?.navigationOptions;
  }

  getCurrentNavigation(): NavigationEntry | null {
    return this.stack.entries.at(-1) ?? null;
  }

  getPreviousPage(): NavigationEntry | null {
    return this.stack.entries.at(-2) ?? null;
  }

  /** Resolves once no page is being opened any more, nor one that a guard has opened in place of its own. */
  settled(): Promise<void> {
    return this.stack.settled();
  }

  /** Whether the page is shown or lies on the way back. */
  isOnStack(page: string): boolean {
    return this.stack.entries.some(({ url }) => pathOf(url) === page);
  }

  /** Whether a tab is in front, and no page of it. */
  isAtTab(): boolean {
    return !this.stack.isMoving && /^\/home\/tabs\/[^/]+$/.test(this.router.url);
  }

  /** Whether the way back leads to a tab: not from a log-in, nor from a form that has to come first. */
  isAboveTabs(): boolean {
    return this.stack.all.some(({ url }) => /^\/?home(\/tabs|$)/.test(url));
  }

  /** Whether the navigation now running began on that page. */
  isPageLastVisitedInPreviousNavigationStack(page: string): boolean {
    return this.urlBeforeNavigation === page;
  }

  get loadingPageShown(): boolean {
    return this.loadingManager.isShown;
  }

  /** For a question over the loading page: the customer's answer leads away from it. */
  stopWaiting(): void {
    this.loadingManager.setLoadingParams(null);
  }

  /**
   * One value per navigation, when it starts: the end signal of what a page follows while it is shown.
   * With `stop`, whichever comes first is followed.
   */
  routeChanged(): Observable<NavigationStart>;
  routeChanged(stop?: Observable<unknown>): Observable<unknown>;
  routeChanged(stop?: Observable<unknown>): Observable<unknown> {
    return stop ? race(stop, this.navigationStart$) : this.navigationStart$;
  }

  /** One value per finished navigation, once the new page has been drawn. */
  routeNavigationEnd(): Observable<NavigationEnd> {
    return this.router.events.pipe(
      filter((event) => event instanceof NavigationEnd),
      delay(0),
    );
  }

  /**
   * Shows the loading page over the present one, which stays on top of the stack. Without a request it
   * stays until the next navigation; with `load` the promise gives the result of that. A second tap while the page
   * opens does nothing.
   */
  navigateToLoading<T = boolean>(
    request?: LoadingRequest<T>,
    page: string = PageKey.LoadingPage,
  ): Promise<T | boolean> {
    return this.loadingManager.open(request, page);
  }

  private backTo(page: NavigationEntry, options: NavigationOptions = {}): Promise<boolean> {
    return this.navigate(
      // The page may have been refused by now, if it was still being opened.
      (stack) =>
        stack.includes(page) ? stack.slice(0, stack.indexOf(page) + 1) : [...stack, page],
      () => this.show(page, 'navigateBack', options),
    );
  }

  private async navigate(
    apply: (stack: Stack) => Stack,
    show: () => Promise<boolean>,
  ): Promise<boolean> {
    if (this.isLeaving || (this.loadingManager.isWaiting && this.isAboveTabs())) {
      return false;
    }
    this.moves++;
    this.urlBeforeNavigation = this.stack.entries.at(-1)?.url;
    let done = false;
    try {
      done = await this.stack.changeFor(show, apply);
    } finally {
      if (!done) {
        void this.closeLoadingPage();
      }
    }
    return done;
  }

  /** A loading page ends when the next page begins to open. Where that one was refused, it would stay for ever. */
  private async closeLoadingPage(): Promise<void> {
    const { url } = this.router;
    await new Promise((resolve) => setTimeout(resolve)); // the guard or the caller may open another page
    await this.settled();
    const stays = this.router.url === url && !this.router.currentNavigation();
    if (stays && url.startsWith(`${PageKey.LoadingPage}/`)) {
      await this.navigateBackward();
    }
  }

  private async show(
    { url, navigationOptions }: NavigationEntry,
    move: 'navigateForward' | 'navigateBack' | 'navigateRoot',
    { animated, animation, animationDirection } = navigationOptions,
  ): Promise<boolean> {
    const done = await this.navController[move](url, {
      queryParams: navigationOptions.queryParams,
      animated,
      animationDirection,
      animation: animation && pageTransition(animation),
    });
    // The router also says no when the page is open already.
    return done || this.router.url.split('?')[0] === url;
  }

  private renew(entries: Stack, clearFirst: boolean): void {
    const stack = clearFirst ? [] : this.stack.entries;
    for (const entry of entries) {
      if (!stack.some((known) => known.url === entry.url && haveSameState(known, entry))) {
        this.renewed.next(pathOf(entry.url));
      }
    }
  }

  /** The browser's own buttons know nothing of this stack; on phones they don't exist. */
  private followBrowserHistory(url: string): void {
    const stack = this.stack.entries;
    const index = stack.findLastIndex((entry) => entry.url === url);
    if (index >= 0) {
      this.moves++;
      this.stack.change((entries) => entries.slice(0, index + 1));
    } else if (stack.length > 1 && !this.loadingPageShown) {
      void this.navigateBackward(false);
    } else if (stack.length > 0) {
      void this.show(stack[stack.length - 1], 'navigateBack', { animated: false });
    }
  }
}
