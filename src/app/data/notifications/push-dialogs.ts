/*
 * Holds the texts of the dialogs around push messages as plain data. The first ones are complete
 * and ready for the dialog service. The others are questions, which the push notification store
 * turns into dialogs with two buttons; there a change goes on only after the answer in yes.
 */
import type { DialogData } from '../../core/overlays/dialog-data';

export const pushPermissionRequiredDialog: DialogData = {
  title: 'Permissions required',
  message: 'Please allow notifications for the Moravel app in your device settings and try again.',
  type: 'error',
};
export const notificationsEnabledDialog: DialogData = {
  message: 'Notifications enabled',
  withButtons: false,
};
export const setUpLaterDialog: DialogData = {
  message: 'You can set it up later in settings',
  type: 'info',
  withButtons: false,
};
export const pushUpdateFailedDialog: DialogData = {
  title: 'Oops!',
  message:
    'Please try again in a few minutes. Rest assured, our engineers have also been notified and are on the case.',
  type: 'error',
  buttons: [{ text: 'OK', role: 'cancel' }],
};
/** What a choice would take away. The answer that goes on is `yes`. */
export interface PushQuestion {
  title: string;
  message: string;
  yes: string;
  no: string;
}

export const disableAllPushDialog: PushQuestion = {
  title: 'Are you sure you want to turn off all push?',
  message:
    'Enabling push notifications can help alert you to suspicious transactions or changes to your account.',
  yes: 'Yes, disable',
  no: 'Go back',
};
/**
 * Asked only when the messages are switched off while alerts exist. The alerts are deleted after
 * the bank has accepted, not at the yes.
 */
export const disableLowBalanceAlertsDialog: PushQuestion = {
  title: 'Do you want to disable low balance alerts?',
  message: 'This will remove all your current low balance alerts.',
  yes: 'Yes',
  no: 'No, go back',
};
/**
 * Asked only while at least one bill has its reminder on.
 */
export const disableBillRemindersDialog: PushQuestion = {
  title: 'Do you want to disable incoming and outgoing payments?',
  message:
    'This will remove all notifications including your incoming and outgoing payments and bill reminders.',
  yes: 'Yes',
  no: 'No, go back',
};
