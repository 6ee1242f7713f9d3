/*
 * Runs the guard with a navigation state that each case provides. Neither case has a transaction
 * id, so they cover the way without loading: a chosen transaction opens the page, and its absence
 * leads to the account list.
 */
import { TestBed } from '@angular/core/testing';
import type { ActivatedRouteSnapshot, RouterStateSnapshot } from '@angular/router';
import { provideStore } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { transactionDetailsGuard } from './transaction-details.guard';

it.each([
  ['a transaction that was chosen', { transaction: { id: 't1' } }, true, []],
  ['none, as an announcement does', {}, false, [PageKey.AccountListPage]],
])('opens with %s', (_, state: Record<string, unknown>, opens, instead) => {
  const opened: string[] = [];
  const routingService = {
    getCurrentNavigationStateValue: (key: string, otherwise?: unknown) => state[key] ?? otherwise,
    navigateForward: (page: string) => opened.push(page),
  };
  TestBed.configureTestingModule({
    providers: [provideStore(), { provide: RoutingService, useValue: routingService }],
  });
  // The guard calls `inject`, which works only in an injection context. Empty snapshots are enough
  // for both cases.
  const allowed = TestBed.runInInjectionContext(() =>
    transactionDetailsGuard({} as ActivatedRouteSnapshot, {} as RouterStateSnapshot),
  );
  expect(allowed).toBe(opens);
  expect(opened).toEqual(instead);
});
