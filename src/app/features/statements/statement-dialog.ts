/*
 * Holds the error dialogs for failed statement requests, which differ in their title and share the
 * advice and the button.
 */
import type { DialogData } from '../../core/overlays/dialog-data';

const failed = (title: string): DialogData => ({
  type: 'error',
  title,
  message: 'Please try again or get in touch with us.',
  buttons: [{ text: 'OK', role: 'cancel' }],
});

export const statementRetrievalErrorDialog = failed('We had an issue retrieving your statement');
export const exportStatementsErrorDialog = failed('We had an issue retrieving your statements');
