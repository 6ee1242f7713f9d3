/*
 * Follows one request through three answers: a stream that ends empty leaves its promise pending,
 * but frees the key for the next call.
 */
import { EMPTY, of, throwError } from 'rxjs';
import { onceAtATime } from './once-at-a-time';

it('a session that ends meanwhile is no failure, and the next one tries anew', async () => {
  const answers = [EMPTY, throwError(() => 'refused'), of('done')];
  const water = onceAtATime<string, string>(() => answers.shift()!);
  const settled = vi.fn();

  void water('cactus').then(settled, settled);
  // Waiting for a timer lets the promise callbacks run first.
  await new Promise((resolve) => setTimeout(resolve));

  expect(settled).not.toHaveBeenCalled();
  await expect(water('cactus')).rejects.toBe('refused');
  await expect(water('cactus')).resolves.toBe('done');
});
