/*
 * Runs one table of cases through `ApiClient` to pin down which reply bodies reach the caller and
 * which become a failure. A row pairs a call with the body that the fake back end returns and the
 * outcome it must lead to. Failures without an answer are folded into the text `no answer`, so
 * emitted values and errors go through the same comparison.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { hasNoAnswer } from '../errors/http-error-helpers';
import { ApiClient } from './api-client';

interface Bird {
  name: string;
  wings?: object | null;
}

/**
 * The empty `wings` object counts as present: a needed field only has to be neither null nor
 * undefined.
 */
const wren = { name: 'Wren', wings: {} };
const list = (api: ApiClient) => api.getList<Bird>('birds', {}, { needs: ['wings'] });
const whole = (api: ApiClient) => api.get<Bird>('birds', {}, { needs: ['wings'] });
const put = (api: ApiClient) => api.put('birds', wren);
const putAndRead = (api: ApiClient) => api.put<Bird>('birds', wren, { mayBeEmpty: false });
const noAnswer = 'no answer';

it.each<[string, (api: ApiClient) => Observable<unknown>, object | null, unknown]>([
  ['items that lack what they need', list, [{ name: 'Emu' }, wren, null, { wings: null }], [wren]],
  ['a record in place of a list', list, {}, noAnswer],
  ['an empty reply in place of a list', list, null, noAnswer],
  ['a record that lacks what it needs', whole, { name: 'Emu' }, noAnswer],
  ['an empty reply that nobody reads', put, null, null],
  ['an empty reply that is read', putAndRead, null, noAnswer],
])(
  'takes nothing for an answer that its reader would fall over: %s',
  (_, call, reply, expected) => {
    TestBed.configureTestingModule({
      providers: [provideHttpClient(), provideHttpClientTesting()],
    });
    let outcome: unknown;
    call(TestBed.inject(ApiClient)).subscribe({
      next: (value) => (outcome = value),
      // An error that `hasNoAnswer` doesn't recognise leaves something other than the text here,
      // so the row fails.
      error: (failed) => (outcome = hasNoAnswer(failed) && noAnswer),
    });
    TestBed.inject(HttpTestingController).expectOne('/api/birds').flush(reply);
    expect(outcome).toEqual(expected);
  },
);
