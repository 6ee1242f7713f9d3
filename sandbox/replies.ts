import type { Context } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** A dialog that the app shows as it comes. */
export interface BankDialog {
  type: 'Simple' | 'StepUp';
  data: { title: string; message: string; type: 'error' | 'info' | 'none' | 'pending' | 'success' };
  buttons: {
    type: 'Default' | 'ToAppStore' | 'ToWeb';
    data: { text: string; secondary?: boolean; url?: string };
  }[];
}

/** Codes that the bank made up itself are sent with any status, also 286 and 466. */
export function reply(c: Context, status: number, body: object): Response {
  return c.json(body, status as ContentfulStatusCode);
}

/** "No" for a reason of the business: status 286, with the status it stands for in the body. */
export function refuse(c: Context, code: string, message: string, originalStatusCode = 422) {
  return reply(c, 286, { originalStatusCode, message, stackError: { code } });
}

/** The request cannot be understood, is not allowed or failed. A failure of the bank itself has no code. */
export function fail(c: Context, status: number, message: string) {
  return reply(c, status, {
    message,
    ...(status < 500 && { stackError: { code: `HTTP-${status}` } }),
  });
}

export function showDialog(c: Context, dialog: BankDialog) {
  return reply(c, 468, { message: dialog.data.message, dialog });
}
