/*
 * Lists the answers of the refresh for a last check and sends them to the bank. Computed signals
 * turn store data into table sections, so an edited answer shows up without extra work. A section
 * that can be edited carries the key of its question page, and `goToEditItem()` opens that page
 * with this one as origin. `next()` runs the update behind a loading page, and
 * `updateCustomerSuccess()` ends the refresh on the dashboard.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { format, parseISO } from 'date-fns';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { AusLongDateFormat } from '../../../core/model/dates';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { addressHelpers } from '../../../data/addresses/address-helpers';
import { selectCustomerDetails } from '../../../data/customer/customer-details.selectors';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { selectFinancialCrimeCustomer } from '../../../data/financial-crime/financial-crime.slice';
import {
  selectAccountActivityOptions,
  selectAccountUseOptions,
  selectSourceOfWealthOptions,
} from '../../../data/reference-data/answer-options';
import { selectOccupations } from '../../../data/reference-data/occupation.slice';
import {
  ReviewItem,
  ReviewSection,
  ReviewTableComponent,
} from '../../../design-system/display/review-table/review-table.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import {
  accountActivityItem,
  accountUseItem,
  isWorking,
  jobItem,
  list,
  sourceOfFundsItem,
  sourceOfWealthItem,
  workStatusItem,
} from '../../../design-system/inputs/questions/reviewed-answers';
import { CallUsService } from '../../settings/public-widgets';
import { ConfirmationLineComponent } from './confirmation-line.component';

/**
 * Fixes the key of a section to a PageKey, so an edit click can be used directly as a navigation
 * target.
 */
type Section = ReviewSection<PageKey>;

/** All answers, before the bank gets them. Each leads back to its question. */
@Component({
  selector: 'page-financial-crime-identity-review',
  imports: [ActionPageComponent, ConfirmationLineComponent, ReviewTableComponent],
  template: `
    <zt-action-page heading="Check your details" actionText="Submit" (action)="next()">
      <zt-review-table title="All about you" [reviewSections]="name()" [showAction]="false" />
      <zt-review-table [reviewSections]="aboutYou()" (editClick)="goToEditItem($event)" />
      <zt-review-table
        title="The business stuff"
        [reviewSections]="businessStuff()"
        (editClick)="goToEditItem($event)"
      />
      <zt-review-table
        title="Your money"
        zt-automation-id="your-money"
        [reviewSections]="money()"
        (editClick)="goToEditItem($event)"
      />
      <mb-confirmation-line
        zt-pre-action
        zt-automation-id="financial-crime-identity-review__disclaimer"
      />
    </zt-action-page>
  `,
})
export class FinancialCrimeIdentityReviewPage {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly callUsService = inject(CallUsService);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  private readonly answers = this.store.selectSignal(selectFinancialCrimeCustomer);
  private readonly customer = this.store.selectSignal(selectCustomerDetails);
  /**
   * This and the next three selections supply reference data, which the item helpers get along
   * with the stored answers.
   */
  private readonly occupations = this.store.selectSignal(selectOccupations);
  private readonly accountUses = this.store.selectSignal(selectAccountUseOptions);
  private readonly sources = this.store.selectSignal(selectSourceOfWealthOptions);
  private readonly activities = this.store.selectSignal(selectAccountActivityOptions);

  /**
   * This section has no page key and its table has `showAction` off, because the name can't be
   * edited here.
   */
  protected readonly name = computed((): Section[] => {
    const { additionalNames, dateOfBirth } = this.customer();
    // Names are converted one by one and joined afterwards, so the line break isn't converted with
    // them. With no other names the result is an empty string, and the row is left out below.
    const otherNames = (additionalNames ?? []).map(plainTextToHtml).join('<br>');
    return [
      {
        reviewItems: [
          textItem('full-name', 'Full name', stringHelpers.formatFullName(this.customer())),
          ...(otherNames ? [{ id: 'other-name', label: 'Other name', display: otherNames }] : []),
          textItem(
            'date-of-birth',
            'Birthday',
            dateOfBirth ? format(parseISO(dateOfBirth), AusLongDateFormat) : '',
          ),
        ],
      },
    ];
  });

