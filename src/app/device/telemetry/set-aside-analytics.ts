/**
 * Fixed analytics texts for splitting income, grouped by the screen they come from. Outcomes are
 * part of the name: a salary search has one text for sufficient and one for insufficient funds.
 * Most are too long for an action, as the cancel button's text already has 41 characters, but they
 * fit as a name, which is not measured.
 */
export const SetAsideAnalyticsName = {
  Confirmation: {
    Cancel: 'Set aside confirmation page cancel button',
    EditSplit: 'Set aside confirmation page edit split button',
    RememberSplit: 'Set aside confirmation page remember split on save',
    SplitIncome: 'Set aside confirmation page split income button',
  },
  Edit: {
    ExtraAllocation: 'Set aside edit page fixed form extra allocation error',
    NoFixedAllocation: 'Set aside edit page fixed form no allocation error',
    NoPercentageAllocation: 'Set aside edit page percentage form no allocation error',
    SuccessfulAllocation: 'Set aside edit page successful allocation',
  },
  EntryPoint: {
    SplitYourIncomeTransactionDetails: 'Set aside entry transaction details page',
    SplitYourIncomeTransactionDetailsInsufficientFunds:
      'Set aside transaction details page salary insufficient funds',
    SplitYourSalary: 'Set aside entry split your salary button click',
  },
  SalaryFinder: {
    SalaryFinderLoadMore: 'Set aside salary finder page load more salaries',
    SalaryFinderSearchSalaryInsufficientFunds:
      'Set aside salary finder page search salary insufficient funds',
    SalaryFinderSearchSalarySufficientFunds:
      'Set aside salary finder page search salary sufficient funds',
    SalaryFinderSubmitButton: 'Set aside salary finder page search button',
  },
} as const;

/**
 * Both cases have a text, because `trackNamedEvent` leaves out empty details and a missing value
 * would not tell the two apart.
 */
export const SetAsideAnalyticsDetails = {
  NoSavedAllocation: 'no saved allocation',
  SavedAllocation: 'saved allocation',
} as const;
