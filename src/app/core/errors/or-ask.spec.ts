/*
 * Puts a change that fails at once through `orAsk` and checks what its caller ends up with: the
 * outcome read from the held state, or the very error of the change.
 */
import { firstValueFrom, of, throwError } from 'rxjs';
import { orAsk } from './or-ask';

const lost = { status: 504, error: { message: 'Later' } };
const refusal = { status: 422, error: { message: 'No' } };
const fails = (failed: unknown) => throwError(() => failed);

it.each([
  ['the bank’s list shows it', lost, of('renamed'), false, 'done'],
  ['the list shows it not', lost, of('old'), false, lost],
  ['nobody answers the question either', lost, fails(refusal), false, lost],
  ['the list is broken', lost, of(null), false, lost],
  ['a refused change is not asked for', refusal, of('renamed'), false, refusal],
  ['a second try is refused since the first was carried out', refusal, of('renamed'), true, 'done'],
])('tells what became of a change: %s', async (_, failed, held$, evenIfRefused, outcome) => {
  // For the `null` list the callback throws at `startsWith`; `orAsk` takes that like a failed
  // question.
  const change$ = fails(failed).pipe(
    orAsk(held$, (held) => (held!.startsWith('re') ? 'done' : undefined), { evenIfRefused }),
  );
  // The `catch` turns an error into a value, so one `toBe` covers both endings.
  expect(await firstValueFrom(change$).catch((error: unknown) => error)).toBe(outcome);
});
