/*
 * Shows the offset section of a home loan. With offsets linked it gives the benefit figures and a
 * way to the offsets page; with none it gives advice and a way either to link one or to chat.
 * Counts come from the store's accounts and the loan input, while the figures are requested on
 * init and arrive through the store. The manageOffsetAccounts flag decides whether linking is
 * offered.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { Store } from '@ngrx/store';
import { format } from 'date-fns';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { dateHelpers } from '../../../core/helpers/date-helpers';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { RoutingService } from '../../../core/routing/routing.service';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { countOffsets, eligibleOffsets } from '../../../data/accounts/offsets';
import { ChatService } from '../../../data/chat/chat.service';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { FiguresComponent } from '../figures/figures.component';
import { shownAmount } from '../figures/shown-amount';
import { OffsetNavigationService } from './offset-navigation.service';

/** On the details of a home loan: what its offset accounts save, and the ways to them. */
@Component({
  selector: 'mb-offset-accounts',
  imports: [FiguresComponent, GroupComponent, LinkComponent, ListOptionsComponent],
  template: `
    <zt-group [stickyHeading]="false" groupHeading="Offset Accounts">
      @if (count()) {
        @if (!benefitsError()) {
          <mb-figures heading="Offset benefit" [figures]="benefits()">
            <zt-link iconLeft iconName="info" (linkClick)="navigation.explainOffsets()">
              How does an offset account work?
            </zt-link>
          </mb-figures>
        }
        <zt-list-options
          arrowPosition="center"
          [listOptions]="viewOffsetAccountsListOptions()"
          (optionSelected)="openOffsetAccountsPage()"
        />
      } @else {
        <mb-figures>
          <p>{{ advice() }}</p>
          @if (isManageLinkedOffsetsEnabled()) {
            <zt-link iconLeft iconName="info" (linkClick)="navigation.explainOffsets()">
              How does an offset account work?
            </zt-link>
          }
        </mb-figures>
        @if (isManageLinkedOffsetsEnabled() && eligible().length) {
          <zt-list-options
            [listOptions]="[{ id: 'manage-offset-accounts', text: 'Link offsets' }]"
            (optionSelected)="navigation.linkOffsets(loan().id)"
          />
        } @else {
          <zt-list-options
            [listOptions]="[{ id: 'chat-offset', text: 'Chat with us' }]"
            (optionSelected)="openChat()"
          />
        }
      }
    </zt-group>
  `,
  styles: `
    zt-list-options {
      margin-top: var(--zt-space-3);
    }
    zt-link {
      display: block;
      margin-top: var(--zt-space-3);
    }
  `,
})
export class OffsetAccountsComponent implements OnInit {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly chatService = inject(ChatService);
  protected readonly navigation = inject(OffsetNavigationService);

  readonly loan = input.required<Account>();

  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  /**
   * Picks the branch of the template: zero leads to the advice, any other number to the figures
   * and the list. It may exceed the accounts the customer can see, as the review page treats the
   * surplus as the other borrower's. Reading the required loan input in a field is fine here,
   * since a computed runs only when first read.
   */
  protected readonly count = computed(() => countOffsets(this.accounts(), this.loan()));
  protected readonly eligible = computed(() => eligibleOffsets(this.accounts(), this.loan()));
  protected readonly isManageLinkedOffsetsEnabled = computed(() =>
    this.featureFlagService.isFeatureEnabled('manageOffsetAccounts'),
  );

  private readonly offsetBenefits = this.store.selectSignal(accountsFeature.selectOffsetBenefits);
  /**
   * An error takes away the figures alone; the way to the linked accounts stays.
   */
  protected readonly benefitsError = this.store.selectSignal(
    accountsFeature.selectOffsetBenefitsError,
  );
  /**
   * Both rows are there from the start. Until the benefits arrive, or where one value is missing,
   * the amount is null. The test is for undefined and not for falsiness, so a benefit of 0 still
   * goes through shownAmount as a real figure.
   */
  protected readonly benefits = computed(() => {
    const benefits = this.offsetBenefits();
    // The second label names the first day of the current financial year: a start on 1 July 2024
    // would read 'Since 1 Jul 2024'. The date is taken when the computed runs, as the clock is no
    // signal that could trigger it again.
    const { from } = dateHelpers.getCurrentFinancialYear();
    const amount = (value: number | undefined) =>
      value === undefined ? null : shownAmount(value, this.loan());
    return [
      { label: 'Last month', amount: amount(benefits?.lastMonth) },
      {
        label: `Since ${format(from, 'd MMM y')}`,
        amount: amount(benefits?.currentFinancialYear),
      },
    ];
  });

  /**
   * A count of 2 gives a text that begins '2 linked offset', with the noun fitted to the number.
   * Without the flag there is no sub text, so the row does not promise linking.
   */
  protected readonly viewOffsetAccountsListOptions = computed(() => {
    const count = this.count();
    return [
      {
        id: 'view-offset-accounts',
        icon: 'link',
        bigIcon: true,
        text: `${count} linked offset ${stringHelpers.makePlural('account', count)}`,
        subText: this.isManageLinkedOffsetsEnabled() ? 'View or link offsets' : undefined,
      },
    ];
  });
  /**
   * Read only while no offset is linked, and paired with the option below it. With the flag off,
   * or on but with nothing eligible, the text says to get in touch and the option is the chat.
   * With the flag on and an account eligible, both speak of linking. The template tests the same
   * two conditions itself, so change them together.
   */
  protected readonly advice = computed(() => {
    if (!this.isManageLinkedOffsetsEnabled()) {
      return 'You have not linked any accounts as offsets. Get in touch to manage your offset accounts.';
    }
    return this.eligible().length
      ? 'No offset accounts linked to this home loan. Link an offset to help reduce the interest you pay.'
      : 'No accounts available to link as an offset to this home loan. Get in touch to manage your already linked offset accounts.';
  });

  /**
   * Waits for ngOnInit because loan is a required input: reading it in the constructor or directly
   * in a field initialiser would throw, as Angular has not set it yet. The request is sent once
   * for each instance of the component.
   */
  ngOnInit(): void {
    this.store.dispatch(AccountsActions.getOffsetBenefits({ accountId: this.loan().id }));
  }

  protected openOffsetAccountsPage(): void {
    // Without a page argument pathOf gives the overview of the offsets, not a step below it.
    void this.routingService.navigateForward(this.navigation.pathOf(this.loan().id));
  }

  protected openChat(): void {
    this.chatService.openChat(ChatSourcePage.OffsetAccounts);
  }
}
