/*
 * Takes the customer from a task to the place where it is done. Most tasks need only a page, which
 * comes from a table or from a case in open(). Tasks about an account first go through
 * withAccount, which looks up the oldest account of the right type and hands it to the action, or
 * leads to the list of products when there is none. Setting a target and copying the account
 * numbers have steps of their own, the latter waiting for the PayID before it shows its sheet.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { filter, firstValueFrom } from 'rxjs';
import { formatters } from '../../../core/helpers/formatters';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { ClipboardService } from '../../../core/overlays/clipboard.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { accountDetailsPath } from '../../../core/routing/page-keys/accounts-pages';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import type { Account } from '../../../data/accounts/account';
import { AccountType } from '../../../data/accounts/accounts';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AchievementActionService } from '../../../data/achievements/achievement-action.service';
import { ToDoTileId } from '../../../data/achievements/achievements';
import { EmailVerificationService } from '../../../data/email-verification/email-verification.service';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import { PayIdActions, payIdSlice } from '../../../data/pay-id/pay-id.slice';
import { savingsGoalHelper } from '../../../data/savings-goals/savings-goal-helper';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { SavingsTargetService } from '../../accounts/public-widgets';

/**
 * Tasks that need nothing but a page. The type is Partial, so the compiler does not notice when a
 * task is in neither this table nor a case of open().
 */
const pages: Partial<Record<ToDoTileId, string>> = {
  [ToDoTileId.turnOnNotifications]: PageKey.PushNotificationsSettingsPage,
  [ToDoTileId.setUpPayId]: PageKey.PayIdOnboardingPage,
  [ToDoTileId.connectExternalAccounts]: PageKey.ExternalBankOnboardingPage,
  [ToDoTileId.reorderAccounts]: PageKey.AccountOrderPage,
  [ToDoTileId.customiseHomeScreen]: PageKey.InsightsDashboardPreferencesPage,
  [ToDoTileId.trackBills]: PageKey.BillPlannerPage,
};

