/*
 * Shows how the offsets of the home loan will stand after linking, then saves the change. The ids
 * chosen on the manage page arrive in the navigation state and are matched with the store's
 * accounts; together with the offsets already linked they fill the tiles and the heading. A
 * savings account among the new ones calls for a declaration before saving. The save runs behind a
 * loading page, after which the steps of this flow are removed and the customer is taken back.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, Validators } from '@angular/forms';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { countOffsets, linkedOffsets } from '../../../data/accounts/offsets';
import { CheckboxComponent } from '../../../design-system/display/checkbox/checkbox.component';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { PluralisePipe } from '../../../design-system/foundation/pipes/pluralise.pipe';
import { AccountOfRouteDirective } from '../account-details/account-of-route.directive';
import { AccountTileGroupComponent } from './account-tile-group.component';
import { AccountTileComponent } from './account-tile.component';
import { OffsetNavigationService } from './offset-navigation.service';
import { OtherBorrowersOffsetsComponent } from './other-borrowers-offsets.component';

/** The last look before accounts are linked to the home loan. */
@Component({
  selector: 'page-review-offset-accounts',
  hostDirectives: [AccountOfRouteDirective],
  imports: [
    AccountTileComponent,
    AccountTileGroupComponent,
    ButtonComponent,
    CheckboxComponent,
    GroupComponent,
    OtherBorrowersOffsetsComponent,
    PageComponent,
    PluralisePipe,
  ],
  template: `
    <zt-page bigHeading heading="Review">
      @if (loan(); as loan) {
        <p class="intro">Please check over the changes you've made and make sure it looks right.</p>
        <zt-group [stickyHeading]="false" groupHeading="Your home loan">
          <zt-account-tile withIcon [account]="loan" />
        </zt-group>
        <zt-group
          [groupHeading]="linkedCount() + ' linked ' + ('offset' | pluralise: linkedCount())"
        >
          <zt-account-tile-group [accounts]="shown()" [withBadge]="showBadge">
            @if (nonOwned() > 0) {
              <mb-other-borrowers-offsets [count]="nonOwned()" />
            }
          </zt-account-tile-group>
        </zt-group>
        @if (losesBonusInterest()) {
          <zt-checkbox
            id="declaration"
            label="I understand that by linking a Save account as an offset, I won't receive bonus interest from this month and onwards."
            [control]="confirmation"
            [additionalErrorMessages]="{ required: 'Confirm you understand before continuing' }"
          />
        }
      }
      <zt-button zt-page-bottom [disabled]="!canSave()" (buttonClick)="submit()">
        Save changes
      </zt-button>
    </zt-page>
  `,
  styles: `
    .intro {
      color: var(--zt-text-secondary);
    }
    zt-group,
    zt-checkbox {
      display: block;
      margin-top: var(--zt-space-5);
    }
  `,
})
export class ReviewOffsetAccountsPage {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly navigation = inject(OffsetNavigationService);
  private readonly route = inject(AccountOfRouteDirective);

  /**
   * Read once, while the page is being built. If the page is opened without that state the list is
   * empty, so there is nothing to link and Save stays disabled.
   */
  private readonly idsToLink = this.routingService.getCurrentNavigationStateValue<string[]>(
    'accountsToLink',
    [],
  );
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  protected readonly loan = this.route.account;
  private readonly linked = computed(() => linkedOffsets(this.accounts(), this.loan() ?? {}));
  /**
   * Looks the ids up in the current accounts, so one that has gone is dropped. An account that
   * offsets a loan by now is dropped too; otherwise it could be sent again, and be shown twice if
   * it is linked to this loan.
   */
  private readonly accountsToLink = computed(() =>
    this.accounts().filter(({ id, offsetTo }) => this.idsToLink.includes(id) && !offsetTo),
  );
  /**
   * New accounts come first, ahead of those already linked.
   */
  protected readonly shown = computed(() => [...this.accountsToLink(), ...this.linked()]);
  private readonly count = computed(() => countOffsets(this.accounts(), this.loan() ?? {}));
  /**
   * What the loan counts beyond the linked accounts found in the store. With a count of 3, one of
   * them linked in the store, and two accounts to link, this is 2 and linkedCount is 5: three
   * tiles plus a row for the other two.
   */
  protected readonly nonOwned = computed(() => this.count() - this.linked().length);
  protected readonly linkedCount = computed(() => this.count() + this.accountsToLink().length);

  /**
   * Looks at the new accounts only; a savings account linked earlier asks for no declaration.
   */
  protected readonly losesBonusInterest = computed(() =>
    this.accountsToLink().some(({ type }) => type === AccountType.Savings),
  );
  protected readonly confirmation = new FormControl(false, Validators.requiredTrue);
  /**
   * A computed does not notice changes in a FormControl, so the value is brought over as a signal;
   * reading the control directly, canSave would not follow the tick. valueChanges stays silent
   * until the first change, hence the initial value, which must match the control's own.
   */
  private readonly confirmed = toSignal(this.confirmation.valueChanges, { initialValue: false });
  /**
   * One new account is enough when none is a savings account; otherwise the declaration must be
   * ticked as well. Comparing with true also turns down null, which the control's type allows.
   */
  protected readonly canSave = computed(
    () =>
      this.accountsToLink().length > 0 && (!this.losesBonusInterest() || this.confirmed() === true),
  );

  /**
   * An arrow function, so it keeps its this when handed to the tile group. It compares by
   * reference, which holds because shown is spread from the same linked() objects. New accounts
   * get the badge, linked ones do not.
   */
  protected readonly showBadge = (account: Account) => !this.linked().includes(account);

  protected submit(): void {
    const { accountId } = this.route;
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // Passed as a function, so the accounts to link are read when it is called and not when
      // submit runs. This page only adds links, so the list to unlink is empty.
      load: () =>
        this.successOf(
          AccountsActions.setOffsetAccounts({
            accountId,
            payload: {
              accountsToLink: this.accountsToLink().map(({ id }) => id),
              accountsToUnlink: [],
            },
          }),
          AccountsActions.setOffsetAccountsSuccess,
          AccountsActions.setOffsetAccountsError,
        ),
      loadedAction: () => this.finish(),
    });
  }

  /**
   * The order matters. The steps of the flow are removed first, so that going back does not end on
   * one of them, and the dialog waits for the navigation so that it appears over the page reached.
   * The addresses come from the same pathOf that opened the pages, as they must match to be found.
   * The narrower page type leaves out the overview, which therefore cannot be removed by mistake.
   */
  private async finish(): Promise<void> {
    const pathOf = (page: '/about' | '/manage' | '/review') =>
      this.navigation.pathOf(this.route.accountId, page);
    this.routingService.removeIfPagesExist([
      pathOf('/about'),
      pathOf('/manage'),
      pathOf('/review'),
    ]);
    await this.routingService.navigateBackward();
    await this.dialogService.show({ title: 'Offsets linked', type: 'success', withButtons: false });
  }
}
