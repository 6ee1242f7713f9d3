import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  PayIdAlias,
  payIdAliasHelpers,
  PayIdAliasStatus,
  PayIdAliasType,
} from '../../../data/pay-id/pay-id';
import { PayIdActions } from '../../../data/pay-id/pay-id.slice';

/** What new customers are offered once their accounts are there. */
@Service()
export class PostSignupService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  /** Offers the mobile number as a PayID for the account, or else the email address, if either is still free. */
  goToPayIdOrNavigationRootPage(
    aliases: readonly PayIdAlias[] | null | undefined,
    accountId: string,
  ): Promise<boolean> {
    const free = (wanted: PayIdAliasType) =>
      aliases?.find(({ type, status }) => type === wanted && status === PayIdAliasStatus.available);
    const found = free(PayIdAliasType.phone) ?? free(PayIdAliasType.email);
    if (found) {
      const alias = { alias: payIdAliasHelpers.withoutHyphen(found), type: found.type };
      this.store.dispatch(PayIdActions.selectPayIdAlias({ alias }));
      this.store.dispatch(PayIdActions.selectPayIdAccount({ accountId }));
    }
    return this.routingService.navigateForward(
      found ? PageKey.PostSignupAddPayIdEmailMobilePage : PageKey.PostSignupYourCardIsReadyPage,
      { routeAsRoot: true },
    );
  }
}
