import { defer, Observable, of, tap } from 'rxjs';

/** A call whose reply never changes while the app runs: the first success answers all that follow. */
export function askOnce<T>(call: () => Observable<T>): Observable<T> {
  let reply: { value: T } | undefined;
  return defer(() => (reply ? of(reply.value) : call().pipe(tap((value) => (reply = { value })))));
}
