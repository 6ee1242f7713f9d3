import { PageKey } from '../../core/routing/page-key';
import type { RoutingService } from '../../core/routing/routing.service';

/** Leaves the flow that scheduled something for the list of all that is scheduled; the way back leads home. */
export function openScheduledPayments(routingService: RoutingService): Promise<boolean> {
  const navigationOptions = { animated: true, animationDirection: 'forward' } as const;
  return routingService.setNavigationStackAndNavigate([
    { url: PageKey.NavigationRootPage, isRoot: true, navigationOptions },
    {
      url: PageKey.AccountScheduledPayments,
      isRoot: false,
      navigationOptions: { ...navigationOptions, state: { activateScheduledTab: true } },
    },
  ]);
}
