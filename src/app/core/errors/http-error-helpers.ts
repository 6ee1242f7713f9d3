import { SecurityContext } from '@angular/core';
import type { DomSanitizer, SafeHtml } from '@angular/platform-browser';
import type { CallError } from './call-error';
import { AppErrorMessages, DefaultErrorMessage } from './default-texts';
import { ErrorCodeMessage, ErrorText } from './error-code-message';
import type { ErrorTexts } from './error-code-message';

/** What the back end says about a failure. */
export interface ErrorBody {
  message?: string;
  stackError?: { code?: string };
  /** On status 286: the status that the reply stands for. */
  originalStatusCode?: number;
}

interface FailedCall {
  status?: number;
  error?: ErrorBody | null;
}

function getErrorCode(failed: unknown): string {
  return (failed as FailedCall | null)?.error?.stackError?.code ?? '';
}

/** For the customer. What the back end says about its own faults is not for them. */
function getErrorMessage(failed: unknown): string {
  const { status, error } = (failed ?? {}) as FailedCall;
  if (!status) {
    return AppErrorMessages.appInternalError;
  }
  return status >= 500 ? AppErrorMessages.systemError : error?.message || DefaultErrorMessage;
}

function getErrorMessageByCode(
  failed: unknown,
  table: ErrorTexts = ErrorCodeMessage,
  fallback?: string | ErrorText,
): string | ErrorText {
  const { status, error } = (failed ?? {}) as FailedCall;
  // Without a reply the message is the browser's own, such as "Failed to fetch".
  const answer = status ? error?.message : '';
  return table[getErrorCode(failed)] || fallback || answer || DefaultErrorMessage;
}

function getTextErrorMessageByCode(...args: Parameters<typeof getErrorMessageByCode>): string {
  const text = getErrorMessageByCode(...args);
  return typeof text === 'string' ? text : `${text.header} ${text.message}`;
}

/** Fills in "${param_name}" and returns the result as mark-up, without what is not allowed in it. */
function renderStringTemplate(
  template: string,
  params: Record<string, unknown> | undefined,
  sanitizer: DomSanitizer,
): string | SafeHtml {
  if (!template || !params) {
    return template;
  }
  const text = template.replace(/\$\{param_(\w+)\}/g, (placeholder, name: string) =>
    Object.hasOwn(params, name) ? String(params[name]) : placeholder,
  );
  return sanitizer.bypassSecurityTrustHtml(sanitizer.sanitize(SecurityContext.HTML, text) ?? '');
}

export const httpErrorHelpers = {
  getErrorCode,
  getErrorMessage,
  getErrorMessageByCode,
  getTextErrorMessageByCode,
  renderStringTemplate,
};

/**
 * Nobody said no: the request may have been carried out all the same. Before another try, find out what
 * became of the first.
 */
export function hasNoAnswer(failed: unknown): boolean {
  const { status = 0 } = (failed ?? {}) as FailedCall;
  if (status > 0 && status < 286) {
    // A success that broke off says nothing, unless it carries the bank's no.
    return !getErrorCode(failed);
  }
  // A code makes no refusal of trouble at the bank or on the way.
  return !status || status === 408 || status >= 500;
}

/** The part of a failure that the state keeps. */
export function toCallError(failed: unknown): CallError {
  return { message: getErrorMessage(failed), code: getErrorCode(failed) };
}
