import { stringHelpers } from '../../../core/helpers/string-helpers';

/** "4 steps" before the first one is done, then "2 of 4 done". */
export function stepsText(done: number, total: number, unit = 'step'): string {
  return done === 0
    ? `${total} ${stringHelpers.makePlural(unit, total)}`
    : `${done} of ${total} done`;
}
