/*
 * Shows the agreement held in the store and offers the actions its status allows. Labels, terms
 * and buttons are computed from that one agreement, so they follow when an update changes it.
 * Simple decisions go to PayToAgreementService as dialogs, while declining, pausing and
 * authorising changing amounts open pages of their own. Changing the linked account goes through
 * an action sheet whose items call the same service.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { InfoType } from '../../../core/model/widgets';
import { ModalPagesService } from '../../../core/overlays/modal-pages';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import {
  PayToGroupedStatus,
  PayToPaymentType,
  PayToPendingActionStatus,
  PayToPendingActionType,
} from '../../../data/pay-to/pay-to';
import type { PayToAgreement, PayToEligibleAccount } from '../../../data/pay-to/pay-to-agreement';
import {
  defaultPayToMaximumAmount,
  defaultPayToMerchantName,
  getPayToAmendmentInfoText,
  getPayToBadgeTheme,
  getPayToGroupedStatus,
} from '../../../data/pay-to/pay-to-helpers';
import { payToSelectors } from '../../../data/pay-to/pay-to.selectors';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { AccordionItemComponent } from '../../../design-system/foundation/accordion/accordion-item.component';
import { AccordionComponent } from '../../../design-system/foundation/accordion/accordion.component';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { LoadingSpinnerComponent } from '../../../design-system/foundation/animation/loading-spinner.component';
import { BadgeComponent } from '../../../design-system/foundation/badge/badge.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import type { AccountSelectorItem } from '../../../design-system/display/selector-sheets/account-selector-tile.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { AgreementTermsComponent } from './agreement-terms.component';
import { findAccountByNumber, getPayToAccountLabel } from './linked-account';
import { PayToAgreementService } from './pay-to-agreement.service';
import { agreementTerms } from './pay-to-agreement-terms';

/**
 * One button of the page. Whatever run returns is of no interest to the caller, so it may open a
 * dialog or start a navigation.
 */
interface AgreementAction {
  text: string;
  run: () => unknown;
}

