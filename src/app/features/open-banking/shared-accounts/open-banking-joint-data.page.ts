/*
 * Lists the customer's shared accounts by other holder and lets the customer change whether their
 * data is shared. The lists are computed from the customer id and the member accounts in the
 * store, so they update when those do. A change runs from the confirmation modal through
 * `modifyDataSharing`, which sends it behind a loading page and then reloads the lists. After that
 * the customer returns here and sees an information modal, or an error dialog if loading failed.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectOutcome, injectSuccess } from '../../../core/store/outcome';
import {
  OpenBankingActions,
  openBankingFeature,
} from '../../../data/open-banking/open-banking.slice';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { InfoTileWithBadgeComponent } from '../../../design-system/display/info-tile/info-tile-with-badge.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { type DataSharingChange, getModifyDataSharingData } from './data-sharing-change';
import { OpenBankingConfirmationDialogPage } from './open-banking-confirmation-dialog.page';
import { OpenBankingDialogPage } from './open-banking-dialog.page';
import {
  type AccountOwner,
  BadgeAction,
  groupEligibleAccountsByOwner,
  isAskedFor,
  type SharedAccountEntry,
} from './shared-account-groups';

/** Whether data of the accounts that the customer holds with others may be shared. */
@Component({
  selector: 'page-open-banking-joint-data',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccountNumberPipe,
    GroupComponent,
    IconComponent,
    InfoBoxComponent,
    InfoTileWithBadgeComponent,
    LinkComponent,
    PageComponent,
  ],
  templateUrl: './open-banking-joint-data.page.html',
  styleUrl: './open-banking-joint-data.page.scss',
})
export class OpenBankingJointDataPage {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly modalService = inject(ModalService);
  private readonly dialogService = inject(DialogService);
  private readonly outcomeOf = injectOutcome();

  private readonly customerId = this.store.selectSignal(clientStorageSelectors.selectCustomerId);
  private readonly memberAccounts = this.store.selectSignal(
    openBankingFeature.selectMemberAccounts,
  );

  protected readonly pending = BadgeAction.PENDING;
  /**
   * Empty while there is no customer id, because the grouping can't tell the customer from the
   * other holders without one.
   */
  protected readonly groups = computed(() =>
    groupEligibleAccountsByOwner(this.customerId(), this.memberAccounts()),
  );
  /**
   * Flattens the groups into the entries that wait for this customer's approval, each with its
   * other holder, as `showConfirmationModal` needs both. If one group has two accounts asked for
   * and another has none, this gives two items. The same accounts also stay in `groups`.
   */
  protected readonly requests = computed(() =>
    this.groups().flatMap(({ accounts, sharedWith }) =>
      accounts.filter(isAskedFor).map((entry) => ({ entry, sharedWith })),
    ),
  );

  protected openDataSharingDefinitions(): void {
    void this.routingService.navigateForward(PageKey.OpenBankingDataSharingDefinitionsPage);
  }

  protected showConfirmationModal(entry: SharedAccountEntry, sharedWith: AccountOwner): void {
    // Works out everything for both answers up front: what to ask, and the change to send on a yes
    // or on a no. `declined` can be missing when a no needs no request.
    const { confirmationDialogData, confirmed, declined } = getModifyDataSharingData(
      entry,
      sharedWith,
    );
    const { accountId } = entry.data.account;
    void this.modalService.show<{ data?: boolean }>({
      modalComponent: OpenBankingConfirmationDialogPage,
      data: { dialogData: confirmationDialogData },
      // Compares strictly with true and false, because closing the modal without an answer must
      // not count as a refusal. In that case neither branch runs and nothing is sent.
      didDismiss: (result) => {
        if (result?.data === true) {
          this.modifyDataSharing(accountId, confirmed);
        } else if (result?.data === false && declined) {
          // A no is sent where there is something to decline, such as another holder's request.
          // Otherwise the setting just stays as it is.
          this.modifyDataSharing(accountId, declined);
        }
      },
    });
  }

  /**
   * Shared by yes and no; `change` brings its own loading text, request payload and information
   * dialog.
   */
  private modifyDataSharing(accountId: string, change: DataSharingChange): void {
    void this.routingService.navigateToLoading({
      loadingText: change.loadingText,
      load: async () => {
        // Must come before the reload, so that the lists are asked for once the change has
        // succeeded and not while it is still under way.
        await this.successOf(
          OpenBankingActions.modifyAccountDisclosureOption({
            accountId,
            payload: change.requestData,
          }),
          OpenBankingActions.modifyAccountDisclosureOptionSuccess,
          OpenBankingActions.modifyAccountDisclosureOptionError,
        );
        // Awaited, so the loading page stays until both requests have an outcome and the customer
        // comes back to current badges.
        await this.loadLists();
      },
      loadedAction: () => this.modifyDataSharingCompleted(change),
      errorAction: () => this.modifyDataSharingError(),
    });
  }

  /** Where one of them doesn't come, the change is made all the same. */
  private loadLists(): Promise<unknown> {
    // The two requests run side by side, as neither needs the other's result.
    return Promise.all([
      this.outcomeOf(
        OpenBankingActions.getMemberAccounts(),
        OpenBankingActions.getMemberAccountsSuccess,
        OpenBankingActions.getMemberAccountsError,
      ),
      this.outcomeOf(
        OpenBankingActions.getArrangements(),
        OpenBankingActions.getArrangementsSuccess,
        OpenBankingActions.getArrangementsError,
      ),
    ]);
  }

  private async modifyDataSharingCompleted({ infoDialogData }: DataSharingChange): Promise<void> {
    // Leaves the loading page first, so that the modal opens over the account list.
    await this.routingService.navigateBackward();
    await this.modalService.show({
      modalComponent: OpenBankingDialogPage,
      data: { dialogData: infoDialogData },
    });
  }

  /**
   * The fresh list is requested without waiting for it. `memberAccounts` is a store signal, so the
   * groups redraw when it arrives, even while the error dialog is open.
   */
  private async modifyDataSharingError(): Promise<void> {
    // The other holder may have changed the setting meanwhile.
    this.store.dispatch(OpenBankingActions.getMemberAccounts());
    await this.routingService.navigateBackward();
    await this.dialogService.show(DefaultErrorDialog);
  }
}
