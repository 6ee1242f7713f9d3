import { inject, Service, signal, untracked } from '@angular/core';
import { FeatureFlagService } from '../flags/feature-flag.service';
import { builtInCmsContent, builtInCmsContentV3 } from './built-in-cms-content';

export const CmsDataKeys = {
  contactHours: 'contactHours',
  inAndOutDisclaimer: 'inAndOutDisclaimer',
  legalStuffFooter: 'legalStuffFooter',
  productsDisclaimer: 'productsDisclaimer',
  spendingFootprintDisclaimer: 'spendingFootprintDisclaimer',
  transactionAccountName: 'transactionAccountName',
  version: 'version',
} as const;
export type CmsDataKeys = (typeof CmsDataKeys)[keyof typeof CmsDataKeys];

export const CmsContentVersion = { version1: 1, version2: 2, version3: 3 } as const;
export type CmsContentVersion = (typeof CmsContentVersion)[keyof typeof CmsContentVersion];

/** Short texts that change without a release. The contact hours and the footer hold line breaks. */
export type CmsContent = Partial<Record<Exclude<CmsDataKeys, 'version'>, string>> & {
  version?: CmsContentVersion;
};

@Service()
export class CmsDataService {
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly fetched = signal<CmsContent | undefined>(undefined);
  private builtIn?: CmsContent;

  /** In a template or a `computed` it follows the back end's copy. */
  get cmsData(): CmsContent {
    return this.fetched() ?? (this.builtIn ??= this.chooseBuiltIn());
  }

  get version(): CmsContentVersion | undefined {
    return this.cmsData.version;
  }

  /** Replaces the whole document; a text that it lacks is then shown nowhere. */
  initialize(content?: CmsContent | null): void {
    if (content) {
      this.fetched.set(content);
    }
  }

  /** Once: the contact hours do not change under the customer's eyes. */
  private chooseBuiltIn(): CmsContent {
    return untracked(() =>
      this.featureFlagService.isFeatureEnabled('changeContactCentreHours', true),
    )
      ? builtInCmsContentV3
      : builtInCmsContent;
  }
}
