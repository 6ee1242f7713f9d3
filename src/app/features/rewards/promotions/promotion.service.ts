/*
 * Picks at most one dialog at each call of introduceNews: the running promotion if it can be shown
 * and has not been seen, otherwise the referral campaign. What was seen and how often the customer
 * has logged in come from the client storage. The promotion's buttons get their handlers here, and
 * its name goes to the store when the dialog is dismissed.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { UiActions } from '../../../core/store/ui.slice';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { PromotionClickType } from '../../../data/promotions/promotion';
import { RunningPromotionService } from '../../../data/promotions/running-promotion.service';
import { selectActiveReferralCampaign } from '../../../data/referral/referral-campaign.selectors';

/** Log-ins before the referral campaign is introduced. */
const settlingIn = 2;

/** What the home page tells of by itself: the running promotion, or else the referral campaign; each once. */
@Service()
export class PromotionService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly promotion = inject(RunningPromotionService);
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  private readonly campaign = this.store.selectSignal(selectActiveReferralCampaign);

  async introduceNews(): Promise<void> {
    // The default covers only undefined; a stored null is caught by the ?? 0 further down.
    const {
      logInCounter = 0,
      promotionDialogDisplayed,
      referralCampaignDialogDisplayed,
    } = this.storage();
    const name = this.promotion.config()?.name ?? '';
    const campaignName = this.campaign()?.name;
    // The promotion needs a counter of at least 1, the campaign one of at least 3. At 1 or 2 a
    // promotion already seen is therefore followed by nothing. A stored flag such as true is no
    // list, so it counts as not seen.
    if (
      (logInCounter ?? 0) > 0 &&
      this.promotion.isRunning() &&
      this.promotion.content()?.infoDialogData &&
      !isAmong(promotionDialogDisplayed, name)
    ) {
      await this.presentPromotionDialog(name);
    } else if (
      campaignName &&
      (logInCounter ?? 0) > settlingIn &&
      !isAmong(referralCampaignDialogDisplayed, campaignName)
    ) {
      // Loaded on demand, so the dialog's code is fetched only when it is about to be shown.
      const { ReferralCampaignDialogComponent } =
        await import('../referral/referral-campaign-dialog.component');
      await this.dialogService.show({ dialogComponent: ReferralCampaignDialogComponent });
    }
  }

  private async presentPromotionDialog(name: string): Promise<void> {
    // The exclamation marks rely on the check in introduceNews, the one caller. The buttons are
    // taken out so that the spread below does not pass them on without handlers.
    const {
      buttons,
      GACategory = AnalyticsCategory.promotion,
      ...data
    } = this.promotion.content()!.infoDialogData!;
    const { PromotionInfoDialogComponent } = await import('./promotion-info-dialog.component');
    const track = (label: string) =>
      this.trackingService.trackAnonymousEvent(GACategory, 'Competition modal', label);
    // Comes after the import, so a dialog whose code fails to load is not counted as presented.
    track('presented with the modal');
    await this.dialogService.show(
      {
        ...data,
        GACategory,
        ...(buttons && {
          buttons: buttons.map(({ type, ...button }) => ({
            ...button,
            // Each button gets a handler, but only the type for the info page does anything in it.
            handler: () => {
              if (type === PromotionClickType.NavigateInfoPage) {
                track('click - find out more');
                void this.routingService.navigateForward(PageKey.PromotionInfoPage, {
                  routeOptions: { animation: 'vertical' },
                });
              }
            },
          })),
        }),
        dialogComponent: PromotionInfoDialogComponent,
      },
      {
        // Tied to the dismissal and not to a certain button, so the name is sent whichever way the
        // dialog was closed.
        didDismiss: () => this.store.dispatch(UiActions.hidePromotionDialog({ payload: name })),
      },
      { animated: false },
    );
  }
}

/** Earlier versions stored a flag where the list of names now stands. */
const isAmong = (seen: unknown, name: string): boolean =>
  Array.isArray(seen) && seen.includes(name);
