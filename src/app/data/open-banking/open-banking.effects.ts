/*
 * Carries out the open-banking actions against the bank and answers each with a success or error
 * action for the reducer. The three loads pass the reply on as it is. The two changes, a
 * withdrawal and a new disclosure setting, instead ask for the matching list when their call
 * fails, and let that list decide between success and error. The reply of such a check is only
 * compared, not stored.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { mergeMap, switchMap } from 'rxjs';
import { orAsk } from '../../core/errors/or-ask';
import { arraysEqual } from '../../core/helpers/list-helpers';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import {
  type AccountDisclosure,
  AuthorisationStatus,
  changeDisclosure,
  type DisclosureChange,
  type OpenBankingArrangement,
  type OpenBankingMemberAccount,
} from './open-banking';
import { OpenBankingApiService } from './open-banking-api.service';
import { OpenBankingActions, openBankingFeature } from './open-banking.slice';

/**
 * A change of who sees the customer's data fails only if the bank's list shows that nothing came of it: an
 * answer can get lost, and the next try is refused because the first was carried out.
 */
@Service()
export class OpenBankingEffects {
  private readonly openBankingService = inject(OpenBankingApiService);
  /**
   * Read at the moment of a withdrawal, to find which arrangement the consent belongs to.
   */
  private readonly arrangements = inject(Store).selectSignal(openBankingFeature.selectArrangements);

  /**
   * A list asked for before a withdrawal went through could still show the sharing as active and
   * overwrite what the reducer has just marked, hence outdatedBy.
   */
  readonly getArrangements$ = callEffect(
    OpenBankingActions.getArrangements,
    switchMap,
    () => this.openBankingService.getArrangements(),
    {
      success: ({ arrangements }) => OpenBankingActions.getArrangementsSuccess({ arrangements }),
      failure: ({ message }) => OpenBankingActions.getArrangementsError({ error: message }),
      outdatedBy: [OpenBankingActions.revokeConsentSuccess],
    },
  );

  readonly getAuthorisations$ = callEffect(
    OpenBankingActions.getAuthorisations,
    switchMap,
    ({ arrangementId }) => this.openBankingService.getAuthorisationsByArrangementId(arrangementId),
    {
      success: ({ authorisations }) =>
        OpenBankingActions.getAuthorisationsSuccess({ authorisations }),
      failure: ({ message }) => OpenBankingActions.getAuthorisationsError({ error: message }),
    },
  );

  /**
   * Withdrawals of different consents may overlap: mergeMap lets each come to its own result,
   * where switchMap would drop the answer to the first.
   */
  readonly revokeConsent$ = callEffect(
    OpenBankingActions.revokeConsent,
    mergeMap,
    ({ consentId }) => {
      // Looked up before the call, because the version may change while the arrangement's id
      // stays. If none is found, the id is undefined, hasEnded matches nothing and the failure
      // stands.
      const arrangement = this.arrangements().find(
        ({ currentAuthorisation }) => currentAuthorisation.authorisationId === consentId,
      );
      return this.openBankingService
        .revokeConsent(consentId)
        .pipe(
          orAsk(
            this.openBankingService.getArrangements(),
            ({ arrangements }) => hasEnded(arrangements, arrangement?.arrangementId),
            { evenIfRefused: true },
          ),
        );
    },
    {
      success: (_, { consentId }) => OpenBankingActions.revokeConsentSuccess({ consentId }),
      // The reload is needed because the list that orAsk fetched is not stored. If v2 was replaced
      // by v3, the store learns of v3 only through it.
      failure: ({ message }, { consentId }) => [
        OpenBankingActions.revokeConsentError({ consentId, error: message }),
        OpenBankingActions.getArrangements(),
      ],
    },
  );

  readonly getMemberAccounts$ = callEffect(
    OpenBankingActions.getMemberAccounts,
    switchMap,
    () => this.openBankingService.getMemberAccounts(),
    {
      success: (eligibleAccounts) =>
        OpenBankingActions.getMemberAccountsSuccess({ eligibleAccounts }),
      failure: ({ message }) => OpenBankingActions.getMemberAccountsError({ error: message }),
      outdatedBy: [OpenBankingActions.modifyAccountDisclosureOptionSuccess],
    },
  );

  /**
   * After a failure the member accounts are fetched, and the change counts as done if the account
   * already has the setting that was asked for.
   */
  readonly modifyAccountDisclosureOption$ = callEffect(
    OpenBankingActions.modifyAccountDisclosureOption,
    ignoreRepeats,
    ({ accountId, payload }) =>
      this.openBankingService
        .modifyAccountDisclosureOption(accountId, payload)
        .pipe(
          orAsk(
            this.openBankingService.getMemberAccounts(),
            (held) => isChanged(held, accountId, payload),
            { evenIfRefused: true },
          ),
        ),
    {
      // The reply isn't read, so the payload travels on for the reducer to work out the new
      // setting.
      success: (_, { accountId, payload }) =>
        OpenBankingActions.modifyAccountDisclosureOptionSuccess({ accountId, payload }),
      failure: ({ message }) =>
        OpenBankingActions.modifyAccountDisclosureOptionError({ error: message }),
    },
  );
}

/** Not by the version that was to end: the customer may have agreed to a new one at the company since. */
const hasEnded = (arrangements: readonly OpenBankingArrangement[], id?: string): boolean =>
  arrangements.some(
    ({ arrangementId, currentAuthorisation }) =>
      arrangementId === id && currentAuthorisation.status !== AuthorisationStatus.Active,
  );

/**
 * Compares with what changeDisclosure makes of the request, the same function that the reducer
 * uses, so both agree on what success looks like. An account absent from the list counts as
 * unchanged.
 */
function isChanged(
  accounts: readonly OpenBankingMemberAccount[],
  accountId: string,
  change: DisclosureChange,
): boolean {
  const member = accounts.find(({ account }) => account.accountId === accountId);
  return !!member && isSame(member.disclosure, changeDisclosure(change));
}

function isSame(one: AccountDisclosure, other: AccountDisclosure): boolean {
  // Reduces a setting to its option, whether a proposal is open, and whether that proposal awaits
  // this customer. For a request to share, NonDisclosure with approvalGiven true gives
  // [NonDisclosure, true, false]; another holder's proposal gives [NonDisclosure, true, true] and
  // so doesn't match. An approvalGiven that is absent counts like true.
  const [a, b] = [one, other].map(({ disclosureOption, proposedDisclosure }) => [
    disclosureOption,
    !!proposedDisclosure,
    proposedDisclosure?.approvalGiven === false,
  ]);
  return arraysEqual(a, b);
}
