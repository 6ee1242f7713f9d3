import type { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, finalize, NEVER, Observable, of, Subscription, switchMap } from 'rxjs';
import { parseStepUpMessage } from '../../core/api/http-request.interceptor';
import { CmsActions } from '../../core/content/cms.actions';
import { UserCancelledErrorMessage } from '../../core/errors/default-texts';
import type { ErrorText } from '../../core/errors/error-code-message';
import { FeatureErrorCode } from '../../core/errors/error-codes';
import { CriticalErrorService } from '../../core/overlays/critical-error.service';
import { AuthActions } from '../../core/store/auth.actions';

interface Manner {
  /** No page waits for it. */
  inBackground?: boolean;
  /** A payment's wrong code is asked for again while it is valid. */
  keepsAsking?: boolean;
}

/** The customer's answer, as the requests that repeat a refused one carry it. */
export interface StepUpOtp {
  action: string;
  otp: string;
  otpUuid: string;
}

/** The customer closed the dialog without a code: the request was never carried out. */
export class StepUpCancelled extends Error {
  constructor() {
    super(UserCancelledErrorMessage);
  }
}

/** Payments tell of a refusal in their outcome. */
interface Outcome {
  error?: { code: string; message: string | ErrorText };
}

/** What a dialog has to know of the request that it asks a code for. */
interface CodeRequest {
  action: string;
  otpUuid: string;
  /** No page waits for it. */
  inBackground: boolean;
}

interface RefusedRequest extends CodeRequest {
  /** A dialog asks for its code already. */
  isAsked: boolean;
  sendAgain: (typed: string) => Promise<void>;
  cancel: () => void;
  /** Ends without an outcome. */
  forget: () => void;
}

const otpStepUp = 466;
/** Milliseconds, as the dialog says. */
const codeValidity = 5 * 60_000;

/**
 * Leads a security code back to the request that was refused for lack of it, however many wait:
 *
 *     stepUp.withCode(api.addContact(contact), (otp) => api.validateContact({ contact, otp }))
 *
 * The result is the second request's, as if there had been only one.
 */
@Service()
export class StepUpService {
  /** By the id of the code. */
  private readonly refused = new Map<string, RefusedRequest>();
  private readonly store = inject(Store);
  private readonly criticalErrorService = inject(CriticalErrorService);

  constructor() {
    inject(Actions)
      .pipe(ofType(AuthActions.logout), takeUntilDestroyed())
      .subscribe(() => this.refused.forEach((request) => request.forget()));
  }

  /** Fails with `StepUpCancelled` when the customer gives no code. */
  withCode<Reply>(
    request$: Observable<Reply>,
    sendAgain: (otp: StepUpOtp) => Observable<Reply>,
    { inBackground = false, keepsAsking = false }: Manner = {},
  ): Observable<Reply> {
    return request$.pipe(
      catchError((failed: HttpErrorResponse) => {
        // Without a dialog nobody would ever type a code.
        if (failed.status !== otpStepUp || !failed.error?.hasShownCmsDialog) {
          throw failed;
        }
        const { action, otpUuid } = parseStepUpMessage(failed.error.message);
        const validUntil = Date.now() + codeValidity;
        return new Observable<Reply>((subscriber) => {
          const resent = new Subscription();
          this.refused.set(otpUuid, {
            action,
            otpUuid,
            inBackground,
            isAsked: false,
            sendAgain: (otp) =>
              new Promise((settled) => {
                const again$ = sendAgain({ action, otp, otpUuid }).pipe(
                  finalize(settled),
                  switchMap((reply) => {
                    const { error } = (reply ?? {}) as Outcome;
                    const isWrong = error?.code === FeatureErrorCode.InvalidOtp;
                    if (isWrong && keepsAsking && Date.now() < validUntil) {
                      void this.askAgain(otpUuid, error.message);
                      return NEVER;
                    }
                    return of(reply);
                  }),
                );
                resent.add(again$.subscribe(subscriber));
              }),
            cancel: () => subscriber.error(new StepUpCancelled()),
            forget: () => subscriber.complete(),
          });
          return () => {
            this.refused.delete(otpUuid);
            resent.unsubscribe();
          };
        });
      }),
    );
  }

  /** For the next dialog: the request that has waited longest without one, if there is any. */
  takeNext(): CodeRequest | undefined {
    const next = [...this.refused.values()].find(({ isAsked }) => !isAsked);
    if (next) {
      next.isAsked = true;
    }
    return next;
  }

  /** For the dialog, which can close when this resolves: the outcome is known, good or bad. */
  async sendAgain(otpUuid: string, typed: string): Promise<void> {
    await this.refused.get(otpUuid)?.sendAgain(typed);
  }

  /** For the dialog. */
  cancel(otpUuid: string): void {
    this.refused.get(otpUuid)?.cancel();
  }

  /** The explanation waits until the dialog has closed, and the next dialog for the explanation. */
  private askAgain(otpUuid: string, error: string | ErrorText): Promise<void> {
    return this.criticalErrorService.show({
      error,
      closed: () => {
        const request = this.refused.get(otpUuid);
        if (request) {
          request.isAsked = false;
          this.store.dispatch(CmsActions.showCmsDialog({ payload: { type: 'StepUp' } }));
        }
      },
    });
  }
}
