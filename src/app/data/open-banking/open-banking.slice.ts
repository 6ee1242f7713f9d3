/*
 * Holds what the app knows of the customer's data sharing: arrangements, the versions of the
 * selected one, and the accounts with their disclosure settings. Pages dispatch the actions, the
 * effects call the bank, and the reducer records the progress and result of each operation.
 * Selections are stored as ids only, and the selectors at the end look the entries up, so a
 * reloaded or changed list shows through at once. Accepted changes are worked out locally from the
 * ids and payload in the success action.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  createSelector,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import {
  AuthorisationStatus,
  changeDisclosure,
  type DisclosureChange,
  type OpenBankingArrangement,
  type OpenBankingAuthorisation,
  type OpenBankingMemberAccount,
} from './open-banking';

/**
 * These three are uncalled props functions with their type filled in, so that events of the same
 * shape can share them; each event calls its own.
 */
const failure = props<{ error: string }>;
const consent = props<{ consentId: string }>;
/**
 * Request and success have the same shape, because the success repeats the payload from which the
 * reducer derives the setting.
 */
const disclosure = props<{ accountId: string; payload: DisclosureChange }>;

/**
 * The event names become camel-case creators, so GetArrangementsError is dispatched as
 * getArrangementsError. A renamed event changes its creator everywhere it is used.
 */
export const OpenBankingActions = createActionGroup({
  source: 'OpenBanking',
  events: {
    GetArrangements: emptyProps(),
    GetArrangementsSuccess: props<{ arrangements: OpenBankingArrangement[] }>(),
    GetArrangementsError: failure(),
    SelectAgreement: props<{ arrangementId: string }>(),

    /** All versions of an arrangement. */
    GetAuthorisations: props<{ arrangementId: string }>(),
    GetAuthorisationsSuccess: props<{ authorisations: OpenBankingAuthorisation[] }>(),
    GetAuthorisationsError: failure(),
    SelectAuthorisation: consent(),

    /** The customer stops sharing. */
    RevokeConsent: consent(),
    RevokeConsentSuccess: consent(),
    RevokeConsentError: props<{ consentId: string; error: string }>(),
    RevokeConsentReset: emptyProps(),

    GetMemberAccounts: emptyProps(),
    GetMemberAccountsSuccess: props<{ eligibleAccounts: OpenBankingMemberAccount[] }>(),
    GetMemberAccountsError: failure(),

    ModifyAccountDisclosureOption: disclosure(),
    ModifyAccountDisclosureOptionSuccess: disclosure(),
    ModifyAccountDisclosureOptionError: failure(),

    ResetOpenBankState: emptyProps(),
  },
});

/**
 * The three strings become field names in the state, and the reducers spread idle, running,
 * succeeded or failed(error) over it. Each operation needs names of its own, or two of them would
 * overwrite each other's progress.
 */
const loadArrangements = operation({
  loading: 'arrangementsLoading',
  done: 'arrangementsLoaded',
  error: 'arrangementsError',
});
const loadAuthorisations = operation({
  loading: 'authorisationsLoading',
  done: 'authorisationsLoaded',
  error: 'authorisationsError',
});
/**
 * One set of fields serves all withdrawals, not one per consent. The outcome stays until the next
 * withdrawal, RevokeConsentReset or a reset of the whole state.
 */
const revocation = operation({
  loading: 'consentRevoking',
  done: 'consentRevoked',
  error: 'consentRevokeError',
});
const loadMemberAccounts = operation({
  loading: 'memberAccountsLoading',
  done: 'memberAccountsLoaded',
  error: 'memberAccountsError',
});
/**
 * The done field has the same name as the success action but is a flag in the state. No action
 * sets this operation alone back to idle: its outcome stays until the next change or
 * ResetOpenBankState.
 */
const modification = operation({
  loading: 'modifyAccountDisclosureOptionLoading',
  done: 'modifyAccountDisclosureOptionSuccess',
  error: 'modifyAccountDisclosureOptionError',
});

/**
 * The casts matter because the state's type is taken from this object: a bare null would give the
 * field the type null, and no id could be stored later. An empty list alone doesn't tell whether
 * it was loaded; the loaded flags do.
 */
