/*
 * Collects the about-you answers in a form group that starts empty and is handed to the field
 * components in the template. If one of the two chosen documents is a Medicare card, a name select
 * is added, whose options are rebuilt from the typed names. Submitting splits the answers into
 * store actions for the personal data, the date of birth and, if a printed name was chosen, the
 * card. Then it sends the analytics event, navigates and saves progress.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { debounceTime, map } from 'rxjs';
import { PageKey } from '../../../core/routing/page-key';
import { TealiumService } from '../../../device/tealium.service';
import { IdentityType } from '../../../data/identity-documents/identity-document';
import {
  buildMedicareNameOptions,
  CustomerName,
  medicareNoMiddleName,
} from '../../../data/identity-documents/medicare';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { OnboardingBasePage } from '../../../design-system/foundation/page/onboarding-base.page';
import { MedicareNameSelectComponent } from '../documents/medicare-name-select.component';
import { aboutYouEvent } from './about-you-event';
import { aboutYouAnswer, AboutYouFieldsComponent } from './about-you-fields.component';

/** Who a person is, to be compared with their documents. */
@Component({
  selector: 'page-onboarding-about-you',
  imports: [AboutYouFieldsComponent, ActionPageComponent, MedicareNameSelectComponent],
  template: `
    <zt-action-page
      heading="About you"
      stickyAction
      [actionText]="actionText('Next, your address')"
      [controlGroup]="controlGroup"
      (action)="setUserDataAndNavigate()"
    >
      <mb-about-you-fields
        [nameHint]="hasMedicare() ? '' : '(as shown on your ID)'"
        [noMiddleNameLabel]="hasMedicare() ? noMiddleName : noMiddleName + ' on my ID'"
        [additionalNames]="answers().additionalNames"
        [controlGroup]="controlGroup"
      >
        @if (medicareCard()) {
          <zt-medicare-name-select
            [hidden]="!medicareNameSelectOptions().length"
            [options]="medicareNameSelectOptions()"
            [defaultValue]="printedName()"
            [controlGroup]="controlGroup"
          />
        }
      </mb-about-you-fields>
    </zt-action-page>
  `,
})
export class OnboardingAboutYouPage extends OnboardingBasePage {
  private readonly tealiumService = inject(TealiumService);

  /**
   * Declared above medicareNameSelectOptions because that initialiser subscribes to its
   * valueChanges straight away.
   */
  protected override readonly controlGroup = new FormGroup({});
  protected readonly noMiddleName = "I don't have a middle name";

  /**
   * A detail object counts as present even when it is empty; null does not.
   */
  protected readonly hasMedicare = computed(
    () => this.answers().identityType === IdentityType.Medicare && !!this.answers().identityDetail,
  );
  /** As the first document or the second: it says how the name is printed there. */
  protected readonly medicareCard = computed(() =>
    this.hasMedicare()
      ? this.answers().identityDetail
      : this.answers().secondIdentityType === IdentityType.Medicare
        ? this.answers().secondIdentityDetail
        : null,
  );
  /** The chosen way to print the name, by its middle name. */
  protected readonly printedName = computed(
    () => this.medicareCard()?.middleNameOnCard ?? medicareNoMiddleName,
  );
  /**
   * Waits until typing has paused for 200 ms, then builds the options anew. Until the first change
   * has come through the list is empty, and the template hides the select while it is.
   */
  protected readonly medicareNameSelectOptions = toSignal(
    this.controlGroup.valueChanges.pipe(
      debounceTime(200),
      map(() => {
        // The cast is needed since the group is typed without controls. The optional chaining
        // covers a group that has no name controls yet, which gives an empty list.
        const { firstName, lastName } = this.controlGroup.controls as Record<string, FormGroup>;
        const areNamesRight = firstName?.valid && lastName?.valid;
        return areNamesRight
          ? buildMedicareNameOptions(this.controlGroup.value as CustomerName)
          : [];
      }),
    ),
    { initialValue: [] },
  );

  protected async setUserDataAndNavigate(): Promise<void> {
    // The date of birth has its own action, so it is taken out of the names here and put back for
    // the analytics event.
    const { dateOfBirth, ...names } = aboutYouAnswer(this.controlGroup);
    // In the form nameOnCard holds the value of the chosen option, not the full printed text.
    // Without that control it is undefined, and the card is then left alone.
    const { nameOnCard, ...aboutYou } = names as typeof names & { nameOnCard?: string };
    this.store.dispatch(OnboardingActions.setAboutYouData({ payload: aboutYou }));
    this.store.dispatch(OnboardingActions.setDateOfBirth({ payload: dateOfBirth }));
    if (nameOnCard) {
      this.setMedicareData(nameOnCard);
    }
    this.tealiumService.track(aboutYouEvent({ ...aboutYou, dateOfBirth }));
    // The navigation is awaited, so progress is saved under this page's key after it has finished.
    await this.goToNextPageOrBackToReview(PageKey.OnboardingYourAddressPage);
    this.saveProgress(PageKey.OnboardingAboutYouPage, this.origin);
  }

  private setMedicareData(middleNameOnCard: string): void {
    const nameOnCard = this.medicareNameSelectOptions().find(
      ({ value }) => value === middleNameOnCard,
    )?.text;
    // The spread keeps the card's other details, such as its number, and adds both the printed
    // text and the value it was found by. The card then goes back to the slot it came from, first
    // or second document.
    const card = { ...this.medicareCard(), nameOnCard, middleNameOnCard };
    this.store.dispatch(
      this.hasMedicare()
        ? OnboardingActions.setYourIdData({
            payload: { identityDetail: card, identityType: IdentityType.Medicare },
          })
        : OnboardingActions.setYourSecondIdData({
            payload: { secondIdentityDetail: card, secondIdentityType: IdentityType.Medicare },
          }),
    );
  }
}
