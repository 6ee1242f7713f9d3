/*
 * Offers other documents after a check and opens the form of the one chosen. A flag from the
 * navigation state says whether the earlier document was found valid, and the heading and text
 * follow it. Choosing writes both document slots in the store and then navigates, so the form
 * opens on the new state.
 */
import { Component, computed, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { getIdentityTypeLabel } from '../../../data/identity-documents/identity-check';
import type { IdentityType } from '../../../data/identity-documents/identity-document';
import { offeredDocuments, pageOfDocument } from '../../../data/onboarding/identity-check-outcome';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { onboardingSelectors } from '../../../data/onboarding/onboarding.selectors';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';

/** Another document is wanted: in place of one that was not found, or beside one that was. */
@Component({
  selector: 'page-onboarding-verify-id-failure',
  imports: [ListOptionsComponent, PageComponent],
  template: `
    <zt-page hideBackButton largePadding bigHeading [heading]="heading()">
      @if (text()) {
        <p zt-intro-text>{{ text() }}</p>
      }
      <h2>Please choose another ID</h2>
      <zt-list-options [listOptions]="documents()" (optionSelected)="choose($event.id)" />
    </zt-page>
  `,
  styles: `
    h2 {
      margin-block: var(--zt-space-6) var(--zt-space-3);
    }
  `,
})
export class OnboardingVerifyIdFailurePage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  private readonly state = this.store.selectSignal(onboardingSelectors.selectOnboardingState);
  /**
   * False until the page is entered, so the failure wording is the default.
   */
  private readonly previousIdValid = signal(false);

  protected readonly heading = computed(() =>
    this.previousIdValid() ? "We're almost there!" : "Hmm... we couldn't verify your ID",
  );
  /**
   * An empty list gives an empty text, which the template's condition turns into no paragraph at
   * all.
   */
  protected readonly text = computed(() => {
    const { invalidIdTypes, validIdTypes } = this.state();
    if (this.previousIdValid()) {
      const verified = listOf(validIdTypes);
      return (
        verified &&
        `We've verified your ${verified} but need one more form of ID to confirm your identity.`
      );
    }
    const failed = listOf(invalidIdTypes);
    return failed && `Unfortunately we weren't able to verify your ${failed}.`;
  });
  protected readonly documents = computed(() =>
    offeredDocuments(this.state()).map((id) => ({ id, text: labelOf(id) })),
  );

  /**
   * Read again on each entry, since Ionic can show a kept page once more with other navigation
   * state.
   */
  ionViewWillEnter(): void {
    this.previousIdValid.set(
      this.routingService.getCurrentNavigationStateValue('previousIdValid', false),
    );
  }

  protected choose(identityType: IdentityType): void {
    // The new type starts with an empty detail, so nothing typed for the previous document is
    // carried over.
    this.store.dispatch(
      OnboardingActions.setYourIdData({ payload: { identityDetail: {}, identityType } }),
    );
    // What was found true goes along anyway; what wasn't must not be sent again.
    const { secondIdentityType } = this.state();
    // The second slot keeps its type and loses its detail; with null there the review leaves that
    // section out.
    this.store.dispatch(
      OnboardingActions.setYourSecondIdData({
        payload: { secondIdentityDetail: null, secondIdentityType },
      }),
    );
    void this.routingService.navigateForward(pageOfDocument(identityType));
  }
}

const labelOf = (type: IdentityType) => getIdentityTypeLabel(type, { plain: true });

/** "Driver licence, Medicare card and Australian passport" */
function listOf(types: IdentityType[]): string {
  // Repeats are removed after labelling, so two types with the same label count once. With three
  // labels the last is popped and the other two are joined by a comma; with one there is nothing
  // to join, and with none the result is empty.
  const labels = [...new Set(types.map(labelOf))];
  const last = labels.pop() ?? '';
  return labels.length ? `${labels.join(', ')} and ${last}` : last;
}
