import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { injectSuccess } from '../../../core/store/outcome';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { PayToAgreementTab } from '../../../data/pay-to/pay-to';
import {
  type PayToActionRequest,
  PayToActionType,
  type PayToEligibleAccount,
} from '../../../data/pay-to/pay-to-agreement';
import { defaultPayToMerchantName } from '../../../data/pay-to/pay-to-helpers';
import { PayToActions, PayToNoAnswerError } from '../../../data/pay-to/pay-to.actions';
import { payToSelectors } from '../../../data/pay-to/pay-to.selectors';

type Merchant = string | null | undefined;

/** What is tracked and said about an action. */
interface ActionRoad {
  event: 'Agreement New or Active' | 'Agreement Changed';
  label: string;
  /** For those of which only the outcome is tracked. */
  failureLabel?: string;
  failure?: DialogData;
  message?: string;
  tab?: PayToAgreementTab;
}

const failure = (title: string, message: string): DialogData => ({
  type: 'error',
  title,
  message,
  buttons: [{ text: 'OK', role: 'cancel' }],
});

/**
 * Everything that the customer decides about an agreement. Each action covers the screen until the bank has
 * answered, and ends on the list or, with the reason, on the page where it began.
 */
@Service()
export class PayToAgreementService {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly trackingService = inject(TrackingService);
  private readonly shownAgreement = this.store.selectSignal(
    payToSelectors.selectPayToAgreementDetails,
  );

  openAuthoriseDialog(actionId: string, id: string, merchant: Merchant): void {
    this.confirm(
      'Before you authorise',
      `Tapping OK will allow ${escaped(merchant)} to charge your account.`,
      () => this.authorise(actionId, id, merchant),
    );
  }

  openAuthoriseChangesDialog(id: string, actionId: string, merchant: Merchant): void {
    this.confirm(
      'Before you authorise',
      `Tapping OK will allow ${escaped(merchant)} to charge your account based on the new payment terms.`,
      () =>
        this.act(
          { id, actionId, type: PayToActionType.AuthoriseChanges },
          { event: 'Agreement Changed', label: 'Authorise' },
        ),
    );
  }

  openDeclineChangesDialog(id: string, actionId: string, merchant: Merchant): void {
    this.confirm(
      'Before you decline...',
      `You should check with ${escaped(merchant)} to make sure you won't be charged any unexpected fees.`,
      () =>
        this.act(
          { id, actionId, type: PayToActionType.DeclineChanges },
          { event: 'Agreement Changed', label: 'Decline' },
        ),
    );
  }

  openCancelDialog(id: string, merchant: Merchant): void {
    this.confirm(
      'Want to cancel your agreement?',
      `Once you cancel, it can't be undone. ${escaped(merchant)} will not be able to charge your account.`,
      () =>
        this.act(
          { id, type: PayToActionType.Cancel },
          {
            event: 'Agreement New or Active',
            label: 'Cancel',
            failureLabel: "Can't cancel",
            failure: failure(
              "Can't cancel",
              `Reach out to ${escaped(merchant)} to find out why it can't be cancelled.`,
            ),
            message: 'Cancelled',
            tab: PayToAgreementTab.Cancelled,
          },
        ),
    );
  }

  openResumeDialog(id: string, merchant: Merchant): void {
    this.confirm(
      'Before you resume',
      `Tapping OK will allow ${escaped(merchant)} to charge your account.`,
      () =>
        this.act(
          { id, type: PayToActionType.Resume },
          { event: 'Agreement New or Active', label: 'Resume' },
        ),
    );
  }

  authorise(actionId: string, id: string, merchant: Merchant): void {
    this.act(
      { id, actionId, type: PayToActionType.Authorise },
      {
        event: 'Agreement New or Active',
        label: 'Authorise',
        failureLabel: "Can't authorise",
        failure: failure(
          "Can't authorise",
          `This agreement's been cancelled. Reach out to ${escaped(merchant)} to find out why it can't be authorised.`,
        ),
      },
    );
  }

  decline(actionId: string, id: string): void {
    this.act(
      { id, actionId, type: PayToActionType.Decline },
      {
        event: 'Agreement New or Active',
        label: 'Decline',
        tab: PayToAgreementTab.Cancelled,
      },
    );
  }

  pause(id: string): void {
    this.act(
      { id, type: PayToActionType.Pause },
      { event: 'Agreement New or Active', label: 'Pause' },
    );
  }

  /** Another account or PayID to charge; the page that shows the agreement stays. */
  async updateAgreementLinkedAccount(
    id: string,
    { account, alias }: PayToEligibleAccount,
  ): Promise<void> {
    const merchant = this.shownAgreement()?.initiatorName;
    const isStillHere = this.whereabouts.note();
    const updateAgreement = alias ? { alias } : { account };
    try {
      await this.send({ id, type: PayToActionType.Update, updateAgreement });
      if (isStillHere()) {
        await this.dialogService.show({ message: 'Saved', withButtons: false });
      }
    } catch {
      const isHere = isStillHere();
      if (isHere) {
        void this.routingService.navigateBackward();
      }
      await this.whereabouts.tellFailure(
        isHere,
        `We couldn't change which account ${escaped(merchant)} charges.`,
      );
    }
  }

  private confirm(title: string, message: string, act: () => void): void {
    void this.dialogService.show({
      type: 'info',
      title,
      message,
      buttons: [
        { text: 'No, go back', role: 'cancel', secondary: true },
        { text: 'OK', role: 'cancel', handler: act },
      ],
    });
  }

  private act(request: PayToActionRequest, road: ActionRoad): void {
    const track = (label: string) =>
      this.trackingService.trackAnonymousEvent(AnalyticsCategory.payTo, road.event, label);
    if (!road.failureLabel) {
      track(road.label);
    }
    void this.routingService.navigateToLoading({
      load: () => this.send(request),
      loadedAction: () => {
        if (road.failureLabel) {
          track(road.label);
        }
        return this.complete(road.message, road.tab);
      },
      errorAction: async (error) => {
        track(road.failureLabel ?? 'Something went wrong');
        await this.routingService.navigateBackward();
        // The reason that an action gives belongs to a refusal.
        const reason = error === PayToNoAnswerError ? null : road.failure;
        await this.dialogService.show(reason ?? DefaultErrorDialog);
      },
    });
  }

  private send(payload: PayToActionRequest) {
    return this.successOf(
      PayToActions.payToActionSend({ payload }),
      PayToActions.payToActionSuccess,
      PayToActions.payToActionError,
    );
  }

  private async complete(
    message = 'Done',
    activeTabKey: PayToAgreementTab = PayToAgreementTab.Active,
  ): Promise<void> {
    this.store.dispatch(PayToActions.getPayToAgreements());
    await this.routingService.setNavigationStackAndNavigate([
      { url: PageKey.NavigationRootPage, isRoot: true },
      { url: PageKey.SettingsPage, isRoot: false },
      {
        url: PageKey.PayToPage,
        isRoot: false,
        navigationOptions: { queryParams: { activeTabKey } },
      },
    ]);
    await this.dialogService.show({ message, withButtons: false });
  }
}

/** Messages are mark-up, and merchants choose their own names. */
function escaped(merchant: Merchant): string {
  const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };
  return (merchant || defaultPayToMerchantName).replace(/[&<>]/g, (sign) => entities[sign]);
}
