import { computed, inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { filter, take, takeUntil } from 'rxjs';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { formatters } from '../../../core/helpers/formatters';
import { AnalyticsParameterKey } from '../../../core/model/analytics';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { toAccountLabel } from '../../../data/earlier-payment/payment-payee';
import { LookupNoAnswerError, paymentSelectors } from '../../../data/earlier-payment/payment.slice';
import { PayIdType } from '../../../data/payments/payments';
import { PaymentAnalyticsLabel } from '../earlier-payment-analytics';

/** What the pages of the earlier pay flow share: the payment that they put together, and the way on. */
@Service()
export class PaymentFlowService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);
  private readonly featureFlagService = inject(FeatureFlagService);

  readonly payment = this.store.selectSignal(paymentSelectors.selectPaymentState);
  readonly isOsko = this.store.selectSignal(paymentSelectors.selectIsOsko);
  readonly payeeLabel = computed(() => toAccountLabel(this.payment().selectedPayee));
  /** The PayID as people write it. */
  readonly payId = computed(() => {
    const { type, value = '' } = this.payment().selectedPayee ?? {};
    return type === PayIdType.Phone
      ? formatters.numberMaskFormatter(value, NumberMaskKind.ShortPhoneNumber)
      : value;
  });
  readonly canSavePayee = computed(
    () =>
      this.payment().addingNewPayee &&
      this.featureFlagService.isFeatureEnabled('savePayeeAsContact', true),
  );

  /** The payment once a look-up has ended, unless the customer has left the page meanwhile. */
  lookedUp(isLooking: 'bsbLooking' | 'payIdLooking' | 'bpayBillerNameLooking') {
    return this.store.select(paymentSelectors.selectPaymentState).pipe(
      filter((payment) => !payment[isLooking]),
      take(1),
      takeUntil(this.routingService.routeChanged()),
    );
  }

  /** True for a look-up that failed without the bank's no. The payee may exist: the customer can try again. */
  tellOfSilence(lookupError: string | null): boolean {
    const isSilence = lookupError === LookupNoAnswerError;
    if (isSilence) {
      void this.dialogService.show(DefaultErrorDialog);
    }
    return isSilence;
  }

  /** Notes that the customer is done with a page, and opens the next. */
  next(page: string, label: PaymentAnalyticsLabel, details?: string): void {
    this.trackingService.trackButton(label, details);
    void this.routingService.navigateForward(page);
  }

  trackSaving(): void {
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.toggle, {
      [AnalyticsParameterKey.Name]: PaymentAnalyticsLabel.savePayeeAsContact,
      [AnalyticsParameterKey.Value]: String(this.payment().saveSelectedPayeeAsContact),
    });
  }
}