/** One agreement: what it allows, what the merchant wants to change, and what the customer can do. */
@Component({
  selector: 'page-pay-to-agreement-details',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccordionComponent,
    AccordionItemComponent,
    AccountNumberPipe,
    AgreementTermsComponent,
    BadgeComponent,
    ButtonComponent,
    GroupComponent,
    IconComponent,
    InfoBoxComponent,
    LoadingSpinnerComponent,
    PageComponent,
  ],
  templateUrl: './pay-to-agreement-details.page.html',
  styleUrl: './pay-to-agreement-details.page.scss',
})
export class PayToAgreementDetailsPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly modalPages = inject(ModalPagesService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly payToAgreementService = inject(PayToAgreementService);

  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly eligibleAccounts = this.store.selectSignal(
    payToSelectors.selectPayToEligibleAccounts,
  );
  protected readonly agreement = this.store.selectSignal(
    payToSelectors.selectPayToAgreementDetails,
  );
  protected readonly updating = this.store.selectSignal(payToSelectors.selectPayToUpdateRunning);

  protected readonly warning = InfoType.Warning;
  protected readonly badgeTheme = computed(() =>
    getPayToBadgeTheme(this.agreement()?.displayStatus),
  );
  /**
   * Stays empty until there is an agreement, as agreementTerms needs one.
   */
  protected readonly terms = computed(() => {
    const agreement = this.agreement();
    return agreement && agreementTerms(agreement);
  });
  /**
   * An empty name is replaced too, not just a missing one.
   */
  protected readonly merchant = computed(
    () => this.agreement()?.initiatorName || defaultPayToMerchantName,
  );
  /** The merchant waits for an answer to other terms. */
  protected readonly amendmentText = computed(() =>
    this.pendingType() === PayToPendingActionType.Amend
      ? getPayToAmendmentInfoText(this.agreement())
      : '',
  );
  /**
   * An agreement without an account number, or with a number that is not among the internal
   * accounts, gets the general label.
   */
  protected readonly linkedAccountLabel = computed(() =>
    getPayToAccountLabel(
      findAccountByNumber(this.agreement()?.debtorAccount?.accountNumber, this.accounts()),
    ),
  );
  /**
   * With a single eligible account there would be nothing to switch to.
   */
  protected readonly canChangeAccount = computed(() => this.eligibleAccounts().length > 1);

  /**
   * Only the first entry counts, and only while it is pending; otherwise the type is null. The
   * buttons and the amendment text both depend on it.
   */
  private readonly pendingType = computed(() => {
    const [action] = this.agreement()?.pendingActions ?? [];
    return action?.status === PayToPendingActionStatus.Pending ? action.type : null;
  });
  protected readonly actions = computed<AgreementAction[]>(() => {
    const agreement = this.agreement();
    // The defaults let the list be computed while no agreement is there.
    const { id = '', initiatorName } = agreement ?? {};
    // Taken from the same first entry as pendingType, so the id belongs to the action the buttons
    // offer to answer.
    const actionId = agreement?.pendingActions?.[0]?.actionId ?? '';
    const service = this.payToAgreementService;
    // Shared by active and paused agreements, which can both be ended.
    const cancel = { text: 'Cancel', run: () => service.openCancelDialog(id, initiatorName) };
    switch (getPayToGroupedStatus(agreement?.displayStatus)) {
      case PayToGroupedStatus.ActionRequired:
        switch (this.pendingType()) {
          case PayToPendingActionType.Create:
            // The agreement is surely there: a pending type can only come from one.
            return [
              { text: 'Authorise', run: () => this.startAuthorising(agreement!, actionId) },
              {
                text: 'Decline',
                run: () => this.open(PageKey.PayToDeclineAgreementConfirmationPage, { actionId }),
              },
            ];
          case PayToPendingActionType.Amend:
            return [
              {
                text: 'Authorise changes',
                run: () => service.openAuthoriseChangesDialog(id, actionId, initiatorName),
              },
              {
                text: 'Decline changes',
                run: () => service.openDeclineChangesDialog(id, actionId, initiatorName),
              },
            ];
          // The status asks for an answer, but the first action is not pending or is of another
          // type, so there is nothing to offer.
          default:
            return [];
        }
      case PayToGroupedStatus.Active:
        return [
          { text: 'Pause', run: () => this.open(PageKey.PayToPauseAgreementConfirmationPage) },
          cancel,
        ];
      case PayToGroupedStatus.Paused:
        return [{ text: 'Resume', run: () => service.openResumeDialog(id, initiatorName) }, cancel];
      default:
        return [];
    }
  });

  /**
   * The selected value is chosen in the same order as the value of each item in toItem, the alias
   * before the account number. If the two orders differed, the current choice would not be marked.
   */
  protected async editLinkedAccount(): Promise<void> {
    const { debtorAccount, debtorAlias } = this.agreement() ?? {};
    await this.actionSheetService.create({
      page: await this.modalPages.load('AccountSelector'),
      actionSheetId: 'pay-to-linked-accounts',
      title: 'Choose account or PayID',
      selectedValue: debtorAlias?.alias.identifier ?? debtorAccount?.accountNumber,
      items: this.eligibleAccounts().map((eligible) => this.toItem(eligible)),
    });
  }

  /**
   * The name is the alias's, else the label of the own account, else the name that came with the
   * eligible account. An item shows either the alias identifier or the account number, never both.
   */
  private toItem(eligible: PayToEligibleAccount): AccountSelectorItem {
    const { account, alias, balance } = eligible;
    const own = findAccountByNumber(account.accountNumber, this.accounts());
    return {
      text: alias?.name ?? own?.label ?? account.name,
      ...(alias ? { identifier: alias.identifier } : { accountNumber: account.accountNumber }),
      balance,
      value: alias?.identifier ?? account.accountNumber,
      // The agreement is read when the item is tapped, not when the sheet is built, so one must
      // still be in the store by then.
      handler: () =>
        this.payToAgreementService.updateAgreementLinkedAccount(this.agreement()!.id, eligible),
    };
  }

  /** Whoever agrees to changing amounts is told how high they can be. */
  private startAuthorising(agreement: PayToAgreement, actionId: string): void {
    // A fixed amount needs just a dialog. Other payment types go to a page with the maximum; a
    // missing maximum or one of 0 is replaced by the default.
    if (agreement.paymentType === PayToPaymentType.Fixed) {
      this.payToAgreementService.openAuthoriseDialog(
        actionId,
        agreement.id,
        agreement.initiatorName,
      );
    } else {
      const maximumAmount = agreement.maximumAmount?.amount || defaultPayToMaximumAmount;
      this.open(PageKey.PayToLimitlessAuthorisationPage, { actionId, maximumAmount });
    }
  }

  /**
   * Each page gets the agreement's id and the merchant's name, with the default if there is none.
   * The extras come last and would win over these: declining adds the actionId, pausing adds
   * nothing.
   */
  private open(page: PageKey, more: object = {}): void {
    const state = { id: this.agreement()?.id, merchantName: this.merchant(), ...more };
    void this.routingService.navigateForward(page, { routeOptions: { state } });
  }
}
