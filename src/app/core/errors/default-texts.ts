import type { DialogData } from '../overlays/dialog-data';

/** For every failure that has no text of its own. */
export const DefaultErrorMessage = 'Something seems to have gone wrong. Please try again.';

/** For what moves money and never left the phone. */
export const NothingSentMessage =
  "You're offline, so nothing was sent. Check your connection, then try again.";

/** For failures after which only a restart helps. */
export const RestartAppErrorMessage =
  'An error occurred, to sign-in again please close the app and relaunch.';

/** For a security code that could not be sent. */
export const RetryLaterErrorMessage =
  'Something seems to have gone wrong. Please try again in a few minutes.';

export const StatementsErrorMessage =
  'We weren’t able to retrieve your statements, please try again later.';

/** The error of an action that the customer cancelled: compare with it and show no dialog. */
export const UserCancelledErrorMessage = 'User cancelled action';

export const AppErrorMessages = {
  /** No answer from the back end. */
  appInternalError: DefaultErrorMessage,
  loadIFrameError: DefaultErrorMessage,
  restartAppInternalError: RestartAppErrorMessage,
  /** The back end itself failed. */
  systemError: DefaultErrorMessage,
} as const;

/** Copy it and replace single fields, most often the message. */
export const DefaultErrorDialog: DialogData = {
  title: 'Oops!',
  message: DefaultErrorMessage,
  type: 'error',
  buttons: [{ text: 'OK' }],
};

/** For a log-in, or the making of one. */
export const SomethingWentWrongDialog = {
  title: 'Something went wrong!',
  message: DefaultErrorMessage,
};

/** In place of every text above while the device has no connection. */
export const OfflineDialog = {
  title: "You're offline",
  message: 'Check your connection, then try again.',
} satisfies DialogData;

export const CheckUsernameDialog: DialogData = {
  title: 'Check your username',
  message: 'We just need to double-check your mobile number or email before you can log in',
};

export const WrongPasswordDialog: DialogData = {
  title: 'Sorry, wrong password',
  message: "That doesn't look quite right, try again or reset password.",
};

/** For an order that the list of cards doesn't show, and that nobody refused. */
export const CardOrderNotConfirmedMessage = "We can't tell if your card is being replaced";

/** Nobody can ask the bank which PIN a card has. */
export const PinNotConfirmedMessage =
  "We can't tell if your PIN has changed. Please choose it again to be sure.";

/** Mark-up: a screen reader says the digits one by one. */
export const pinValidationErrorText =
  'You can\'t use your date of birth or simple combinations <span role="text" aria-label="1 1 1 1">1111</span> or <span role="text" aria-label="4 3 2 1">4321</span>. Please try again.';

/** Mark-up, as the text above. */
export const pinAdviceText =
  'Don\'t use your name, birthday or simple combination like <span role="text" aria-label="1 1 1 1">1111</span> or <span role="text" aria-label="4 3 2 1">4321</span>. Otherwise you may be liable for unauthorised transactions.';
