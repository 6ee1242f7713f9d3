/*
 * Checks that asChosen drops an answer to an outdated choice and asks again.
 */
import { Subject } from 'rxjs';
import { asChosen } from './as-chosen';

it('gives no figures of the month to whoever has chosen weeks meanwhile', () => {
  let period = 'month';
  const bank = { month: new Subject<number>(), week: new Subject<number>() };
  const figures: number[] = [];
  asChosen(
    () => period as keyof typeof bank,
    (chosen) => bank[chosen],
  ).subscribe((sum) => figures.push(sum));
  period = 'week';
  // The 400 makes asChosen subscribe to the week; a Subject replays nothing, so 100 must come
  // later.
  bank.month.next(400);
  bank.week.next(100);
  expect(figures).toEqual([100]);
});