const initialState = {
  arrangements: [] as OpenBankingArrangement[],
  ...loadArrangements.idle,
  selectedArrangementId: null as string | null,
  /** Of the selected arrangement. */
  authorisations: [] as OpenBankingAuthorisation[],
  ...loadAuthorisations.idle,
  selectedAuthorisationId: null as string | null,
  ...revocation.idle,
  memberAccounts: [] as OpenBankingMemberAccount[],
  ...loadMemberAccounts.idle,
  ...modification.idle,
};
/**
 * Follows the initial state, so a new field is declared in one place. The handlers name it as
 * their return type because NgRx's on would otherwise let a misspelt key through.
 */
type OpenBankingState = typeof initialState;

/**
 * A load that fails leaves the list that is known: an empty one would say that nothing is shared. So each
 * change that the bank has accepted is written into the lists at once.
 */
export const openBankingFeature = createFeature({
  name: StoreFeatureKey.openBanking,
  reducer: createReducer(
    initialState,

    on(OpenBankingActions.getArrangements, (state): OpenBankingState => ({
      ...state,
      ...loadArrangements.running,
    })),
    on(OpenBankingActions.getArrangementsSuccess, (state, { arrangements }): OpenBankingState => ({
      ...state,
      ...loadArrangements.succeeded,
      arrangements,
    })),
    on(OpenBankingActions.getArrangementsError, (state, { error }): OpenBankingState => ({
      ...state,
      ...loadArrangements.failed(error),
    })),
    on(OpenBankingActions.selectAgreement, (state, { arrangementId }): OpenBankingState => ({
      ...state,
      selectedArrangementId: arrangementId,
      // Another company's history would pass for this one's.
      authorisations: arrangementId === state.selectedArrangementId ? state.authorisations : [],
    })),

    on(OpenBankingActions.getAuthorisations, (state): OpenBankingState => ({
      ...state,
      ...loadAuthorisations.running,
    })),
    on(
      OpenBankingActions.getAuthorisationsSuccess,
      (state, { authorisations }): OpenBankingState => ({
        ...state,
        ...loadAuthorisations.succeeded,
        authorisations,
      }),
    ),
    on(OpenBankingActions.getAuthorisationsError, (state, { error }): OpenBankingState => ({
      ...state,
      ...loadAuthorisations.failed(error),
    })),
    on(OpenBankingActions.selectAuthorisation, (state, { consentId }): OpenBankingState => ({
      ...state,
      selectedAuthorisationId: consentId,
    })),

    on(OpenBankingActions.revokeConsent, (state): OpenBankingState => ({
      ...state,
      ...revocation.running,
    })),
    on(OpenBankingActions.revokeConsentSuccess, (state, { consentId }): OpenBankingState => {
      // Marks the version with the given id as withdrawn and hands back any other object
      // untouched. The end date is the device's time in UTC, and it stands until a load replaces
      // the entry.
      const withdraw = (authorisation: OpenBankingAuthorisation) =>
        authorisation.authorisationId === consentId
          ? {
              ...authorisation,
              status: AuthorisationStatus.Withdrawn,
              revokeDate: new Date().toISOString(),
            }
          : authorisation;
      // The same version can sit in both lists, as the current one of its arrangement and in the
      // history of the selected one, so both are mapped. With consentId v2, an arrangement whose
      // current version is v3 keeps it as it was.
      return {
        ...state,
        ...revocation.succeeded,
        authorisations: state.authorisations.map(withdraw),
        arrangements: state.arrangements.map((arrangement) => ({
          ...arrangement,
          currentAuthorisation: withdraw(arrangement.currentAuthorisation),
        })),
      };
    }),
    on(OpenBankingActions.revokeConsentError, (state, { error }): OpenBankingState => ({
      ...state,
      ...revocation.failed(error),
    })),
    on(OpenBankingActions.revokeConsentReset, (state): OpenBankingState => ({
      ...state,
      ...revocation.idle,
    })),

    on(OpenBankingActions.getMemberAccounts, (state): OpenBankingState => ({
      ...state,
      ...loadMemberAccounts.running,
    })),
    on(
      OpenBankingActions.getMemberAccountsSuccess,
      (state, { eligibleAccounts }): OpenBankingState => ({
        ...state,
        ...loadMemberAccounts.succeeded,
        memberAccounts: eligibleAccounts,
      }),
    ),
    on(OpenBankingActions.getMemberAccountsError, (state, { error }): OpenBankingState => ({
      ...state,
      ...loadMemberAccounts.failed(error),
    })),

    on(OpenBankingActions.modifyAccountDisclosureOption, (state): OpenBankingState => ({
      ...state,
      ...modification.running,
    })),
    on(
      OpenBankingActions.modifyAccountDisclosureOptionSuccess,
      (state, { accountId, payload }): OpenBankingState => ({
        ...state,
        ...modification.succeeded,
        memberAccounts: state.memberAccounts.map((member) =>
          member.account.accountId === accountId
            ? { ...member, disclosure: changeDisclosure(payload) }
            : member,
        ),
      }),
    ),
    on(
      OpenBankingActions.modifyAccountDisclosureOptionError,
      (state, { error }): OpenBankingState => ({ ...state, ...modification.failed(error) }),
    ),

    on(OpenBankingActions.resetOpenBankState, (): OpenBankingState => initialState),
  ),
});

