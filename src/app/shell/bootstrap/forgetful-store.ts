import { inject, Injectable, Injector, type Signal } from '@angular/core';
import { ofType } from '@ngrx/effects';
import {
  ActionsSubject,
  type MemoizedSelector,
  ReducerManager,
  ScannedActionsSubject,
  type Selector,
  StateObservable,
  Store,
} from '@ngrx/store';
import { delay } from 'rxjs';
import { AuthActions } from '../../core/store/auth.actions';

/**
 * A selector that nobody reads any more holds on to the last state that it saw. The store knows them all, and has
 * them forget the customer who logs out.
 */
@Injectable()
export class ForgetfulStore<State> extends Store<State> {
  private readonly known = new WeakSet<object>();
  /** Held weakly: a page that makes selectors of its own takes them with it. */
  private readonly selectors: WeakRef<MemoizedSelector<State, unknown>>[] = [];
  private readonly signals: WeakRef<Signal<unknown>>[] = [];

  constructor() {
    super(
      inject(StateObservable),
      inject(ActionsSubject),
      inject(ReducerManager),
      inject(Injector),
    );
    inject(ScannedActionsSubject)
      .pipe(ofType(AuthActions.logout), delay(0)) // the topics reset their slices right after it
      .subscribe(() => {
        for (const signal of this.signals) {
          try {
            signal.deref()?.();
          } catch {
            // Its topic was never loaded, as during a sign-up: there is nothing to forget.
          }
        }
        this.selectors.forEach((selector) => selector.deref()?.release());
      });
  }

  /** Takes and returns what each of the original's signatures does. */
  override select(selector: never): never {
    this.remember(selector);
    return super.select(selector) as never;
  }

  override selectSignal<Result>(
    selector: Selector<State, Result>,
    options?: Parameters<Store['selectSignal']>[1],
  ): Signal<Result> {
    this.remember(selector);
    const signal = super.selectSignal(selector, options as never);
    this.signals.push(new WeakRef(signal));
    return signal;
  }

  private remember(selector: object): void {
    if ('release' in selector && !this.known.has(selector)) {
      this.known.add(selector);
      this.selectors.push(new WeakRef(selector as MemoizedSelector<State, unknown>));
    }
  }
}
