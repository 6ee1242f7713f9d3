import {
  afterNextRender,
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  Injector,
  input,
  output,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import type { InfiniteScrollCustomEvent, RefresherCustomEvent } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  first,
  Observable,
  of,
  Subject,
  switchMap,
  timer,
} from 'rxjs';
import { LoadingSpinnerComponent } from '../animation/loading-spinner.component';
import { BackToTopComponent } from '../back-to-top/back-to-top.component';
import { KeyboardScrollDirective } from '../page/keyboard-scroll.directive';
import { PageComponent } from '../page/page.component';
import { ElasticHeaderComponent, HeadingBadgeOptions } from './elastic-header.component';
import { RefresherContentComponent } from './refresher-content.component';
import { ScrollDetail, ScrollTracking } from './scroll-tracking';

export type PageTitle = string | { message: string; emoji: string };

const shortestRefreshMs = 1000;

/** The height of the last page's bar: the next page is laid out with it at once. */
let usualBarHeight: number | undefined;

/**
 * The frame of lists and dashboards: a large heading that gives way to a small one in the bar, pull to
 * refresh, more rows at the end, and a way back to the top. It loads nothing itself: it asks through
 * `refresh` and `infinite`, and hears through `refreshing$` that a refresh has ended.
 */
@Component({
  selector: 'zt-elastic-page',
  imports: [
    BackToTopComponent,
    ElasticHeaderComponent,
    IonContent,
    IonInfiniteScroll,
    IonRefresher,
    KeyboardScrollDirective,
    LoadingSpinnerComponent,
    PageComponent,
    RefresherContentComponent,
  ],
  encapsulation: ViewEncapsulation.None,
  host: { class: 'ion-page' },
  templateUrl: './elastic-page.component.html',
  styleUrl: './elastic-page.component.scss',
})
export class ElasticPageComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly destroyRef = inject(DestroyRef);
  private readonly injector = inject(Injector);

  /** Title of a tab's first page. It stands in the bar, in place of the back button. */
  readonly pageTitle = input<PageTitle | null>();
  readonly heading = input<string | null>();
  readonly preHeading = input<string | null>();
  readonly mainText = input<string | null>();
  readonly subText = input<string | null>();
  readonly ztPageHeader = input<string | null>();
  readonly hideBackButton = input(false, { transform: booleanAttribute });
  readonly disableBackButton = input(false, { transform: booleanAttribute });
  readonly showCancelButton = input(false, { transform: booleanAttribute });
  readonly showInfoButton = input(false, { transform: booleanAttribute });
  readonly collapseHeader = input(false, { transform: booleanAttribute });
  /** Keeps the small title in the bar at all times. */
  readonly showHeader = input(false, { transform: booleanAttribute });
  readonly hasMoonHeaderContent = input(true, { transform: booleanAttribute });
  readonly hasElasticHeader = input(true, { transform: booleanAttribute });
  /** Every heading stands right below the bar by now; pages may still say so. */
  readonly hasHeaderPaddingTop = input(true, { transform: booleanAttribute });
  readonly showHeadingLogo = input(false, { transform: booleanAttribute });
  readonly providerId = input<string | null>();
  readonly headingBadgeOptions = input<HeadingBadgeOptions | null>();
  readonly hasPullToRefresh = input(true, { transform: booleanAttribute });
  /** Whether the owner's refresh is running. */
  readonly refreshing$ = input<Observable<boolean>>(of(false));
  readonly hasInfiniteScroll = input(false, { transform: booleanAttribute });
  readonly pageInitialLoading = input(false, { transform: booleanAttribute });
  readonly hasBackToTopButton = input(false, { transform: booleanAttribute });
  /** Follows the scrolling, for the headings and the way back to the top. */
  readonly fadeHeader = input(false, { transform: booleanAttribute });
  /** Follows the scrolling and asks the owner to hide and show the tab bar. */
  readonly canHideAndShowNavbar = input(false, { transform: booleanAttribute });
  /** Told by the owner after it has hidden or shown the tab bar. */
  readonly isNavbarHidden = input(false, { transform: booleanAttribute });
  readonly isWideToolbarHeader = input(false, { transform: booleanAttribute });
  readonly contentCentered = input(false, { transform: booleanAttribute });
  readonly contentHasPadding = input(true, { transform: booleanAttribute });
  readonly noBottomPadding = input(false, { transform: booleanAttribute });
  readonly hasHeaderContentPadding = input(false, { transform: booleanAttribute });

  readonly refresh = output<void>();
  readonly refreshComplete = output<void>();
  /** Load more, then complete the event's target. */
  readonly infinite = output<InfiniteScrollCustomEvent>();
  readonly hideNavBar = output<void>();
  readonly showNavBar = output<void>();
  readonly pageTitleClick = output<void>();
  readonly infoButtonClick = output<{ event: MouseEvent }>();
  readonly cancelEvent = output<{ event: MouseEvent }>();
  readonly backButtonClick = output<void>();

  protected readonly content = viewChild.required(IonContent);
  private readonly contentElement = viewChild.required<IonContent, ElementRef<HTMLElement>>(
    IonContent,
    { read: ElementRef },
  );
  private readonly titleText = viewChild<ElementRef<HTMLElement>>('titleText');

  protected readonly title = computed(() => {
    const title = this.pageTitle();
    return typeof title === 'string' ? { message: title, emoji: '' } : title;
  });
  protected readonly followsScrolling = computed(
    () => this.fadeHeader() || this.canHideAndShowNavbar(),
  );
  protected readonly headerIsHidden = signal(false);
  protected readonly backToTopIsActive = signal(false);
  protected readonly backButtonHidden = computed(
    () =>
      this.hideBackButton() ||
      !!this.pageTitle() ||
      (this.isWideToolbarHeader() && this.headerIsHidden()),
  );
  protected readonly titleFit = signal<'full' | 'smaller' | 'without emoji'>('full');

  private readonly refreshing = new BehaviorSubject(false);
  private readonly pulls = new Subject<RefresherCustomEvent>();
  private pulled = false;

  constructor() {
    toObservable(this.refreshing$)
      .pipe(
        switchMap((refreshing$) => refreshing$),
        distinctUntilChanged(),
        takeUntilDestroyed(),
      )
      .subscribe((refreshing) => {
        this.refreshing.next(refreshing);
        if (!refreshing && this.pulled) {
          this.refreshComplete.emit();
        }
      });
    // A pull ends with the refresh, also with one that ran before it; where nothing reloads, it ends too.
    this.pulls
      .pipe(
        switchMap(({ target }) =>
          combineLatest([this.refreshing, timer(shortestRefreshMs)]).pipe(
            first(([refreshing]) => !refreshing),
            switchMap(() => target.complete()),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe();

    afterNextRender(() => {
      this.followScrolling();
      this.keepClearOfBar();
    });
    effect((onCleanup) => {
      if (this.title()) {
        // Once the page has its width.
        const fitting = setTimeout(() => this.fitTitle());
        onCleanup(() => clearTimeout(fitting));
      }
    });
  }

  protected pull(event: RefresherCustomEvent): void {
    this.pulled = true;
    this.refresh.emit();
    this.pulls.next(event);
  }

  /** Outside the template: a listener there would redraw the page with every frame. */
  private followScrolling(): void {
    const content = this.contentElement().nativeElement;
    const block = content.querySelector<HTMLElement>('.zt-page');
    const header = this.element.querySelector<HTMLElement>('.zt-elastic-header');
    const headerHeight = header?.offsetHeight ?? 0;
    const hasBackToTop = this.hasBackToTopButton();
    const canHideNavbar = this.canHideAndShowNavbar();
    let scrollTop = 0;

    const tracking = new ScrollTracking(
      {
        headerHidden: (hidden) => this.headerIsHidden.set(hidden),
        backToTop: (active) => this.backToTopIsActive.set(active && hasBackToTop),
        hideNavBar: () => canHideNavbar && !this.isNavbarHidden() && this.hideNavBar.emit(),
        showNavBar: () => canHideNavbar && this.isNavbarHidden() && this.showNavBar.emit(),
      },
      () => headerHeight,
      () => (block?.scrollHeight ?? 0) - scrollTop - content.clientHeight,
    );
    const listening = new AbortController();
    this.destroyRef.onDestroy(() => listening.abort());
    const on = (name: string, listener: (event: Event) => void) =>
      content.addEventListener(
        name,
        (event) => event.target === content && this.followsScrolling() && listener(event),
        { signal: listening.signal },
      );
    on('ionScroll', (event) => {
      const { detail } = event as CustomEvent<ScrollDetail>;
      scrollTop = detail.scrollTop;
      tracking.scroll(detail);
    });
    on('ionScrollEnd', () => tracking.scrollEnd());
  }

  /** The content begins below the bar, which large text makes higher. */
  private keepClearOfBar(): void {
    const bar = this.element.querySelector('zt-header');
    const content = this.contentElement().nativeElement;
    if (bar) {
      // Each change has the browser go through the styles of the whole page.
      let kept: number | undefined;
      const keep = (height: number | undefined) => {
        if (height && height !== kept) {
          kept = height;
          content.style.setProperty('--header', `${height}px`);
        }
      };
      keep(usualBarHeight);
      const observer = new ResizeObserver(() => {
        // None while another page lies over this one.
        keep(bar.clientHeight);
        usualBarHeight = kept;
      });
      observer.observe(bar);
      this.destroyRef.onDestroy(() => observer.disconnect());
    }
  }

  /** A title too long for one line is set smaller; then its emoji goes; then it takes a second line. */
  private fitTitle(): void {
    const overflows = () => {
      const text = this.titleText()?.nativeElement;
      return !!text && text.offsetHeight > 1.5 * parseFloat(getComputedStyle(text).lineHeight);
    };
    const onceDrawn = (check: () => void) => afterNextRender(check, { injector: this.injector });
    this.titleFit.set('full');
    onceDrawn(() => {
      if (overflows()) {
        this.titleFit.set('smaller');
        onceDrawn(() => overflows() && this.titleFit.set('without emoji'));
      }
    });
  }
}
