/*
 * Lets the customer tick accounts to link to the home loan of the route and hands the ticked ids
 * to the review page. The loan and the internal accounts from the store yield the eligible list,
 * and ticks are kept apart from it as a set of ids. Where the two overlap decides whether Next is
 * enabled and what is passed on. Nothing is saved here.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { eligibleOffsets } from '../../../data/accounts/offsets';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { AccountOfRouteDirective } from '../account-details/account-of-route.directive';
import { AccountTileComponent } from './account-tile.component';
import { OffsetNavigationService } from './offset-navigation.service';

/** Which accounts shall offset the home loan. */
@Component({
  selector: 'page-manage-offset-accounts',
  hostDirectives: [AccountOfRouteDirective],
  imports: [AccountTileComponent, ButtonComponent, LinkComponent, PageComponent],
  template: `
    <zt-page
      bigHeading
      showInfoButton
      heading="Link offset accounts"
      (pageInfoButtonClick)="openAboutOffsetsModal()"
    >
      @if (loan(); as loan) {
        <h2 class="h3">Your home loan</h2>
        <zt-account-tile withIcon [account]="loan" />
        @if (eligible().length) {
          <h2 class="h3">Available accounts</h2>
          <p class="note">Select the accounts you want to link</p>
          @for (account of eligible(); track account.id) {
            <zt-account-tile
              withCheckbox
              [account]="account"
              [checked]="ticked().has(account.id)"
              (checkedChange)="checkedChange(account.id, $event)"
            />
          }
        } @else {
          <h2 class="h3">No available accounts</h2>
          <p>
            You have no accounts available to link to this home loan. Open a new account or get in
            touch to manage your already linked offset accounts.
          </p>
        }
        <zt-link iconLeft iconName="info" (linkClick)="openOffsetsVisibilityModal()">
          Why can't I see all of my accounts?
        </zt-link>
      }
      @if (eligible().length) {
        <zt-button zt-page-bottom [disabled]="!accountsToLink().length" (buttonClick)="submit()">
          Next
        </zt-button>
      }
    </zt-page>
  `,
  styles: `
    h2 {
      margin: var(--zt-space-5) 0 var(--zt-space-2);
    }
    .note {
      margin-bottom: var(--zt-space-3);
      color: var(--zt-text-secondary);
    }
    zt-account-tile + zt-account-tile {
      margin-top: var(--zt-space-2);
    }
    zt-link {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class ManageOffsetAccountsPage {
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly routingService = inject(RoutingService);
  private readonly navigation = inject(OffsetNavigationService);
  /**
   * Can be injected because the directive is listed in hostDirectives above. It supplies both the
   * loan and the accountId used for the next address.
   */
  private readonly route = inject(AccountOfRouteDirective);

  protected readonly loan = this.route.account;
  private readonly accounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);
  /**
   * While the loan is not there yet, an empty object stands in for it, so the helper gets an
   * object in either case. The tiles stay hidden until loan() has a value.
   */
  protected readonly eligible = computed(() => eligibleOffsets(this.accounts(), this.loan() ?? {}));
  /**
   * Holds ids and not accounts, so a tick survives when the store delivers new account objects.
   */
  protected readonly ticked = signal<ReadonlySet<string>>(new Set());
  /** What was ticked may have left the list meanwhile. */
  protected readonly accountsToLink = computed(() =>
    this.eligible()
      .map(({ id }) => id)
      .filter((id) => this.ticked().has(id)),
  );

  protected checkedChange(accountId: string, checked: boolean): void {
    // Works on a copy because a signal compares by reference: changing the present set and setting
    // it again would notify nobody, and the Next button would not follow. With {a} ticked, ticking
    // b sets a new {a, b}, and unticking a then sets {b}. Adding an id twice or deleting an absent
    // one leaves the same ids.
    const ticked = new Set(this.ticked());
    if (checked) {
      ticked.add(accountId);
    } else {
      ticked.delete(accountId);
    }
    this.ticked.set(ticked);
  }

  protected async openAboutOffsetsModal(): Promise<void> {
    // Imported only when asked for, which keeps the sheet out of this page's own bundle. The same
    // component also serves the 'about' route; here it opens as a modal over the page, so the
    // ticks stay.
    const { AboutOffsetAccountsPage } = await import('./about-offset-accounts.page');
    await this.actionSheetService.create({
      actionSheetId: 'about-offset-accounts',
      page: AboutOffsetAccountsPage,
      isModal: true,
    });
  }

  protected async openOffsetsVisibilityModal(): Promise<void> {
    const { AccountOffsetsVisibilityPage } = await import('./account-offsets-visibility.page');
    await this.actionSheetService.create({
      actionSheetId: 'account-offsets-visibility',
      page: AccountOffsetsVisibilityPage,
    });
  }

  /**
   * The ids travel in the navigation state and not in the address. The review page reads them
   * under the same key, accountsToLink, so both names must match. They follow the order of the
   * eligible list, not that of ticking: with a, b, c eligible and c ticked before a, it sends [a,
   * c].
   */
  protected submit(): void {
    void this.routingService.navigateForward(
      this.navigation.pathOf(this.route.accountId, '/review'),
      { routeOptions: { state: { accountsToLink: this.accountsToLink() } } },
    );
  }
}
