import { Service } from '@angular/core';
import type { Observable } from 'rxjs';

/**
 * What the loading page shows and waits for. It ignores the values that the streams hold when it opens,
 * and has no time limit: without an `error$` that reports failures, it stays.
 */
export interface LoadingRequest<T = unknown> {
  loading$?: Observable<unknown>;
  loaded$?: Observable<unknown>;
  error$?: Observable<unknown>;
  /** In place of the streams: loaded when it resolves, failed when it rejects. */
  promise?: Promise<unknown>;
  /** Like `promise`; `navigateToLoading` starts it and gives its result. */
  load?: () => Promise<T>;
  /** Runs once, when the page has begun to watch the streams. */
  loadingAction?: () => void;
  /** Runs at the first true value of `loaded$`. */
  loadedAction?: (loaded?: unknown) => void;
  /** Runs at the first non-empty value of `error$`, after `errorDelay` (at once if `animated` is false). */
  errorAction?: (error: unknown) => void;
  /** Milliseconds, by default a second; 0 where a "failure" only means that another step follows. */
  errorDelay?: number;
  loadingText?: string;
  /** Name of a colour, such as "color-aqua". */
  backgroundColor?: string;
  isTransparent?: boolean;
  /** Milliseconds between the loaded value and `loadedAction`. */
  delayLoading?: number;
  animated?: boolean;
}

/** Hands the request of `navigateToLoading` to the loading page. */
@Service()
export class LoadingManagerService {
  loadingParams: LoadingRequest | null = null;
  /** The outcome is still to come. */
  isWaiting = false;
  /** When the loading page after a log-in opened: the start of the dashboard's loading time. */
  loadingStartTime: Date | null = null;

  setLoadingParams(request: LoadingRequest | null): void {
    this.loadingParams = request;
    this.isWaiting = !!(request?.promise ?? request?.loaded$ ?? request?.error$);
  }
}
