/*
 * Shows one long list that grows at its end. Reaching the end emits `loadMore`, the parent answers
 * through its inputs, and the effect then tells the infinite scroll that loading is over. After an
 * error a tile with a retry takes the place of the scroll trigger. The scroll element of the
 * surrounding `ion-content` decides whether the way back to the top shows.
 */
import {
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { InfiniteScrollCustomEvent } from '@ionic/angular';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { Store } from '@ngrx/store';
import { defer, from, fromEvent, map, switchMap, tap } from 'rxjs';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ownBankId } from '../../../data/accounts/accounts';
import { selectAccountsBankShortNames } from '../../../data/accounts/accounts.selectors';
import type { Transaction } from '../../../data/transactions/transaction';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import type { TransactionClick } from '../../../design-system/display/transaction-group/transaction-group.component';
import { BackToTopComponent } from '../../../design-system/foundation/back-to-top/back-to-top.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { TransactionListComponent } from './transaction-list.component';

/** Pixels scrolled before the way back to the top shows. */
const farDown = 100;

/**
 * Transactions of several accounts, the newest first and without headings. At its end the list asks for
 * more, which the page brings. A tap opens the transaction.
 */
@Component({
  selector: 'mb-growing-transaction-list',
  imports: [
    AlertTileComponent,
    BackToTopComponent,
    IonInfiniteScroll,
    SkeletonComponent,
    TransactionListComponent,
  ],
  template: `
    <mb-transaction-list
      [days]="days()"
      [bankNames]="bankNames()"
      [accountNames]="accountNames()"
      (itemClicked)="open($event)"
    />
    @if (moreError()) {
      <zt-alert-tile
        retryable
        retryLink
        description="Sorry, we're unable to load more transactions right now"
        (retry)="loadMore.emit()"
      />
    } @else if (hasMore()) {
      <ion-infinite-scroll (ionInfinite)="reachEnd($event)">
        <zt-skeleton type="TransactionItem" [repeat]="6" />
      </ion-infinite-scroll>
    } @else {
      <p class="font-secondary">No more transactions</p>
    }
    <zt-back-to-top [(isActive)]="isFarDown" [scrollableContainer]="scroller()" />
  `,
  styles: `
    p {
      margin: var(--zt-space-5) 0;
      text-align: center;
    }
  `,
})
export class GrowingTransactionListComponent {
  private readonly routingService = inject(RoutingService);
  private readonly host: HTMLElement = inject(ElementRef).nativeElement;

  readonly transactions = input.required<readonly Transaction[]>();
  readonly hasMore = input(false);
  /**
   * While this is true, the infinite scroll isn't told that loading is over.
   */
  readonly loadingMore = input(false);
  /** Of the last time that more was asked for. */
  readonly moreError = input<string | null>(null);

  /** By account id, where the account says more than its bank. */
  readonly accountNames = input<Readonly<Record<string, string>>>();

  /** What a tap does instead of opening the transaction. */
  readonly choose = input<(transaction: Transaction) => void>();

  /**
   * Emitted at the end of the list and also by the retry after an error.
   */
  readonly loadMore = output<void>();
  /**
   * Emitted only when a tap navigates, not when `choose` has taken it.
   */
  readonly opened = output<void>();

  /**
   * One group with an empty date holds all rows, so there is no day to make a heading from. The
   * items are copied because the input is readonly.
   */
  protected readonly days = computed(() => [
    { dateCompleted: '', items: [...this.transactions()] },
  ]);
  private readonly shortNames = inject(Store).selectSignal(selectAccountsBankShortNames);
  /**
   * The own bank comes last, so its name here replaces one from the store.
   */
  protected readonly bankNames = computed(() => ({
    ...this.shortNames(),
    [ownBankId]: 'Moravel',
  }));
  /**
   * Null until the scroll element is found, and for good if there is no `ion-content` around the
   * list.
   */
  protected readonly scroller = signal<HTMLElement | null>(null);
  protected readonly isFarDown = signal(false);
  /**
   * The latest event from the infinite scroll. It is undefined until the end is first reached,
   * while the effect already runs before that.
   */
  private end?: InfiniteScrollCustomEvent;

  constructor() {
    effect(() => {
      // Read only so that the effect also runs when new rows arrive without a change of
      // `loadingMore`.
      this.transactions();
      if (!this.loadingMore()) {
        // Ends the loading state of the infinite scroll, which can then fire again at the new end.
        void this.end?.target.complete();
      }
    });
    // Once the list is in its page.
    defer(() => Promise.resolve())
      .pipe(
        switchMap(() => from(this.host.closest('ion-content')?.getScrollElement() ?? [])),
        tap((scroller) => this.scroller.set(scroller)),
        switchMap((scroller) => fromEvent(scroller, 'scroll').pipe(map(() => scroller.scrollTop))),
        takeUntilDestroyed(),
      )
      .subscribe((top) => this.isFarDown.set(top > farDown));
  }

  protected reachEnd(event: InfiniteScrollCustomEvent): void {
    // Kept before the parent is asked, so that the effect has it when the answer comes.
    this.end = event;
    this.loadMore.emit();
  }

  protected open(state: TransactionClick): void {
    const choose = this.choose();
    if (choose) {
      // The caller takes over completely: there is no navigation and `opened` stays silent.
      choose(state.transaction);
      return;
    }
    // The fields of the click travel as navigation state. The navigation isn't awaited, so
    // `opened` is emitted while it may still be going on.
    void this.routingService.navigateForward(PageKey.AccountTransactionDetailsPage, {
      routeOptions: { state: { ...state } },
    });
    this.opened.emit();
  }
}
