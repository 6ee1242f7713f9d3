import { inject, Service } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';

/** The pages and sheets about the offset accounts of a home loan. */
@Service()
export class OffsetNavigationService {
  private readonly routingService = inject(RoutingService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly isIntroductionNew = inject(ElementEngagementService).getElementEngagementValue(
    ElementEngagementKey.ABOUT_OFFSET_ACCOUNTS_INTRO,
    true,
  );

  /** The overview of the loan's offsets, or a page below it. */
  pathOf(loanId: string, page: '' | '/about' | '/manage' | '/review' = ''): string {
    return `${PageKey.AccountListPage}/${loanId}/offsets${page}`;
  }

  /** The first time by way of an introduction. */
  linkOffsets(loanId: string): void {
    const page = this.isIntroductionNew() ? '/about' : '/manage';
    void this.routingService.navigateForward(this.pathOf(loanId, page));
  }

  async explainOffsets(): Promise<void> {
    const { OffsetAccountBreakdownPage } = await import('./offset-account-breakdown.page');
    await this.actionSheetService.create({
      actionSheetId: 'offset-account-breakdown',
      page: OffsetAccountBreakdownPage,
    });
  }
}
