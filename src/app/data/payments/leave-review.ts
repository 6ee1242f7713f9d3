import { PageKey } from '../../core/routing/page-key';
import type { RoutingService } from '../../core/routing/routing.service';

/** Where "Cancel" leads from an earlier flow's last page. What is repeated began at its transaction. */
export async function leaveReview(routing: RoutingService, isRepeated = false): Promise<void> {
  if (isRepeated) {
    await routing.navigateBackToPageInHistory(
      PageKey.AccountTransactionDetailsPage,
      PageKey.AccountListPage,
    );
  } else {
    await routing.navigateToRoot({
      animated: true,
      animation: 'vertical',
      animationDirection: 'back',
    });
  }
}
