/*
 * Lists the bank's legal documents and shows a footer from the CMS beneath them. The list is fixed
 * in `links`; the page adds an icon to each entry, and a tap passes the address of that entry to
 * `InAppBrowserService`.
 */
import { Component, inject } from '@angular/core';
import { CmsDataService } from '../../../core/content/cms-data.service';
import { ExternalLink } from '../../../core/content/external-link';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { InAppBrowserService } from '../../../design-system/foundation/links/in-app-browser.service';
import { PageComponent } from '../../../design-system/foundation/page/page.component';

/**
 * The customer sees the entries in this order. The icon is left out here because `options` gives
 * the same one to each.
 */
const links: ListOption[] = [
  { id: 'terms-of-use', text: 'General terms', url: ExternalLink.generalTerms },
  { id: 'fees-and-limits', text: 'Fees and limits', url: ExternalLink.feesAndLimits },
  { id: 'interest-rates', text: 'Current interest rates', url: ExternalLink.interestRates },
  {
    id: 'connecting-accounts-terms',
    text: 'Connected accounts terms',
    url: ExternalLink.connectingAccountsTerms,
  },
  { id: 'privacy-policy', text: 'Privacy policy', url: ExternalLink.privacyPolicy },
  {
    id: 'target-market-determinations',
    text: 'Target market determinations',
    url: ExternalLink.targetMarketDeterminations,
  },
  {
    id: 'consumer-data-right-policy',
    text: 'Consumer Data Right Policy',
    url: ExternalLink.consumerDataRightPolicy,
  },
];

/** The bank's terms and policies. */
@Component({
  selector: 'page-settings-legal-stuff',
  hostDirectives: [HideTabBarDirective],
  imports: [ListOptionsComponent, PageComponent],
  template: `
    <zt-page bigHeading heading="Legal stuff">
      <zt-list-options
        [listOptions]="options"
        (optionSelected)="inAppBrowserService.createLink($event.url)"
      />
      <small
        class="font-secondary"
        zt-automation-id="legal-info"
        [innerHTML]="cmsDataService.cmsData.legalStuffFooter"
      ></small>
    </zt-page>
  `,
  styles: `
    small {
      display: block;
      margin-top: var(--zt-space-8);
      text-align: center;
    }
  `,
})
export class SettingsLegalStuffPage {
  protected readonly inAppBrowserService = inject(InAppBrowserService);
  /**
   * The template reads the footer through the service whenever it is checked, and not from a copy
   * taken when the page was created.
   */
  protected readonly cmsDataService = inject(CmsDataService);

  /**
   * Builds new objects, so the list shared by all instances of the page stays as it was declared.
   */
  protected readonly options = links.map((link) => ({ ...link, iconRight: 'external-link' }));
}
