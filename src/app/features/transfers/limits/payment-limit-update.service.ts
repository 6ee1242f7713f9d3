import { inject, Service } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { PaymentLimitType } from '../../../data/payment-limits/payment-limits';
import { PaymentLimitsStore } from '../../../data/payment-limits/payment-limits.store';

export const PaymentLimitChange = {
  increased: 'increased',
  decreased: 'decreased',
  temporary: 'temporary',
} as const;
export type PaymentLimitChange = (typeof PaymentLimitChange)[keyof typeof PaymentLimitChange];

/** Where the customer came from, and returns to. */
export type PaymentLimitSource = 'settings' | 'send-money';

/** Without the parameter in the address. */
export const toSource = (source: string | undefined): PaymentLimitSource =>
  source === 'send-money' ? source : 'settings';

/** How texts name a limit. */
export const limitWord = (type: string) => (type === PaymentLimitType.Bpay ? 'BPAY' : 'pay');

/** Sends a new limit to the bank, and leads to the page that confirms it or back with the reason. */
@Service()
export class PaymentLimitUpdateService {
  private readonly store = inject(PaymentLimitsStore);
  private readonly routingService = inject(RoutingService);

  update(
    type: PaymentLimitType,
    change: PaymentLimitChange,
    limit: number,
    source: PaymentLimitSource,
  ): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () =>
        this.store.updatePaymentLimits({
          [type === PaymentLimitType.Bpay ? 'bpayLimit' : 'externalTransferLimit']: limit,
          ...(change === PaymentLimitChange.temporary && { type: change }),
        }),
      loadedAction: () =>
        this.routingService.navigateForward(
          `${PageKey.PaymentLimitsUpdatedPage}/${type}/${change}/${limit}`,
          { routeOptions: { queryParams: { source } } },
        ),
    });
  }
}
