/*
 * Turns UI actions into actions that write to client storage. Most carry all that is to be stored,
 * so `keep$` only translates them through `entryOf`. The two dialogs that are remembered by name
 * need the stored list first, since a write replaces that list with a longer one. `store` wraps
 * the entry in each case, and the effect dispatches the result.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { map } from 'rxjs';
import { ClientStorageItems } from '../storage/client-storage-key';
import { ClientStorageActions } from '../storage/client-storage.actions';
import { clientStorageSelectors } from '../storage/client-storage.selectors';
import { UiActions } from './ui.slice';

/** Keeps on the device what the customer has seen and how often they logged in. */
@Service()
export class UiEffects {
  /**
   * Has to stand above the effects: `createEffect` calls its function at once, while the fields
   * are still being set.
   */
  private readonly actions$ = inject(Actions);
  private readonly storage$ = inject(Store).select(clientStorageSelectors.selectClientStorage);

  /**
   * An action added to this list also needs a place in `KeptAction` and a case in `entryOf`.
   */
  readonly keep$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        UiActions.logInCounter,
        UiActions.passkeyLogInCounter,
        UiActions.passwordLogInCounter,
        UiActions.hideRebrandInfoPage,
        UiActions.hideSpendingFootprintCashFlowComingSoon,
        UiActions.setSavingsGoalDialogVisibility,
        UiActions.resetSavingsGoalAnimationDisplayed,
      ),
      map((action) => store(entryOf(action))),
    ),
  );

  /**
   * The storage is read when the action arrives, not earlier, so a name stored since the last
   * dialog is in the list that gets extended.
   */
  readonly keepReferralCampaign$ = createEffect(() =>
    this.actions$.pipe(
      ofType(UiActions.hideReferralCampaignDialog),
      concatLatestFrom(() => this.storage$),
      map(([{ payload }, { referralCampaignDialogDisplayed: seen }]) =>
        store({ referralCampaignDialogDisplayed: withName(seen, payload) }),
      ),
    ),
  );

  readonly keepPromotion$ = createEffect(() =>
    this.actions$.pipe(
      ofType(UiActions.hidePromotionDialog),
      concatLatestFrom(() => this.storage$),
      map(([{ payload }, { promotionDialogDisplayed: seen }]) =>
        store({ promotionDialogDisplayed: withName(seen, payload) }),
      ),
    ),
  );
}

type KeptAction = ReturnType<
  | typeof UiActions.logInCounter
  | typeof UiActions.passkeyLogInCounter
  | typeof UiActions.passwordLogInCounter
  | typeof UiActions.hideRebrandInfoPage
  | typeof UiActions.hideSpendingFootprintCashFlowComingSoon
  | typeof UiActions.setSavingsGoalDialogVisibility
  | typeof UiActions.resetSavingsGoalAnimationDisplayed
>;

/**
 * The cases are the types that `createActionGroup` forms from source and event name, so renaming
 * an event in the group means changing its case here. There is no default: with strict null
 * checks, an action of `KeptAction` without a case does not compile.
 */
function entryOf(action: KeptAction): ClientStorageItems {
  switch (action.type) {
    case '[Ui] LogInCounter':
      return { logInCounter: action.payload };
    case '[Ui] PasskeyLogInCounter':
      return { passkeyLogInCounter: action.payload };
    case '[Ui] PasswordLogInCounter':
      return { passwordLogInCounter: action.payload };
    case '[Ui] SetSavingsGoalDialogVisibility':
      return { savingsGoalDialogDisplayed: action.payload };
    case '[Ui] ResetSavingsGoalAnimationDisplayed':
      return { savingsGoalAnimationDisplayed: [] };
    case '[Ui] HideRebrandInfoPage':
      return { rebrandInfoPageDisplayed: true };
    case '[Ui] HideSpendingFootprintCashFlowComingSoon':
      return { hideSendingFootprintCashflowComingSoon: true };
  }
}

function store(payload: ClientStorageItems) {
  return ClientStorageActions.setClientStorageItems({ payload });
}

/** Earlier versions stored a flag where the list now stands: that counts as an empty list. */
function withName(seen: unknown, name: string): string[] {
  // Keeps each name once: `['a']` with `b` gives `['a', 'b']`, and `['a']` with `a` stays as it
  // is. The longer list is a new array, because the old one belongs to the store.
  const names: string[] = Array.isArray(seen) ? seen : [];
  return names.includes(name) ? names : [...names, name];
}
