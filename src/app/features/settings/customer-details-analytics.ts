/**
 * Gives the tracked steps of editing customer details their fixed wording; `as const` keeps each
 * text as a literal type and stops typed code from reassigning it.
 */
export const CustomerDetailsAnalyticsAction = {
  editNickname: 'Click edit nickname',
  editNicknameSuccess: 'Edit nickname success',
  editEmailAddress: 'Click edit email address',
  editEmailAddressConfirmation: 'Click edit email address confirmation',
  editEmailAddressSuccess: 'Edit email address success',
  editPrimaryAddress: 'Click edit primary address',
  editPrimaryAddressSuccess: 'Edit primary address success',
  editResidentialAddress: 'Click edit residential address',
  editResidentialAddressSuccess: 'Edit residential address success',
  verifyEmail: 'Click on verify email',
} as const;
