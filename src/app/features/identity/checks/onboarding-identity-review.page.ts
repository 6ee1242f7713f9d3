/*
 * Shows the answers of a sign-up in four tables, computed from the store so that they follow
 * changes there. An edit click opens the page that owns the answer, with this page as origin. On
 * entering, the page decides whether rows can be edited and requests the reference lists that are
 * still empty. The main button then sends the person on to tax details, back to a missing date of
 * birth, to a rejection or into the identity check.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { formatters } from '../../../core/helpers/formatters';
import { PageKey } from '../../../core/routing/page-key';
import { TrackingContentId, TrackingEventName } from '../../../device/telemetry/analytics-names';
import { TealiumKycCompleteFlag } from '../../../device/telemetry/onboarding-data-layer';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { maxKYCAttemptsReached } from '../../../data/identity-documents/identity-check';
import { OnboardingKycService } from '../../../data/onboarding/onboarding-kyc.service';
import {
  selectAccountActivityOptions,
  selectAccountUseOptions,
  selectSourceOfWealthOptions,
} from '../../../data/reference-data/answer-options';
import {
  OccupationActions,
  selectOccupations,
} from '../../../data/reference-data/occupation.slice';
import { ReferenceDataActions } from '../../../data/reference-data/reference-data.slice';
import {
  ReviewSection,
  ReviewTableComponent,
} from '../../../design-system/display/review-table/review-table.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import {
  accountActivityItem,
  accountUseItem,
  isWorking,
  jobItem,
  sourceOfFundsItem,
  sourceOfWealthItem,
  taxResidencyItem,
  workStatusItem,
} from '../../../design-system/inputs/questions/reviewed-answers';
import { buildAboutYouTableSections } from './review-sections';

type Section = ReviewSection<PageKey>;

/** All answers of a sign-up. From here the bank checks who the person is. */
@Component({
  selector: 'page-onboarding-identity-review',
  imports: [ActionPageComponent, ReviewTableComponent],
  template: `
    <zt-action-page heading="Check your details" (action)="checkAge()">
      <zt-review-table title="Your login" [reviewSections]="login()" [showAction]="false" />
      <zt-review-table
        title="All about you"
        [reviewSections]="aboutYou()"
        [showAction]="showTableAction()"
        (editClick)="goToEditItem($event)"
      />
      <zt-review-table
        title="Serious business stuff"
        [reviewSections]="businessStuff()"
        [showAction]="showTableAction()"
        (editClick)="goToEditItem($event)"
      />
      <zt-review-table
        title="The legal bit"
        zt-automation-id="legal-bit"
        [reviewSections]="legalBit()"
        [showAction]="showTableAction()"
        (editClick)="goToEditItem($event)"
      />
    </zt-action-page>
  `,
  styles: `
    zt-review-table + zt-review-table {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class OnboardingIdentityReviewPage extends OnboardingBasePage {
  private readonly onboardingKycService = inject(OnboardingKycService);
  private readonly trackingService = inject(TrackingService);

  /**
   * These lists turn stored answers into readable texts. They can still be empty when the page
   * opens; the tables that use them are computed again when a list arrives.
   */
  private readonly occupations = this.store.selectSignal(selectOccupations);
  private readonly accountUses = this.store.selectSignal(selectAccountUseOptions);
  private readonly sources = this.store.selectSignal(selectSourceOfWealthOptions);
  private readonly activities = this.store.selectSignal(selectAccountActivityOptions);

  /** While the sanctions are being searched nothing can be changed. */
  protected readonly showTableAction = signal(true);

  /**
   * These sections carry no page key and the table gets showAction false, so the login can't be
   * edited from here.
   */
  protected readonly login = computed((): Section[] => {
    const { email, mobileNumber } = this.answers();
    return [
      {
        reviewItems: [
          {
            id: 'mobile',
            label: 'Mobile number',
            display: formatters.mobileNumberFormatter(mobileNumber ?? ''),
          },
          { id: 'email', label: 'Email', display: email ?? '' },
        ],
      },
    ];
  });
  protected readonly aboutYou = computed(() => buildAboutYouTableSections(this.answers()));
  /**
   * The job row appears for people who work: two sections without work, three with it.
   */
  protected readonly businessStuff = computed((): Section[] => {
    const { occupationId, taxCountries } = this.answers();
    return [
      section(PageKey.OnboardingYourTaxResidencyPage, taxResidencyItem(taxCountries)),
      section(PageKey.OnboardingEmploymentStatusPage, workStatusItem(occupationId)),
      ...(isWorking(occupationId)
        ? [section(PageKey.OnboardingOccupationPage, jobItem(this.answers(), this.occupations()))]
        : []),
    ];
  });
  protected readonly legalBit = computed((): Section[] => {
    const answers = this.answers();
    const { natureAndPurposeOfRelationship: uses, sourceOfFunds, sourceOfWealth } = answers;
    return [
      section(
        PageKey.OnboardingNatureAndPurposeOfRelationshipPage,
        accountUseItem(uses, this.accountUses()),
      ),
      section(PageKey.OnboardingSourceOfWealthPage, sourceOfWealthItem(sourceOfWealth)),
      section(
        PageKey.OnboardingSourceOfFundsPage,
        sourceOfFundsItem(sourceOfFunds, this.sources()),
      ),
      section(
        PageKey.OnboardingExpectedAccountActivityPage,
        accountActivityItem(answers, this.activities()),
      ),
    ];
  });

  /**
   * Ionic can keep a page alive and show it again without a new constructor call, so this work is
   * done on each entry.
   */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    // The sanctions page comes back here with itself as origin, and the rows are then locked. Any
    // other origin unlocks them again.
    this.showTableAction.set(this.origin !== PageKey.OnboardingSanctionPage);
    this.loadMissingLists();
  }

  /**
   * A section without a page key gives undefined, and the click then does nothing. The origin
   * tells the opened page that it was reached from the review.
   */
  protected goToEditItem(page: PageKey | undefined): void {
    if (page) {
      void this.routingService.navigateForward(page, {
        routeOptions: { state: { origin: PageKey.OnboardingIdentityReviewPage } },
      });
    }
  }

  /**
   * Works out no age: it looks whether a date of birth is there. The order of the branches
   * matters, as the first that fits wins and the rest are skipped.
   */
  protected checkAge(): void {
    const { dateOfBirth, identityType, isHomeloanApplicant } = this.answers();
    void this.trackingService.trackEvent(TrackingEventName.ReviewScreen, {
      contentId: TrackingContentId.Onboarding,
    });
    // Home loan applicants go past the date, the attempt limit and the availability check, and are
    // reported with the Accept flag.
    if (isHomeloanApplicant) {
      this.onboardingKycService.handleTealiumEvent(TealiumKycCompleteFlag.Accept);
      void this.routingService.navigateForward(PageKey.OnboardingTaxDetailsPage);
    } else if (!dateOfBirth) {
      // Without a date of birth the check isn't started; the person is sent to the page that asks
      // for it.
      this.goToEditItem(PageKey.OnboardingAboutYouPage);
    } else if (maxKYCAttemptsReached(identityType, this.answers())) {
      void this.onboardingKycService.handleRejectedError();
    } else {
      // Saved before the check is started, so the call is made whatever the check leads to.
      this.saveProgress(PageKey.OnboardingIdentityReviewPage);
      void this.onboardingKycService.checkKycAvailability(
        false,
        'Just a sec while we check all that...',
      );
    }
  }

  /** Somebody who comes back to this page has not seen the questions that load them. */
  private loadMissingLists(): void {
    // Each list is looked at on its own and asked for while it is empty, so coming back with all
    // lists loaded dispatches nothing.
    if (!this.accountUses().length) {
      this.store.dispatch(ReferenceDataActions.getRelationshipNatureAndPurposes());
    }
    if (!this.sources().length) {
      this.store.dispatch(ReferenceDataActions.getSourcesOfWealth());
    }
    if (!this.activities().length) {
      this.store.dispatch(ReferenceDataActions.getExpectedAccountActivities());
    }
    if (!this.occupations().length) {
      this.store.dispatch(OccupationActions.getOccupations());
    }
  }
}

/**
 * Being a const arrow function, it can't be called until the module has run this far. The calls
 * above it sit inside computed callbacks, which run later. The rest parameter gathers the items
 * into the section's array.
 */
const section = (page: PageKey, ...reviewItems: Section['reviewItems']): Section => ({
  section: page,
  reviewItems,
});
