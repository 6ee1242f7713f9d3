/*
 * Decides which messages appear unasked on the home page, and in what order. After a log-in
 * showFirst gives urgent warnings and remembers whether there was one; the later showAfterEntering
 * uses up that memory and stays silent for one visit, or else goes through the milder notices one
 * after another. A one-time passcode on screen holds most of them back, and leaving the page stops
 * the rest. What has been seen is kept in stored marks, so that a notice does not return at each
 * visit.
 */
import { inject, Service } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Store } from '@ngrx/store';
import type { FeatureFlagKey } from '../../../core/flags/feature-flag-key';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { type ModalPageName, ModalPagesService } from '../../../core/overlays/modal-pages';
import { ModalService } from '../../../core/overlays/modal.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import {
  ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import { authSlice } from '../../../core/store/auth.slice';
import { UiActions } from '../../../core/store/ui.slice';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { selectCustomerFinancialCrime } from '../../../data/customer/customer-details.selectors';
import { selectOneTimePasscode } from '../../../data/insights/insights.selectors';
import { savingsGoalHelper } from '../../../data/savings-goals/savings-goal-helper';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { MoneyRainService } from '../../pay-cycle/public-widgets';
import { InterestTiersService, PromotionService } from '../../rewards/public-widgets';
import {
  CompatibilityBlockLevel,
  ForceUpgradeService,
  SignOnType,
} from '../../upgrade/public-widgets';

