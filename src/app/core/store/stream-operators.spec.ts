/*
 * Runs polling and retrying on fake timers and counts the requests, which works because `defer`
 * builds a new one at each subscription, and repeats and retries subscribe again.
 */
import { defer, of, throwError } from 'rxjs';
import { pollUntil, retryWithBackoff } from './stream-operators';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  ['the first reply that fits', ['pending', 'done'], 3, ['done'], 2],
  ['nothing but an error when none fits in time', [], 3, ['Max Attempts Reached'], 4],
  [
    'an error even when the last reply would fit',
    ['a', 'b', 'done'],
    2,
    ['Max Attempts Reached'],
    3,
  ],
  ['nothing without repeats', ['pending'], 0, [], 1],
])('polling gives %s', async (_, replies, attempts, expected, requests) => {
  // Counts subscriptions and picks the reply too; past the end of the list the reply is `pending`.
  // With 2 attempts, `done` comes as the third reply, which is turned into the error unread.
  let sent = 0;
  const seen: string[] = [];
  defer(() => of(replies[sent++] ?? 'pending'))
    .pipe(pollUntil((reply) => reply === 'done', attempts, 1000))
    .subscribe({ next: (reply) => seen.push(reply), error: (e: Error) => seen.push(e.message) });
  await vi.advanceTimersByTimeAsync(60_000);
  expect([seen, sent]).toEqual([expected, requests]);
});

it.each([
  ['three times', {}, 3, 3],
  ['once when there is nothing to gain', { error: { stackError: { code: 'FEA-430' } } }, 3, 1],
  ['once when polling has given up', { maxAttemptsReached: true }, 3, 1],
  ['once when retries are off', {}, 0, 1],
])('a failing call is tried %s', async (_, error, maximum, tries) => {
  let tried = 0;
  const failed = vi.fn();
  defer(() => throwError(() => (tried++, error)))
    .pipe(retryWithBackoff(maximum, 1000, ['FEA-430']))
    .subscribe({ error: failed });
  // Three tries have pauses of 1000 and 2000 ms between them, so at 2999 ms the last is still due
  // and the next millisecond brings it.
  await vi.advanceTimersByTimeAsync(tries > 1 ? 2999 : 0);
  expect(failed).toHaveBeenCalledTimes(tries > 1 ? 0 : 1); // pauses of 1 and 2 seconds
  await vi.advanceTimersByTimeAsync(1);
  expect([tried, failed.mock.calls]).toEqual([tries, [[error]]]);
});
