/*
 * Works out which stage of sending money follows the current one, and which page shows it.
 * getNextStage picks the transfer or the payment order, and both pass their answer through
 * pastSkipped, which moves on over stages listed in skipped. No position is kept here: the caller
 * hands in the current stage, and the rest is read from SendMoneyStore and the own accounts. A
 * stage's answers must therefore be in the store before the next stage is asked for.
 */
import { computed, inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { SendMoneyStage } from './send-money-state';
import { SendMoneyStore } from './send-money.store';

/** None before the first and after the last. */
export type Stage = SendMoneyStage | null;

/**
 * The Record type makes a new stage fail to compile until it has a page.
 */
const pages: Record<SendMoneyStage, string> = {
  [SendMoneyStage.From]: PageKey.SendMoneyPayFromPage,
  [SendMoneyStage.To]: PageKey.SendMoneyPayToPage,
  [SendMoneyStage.Amount]: PageKey.SendMoneyAmountPage,
  [SendMoneyStage.Review]: PageKey.SendMoneyReviewPage,
  [SendMoneyStage.VariableReference]: PageKey.SendMoneyAddVariableReferencePage,
  [SendMoneyStage.ReviewNewContact]: PageKey.SendMoneyNewContactConfirmationPage,
  [SendMoneyStage.ReviewResolvedContact]: PageKey.SendMoneyResolvedContactPage,
  [SendMoneyStage.Receipt]: PageKey.SendMoneyPaymentReceiptPage,
};

/** What comes after what, and on which page. */
@Service()
export class StageOrderService {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly ownAccounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);
  /**
   * Must match the condition under which the store's selectFrom fills in the receiver, or a
   * transfer could reach the amount without one.
   */
  private readonly hasOnlyTwoInternalAccounts = computed(() => this.ownAccounts().length === 2);
  /**
   * Counts payers as the store's selectTo does, which fills in the payer when there is exactly
   * one.
   */
  private readonly hasOnlyOnePayer = computed(
    () =>
      this.ownAccounts().filter(({ type }) => accountHelpers.canAccountPayToExternal(type))
        .length === 1,
  );

  /** Stages that the flow was started without. */
  skipped: readonly string[] = [];

  /**
   * Transfers have their own pages for choosing the two accounts and share the others with
   * payments.
   */
  getPageForStage(stage: SendMoneyStage): string {
    if (this.sendMoneyStore.isInternalTransfer()) {
      if (stage === SendMoneyStage.From) {
        return PageKey.SendMoneyTransferFromPage;
      }
      if (stage === SendMoneyStage.To) {
        return PageKey.SendMoneyTransferToPage;
      }
    }
    return pages[stage];
  }

  getNextStage(stage: Stage): Stage {
    return this.sendMoneyStore.isInternalTransfer()
      ? this.getNextTransferStage(stage)
      : this.getNextPayStage(stage);
  }

  /**
   * The switch settles the stages with a fixed successor. The others, such as To, fall through to
   * the checks below, whose order matters: a new payee is confirmed before a missing bill number
   * is asked for.
   */
  getNextPayStage(stage: Stage): Stage {
    const store = this.sendMoneyStore;
    const next = (): Stage => {
      switch (stage) {
        case null:
          return SendMoneyStage.To;
        case SendMoneyStage.From:
          return SendMoneyStage.Amount;
        case SendMoneyStage.Amount:
          return SendMoneyStage.Review;
        case SendMoneyStage.Review:
        case SendMoneyStage.Receipt:
          return null;
      }
      // ReviewNewContact is not among these, so it can't lead back to itself.
      const confirmsPayee =
        stage === SendMoneyStage.To || stage === SendMoneyStage.VariableReference;
      if (confirmsPayee && store.isNewContact() && store.toExternalContact()) {
        return SendMoneyStage.ReviewNewContact;
      }
      if (store.lacksBillNumber()) {
        return SendMoneyStage.VariableReference;
      }
      // With a single payer From has nothing to ask. Going through its successor gives Amount, or
      // a later stage if Amount is skipped.
      return this.hasOnlyOnePayer()
        ? this.getNextPayStage(SendMoneyStage.From)
        : SendMoneyStage.From;
    };
    return this.pastSkipped(next(), (skipped) => this.getNextPayStage(skipped));
  }

  getNextTransferStage(stage: Stage): Stage {
    const next = (): Stage => {
      switch (stage) {
        case null:
          return SendMoneyStage.From;
        // With two accounts From leads to Amount, with three to To.
        case SendMoneyStage.From:
          // The other account was filled in.
          return this.hasOnlyTwoInternalAccounts() ? SendMoneyStage.Amount : SendMoneyStage.To;
        case SendMoneyStage.To:
          return SendMoneyStage.Amount;
        case SendMoneyStage.Amount:
          return SendMoneyStage.Review;
        // Covers Review and Receipt, and the stages that belong to payments alone.
        default:
          return null;
      }
    };
    return this.pastSkipped(next(), (skipped) => this.getNextTransferStage(skipped));
  }

  /**
   * The callback calls the same order again, so several skipped stages in a row are passed. If To
   * is skipped, a payment starts with what follows To. Null is returned as it is, which ends the
   * recursion.
   */
  private pastSkipped(stage: Stage, next: (skipped: Stage) => Stage): Stage {
    return stage && this.skipped.includes(stage) ? next(stage) : stage;
  }
}
