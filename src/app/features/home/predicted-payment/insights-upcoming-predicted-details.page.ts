/*
 * Turns the predicted payment that is selected in the store into three views: a header, a pair of
 * facts and a timeline of earlier payments. Each is computed from the same `payment` signal, so
 * they change together when the selection does. The template draws them only while there is a
 * payment, yet each computed value also copes with none.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { format, parseISO } from 'date-fns';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ownBankId } from '../../../data/accounts/accounts';
import { selectSelectedPredictedPayment } from '../../../data/insights/insights.selectors';
import { createTransactionMeta } from '../../../data/transactions/transaction-meta';
import { ComingUpDaysPipe } from '../../../design-system/display/pipes/coming-up-days.pipe';
import { TimelineComponent } from '../../../design-system/display/timeline/timeline.component';
import { TransactionDetailHeaderTileComponent } from '../../../design-system/display/transaction-detail-header-tile/transaction-detail-header-tile.component';
import { TransactionTilesComponent } from '../../../design-system/display/transaction-tiles/transaction-tiles.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { paymentHistory } from './payment-history';

/** A payment that the bank expects, and what it expects it from. */
@Component({
  selector: 'page-insights-upcoming-predicted-details',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ComingUpDaysPipe,
    PageComponent,
    TimelineComponent,
    TransactionDetailHeaderTileComponent,
    TransactionTilesComponent,
  ],
  template: `
    <zt-page heading="Predicted payment">
      @if (payment(); as payment) {
        <zt-transaction-detail-header-tile [transaction]="head()" />
        <p class="font-secondary days">{{ payment.prediction.date | comingUpDays }}</p>
        <zt-transaction-tiles class="zt-envelope--featured" [options]="tiles()" />
        @if (history().length) {
          <zt-timeline
            heading="Recent payments"
            zt-automation-id="zt-insights-upcoming-predicted-details-timeline"
            [timeline]="history()"
          />
        }
      }
    </zt-page>
  `,
  styles: `
    .days {
      text-align: center;
    }

    zt-transaction-tiles {
      display: block;
      margin: var(--zt-space-6) 0 var(--zt-space-4);
      padding: 0 var(--zt-space-4);
    }
  `,
})
export class InsightsUpcomingPredictedDetailsPage {
  protected readonly payment = inject(Store).selectSignal(selectSelectedPredictedPayment);

  /**
   * The header tile takes a transaction, so the prediction is dressed up as one of type 'Other'.
   * The amount changes its sign on the way: a predicted 42.5 becomes '-42.5'. Without a payment
   * the defaults apply, and the amount is '0'.
   */
  protected readonly head = computed(() => {
    const payment = this.payment();
    const { amountValue = 0, amountCurrency = '' } = payment?.prediction ?? {};
    return createTransactionMeta({
      id: '',
      accountId: '',
      bankId: ownBankId,
      type: 'Other',
      shortDescription: payment?.merchantName,
      value: { amount: String(-amountValue), currency: amountCurrency },
      lwc: payment ?? undefined,
    });
  });
  /**
   * The list has two places, and a place without content holds an empty value instead of a tile.
   * 'From' needs both the bank's name and an account. The date has to be a valid ISO string,
   * because `format` throws on an invalid date.
   */
  protected readonly tiles = computed(() => {
    const payment = this.payment();
    // The nickname goes first. `||` also passes over an empty nickname, which `??` would keep.
    const account = payment?.accountNickname || payment?.accountLabel;
    return [
      payment && {
        title: 'Predicted',
        description: format(parseISO(payment.prediction.date), 'EEE, d MMM y'),
      },
      payment?.bankName && account
        ? { title: 'From', description: payment.bankName, subText: account }
        : null,
    ];
  });
  /**
   * An empty list hides the whole timeline, its heading included.
   */
  protected readonly history = computed(() => {
    const payment = this.payment();
    return payment ? paymentHistory(payment) : [];
  });
}
