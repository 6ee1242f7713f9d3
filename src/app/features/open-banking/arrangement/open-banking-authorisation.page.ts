/*
 * Shows one authorisation of an arrangement and marks what it changed. The arrangement and the
 * authorisation are selected in the store before the page opens; the page only reads them.
 * Computed signals derive the company name, the badge for changed accounts and the sorted list of
 * scopes, each with its own badge. If either selection is missing, the page stays empty apart from
 * its frame.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  selectNewerRequestedDate,
  selectSelectedArrangement,
  selectSelectedAuthorisation,
} from '../../../data/open-banking/open-banking.slice';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { AccordionItemComponent } from '../../../design-system/foundation/accordion/accordion-item.component';
import { AccordionComponent } from '../../../design-system/foundation/accordion/accordion.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { BadgePropertiesUpdated } from '../data-sharing-badges';
import {
  getBadgeFromScope,
  longDate,
  nameOfScope,
  sharingPeriod,
  sortMappedAuthorisations,
} from './shared-data';
import { SharedDataAccountsComponent } from './shared-data-accounts.component';
import { SharedDataScopeComponent } from './shared-data-scope.component';

/** One version of an agreement, with what it changed. */
@Component({
  selector: 'page-open-banking-authorisation',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccordionComponent,
    AccordionItemComponent,
    ElasticPageComponent,
    GroupComponent,
    IconComponent,
    InfoBoxComponent,
    SharedDataAccountsComponent,
    SharedDataScopeComponent,
  ],
  template: `
    <zt-elastic-page fadeHeader [hasElasticHeader]="false" [hasPullToRefresh]="false">
      @if (authorisation(); as authorisation) {
        <header>
          <zt-icon isFilled isLarge iconName="document" />
          <h1>{{ longDate(authorisation.requestDate) }}</h1>
          <p>
            The below details are what you agreed to share with {{ company() }} from your Moravel
            accounts on {{ longDate(authorisation.requestDate) }}.
          </p>
        </header>
        @if (newerRequestedDate(); as date) {
          <zt-info-box>
            Your agreement was replaced with a new version on {{ longDate(date) }}. This is because
            you changed what data or duration you're sharing with them.
          </zt-info-box>
        }
        <zt-group groupHeading="Your shared data" [stickyHeading]="false">
          <zt-accordion>
            <zt-accordion-item
              title="Data sharing period"
              [badgeProperties]="authorisation.expiryDateTimeChanged ? updated : undefined"
            >
              <p>{{ sharingPeriod(authorisation) }}</p>
            </zt-accordion-item>
            @if (authorisation.accounts.length) {
              <zt-accordion-item
                title="Accounts"
                [badgeProperties]="accountsChanged() ? updated : undefined"
              >
                <mb-shared-data-accounts [authorisation]="authorisation" />
              </zt-accordion-item>
            }
            @for (scope of scopes(); track scope.name) {
              <zt-accordion-item [title]="nameOfScope(scope.name)" [badgeProperties]="scope.badge">
                <mb-shared-data-scope
                  [status]="authorisation.status"
                  [permissions]="scope.permissions"
                />
              </zt-accordion-item>
            }
          </zt-accordion>
        </zt-group>
      }
    </zt-elastic-page>
  `,
  styles: `
    header {
      display: grid;
      gap: var(--zt-space-3);
      justify-items: start;
      margin-bottom: var(--zt-space-4);
    }

    zt-info-box {
      margin-bottom: var(--zt-space-5);
    }
  `,
})
export class OpenBankingAuthorisationPage {
  private readonly store = inject(Store);
  private readonly arrangement = this.store.selectSignal(selectSelectedArrangement);
  private readonly selected = this.store.selectSignal(selectSelectedAuthorisation);

  protected readonly company = computed(() => this.arrangement()?.recipient.organisationName);
  /**
   * Yields the authorisation only if the arrangement is there as well. The text names the company,
   * which comes from the arrangement, so with the authorisation alone the sentence would have a
   * gap.
   */
  protected readonly authorisation = computed(() => this.arrangement() && this.selected());
  /**
   * Stays without a value when there is no newer version to speak of, and the template then leaves
   * out the box about the replacement.
   */
  protected readonly newerRequestedDate = this.store.selectSignal(selectNewerRequestedDate);
  /**
   * True as soon as one account was added or removed. It decides only about the badge; whether the
   * accounts row appears at all depends on the number of accounts in the authorisation.
   */
  protected readonly accountsChanged = computed(() => {
    // The defaults stand in for missing lists and for missing accountChanges, so an authorisation
    // without recorded changes gives 0 and no badge. They apply to undefined only, not to a list
    // that is null.
    const { accountsAdded = [], accountsRemoved = [] } = this.selected()?.accountChanges ?? {};
    // Adds the two counts and does not set them off against each other: one account swapped for
    // another gives 1 + 1 = 2, which is a change, although the number of accounts is the same.
    return accountsAdded.length + accountsRemoved.length > 0;
  });
  /**
   * Takes the scopes in the order sortMappedAuthorisations gives them and adds a badge to a copy
   * of each. The template tracks the rows by name, so a name must occur only once in the list.
   */
  protected readonly scopes = computed(() => {
    const authorisation = this.selected();
    // Without a selected authorisation the list is empty, so the loop in the template needs no
    // check of its own. Only the added clusters are handed to the badge lookup; removed ones have
    // no influence on it here.
    return authorisation
      ? sortMappedAuthorisations(authorisation).map((scope) => ({
          ...scope,
          badge: getBadgeFromScope(scope.name, authorisation.clusterChanges.clustersAdded),
        }))
      : [];
  });
  /**
   * The one badge for a changed sharing period and for changed accounts. The scope rows don't use
   * it; they bring the badge computed above.
   */
  protected readonly updated = BadgePropertiesUpdated;
  /**
   * Imported functions are out of a template's reach, so this one and the two below are repeated
   * as fields.
   */
  protected readonly longDate = longDate;
  protected readonly nameOfScope = nameOfScope;
  protected readonly sharingPeriod = sharingPeriod;
}
