/*
 * Closes the questions of the sign-up with a list of its four sections and a button that starts
 * the creation of the customer. The work lies in the account creation service, which the template
 * calls directly.
 */
import { Component, inject } from '@angular/core';
import { AccountCreationService } from '../../../data/onboarding/account-creation.service';
import { SectionStepsComponent } from '../../../design-system/display/section-steps/section-steps.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';

/**
 * The template passes the length of this list as the current step, 4 for these four entries, so a
 * section added here moves that number along with it.
 */
const sections = [
  { text: 'Create your log in', subText: 'First up - set your passkey', icon: 'user' },
  { text: 'All about you', subText: 'Your name, ID, address etc', icon: 'id-card' },
  { text: 'Serious business stuff', subText: 'Tax declaration and your job', icon: 'cash' },
  {
    text: 'The legal bit',
    subText: 'Due to compliance, we legally need to ask these questions',
    icon: 'shield-check',
  },
];

/** All is answered: the accounts can be opened. */
@Component({
  selector: 'page-onboarding-create-customer',
  imports: [ActionPageComponent, SectionStepsComponent],
  template: `
    <zt-action-page
      heading="Nicely done! Let's get your accounts ready"
      (action)="accountCreationService.createCustomer()"
    >
      <zt-section-steps [steps]="sections" [current]="sections.length" />
    </zt-action-page>
  `,
})
export class OnboardingCreateCustomerPage {
  protected readonly accountCreationService = inject(AccountCreationService);
  /**
   * Templates see members of the class and not constants of the module, hence this second name.
   */
  protected readonly sections = sections;
}
