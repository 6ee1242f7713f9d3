/*
 * Checks how `StepUpService` holds a request that was refused for lack of a code and sends it
 * again once the code is there. `refusal` imitates the bank's answer, and `send` records what the
 * waiting caller hears. Store and error dialog are stubs, so a test plays the customer by calling
 * the service or a recorded callback.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { type Observable, of, Subject, throwError } from 'rxjs';
import { CmsActions } from '../../core/content/cms.actions';
import { CriticalErrorService } from '../../core/overlays/critical-error.service';
import { AuthActions } from '../../core/store/auth.actions';
import { StepUpCancelled, StepUpOtp, StepUpService } from './step-up.service';

/**
 * Action and id travel in one text: "create-payment:first" comes back from `takeNext` as action
 * "create-payment" and id "first".
 */
const refusal = (otpUuid: string, hasShownCmsDialog = true) =>
  throwError(
    () =>
      new HttpErrorResponse({
        status: 466,
        error: { message: `create-payment:${otpUuid}`, hasShownCmsDialog },
      }),
  );

/** What became of a request: its reply, its failure, or "open". */
function send(
  stepUp: StepUpService,
  otpUuid: string,
  again = (otp: StepUpOtp): Observable<unknown> => of(otp.otp),
) {
  // An object, not a plain text, because the outcome may change after `send` has returned. "open"
  // remains while the caller has heard nothing.
  const result = { outcome: 'open' as unknown };
  stepUp.withCode(refusal(otpUuid), again, { keepsAsking: true }).subscribe({
    next: (reply) => (result.outcome = reply),
    error: (failed) => (result.outcome = failed),
  });
  return result;
}

let actions$: Subject<unknown>;
let stepUp: StepUpService;
const dispatch = vi.fn();
const criticalErrorService = { show: vi.fn() };
// Each test gets a new service, so no request that still waits leaks into the next.
beforeEach(() => {
  actions$ = new Subject();
  TestBed.configureTestingModule({
    providers: [
      { provide: Actions, useValue: actions$ },
      { provide: Store, useValue: { dispatch } },
      { provide: CriticalErrorService, useValue: criticalErrorService },
    ],
  });
  stepUp = TestBed.inject(StepUpService);
});

it('gives each code to the request that was refused for lack of it', async () => {
  const payment = send(stepUp, 'first');
  const contact = send(stepUp, 'second');
  // The default `again` replies with the code itself, so "222222" shows both that the request was
  // repeated and which code it got.
  await stepUp.sendAgain('second', '222222');
  expect([payment.outcome, contact.outcome]).toEqual(['open', '222222']);
});

it('asks for a code again that was wrong, for the same request, once that has been read', async () => {
  const codes: string[] = [];
  const payment = send(stepUp, 'first', ({ otp }) => {
    codes.push(otp);
    // A wrong code arrives as an ordinary reply with an error inside, not as a thrown error.
    return of(otp === '123456' ? 'paid' : { error: { code: 'FEA-424', message: 'Not right' } });
  });
  expect(stepUp.takeNext()).toMatchObject({ action: 'create-payment', otpUuid: 'first' });
  await stepUp.sendAgain('first', '000000');
  // While the message is still on screen, the caller waits and no request is offered for a new
  // code.
  expect([payment.outcome, stepUp.takeNext()]).toEqual(['open', undefined]);

  // Stands for the customer closing the message; only then is the code asked for again.
  criticalErrorService.show.mock.lastCall![0].closed();
  expect(dispatch).toHaveBeenCalledWith(CmsActions.showCmsDialog({ payload: { type: 'StepUp' } }));
  expect(stepUp.takeNext()?.otpUuid).toBe('first');
  await stepUp.sendAgain('first', '123456');
  expect([payment.outcome, codes]).toEqual(['paid', ['000000', '123456']]);
});

it('does not ask again for a code that has expired', async () => {
  // Only the date is faked, so promises and timers run as usual.
  vi.useFakeTimers({ toFake: ['Date'] });
  const refused = { error: { code: 'FEA-424', message: 'Not right' } };
  const payment = send(stepUp, 'first', () => of(refused));
  await stepUp.sendAgain('first', '000000');
  expect(payment.outcome).toBe('open');
  // One millisecond more than five minutes, 300,001 in all.
  vi.advanceTimersByTime(5 * 60_000 + 1);
  await stepUp.sendAgain('first', '123456');
  // The caller gets the last refusal as its reply, and the second code isn't tried.
  expect(payment.outcome).toBe(refused);
  vi.useRealTimers();
});

it('reports a refusal as the outcome, and sends nothing after it', async () => {
  const wrong = new HttpErrorResponse({ status: 422 });
  const payment = send(stepUp, 'first', () => throwError(() => wrong));
  await stepUp.sendAgain('first', '000000');
  expect(payment.outcome).toBe(wrong);
  // The thrown error has ended the request, so this code finds nothing to repeat.
  await stepUp.sendAgain('first', '123456');
  expect(payment.outcome).toBe(wrong);
});

it('ends the wait when the customer gives no code, and without an outcome at a logout', () => {
  const cancelled = send(stepUp, 'first');
  const left = send(stepUp, 'second');
  stepUp.cancel('first');
  // The logout comes before the second cancel, which then has no request left to end.
  actions$.next(AuthActions.logout());
  stepUp.cancel('second');
  expect(cancelled.outcome).toBeInstanceOf(StepUpCancelled);
  expect(left.outcome).toBe('open');
});

it('does not wait for a code that no dialog asks for', () => {
  const failure = vi.fn();
  // The flag is false here, so the failure goes to the caller at once, without any code or
  // cancellation.
  stepUp.withCode(refusal('first', false), () => of('')).subscribe({ error: failure });
  expect(failure).toHaveBeenCalled();
});