/**
 * createFeature makes one selector per state field, and the names follow from the strings given to
 * operation: arrangementsError becomes selectArrangementsError. Renaming a field therefore means
 * renaming it here.
 */
const {
  selectArrangements,
  selectArrangementsError,
  selectArrangementsLoaded,
  selectArrangementsLoading,
  selectAuthorisations,
  selectMemberAccountsError,
  selectMemberAccountsLoaded,
  selectMemberAccountsLoading,
  selectSelectedArrangementId,
  selectSelectedAuthorisationId,
} = openBankingFeature;

/**
 * Undefined while nothing is selected, or when a reloaded list no longer has the selected id.
 */
export const selectSelectedArrangement = createSelector(
  selectArrangements,
  selectSelectedArrangementId,
  (arrangements, selectedId) =>
    arrangements.find(({ arrangementId }) => arrangementId === selectedId),
);
/**
 * The fallback also covers an empty name, which ?? would let through, so texts that include the
 * name stay readable.
 */
export const selectSelectedOrganisationName = createSelector(
  selectSelectedArrangement,
  (arrangement) => arrangement?.recipient.organisationName || 'the company',
);
/**
 * Searches only the loaded history of the selected arrangement. Choosing another arrangement
 * empties that history, so an id left over from before finds nothing until a matching history is
 * there.
 */
export const selectSelectedAuthorisation = createSelector(
  selectAuthorisations,
  selectSelectedAuthorisationId,
  (authorisations, selectedId) =>
    authorisations.find(({ authorisationId }) => authorisationId === selectedId),
);
/** When the next version took the place of the selected one. */
export const selectNewerRequestedDate = createSelector(
  selectAuthorisations,
  selectSelectedAuthorisationId,
  (authorisations, selectedId) => {
    // The history runs from newest to oldest, so the next version stands one place earlier. In
    // [v3, v2, v1] with v2 selected, place is 1 and v3's request date results. The newest version
    // has place 0 and an unknown id -1; both give undefined.
    const place = authorisations.findIndex(({ authorisationId }) => authorisationId === selectedId);
    return place > 0 ? authorisations[place - 1].requestDate : undefined;
  },
);

// For the entry to data sharing, which loads arrangements and shared accounts together.
export const selectOpenBankingLoaded = createSelector(
  selectArrangementsLoaded,
  selectMemberAccountsLoaded,
  (arrangements, accounts) => arrangements && accounts,
);
export const selectOpenBankingLoading = createSelector(
  selectArrangementsLoading,
  selectMemberAccountsLoading,
  (arrangements, accounts) => arrangements && accounts,
);
/**
 * One failed load is enough, and the texts are reduced to a yes or no. Failures of a withdrawal or
 * of a changed setting have fields of their own and don't count here.
 */
export const selectOpenBankingError = createSelector(
  selectArrangementsError,
  selectMemberAccountsError,
  (arrangements, accounts) => !!(arrangements || accounts),
);
