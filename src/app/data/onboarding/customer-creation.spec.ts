/*
 * Runs untilCreated against scripted answers and checks both what comes out and how often the
 * creation was sent. Each row gives the answers in order, the number of tries, the outcome and,
 * for the last one, an id told earlier.
 */
import { lastValueFrom, Observable, of, throwError } from 'rxjs';
import { CreateCustomerReply, untilCreated } from './customer-creation';

const refused = (code: string) => ({ status: 422, error: { stackError: { code } } });
const known = refused('CXE_CUSTOMER-USER_ALREADY_REGISTERED');
const noAnswer = { status: 0 };
const incomplete = { customerId: 'c1', accountErrors: [{}] };

// The waits between tries run on fake time; together they must fit into the 3000 ms advanced
// below.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each<[string, unknown[], number, unknown, string?]>([
  ['is done at once', [{ customerId: 'c1' }], 1, { customerId: 'c1' }],
  ['finds the customer whose first answer got lost', [noAnswer, known], 2, { customerId: null }],
  ['ends at a suspected fraud', [refused('FEA-430')], 1, refused('FEA-430')],
  ['gives up after three tries', [noAnswer, noAnswer, noAnswer], 3, noAnswer],
  ['does not call missing accounts a success', [incomplete, known, known], 3, expect.any(Error)],
  ['nor does it when sent again', [known, known, known], 3, expect.any(Error), 'c1'],
])('%s', async (_, answers, tries, outcome, toldId) => {
  let sent = 0;
  // Each subscription takes the next answer, so a retry, which subscribes again, moves on by one.
  // An answer without a customerId is thrown as an error.
  const create$ = new Observable<CreateCustomerReply>((subscriber) => {
    const answer = answers[sent++] as CreateCustomerReply;
    return (answer.customerId ? of(answer) : throwError(() => answer)).subscribe(subscriber);
  });
  const result = lastValueFrom(untilCreated(create$, toldId)).catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(3000);
  expect(await result).toEqual(outcome);
  expect(sent).toBe(tries);
});
