/*
 * Runs the home page: it decides what is drawn in which frame, when content may take up room, and
 * when notices may appear. Store signals supply the content, while a few flags, set in the
 * constructor and before each entry, hold back what arrives late. Once the page has been entered
 * the remaining modules follow the first, and a timer starts the notices; leaving cancels them.
 * After a log-in the loading time is reported too. Customers with a home loan but no account are
 * sent on to another page.
 */
import {
  Component,
  computed,
  effect,
  inject,
  Injector,
  runInInjectionContext,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ViewDidEnter, ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { filter, switchMap, take } from 'rxjs';
import { ClientLogErrorsService } from '../../../core/errors/client-log-errors.service';
import { AppErrorCode } from '../../../core/errors/error-codes';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { LoadingManagerService } from '../../../core/routing/loading-manager.service';
import { InAppLoaderDirective } from '../../../core/overlays/in-app-loader.directive';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { DashboardModules } from '../../../core/model/widgets';
import { ShowTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  selectAllAccountsResponded,
  selectHasFerrowHomeLoanAccountsOnly,
  selectHasFerrowHomeLoanButNoAccount,
} from '../../../data/accounts/accounts.selectors';
import { CardsActions } from '../../../data/cards/cards.actions';
import { selectAddingCardToWallet } from '../../../data/cards/cards.selectors';
import { selectDashboardPreferences } from '../../../data/customer/customer-preferences.selectors';
import {
  AnnouncementsActions,
  selectAnnouncementsResponded,
  selectAnnouncementToShow,
} from '../../../data/insights/announcements.slice';
import { InsightsActions } from '../../../data/insights/insights.actions';
import {
  selectInsightsError,
  selectInsightsRefreshing,
} from '../../../data/insights/insights.selectors';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { AnnouncementTileComponent } from '../announcements/announcement-tile.component';
import { retryFailedLoads } from '../failed-loads';
import { GreetingStore } from '../greeting/greeting.store';
import { PasscodeWatchService } from '../one-time-passcode/passcode-watch.service';
import { DismissibleToDoTilesComponent } from '../to-dos/dismissible-to-do-tiles.component';
import { HomeToDosService } from '../to-dos/home-to-dos.service';
import { arrange } from './arranged-modules';
import { AvailableModulesService } from './available-modules.service';
import { HomeModuleComponent } from './home-module.component';
import type { HomeModule } from './home-modules';
import { OpenChatComponent } from './open-chat.component';
import { StartUpNoticesService } from './start-up-notices.service';
import { UsualHeightDirective } from './usual-height.directive';

/** Milliseconds until the page speaks of its own accord, once the customer has seen it. */
const noticePause = 1000;

/** The first page after every log-in: how much is there, what needs doing, what came in and went out. */
@Component({
  selector: 'page-insights-dashboard',
  hostDirectives: [ShowTabBarDirective],
  providers: [PasscodeWatchService],
  imports: [
    AlertTileComponent,
    AnimationComponent,
    AnnouncementTileComponent,
    ButtonComponent,
    DismissibleToDoTilesComponent,
    ElasticPageComponent,
    HomeModuleComponent,
    InAppLoaderDirective,
    OpenChatComponent,
    SkeletonComponent,
    UsualHeightDirective,
  ],
  templateUrl: './insights-dashboard.page.html',
  styleUrl: './insights-dashboard.page.scss',
})
export class InsightsDashboardPage implements ViewWillEnter, ViewDidEnter, ViewWillLeave {
  private readonly store = inject(Store);
  private readonly injector = inject(Injector);
  private readonly routingService = inject(RoutingService);
  private readonly loadingManager = inject(LoadingManagerService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);
  protected readonly greetings = inject(GreetingStore);
  protected readonly chatEnabled = inject(FeatureFlagService).isFeatureEnabled('chat', true);

  private readonly nextAnnouncement = this.store.selectSignal(selectAnnouncementToShow);
  private readonly announcementsResponded = this.store.selectSignal(selectAnnouncementsResponded);
  protected readonly insightsError = this.store.selectSignal(selectInsightsError);
  protected readonly refreshing$ = this.store.select(selectInsightsRefreshing);

  protected readonly homeToDos = inject(HomeToDosService);
  protected readonly toDos = this.homeToDos.tiles;
  // What comes while the page is in view, and has no place there, waits for the next time: nobody wants the
  // balance to move away under a finger.
  private readonly announcementHasPlace = signal(false);
  /**
   * These flags change in makeRoom alone, so room is given on entry and not when data arrives.
   */
  private readonly toDosHavePlace = signal(false);
  private readonly tasksHavePlace = signal(false);
  /**
   * Once it has its place it follows the store, so a removed announcement can go while the page is
   * in view.
   */
  protected readonly announcement = computed(() =>
    this.announcementHasPlace() ? this.nextAnnouncement() : undefined,
  );
  /**
   * A list that is still undefined counts as shown, since undefined is not 0; an empty one does
   * not. With room made, undefined gives true, two tiles give true and none gives false.
   */
  protected readonly showToDos = computed(
    () => this.toDosHavePlace() && this.toDos()?.length !== 0,
  );

  /** To a phone's wallet, which a to-do offers. */
  protected readonly addingCard = this.store.selectSignal(selectAddingCardToWallet);

  private readonly preferences = this.store.selectSignal(selectDashboardPreferences);
  private readonly available = inject(AvailableModulesService).modules;
  /**
   * Tasks are filtered out after arranging, so the others keep their order whether or not the
   * tasks have their place.
   */
  private readonly modules = computed(() =>
    arrange(this.available(), this.preferences()).filter(
      (module) => this.tasksHavePlace() || !isTasks(module),
    ),
  );
  /** The modules count days: another one makes them anew. */
  protected readonly today = signal(new Date().toDateString());
  /**
   * Stays true from the first entry on: coming back to the same page draws the modules together.
   */
  protected readonly hasEntered = signal(false);
  /** The balance comes first: the others follow a frame later. */
  protected readonly shownModules = computed(() =>
    this.hasEntered() ? this.modules() : this.modules().slice(0, 1),
  );

  private readonly hasFerrowHomeLoanOnly = this.store.selectSignal(
    selectHasFerrowHomeLoanAccountsOnly,
  );
  /**
   * The timer of the current visit, undefined while the page is out of view. It also serves as the
   * visit's identity, see ionViewDidEnter.
   */
  private notices?: ReturnType<typeof setTimeout>;

  constructor() {
    this.makeRoom();
    // Provided by this component, so it is made on injection and goes with the page. Nothing here
    // needs the result.
    inject(PasscodeWatchService);
    effect(() => {
      if (this.greetings.isCustomerKnown()) {
        // Untracked, so that signals read while greeting do not run the effect again; it depends
        // on isCustomerKnown alone.
        untracked(() => this.greetings.greet());
      }
    });
    // Waits until the accounts have answered, then looks once at whether the customer belongs
    // here. Later changes to the accounts do not move anybody away. takeUntilDestroyed comes last,
    // to end the inner stream too, and without an argument it needs the injection context of the
    // constructor.
    this.store
      .select(selectAllAccountsResponded)
      .pipe(
        filter(Boolean),
        take(1),
        switchMap(() => this.store.select(selectHasFerrowHomeLoanButNoAccount).pipe(take(1))),
        filter(Boolean),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.leave());
  }

  /** Made when they are needed: their services would hold up the balance. */
  private get startUpNotices(): StartUpNoticesService {
    // Looked up at each use, but the same instance answers: showFirst leaves a flag in it that
    // showAfterEntering reads.
    return this.injector.get(StartUpNoticesService);
  }

  ionViewWillEnter(): void {
    this.store.dispatch(CardsActions.addApplePaymentPassReset());
    this.store.dispatch(CardsActions.addCardToGoogleWalletReset());
    retryFailedLoads(this.store);
    this.greetings.greet();
    // What arrived while another page was in front gets its room now, before the customer looks.
    this.makeRoom();
    // The string carries no time of day, so a second entry on the same day leaves the signal
    // unchanged and the modules alone.
    this.today.set(new Date().toDateString());
  }

  ionViewDidEnter(): void {
    this.hasEntered.set(true);
    // Present after a log-in that has not been measured yet; other entries skip this block.
    const { loadingStartTime } = this.loadingManager;
    if (loadingStartTime) {
      // Cleared at once, so that the next entry does not count as another log-in.
      this.loadingManager.loadingStartTime = null;
      // Measured before the timeout, which leaves the wait for drawing out of the figure. A start
      // 2.4 seconds ago gives 2400.
      const took = Date.now() - loadingStartTime.getTime();
      setTimeout(() => this.followLogIn(took)); // once the balance has been drawn
    }
    // The callback compares this visit's timer with the current one. It turns false when the
    // customer leaves, and stays false for this run after a return, because that visit has a timer
    // of its own. So two runs never both believe that they are in view.
    const notices = setTimeout(
      () => void this.startUpNotices.showAfterEntering(() => this.notices === notices),
      noticePause,
    );
    this.notices = notices;
  }

  ionViewWillLeave(): void {
    // Stops notices that have not begun. Those already under way find out through the cleared
    // field, which they check between steps.
    clearTimeout(this.notices);
    this.notices = undefined;
  }

  protected getInsights(): void {
    this.store.dispatch(InsightsActions.getInsights());
  }

  /**
   * Some modules hand back actions, others call a service straight away and return an empty list.
   * The actions are dispatched after each available module has been asked. The injection context
   * is needed because the refresh functions call inject themselves.
   */
  protected refresh(): void {
    this.store.dispatch(InsightsActions.refreshInsights());
    this.store.dispatch(InsightsActions.getInsightsInterest());
    // Also for hidden modules: other pages show the same accounts, bills and balances.
    runInInjectionContext(this.injector, () =>
      this.available().flatMap((module) => module.refresh?.() ?? []),
    ).forEach((action) => this.store.dispatch(action));
  }

  protected removeAnnouncement(actionId: string): void {
    this.store.dispatch(AnnouncementsActions.removeAnnouncement({ actionId }));
  }

  protected seeAllToDos(): void {
    void this.routingService.navigateForward(PageKey.InsightsToDoSeeAllPage);
  }

  protected edit(): void {
    void this.routingService.navigateForward(PageKey.InsightsDashboardPreferencesPage);
  }

  /** In the page's first frame already: a frame later the balance would jump. */
  private makeRoom(): void {
    // Copies of the present values and not computed signals: a change after this waits for the
    // next call.
    this.announcementHasPlace.set(this.announcementsResponded());
    // Room is also made for to-dos that are merely expected. An empty list is truthy and sets the
    // flag as well; showToDos then looks at the length.
    this.toDosHavePlace.set(!!this.toDos() || this.homeToDos.areExpected());
    this.tasksHavePlace.set(this.available().some(isTasks));
  }

  /** Of this page little would be left. */
  private leave(): void {
    // Read at the moment of leaving, when the accounts have answered.
    const page = this.hasFerrowHomeLoanOnly()
      ? PageKey.AccountListPage
      : PageKey.FerrowOnlyHomeLoanDashboard;
    // As the root and without animation, so that the new page takes this one's place instead of
    // lying on top of it.
    void this.routingService.navigateForward(page, {
      routeAsRoot: true,
      routeOptions: { animated: false },
    });
  }

  /** Once per log-in; the page itself is made anew whenever its tab is chosen. */
  private followLogIn(loadingTime: number): void {
    // A measurement and not a failure: it travels by way of the error log under a code of its own,
    // in milliseconds.
    this.clientLogErrorsService.reportError({
      code: AppErrorCode.DashboardLoadingTime,
      message: String(loadingTime),
    });
    // Runs right after the first drawing, well before the notice timer, which therefore finds out
    // whether a warning was given.
    this.startUpNotices.showFirst();
  }
}

/** Of setting up the app. */
const isTasks = ({ type }: HomeModule) => type === DashboardModules.Achievements;
