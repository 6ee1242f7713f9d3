/*
 * Lists the accounts that offset the home loan of the route. The loan comes from the route
 * directive and the other accounts from the store, and both together give the customer's own
 * linked accounts and the total count. The difference between the two stands for offsets of other
 * borrowers, shown as a number without details. A feature flag decides whether customers link
 * offsets themselves or are sent to the chat.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { countOffsets, linkedOffsets } from '../../../data/accounts/offsets';
import { ChatService } from '../../../data/chat/chat.service';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { PluralisePipe } from '../../../design-system/foundation/pipes/pluralise.pipe';
import { AccountOfRouteDirective } from '../account-details/account-of-route.directive';
import { AccountTileGroupComponent } from './account-tile-group.component';
import { OffsetNavigationService } from './offset-navigation.service';
import { OtherBorrowersOffsetsComponent } from './other-borrowers-offsets.component';

/** The accounts that offset a home loan. */
@Component({
  selector: 'page-account-offsets',
  hostDirectives: [AccountOfRouteDirective],
  imports: [
    AccountTileGroupComponent,
    ButtonComponent,
    GroupComponent,
    IconComponent,
    LinkComponent,
    ListOptionsComponent,
    OtherBorrowersOffsetsComponent,
    PageComponent,
    PluralisePipe,
  ],
  template: `
    <zt-page bigHeading [heading]="isManageLinkedOffsetsEnabled() ? 'Offset accounts' : 'Offsets'">
      @if (isManageLinkedOffsetsEnabled()) {
        <zt-button
          isSecondary
          isSmall
          iconLeft
          [isBlock]="false"
          (buttonClick)="navigation.linkOffsets(route.accountId)"
        >
          <zt-icon iconName="link" />
          Link offsets
        </zt-button>
      } @else {
        <zt-list-options
          arrowPosition="center"
          [listOptions]="chatOptions"
          (optionSelected)="openChat()"
        />
      }
      @if (loan()) {
        <zt-group
          [stickyHeading]="false"
          [groupHeading]="count() + ' linked ' + ('offset' | pluralise: count())"
        >
          <zt-account-tile-group [accounts]="linked()">
            @if (nonOwned() > 0) {
              <mb-other-borrowers-offsets [count]="nonOwned()" />
            }
          </zt-account-tile-group>
        </zt-group>
      }
      <section>
        <p>Need to remove a linked offset?</p>
        <zt-link [hasIcon]="false" (linkClick)="openChat()">Chat with us</zt-link>
      </section>
    </zt-page>
  `,
  styles: `
    zt-group,
    section {
      display: block;
      margin-top: var(--zt-space-5);
    }
  `,
})
export class AccountOffsetsPage {
  private readonly chatService = inject(ChatService);
  private readonly featureFlagService = inject(FeatureFlagService);
  protected readonly navigation = inject(OffsetNavigationService);
  /**
   * The same instance that Angular creates as host directive of this page, so it can be injected
   * without a provider. It gives both the loan and the account id used for linking.
   */
  protected readonly route = inject(AccountOfRouteDirective);

  /**
   * Switches three things at once in the template: the heading, the link button and the chat
   * option. The chat link for removing an offset stays in both cases.
   */
  protected readonly isManageLinkedOffsetsEnabled = computed(() =>
    this.featureFlagService.isFeatureEnabled('manageOffsetAccounts'),
  );
  private readonly accounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);
  /**
   * May be undefined, for instance while the accounts aren't loaded yet. The template then leaves
   * out the whole group, so no misleading count of 0 appears.
   */
  protected readonly loan = this.route.account;
  /**
   * Just the linked accounts found among the customer's own, which are the ones that can be shown
   * as tiles. The empty object lets the helper run without a loan.
   */
  protected readonly linked = computed(() => linkedOffsets(this.accounts(), this.loan() ?? {}));
  /**
   * The total for the heading, which can be higher than the number of tiles.
   */
  protected readonly count = computed(() => countOffsets(this.accounts(), this.loan() ?? {}));
  /**
   * With a count of 3 and 2 linked accounts of the customer's own, 1 is left for the other
   * borrowers and gets the extra tile. At 0 the tile is left out.
   */
  protected readonly nonOwned = computed(() => this.count() - this.linked().length);

  /**
   * A single entry, which is why the template opens the chat without looking at which option was
   * selected.
   */
  protected readonly chatOptions = [
    {
      id: 'chat-offset',
      icon: 'chat',
      bigIcon: true,
      text: 'Manage offset accounts',
      subText: 'Chat with us to add or remove accounts offsetting your home loan',
    },
  ];

  /**
   * Used by the chat option and by the link for removing an offset, so both start the chat with
   * the same source.
   */
  protected openChat(): void {
    this.chatService.openChat(ChatSourcePage.OffsetAccounts);
  }
}
