import { EmptyError, firstValueFrom, Observable } from 'rxjs';

/**
 * For a signal store, a method that changes something and tells its caller what became of it. The same request
 * again, before its end, is not carried out twice but shares the outcome; another one has its own. Where the session
 * ends meanwhile there is none.
 *
 *     waterPlant: onceAtATime((id: string) => api.waterPlant(id)),
 *     load: () => this.store.waterPlant(id),
 */
export function onceAtATime<Request, Result>(
  carryOut: (request: Request) => Observable<Result>,
): (request: Request) => Promise<Result> {
  const running = new Map<string, Promise<Result>>();
  return (request) => {
    const key = JSON.stringify(request);
    const outcome =
      running.get(key) ??
      firstValueFrom(carryOut(request))
        .finally(() => void running.delete(key))
        .catch(unlessLoggedOut);
    running.set(key, outcome);
    return outcome;
  };
}

const unlessLoggedOut = (failed: unknown): Promise<never> =>
  failed instanceof EmptyError ? new Promise(() => undefined) : Promise.reject(failed);
