/*
 * Shows a full page without a header while the app can't be used, with a way to start over and a
 * link to the service status. The reason kept in the store selects the wording, and both buttons
 * lead out of the page instead of changing that state.
 */
import { Component, computed, DOCUMENT, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ExternalLink } from '../../core/content/external-link';
import { OPEN_WEB_PAGE } from '../../core/overlays/open-web-page';
import { AppUnavailableReason, appUnavailableSlice } from '../../core/store/app-unavailable.slice';
import { AnimationComponent } from '../../design-system/foundation/animation/animation.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { PageComponent } from '../../design-system/foundation/page/page.component';

/** Shown while the bank has switched off log-ins or sign-ups. */
@Component({
  selector: 'page-app-unavailable',
  imports: [AnimationComponent, ButtonComponent, PageComponent],
  template: `
    <zt-page [showHeader]="false" largePadding contentCentered>
      <zt-animation file="updating" loop />
      <h1>{{ text().heading }}</h1>
      <p>{{ text().message }}</p>
      <div zt-page-bottom>
        <zt-button (buttonClick)="restart()">{{ text().restart }}</zt-button>
        <zt-button isTertiary (buttonClick)="openStatusPage()">See service status</zt-button>
      </div>
    </zt-page>
  `,
  styles: `
    zt-animation {
      width: 180px;
      margin: 0 auto var(--zt-space-6);
    }

    h1,
    p {
      text-align: center;
    }

    p {
      margin-top: var(--zt-space-3);
      color: var(--zt-text-secondary);
    }
  `,
})
export class AppUnavailablePage {
  private readonly location = inject(DOCUMENT).location;
  private readonly openWebPage = inject(OPEN_WEB_PAGE);
  /**
   * Read as a signal, so the wording follows if the reason in the store changes while the page is
   * open.
   */
  private readonly reason = inject(Store).selectSignal(appUnavailableSlice.selectReason);

  /**
   * Only paused onboarding has its own wording. Any other value, including one that has not been
   * set, falls through to the general text.
   */
  protected readonly text = computed(() =>
    this.reason() === AppUnavailableReason.DisableOnboarding
      ? {
          heading: 'Joining is paused',
          message:
            "We can't take on new customers for the moment. Try again a little later. If you already bank with us, you can still log in.",
          restart: 'Back to start',
        }
      : {
          heading: "We'll be right back",
          message:
            "We're working on the app. Your money is safe, and your cards keep working in the meantime.",
          restart: 'Try again',
        },
  );

  /** The bank's answer to the start-up calls tells whether it is open again. */
  protected restart(): void {
    // Loads the document afresh, which drops the running app with its store and makes the start-up
    // calls again. A router navigation would keep the old state in memory.
    this.location.assign('/');
  }

  protected openStatusPage(): void {
    void this.openWebPage(ExternalLink.servicesStatus);
  }
}