/** What the home page says of its own accord. Each notice decides for itself: none waits for another's data. */
@Service()
export class StartUpNoticesService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly elementEngagementService = inject(ElementEngagementService);
  private readonly forceUpgradeService = inject(ForceUpgradeService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly modalPagesService = inject(ModalPagesService);
  private readonly modalService = inject(ModalService);
  /** Somebody at the call centre waits for the code that the customer reads: nothing may cover it. */
  private readonly passcode = this.store.selectSignal(selectOneTimePasscode);
  /**
   * Holds the state of the customer's review, with its status and remaining days; it is not an
   * action.
   */
  private readonly refresh = this.store.selectSignal(selectCustomerFinancialCrime);

  private readonly moneyRain = inject(MoneyRainService);
  private readonly interestTiersService = inject(InterestTiersService);
  private readonly promotionService = inject(PromotionService);

  private readonly pairingFailed = this.store.selectSignal(authSlice.selectDevicePairingFailed);
  private readonly isPasswordUser = this.store.selectSignal(
    clientStorageSelectors.selectIsPasswordUser,
  );
  private readonly internalAccounts = this.store.selectSignal(
    accountsFeature.selectInternalAccounts,
  );
  private readonly savingsGoals = this.store.selectSignal(accountsFeature.selectSavingsGoals);
  private readonly savingsGoalsLoaded = this.store.selectSignal(
    accountsFeature.selectSavingsGoalsLoaded,
  );
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  /**
   * The default of true makes the pairing news until the dialog has been shown.
   */
  private readonly pairingIsNews = this.elementEngagementService.getElementEngagementValue(
    ElementEngagementKey.PASSWORD_DEVICE_PAIRING_SUCCESS_DIALOG,
    true,
  );

  /** This visit has brought a notice with a deadline: that is enough for one. */
  private hasWarned = false;

  /** Once per log-in. */
  showFirst(): void {
    void this.interestTiersService.handleSavingBonusRateActionSheet();
    // warn answers without waiting for its dialogs, so the flag stands before showAfterEntering
    // reads it.
    this.hasWarned = this.warn();
  }

  private warn(): boolean {
    const { refreshRemainingDays: days, refreshStatus } = this.refresh();
    // The null check is needed because null <= 30 is true in JavaScript. 30 days bring the
    // reminder, 31 do not.
    if (refreshStatus === 'in_progress' && days !== null && days <= 30) {
      // Returning here leaves out the upgrade check for this log-in, so the two do not compete.
      void this.remindOfRefresh(days);
      return true;
    }
    const level = this.forceUpgradeService.checkCompatibilities(SignOnType.LOGIN);
    // Called for each level, NOBLOCK too; what counts as a warning is decided in the next line.
    void this.forceUpgradeService.showSoftBlockModal(level);
    return level !== CompatibilityBlockLevel.NOBLOCK;
  }

  /** The bank has questions; without answers the accounts will have to wait. */
  private async remindOfRefresh(days: number): Promise<void> {
    // 7 days open the near-end modal, 8 the halfway action sheet.
    const isNearEnd = days >= 1 && days <= 7;
    const page = await this.modalPagesService.load(
      isNearEnd ? 'MBFinancialCrimeInLifeNearEndModal' : 'MBFinancialCrimeInLifeHalfwayModal',
    );
    // Looked at after loading, since a passcode may have come in meanwhile.
    if (this.passcode()) {
      return;
    }
    await (isNearEnd
      ? this.modalService.show({ modalComponent: page })
      : this.actionSheetService.create({ page }));
  }

  /**
   * A moment after the home page has come into view, unless there is something to read already. What is left when
   * the customer goes on has time until the next visit.
   */
  async showAfterEntering(isInView: () => boolean): Promise<void> {
    const { hasWarned } = this;
    // Cleared before the first return and the first await, so a warning silences one visit and not
    // the next as well.
    this.hasWarned = false;
    if (hasWarned || this.passcode() || (await this.modalService.isModalOpen())) {
      return;
    }
    this.moneyRain.playOnPayday();
    // Functions and not promises: none starts before its turn comes.
    const notices = [
      () => this.celebrateSavings(isInView),
      () => this.promotionService.introduceNews(),
      () => this.tellOfPairing(),
      () => this.offerFasterLogIn(),
    ];
    for (const show of notices) {
      // Asked again before each notice, because the one before may have taken long enough for the
      // customer to leave or for a passcode to arrive.
      if (!isInView() || this.passcode()) {
        return;
      }
      await show();
    }
  }

  private async tellOfPairing(): Promise<void> {
    // Compared with false strictly, so a result that is not known yet does not pass for success.
    if (this.pairingFailed() === false && this.isPasswordUser() && this.pairingIsNews()) {
      await this.dialogService.show({
        title: "We've successfully registered this device",
        message:
          "You won't need to enter a security code again when you log in with password on this device.",
        buttons: [{ text: 'OK, got it', role: 'cancel' }],
      });
      this.elementEngagementService.setElementEngagementValue(
        ElementEngagementKey.PASSWORD_DEVICE_PAIRING_SUCCESS_DIALOG,
        false,
      );
    }
  }

  /** Once for what has been reached, and again when the next target is reached after a time without any. */
  private async celebrateSavings(isInView: () => boolean): Promise<void> {
    // Goals or accounts that have not loaded would look like no goal reached, and after a
    // celebration that leads into the last branch below.
    if (!this.savingsGoalsLoaded() || this.internalAccounts().length === 0) {
      return;
    }
    const goals = savingsGoalHelper.getSavingsGoalsAchieved(
      this.savingsGoals(),
      this.internalAccounts(),
    );
    const { savingsGoalDialogDisplayed: isCelebrated } = this.storage();
    // The mark covers all goals together: a second goal reached while the first still counts
    // brings no new dialog.
    if (goals.length > 0 && !isCelebrated) {
      const { SavingsGoalAchievedDialogComponent } =
        await import('../savings/savings-goal-achieved-dialog.component');
      // The import takes time. Leaving here keeps the mark unset, so the next visit can still
      // celebrate.
      if (!isInView()) {
        return;
      }
      await this.dialogService.show(
        { dialogComponent: SavingsGoalAchievedDialogComponent, goals },
        {
          // Marked when the dialog closes, not when it opens.
          didDismiss: () =>
            this.store.dispatch(UiActions.setSavingsGoalDialogVisibility({ payload: true })),
        },
      );
    } else if (goals.length === 0 && isCelebrated) {
      this.store.dispatch(UiActions.manageSavingsGoalsAchievedState({}));
    }
  }

  /** A passkey in place of the password, or else a face or a finger: each once on this device. */
  private async offerFasterLogIn(): Promise<void> {
    const { isBiometricsPreferred, logInCounter, passwordLogInCounter } = this.storage();
    // Must match the count exactly: with the default, the third password log-in qualifies and the
    // fourth does not.
    const passwordRate = this.rate('enablePasswordToPasskeyRate', '3');
    // With the default of 0 the remainder is NaN, which never equals 0, so no offer is made. A
    // rate of 5 qualifies at log-ins 5 and 10. A counter of 0 is ruled out separately, since 0 % 5
    // is 0 as well.
    const biometricsRate = this.rate('enableBiometricActionSheetRate', '0');
    if (
      this.featureFlagService.isFeatureEnabled('enablePasswordToPasskeyRate') &&
      this.isPasswordUser() &&
      passwordLogInCounter === passwordRate &&
      this.isNews(ElementEngagementKey.ENABLE_PASSWORD_TO_PASSKEY_ACTION_SHEET)
    ) {
      await this.openOnce(
        'PasswordToPasskey',
        ElementEngagementKey.ENABLE_PASSWORD_TO_PASSKEY_ACTION_SHEET,
      );
    } else if (
      Capacitor.isNativePlatform() &&
      !isBiometricsPreferred &&
      !this.pairingFailed() && // a phone that was paired earlier is not paired again
      logInCounter &&
      logInCounter % biometricsRate === 0 &&
      this.isNews(ElementEngagementKey.ENABLE_BIOMETRICS_ACTION_SHEET)
    ) {
      await this.openOnce(
        'BiometricsActionSheet',
        ElementEngagementKey.ENABLE_BIOMETRICS_ACTION_SHEET,
      );
    }
  }

  private rate(flag: FeatureFlagKey, otherwise: string): number {
    // Flag values are text. One that is no number becomes NaN, which fails both comparisons in
    // offerFasterLogIn.
    return parseInt(this.featureFlagService.getFeatureFlagValue(flag, otherwise), 10);
  }

  private isNews(key: ElementEngagementKey): boolean {
    // Reads the signal once; a key without a stored value counts as news.
    return this.elementEngagementService.getElementEngagementValue(key, true)();
  }

  private async openOnce(sheet: ModalPageName, key: ElementEngagementKey): Promise<void> {
    await this.actionSheetService.create({ page: await this.modalPagesService.load(sheet) });
    // Comes after the sheet has been created: if loading or creating fails, the offer remains
    // news.
    this.elementEngagementService.setElementEngagementValue(key, false);
  }
}