  /**
   * Both addresses belong to one section because one page asks for them. Citizenship leads to the
   * yes or no page, even if the countries were picked on the page after it.
   */
  protected readonly aboutYou = computed((): Section[] => {
    const { citizenship, primaryAddress, residentialAddress } = this.answers();
    const { formatAddress } = addressHelpers;
    return [
      section(
        PageKey.FinancialCrimeYourAddressPage,
        textItem('residential-address', 'Residential address', formatAddress(residentialAddress)),
        textItem('mailing-address', 'Mailing address', formatAddress(primaryAddress)),
      ),
      section(PageKey.FinancialCrimeCitizenshipPage, {
        id: 'citizenship',
        label: 'Citizenship',
        display: list(citizenship.map(({ name }) => name)),
        isHtml: true,
      }),
    ];
  });

  /**
   * The job section appears only for an occupation that `isWorking` accepts. Changing the work
   * status therefore adds or removes it as soon as the store has the new answer.
   */
  protected readonly businessStuff = computed((): Section[] => {
    const { occupationId } = this.answers();
    return [
      section(PageKey.FinancialCrimeOccupationEmploymentStatusPage, workStatusItem(occupationId)),
      ...(isWorking(occupationId)
        ? [
            section(
              PageKey.FinancialCrimeOccupationPage,
              jobItem(this.answers(), this.occupations()),
            ),
          ]
        : []),
    ];
  });

  /**
   * An absent or empty source of funds hides its section. Money in is compared with null alone, so
   * a value of 0 would still count as an answer and be shown.
   */
  protected readonly money = computed((): Section[] => {
    const answers = this.answers();
    const { natureAndPurposeOfRelationship: uses, sourceOfFunds, sourceOfWealth } = answers;
    return [
      section(
        PageKey.FinancialCrimeNatureAndPurposeOfRelationshipPage,
        accountUseItem(uses, this.accountUses()),
      ),
      section(PageKey.FinancialCrimeSourceOfWealthPage, sourceOfWealthItem(sourceOfWealth)),
      // Asked only about accounts of which the bank doesn't know these.
      ...(sourceOfFunds?.length
        ? [
            section(
              PageKey.FinancialCrimeSourceOfFundsPage,
              sourceOfFundsItem(sourceOfFunds, this.sources()),
            ),
          ]
        : []),
      ...(answers.moneyIn !== null
        ? [
            section(
              PageKey.FinancialCrimeExpectedAccountActivityPage,
              accountActivityItem(answers, this.activities()),
            ),
          ]
        : []),
    ];
  });

  /**
   * Sections without a key give undefined, and nothing happens. The `origin` set here is what the
   * question pages compare with the review's key to recognise an edit; without it they would carry
   * on to the following question.
   */
  protected goToEditItem(page: PageKey | undefined): void {
    if (page) {
      void this.routingService.navigateForward(page, {
        routeOptions: { state: { origin: PageKey.FinancialCrimeIdentityReviewPage } },
      });
    }
  }

  protected next(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Updating now',
      // A function, so the answers are read when the loading page calls it, not when it is handed
      // over. The success and error actions tell `successOf` how the update can end.
      load: () =>
        this.successOf(
          FinancialCrimeActions.updateCustomerRefreshStatus({ payload: this.answers() }),
          FinancialCrimeActions.updateCustomerRefreshStatusSuccess,
          FinancialCrimeActions.updateCustomerRefreshStatusError,
        ),
      loadedAction: () => this.updateCustomerSuccess(),
    });
  }

  /**
   * Waits for the dashboard first, so the event and the dialog come after the navigation.
   * `routeAsRoot` makes the dashboard the root page.
   */
  private async updateCustomerSuccess(): Promise<void> {
    await this.routingService.navigateForward(PageKey.InsightsDashboardPage, { routeAsRoot: true });
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.fincrime, 'finish_refresh', '');
    // Keeps the promise made on the page with the customer's name: a reminder, at the end of the
    // form, to call about changing it.
    await this.dialogService.show({
      title: 'Your details are saved',
      message: 'Give us a call if you need to update your name',
      buttonsStacked: true,
      buttons: [
        { text: 'Ok, done' },
        {
          text: 'Call us',
          secondary: true,
          handler: () => void this.callUsService.openActionSheet(),
        },
      ],
    });
  }
}

/**
 * Declared below the class that uses it. That works because the computed signals run after the
 * whole module has been evaluated; a static field of the class couldn't call it.
 */
const section = (page: PageKey, ...reviewItems: ReviewItem[]): Section => ({
  section: page,
  reviewItems,
});

/**
 * Converts the text itself, so callers pass plain text. Converting it beforehand would do so
 * twice.
 */
const textItem = (id: string, label: string, text: string): ReviewItem => ({
  id,
  label,
  display: plainTextToHtml(text),
});
