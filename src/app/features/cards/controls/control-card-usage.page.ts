import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ViewWillLeave } from '@ionic/angular';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { take } from 'rxjs';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { CardsActions } from '../../../data/cards/cards.actions';
import {
  selectCards,
  selectGetControlCardUsageLoading,
  selectSetControlCardUsageIsLoading,
  selectSetControlCardUsageLoadingState,
} from '../../../data/cards/cards.selectors';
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
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);

  private readonly cardId =
    this.routingService.getCurrentNavigationStateValue<string>('selectedCardId');
  private readonly cards = this.store.selectSignal(selectCards);
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly savingStates = this.store.selectSignal(selectSetControlCardUsageLoadingState);

  protected readonly saving = this.store.selectSignal(selectSetControlCardUsageIsLoading);
  protected readonly rereading = this.store.selectSignal(selectGetControlCardUsageLoading);
  protected readonly rereading$ = this.store.select(selectGetControlCardUsageLoading);

  private readonly card = computed(() => this.cards().find(({ cardId }) => cardId === this.cardId));
  protected readonly heading = computed(() => {
    const account = this.accounts().find(({ id }) => id === this.card()?.accountIds[0]);
    return account
      ? `${accountHelpers.getAccountTypeText(account.isJointAccount, account.type)} Card`
      : 'Control card usage';
  });
  protected readonly tiles = computed(() =>
    buildControlTiles(this.card()?.cardControls, this.savingStates()),
  );
  private cardSyncRequiredOnLeave = false;

  constructor() {
    inject(Actions)
      .pipe(
        ofType(CardsActions.getControlCardUsageError, CardsActions.setControlCardUsageError),
        take(1),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.giveUp());
  }

  ionViewWillLeave(): void {
    if (this.cardSyncRequiredOnLeave) {
      this.cardSyncRequiredOnLeave = false;
      this.store.dispatch(CardsActions.refreshCards());
    }
  }

  protected handleCardControlToggle({
    toggleId: id,
    checked,
  }: {
    toggleId: string;
    checked: boolean;
  }): void {
    const cardId = this.card()?.cardId;
    if (cardId) {
      this.cardSyncRequiredOnLeave = true;
      const cardControlsRequest = { controls: [{ id, enabled: !checked }] };
      this.store.dispatch(
        CardsActions.setControlCardUsage({ data: { cardId, cardControlsRequest } }),
      );
    }
  }

  protected refreshControlCardUsage(): void {
    const cardId = this.card()?.cardId;
    if (cardId) {
      this.store.dispatch(CardsActions.getControlCardUsage({ cardId }));
    }
  }

  protected handleInfoButtonClick(): void {
    void this.routingService.navigateForward(PageKey.AboutControlCardUsagePage);
  }

  /** Nobody knows now which switches hold: the cards are read again. */
  private async giveUp(): Promise<void> {
    void this.dialogService.show(DefaultErrorDialog);
    this.cardSyncRequiredOnLeave = true;
    await this.routingService.navigateForward(PageKey.CardsPage, { routeAsRoot: true });
    this.store.dispatch(CardsActions.getControlCardUsageReset());
    this.store.dispatch(CardsActions.setControlCardUsageReset());
  }
}
