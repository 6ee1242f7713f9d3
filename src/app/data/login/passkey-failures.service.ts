/*
 * Turns a failed passkey call on the phone into a log entry and a text for the customer. The
 * failure's message may be JSON that carries its own texts; if it can't be parsed, the general
 * error dialog is used.
 */
import { inject, Service } from '@angular/core';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { SomethingWentWrongDialog } from '../../core/errors/default-texts';
import { AppErrorCode } from '../../core/errors/error-codes';
import type { PasskeyFailure } from '../../device/passkey.service';

interface FailureDetails {
  userMessage: string;
  userHeader?: string;
}

@Service()
export class PasskeyFailures {
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);

  /** Reports the phone's failure, and gives what it says to the customer. */
  explain({ code, message }: PasskeyFailure, method: string): { message: string; title: string } {
    // Null for plain text. The log then gets the method and the raw message, without the failure's
    // code.
    const details = parseDetails(message);
    this.clientLogErrorsService.reportError({
      code: AppErrorCode.PasskeysPlugin,
      message: details ? JSON.stringify({ code, details, method }) : `${method}: ${message}`,
    });
    return details
      ? {
          message: details.userMessage,
          title: details.userHeader || SomethingWentWrongDialog.title,
        }
      : SomethingWentWrongDialog;
  }
}

/**
 * Parsing doubles as the test for JSON: the exception on plain text becomes null.
 */
function parseDetails(message: string): FailureDetails | null {
  try {
    return JSON.parse(message) as FailureDetails;
  } catch {
    return null;
  }
}
