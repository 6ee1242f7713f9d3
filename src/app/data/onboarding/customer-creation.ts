import { catchError, defer, map, Observable, of, throwError } from 'rxjs';
import { FeatureErrorCode } from '../../core/errors/error-codes';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { LoginMethod } from '../../core/model/login';
import type { PageKey } from '../../core/routing/page-key';
import { retryWithBackoff } from '../../core/store/stream-operators';
import type { ClientStorageItems } from '../../core/storage/client-storage-key';
import { OnboardingErrorCode } from './onboarding-codes';

export interface CreateCustomerReply {
  customerId: string;
  /** The person is a customer, but not all of their accounts could be opened. */
  accountErrors?: unknown[];
}

class AccountsMissing extends Error {
  constructor(readonly customerId: string) {
    super('Some accounts could not be opened.');
  }
}

/**
 * Sends a creation up to three times. A person whom the bank knows already was created by a request whose
 * answer got lost: their id is null, and comes with the customer's details. But if an earlier try has told the id, it
 * also told that accounts are missing.
 */
export function untilCreated(
  create$: Observable<CreateCustomerReply>,
  toldId?: string | null,
): Observable<{ customerId: string | null }> {
  return defer(() => {
    let incomplete = toldId ? new AccountsMissing(toldId) : undefined;
    return create$.pipe(
      map(({ customerId, accountErrors }) => {
        if (accountErrors?.length) {
          throw (incomplete = new AccountsMissing(customerId));
        }
        return { customerId };
      }),
      catchError((failed: unknown) => {
        const { customerUserAlreadyRegistered } = OnboardingErrorCode;
        const isKnown = httpErrorHelpers.getErrorCode(failed) === customerUserAlreadyRegistered;
        return isKnown && !incomplete
          ? of({ customerId: null })
          : throwError(() => incomplete ?? failed);
      }),
      retryWithBackoff(3, 1000, [FeatureErrorCode.OnboardingBlockedSuspectedFraud]),
    );
  });
}

/**
 * What the device remembers, so that the next start is a customer's. Their id may still be on its way, and the app be
 * closed before it comes.
 */
export const newCustomerEntries = (customerId: string | null): ClientStorageItems =>
  customerId ? { customerId } : { loginMethod: LoginMethod.passkey };

/** Whoever is a customer, though accounts are missing, logs in at the next start; anybody else finds the page. */
export const failedCreationEntries = (
  failed: unknown,
  pages: { blocked: PageKey; failed: PageKey },
): ClientStorageItems => {
  if (failed instanceof AccountsMissing) {
    return { customerId: failed.customerId, onboardingFailed: pages.failed };
  }
  return httpErrorHelpers.getErrorCode(failed) === FeatureErrorCode.OnboardingBlockedSuspectedFraud
    ? { onboardingBlocked: pages.blocked }
    : { onboardingFailed: pages.failed };
};
