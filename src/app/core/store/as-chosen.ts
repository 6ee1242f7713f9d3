import { defer, Observable, of, switchMap } from 'rxjs';
import { isSameJson } from '../helpers/with-changes';

/**
 * Asks for figures of what the customer has chosen, such as periods or accounts. Whoever has chosen others by the time
 * of the answer gets theirs: the heading names them already.
 */
export function asChosen<Choice, Reply>(
  choice: () => Choice,
  ask: (chosen: Choice) => Observable<Reply>,
): Observable<Reply> {
  return defer(() => {
    const chosen = choice();
    return ask(chosen).pipe(
      switchMap((reply) => (isSameJson(chosen, choice()) ? of(reply) : asChosen(choice, ask))),
    );
  });
}
