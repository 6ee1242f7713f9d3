/*
 * Holds the wording for putting cards into a phone's wallet. The error texts travel in the
 * payloads of failure actions, whereas the dialogs are complete settings for the dialog service.
 */
import type { DialogData } from '../../core/overlays/dialog-data';

/** The card's name in a phone's wallet. */
export const walletCardDescription = 'Moravel Visa Debit Card';

export const googleWalletErrorText = {
  CardCannotBeAdded: 'Card cannot be added to Google Wallet.',
} as const;
export const appleWalletErrorText = 'Card cannot be added to Apple Wallet.';

/**
 * Both variants differ only in the name of the account: 'Pay account' gives "at least $2 in your
 * Pay account".
 */
const insufficientFunds = (account: string): DialogData => ({
  title: 'Before we begin',
  message: `You'll need at least $2 in your ${account} before you can set up Google Pay`,
  type: 'error',
  buttons: [{ text: 'OK', role: 'cancel' }],
});
/** For the first version of the bank's texts. */
export const googlePayInsufficientFundsDialogV1 = insufficientFunds('Pay account');
/**
 * The wallet effects show this one for any content version other than the first.
 */
export const googlePayInsufficientFundsDialog = insufficientFunds('account');

export const googlePayReadyDialog: DialogData = {
  message: 'Google Pay is ready to use',
  withButtons: false,
};
export const applePayReadyDialog: DialogData = {
  message: 'Apple Pay is ready to use',
  withButtons: false,
};

/**
 * The line break in the message is HTML and needs a dialog that renders markup.
 */
export const googlePayErrorDialog: DialogData = {
  message: "Sorry we couldn't add your card to Google Pay.<br> Please try again later",
  type: 'error',
  buttons: [{ text: 'OK', role: 'cancel' }],
};
export const cardNotAddedToWalletDialog: DialogData = {
  title: 'Card not added to wallet',
  message: "We're not sure why. But no biggie, you can do this later",
  type: 'error',
  buttons: [{ text: 'OK', role: 'cancel' }],
};
