/*
 * Lets the customer allow or refuse kinds of use for one card. The card is found in the store by
 * an id from the navigation state, its controls become tiles, and a toggle sends a request whose
 * outcome is awaited before the control leaves the list of those under way. A failed save or
 * reread goes through one shared exit, which tells the customer and has the cards read again. A
 * flag remembers that the cards must be refreshed when the page is left.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import type { ViewWillLeave } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectOutcome } from '../../../core/store/outcome';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { CardsActions } from '../../../data/cards/cards.actions';
import { selectCards } from '../../../data/cards/cards.selectors';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { buildControlTiles } from './card-control-tiles';
import { MultiToggleTileComponent } from './multi-toggle-tile.component';

/** What a card may be used for. Each switch is saved at once, and moves when the bank has accepted it. */
@Component({
  selector: 'page-control-card-usage',
  hostDirectives: [HideTabBarDirective],
  imports: [ElasticPageComponent, MultiToggleTileComponent],
  template: `
    <zt-elastic-page
      ztPageHeader="Control card usage"
      showInfoButton
      [hasMoonHeaderContent]="false"
      [disableBackButton]="rereading() || saving()"
      [refreshing$]="rereading$"
      (refresh)="refreshControlCardUsage()"
      (infoButtonClick)="handleInfoButtonClick()"
    >
      <h2 class="h1">{{ heading() }}</h2>
      @for (tile of tiles(); track tile.title) {
        <zt-multi-toggle-tile
          [tile]="tile"
          [disabled]="rereading()"
          (toggleAction)="handleCardControlToggle($event)"
        />
      }
    </zt-elastic-page>
  `,
  styles: `
    h2 {
      margin: var(--zt-space-2) 0 var(--zt-space-5);
    }

    zt-multi-toggle-tile {
      display: block;
      margin-bottom: var(--zt-space-4);
    }
  `,
})
export class ControlCardUsagePage implements ViewWillLeave {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);

  /**
   * Read once, while the page is built, because it belongs to the current navigation. The route's
   * guard names the same key, so the two strings must stay alike.
   */
  private readonly cardId =
    this.routingService.getCurrentNavigationStateValue<string>('selectedCardId');
  private readonly cards = this.store.selectSignal(selectCards);
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  /** The controls that are on their way to the bank. */
  private readonly sent = signal<readonly string[]>([]);

  /**
   * Several controls can be under way at once. The back button stays disabled until the last of
   * them has been answered.
   */
  protected readonly saving = computed(() => this.sent().length > 0);
  protected readonly rereading = signal(false);
  /**
   * `toObservable` needs an injection context, which a field initializer has.
   */
  protected readonly rereading$ = toObservable(this.rereading);

  /**
   * Looked up again whenever the cards in the store change, so new controls reach the tiles by
   * themselves. When no card has the id, there are no tiles, and neither toggling nor rereading
   * sends anything.
   */
  private readonly card = computed(() => this.cards().find(({ cardId }) => cardId === this.cardId));
  protected readonly heading = computed(() => {
    // Only the first account of the card counts. While it isn't found, the heading falls back to
    // the page's own name.
    const account = this.accounts().find(({ id }) => id === this.card()?.accountIds[0]);
    return account
      ? `${accountHelpers.getAccountTypeText(account.isJointAccount, account.type)} Card`
      : 'Control card usage';
  });
  protected readonly tiles = computed(() =>
    buildControlTiles(this.card()?.cardControls, this.sent()),
  );
  private cardSyncRequiredOnLeave = false;

  ionViewWillLeave(): void {
    if (this.cardSyncRequiredOnLeave) {
      // Ionic can keep a page and call this hook again on a later leave. Clearing the flag keeps
      // that from refreshing the cards without a new reason.
      this.cardSyncRequiredOnLeave = false;
      this.store.dispatch(CardsActions.refreshCards());
    }
  }

  protected async handleCardControlToggle({
    toggleId: id,
    checked,
  }: {
    toggleId: string;
    checked: boolean;
  }): Promise<void> {
    const cardId = this.card()?.cardId;
    if (cardId) {
      // Set before the outcome is known, so a refresh follows whether the bank accepts the change
      // or not.
      this.cardSyncRequiredOnLeave = true;
      // A new array is needed, because a signal compares by identity and wouldn't notice a push
      // into the old one.
      this.sent.update((ids) => [...ids, id]);
      // Noted before the wait. The function it returns is called afterwards, to learn whether the
      // customer is still on this page.
      const isStillHere = this.whereabouts.note();
      // The switch says what is allowed, the control what is blocked: turning a switch off gives
      // `checked: false` and sends `enabled: true`.
      const cardControlsRequest = { controls: [{ id, enabled: !checked }] };
      const { type } = await this.outcomeOf(
        CardsActions.setControlCardUsage({ data: { cardId, cardControlsRequest } }),
        CardsActions.setControlCardUsageSuccess,
        CardsActions.setControlCardUsageError,
      );
      // Done on success and failure alike. Only this id is taken out, so other controls under way
      // keep loading.
      this.sent.update((ids) => ids.filter((other) => other !== id));
      if (type === CardsActions.setControlCardUsageError.type) {
        await this.giveUp(isStillHere());
      }
    }
  }

  protected async refreshControlCardUsage(): Promise<void> {
    const cardId = this.card()?.cardId;
    if (cardId) {
      this.rereading.set(true);
      const isStillHere = this.whereabouts.note();
      const { type } = await this.outcomeOf(
        CardsActions.getControlCardUsage({ cardId }),
        CardsActions.getControlCardUsageSuccess,
        CardsActions.getControlCardUsageError,
      );
      // Cleared whatever the outcome, and before `giveUp`, as this also ends the refreshing state
      // and frees the back button.
      this.rereading.set(false);
      if (type === CardsActions.getControlCardUsageError.type) {
        await this.giveUp(isStillHere());
      }
    }
  }

  protected handleInfoButtonClick(): void {
    void this.routingService.navigateForward(PageKey.AboutControlCardUsagePage);
  }

  /** Nobody knows now which switches hold: the cards are read again. Whoever has left is told, too. */
  private async giveUp(isHere: boolean): Promise<void> {
    // Not awaited, so the navigation or the refresh below starts without waiting for the message.
    void this.whereabouts.tellFailure(isHere, "We couldn't change how your card can be used.");
    if (isHere) {
      // The navigation takes the customer off this page, and `ionViewWillLeave` then does the
      // refresh. A failed reread, unlike a toggle, hasn't set the flag before.
      this.cardSyncRequiredOnLeave = true;
      await this.routingService.navigateForward(PageKey.CardsPage, { routeAsRoot: true });
    } else {
      // The customer is already elsewhere, so no leave hook is at hand and the refresh is
      // dispatched directly.
      this.store.dispatch(CardsActions.refreshCards());
    }
  }
}
