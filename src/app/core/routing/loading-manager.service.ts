import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { Subject } from 'rxjs';
import { PageKey } from './page-key';

/** What the loading page shows and waits for. It has no time limit. */
export interface LoadingRequest<T = unknown> {
  /**
   * Loaded when it resolves, failed when it rejects. `navigateToLoading` gives its result, or false. All that belongs to
   * the attempt stands in here: a second tap, which is ignored, must change nothing about the first.
   */
  load?: () => Promise<T>;
  /** What `load` has begun, for the loading page. */
  promise?: Promise<unknown>;
  /** Leads on to the next page. Where it fails, so has the request. */
  loadedAction?(loaded: T): Promise<unknown>;
  /**
   * Leads on after a failure and `errorDelay` (at once if `animated` is false). Without it the page before returns, with
   * the usual dialog.
   */
  errorAction?: (error: unknown) => Promise<unknown>;
  /** Milliseconds, by default a second; 0 where a "failure" only means that another step follows. */
  errorDelay?: number;
  loadingText?: string;
  /** Name of a colour, such as "color-aqua". */
  backgroundColor?: string;
  isTransparent?: boolean;
  /** Milliseconds between the end of `load` and `loadedAction`. */
  delayLoading?: number;
  animated?: boolean;
}

/** Opens the loading pages, and hands them what `navigateToLoading` was asked for. */
@Service()
export class LoadingManagerService {
  private readonly router = inject(Router);
  private readonly navController = inject(NavController);
  private isOpening = false;
  private isOutcomeOpen = false;

  loadingParams: LoadingRequest | null = null;
  /** What was to lead on from a loading page has failed: the customer doesn't know the outcome. */
  readonly outcomeLost = new Subject<void>();
  /** When the loading page after a log-in opened: the start of the dashboard's loading time. */
  loadingStartTime: Date | null = null;

  get isShown(): boolean {
    return this.isInFront(PageKey.LoadingPage) || this.isInFront(PageKey.AuthenticationLoadingPage);
  }

  /** The loading page is in front, and its outcome is still to come: until then nothing else leads away from it. */
  get isWaiting(): boolean {
    return this.isOutcomeOpen && (this.isOpening || this.isShown);
  }

  /** Without a request the outcome is known, or the caller's. */
  setLoadingParams(request: LoadingRequest | null): void {
    this.loadingParams = request;
    this.isOutcomeOpen = !!request?.promise;
  }

  async open<T>(request: LoadingRequest<T> | undefined, page: string): Promise<T | boolean> {
    if (request && (this.isOpening || this.isWaiting)) {
      return new Promise(() => undefined);
    }
    const result = request?.load?.();
    this.isOpening = true;
    // The loading page tells the customer of a failure. What is no refusal but a mistake is reported as well.
    const heard = result?.catch(throwMistake);
    this.setLoadingParams(request ? { promise: result, ...request } : null);
    heard?.then(
      () => (this.isOutcomeOpen &&= !!request?.loadedAction), // without one the caller leads on
      () => undefined,
    );
    const shown = await this.navController
      .navigateForward(`${page}/${encodeURIComponent(this.router.url)}`, {
        animated: request?.animated,
      })
      .finally(() => (this.isOpening = false));
    return heard ?? shown;
  }

  private isInFront(page: string): boolean {
    return this.router.url.startsWith(`${page}/`);
  }
}

function throwMistake(failed: unknown): false {
  if (failed instanceof Error) {
    throw failed;
  }
  return false;
}