/** Where each of the small tasks is done. Those about an account take the one that was opened first. */
@Service()
export class TaskDestinationsService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly dialogService = inject(DialogService);
  private readonly clipboardService = inject(ClipboardService);
  private readonly savingsTarget = inject(SavingsTargetService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly achievementActionService = inject(AchievementActionService);
  private readonly emailVerificationService = inject(EmailVerificationService);
  /**
   * Only the error of the store is kept here; open() reads it at the moment of the tap.
   */
  private readonly payCycleError = inject(PayCycleStore).loadError;
  private readonly savingsGoals = this.store.selectSignal(accountsFeature.selectSavingsGoals);

  /**
   * The result differs from case to case, from a navigation to a dialog or an account action,
   * hence the unknown.
   */
  open(task: ToDoTileId): unknown {
    switch (task) {
      case ToDoTileId.verifyEmail:
        return this.emailVerificationService.triggerResendEmailVerificationEmail();
      // Both card tasks share the cards page, which is opened as a root and not on top of the
      // tasks.
      case ToDoTileId.setUpDigitalWallet:
      case ToDoTileId.activateCard:
        return this.routingService.navigateForward(PageKey.CardsPage, { routeAsRoot: true });
      // With a load error the intro of the feature is not opened at all; a dialog says so instead.
      case ToDoTileId.setUpPayCycle:
        return this.payCycleError()
          ? this.dialogService.show({
              type: 'error',
              title: 'Something went wrong',
              message: 'Pay Cycle will be back for you soon. Try again later.',
              buttons: [{ text: 'OK, got it', role: 'cancel' }],
            })
          : this.routingService.navigateForward(PageKey.PayCycleFeatureIntroPage);
      case ToDoTileId.depositIntoSaveAccount:
        return this.withAccount(AccountType.Savings, (account) => this.copyNumbers(account));
      case ToDoTileId.setSavingsTarget:
        return this.withAccount(AccountType.Savings, (account) => this.setTarget(account));
      // The id travels in the path here, so no account has to be selected in the store beforehand.
      case ToDoTileId.renameSaveAccount:
        return this.withAccount(AccountType.Savings, ({ id }) =>
          this.routingService.navigateForward(accountDetailsPath(id)),
        );
      case ToDoTileId.setUpLowBalanceAlert:
        return this.withAccount(AccountType.Transaction, ({ id }) => {
          // The path of the next page carries no account id, so the account is selected in the
          // store before the navigation starts.
          this.store.dispatch(AccountsActions.selectAccount({ accountId: id }));
          return this.routingService.navigateForward(PageKey.AccountMinimumBalanceInfoPage);
        });
      default:
        // The exclamation mark only quiets the compiler: a new task needs an entry in pages or a
        // case above, or undefined would be passed as the page.
        return this.routingService.navigateForward(pages[task]!);
    }
  }

  /** Who has none is offered to open one. */
  private withAccount(type: AccountType, action: (account: Account) => unknown): unknown {
    const account = this.achievementActionService.getOldestAccount(type);
    return account
      ? action(account)
      : this.routingService.navigateForward(PageKey.AccountProductsListPage);
  }

  /** A target that is not reached yet is changed, never replaced without a word. */
  private setTarget(account: Account): void {
    this.store.dispatch(AccountsActions.selectAccount({ accountId: account.id }));
    // Undefined when no goal belongs to this account; start() is called all the same and gets that
    // undefined.
    const goal = this.savingsGoals().find(({ accountId }) => accountId === account.id);
    // The helper's answer is turned round: where it would show the button for setting a goal,
    // start() receives false, and true where it would not.
    this.savingsTarget.start(goal, !savingsGoalHelper.showSetGoalButton(account, goal));
  }

  /** For a transfer from another bank, which may take the PayID. */
  private async copyNumbers({ bsb, id, number }: Account): Promise<void> {
    // Without both numbers there is nothing to copy, so neither the PayID request nor the sheet is
    // started.
    if (!bsb || !number) {
      return;
    }
    // Noted before the wait, so that the check after it can tell whether the customer has moved on
    // in the meantime.
    const isStillHere = this.whereabouts.note();
    // Dispatched before the wait below, because select hands over the current state at once; a
    // wait begun earlier could end on the state from before this request.
    this.store.dispatch(PayIdActions.getPayIdAliasAvailability());
    const { aliasAvailability } = await firstValueFrom(
      this.store
        .select(payIdSlice.selectPayIdState)
        .pipe(filter(({ aliasAvailabilityLoading }) => !aliasAvailabilityLoading)),
    );
    // The answer may take a while, and the sheet would otherwise open over whatever page the
    // customer has gone to.
    if (!isStillHere()) {
      return;
    }
    // Stays undefined when the aliases are missing or none belongs to this account; the sheet then
    // has two items, BSB and account number, instead of three.
    const payId = aliasAvailability?.find(({ accountId }) => accountId === id)?.alias;
    // Returns a handler and copies nothing yet, so building the items leaves the clipboard alone
    // until one is tapped.
    const copy = (text: string) => () => void this.clipboardService.copyToClipboard(text);
    // Only the text on display is masked; the handlers copy the numbers as the account holds them.
    const mask = (text: string, kind: NumberMaskKind) => formatters.numberMaskFormatter(text, kind);
    await this.actionSheetService.create({
      actionSheetId: 'copy-save-account-details',
      title: 'Copy Save account details',
      subTitles: ['Easily transfer from another bank or app'],
      items: [
        ...(payId
          ? [{ text: 'PayID', value: 'payid', textRight: payId, handler: copy(payId) }]
          : []),
        {
          text: 'BSB',
          value: 'bsb',
          textRight: mask(bsb, NumberMaskKind.BSB),
          handler: copy(bsb),
        },
        {
          text: 'Account number',
          value: 'account number',
          textRight: mask(number, NumberMaskKind.FourDigits),
          handler: copy(number),
        },
      ],
    });
  }
}
