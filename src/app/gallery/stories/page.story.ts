/*
 * Shows two whole pages built from the page component: a plain one with a page header, and one
 * with a coloured moon header. Heading, body and bottom buttons are all projected or passed as
 * inputs, and neither class has logic.
 */
import { Component } from '@angular/core';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { PageComponent } from '../../design-system/foundation/page/page.component';
import { PageHeaderComponent } from '../../design-system/foundation/page/page-header.component';

/**
 * Both buttons carry zt-page-bottom, so more than one element can go to the bottom of a page.
 */
@Component({
  selector: 'story-page',
  imports: [ButtonComponent, PageComponent, PageHeaderComponent],
  template: `
    <zt-page heading="Card PIN" largePadding showInfoButton>
      <zt-page-header title="Security check" subTitle="Choose a way to verify it's you." />
      <p>The page scrolls between the header and the foot of the screen.</p>
      <zt-button zt-page-bottom>Next</zt-button>
      <zt-button zt-page-bottom isTertiary>Or call us</zt-button>
    </zt-page>
  `,
})
export class PageStory {}

/**
 * The colour is passed as a token name and not as a CSS value.
 */
@Component({
  selector: 'story-moon-page',
  imports: [ButtonComponent, PageComponent],
  template: `
    <zt-page heading="Spending" zt-moon-header="color-purple-darker" hasMoonHeader>
      <div zt-moon-header__content>
        <p>Spent in March</p>
        <span class="amount amount--hero">
          <span textContent="$1,284"></span>
          <small textContent=".10"></small>
        </span>
      </div>
      <h2>Where it went</h2>
      <zt-button zt-page-bottom isSecondary>Change period</zt-button>
    </zt-page>
  `,
})
export class MoonPageStory {}
