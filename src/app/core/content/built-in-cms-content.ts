import type { CmsContent } from './cms-data.service';

/** The texts that show until the back end's copy arrives. The bank's legal name and number are settings. */
export const builtInCmsContent: CmsContent = {
  contactHours:
    'Monday to Friday 8.00am - 8.00pm<br>Saturday to Sunday 8.00am - 6.00pm<br>(Sydney time)',
  inAndOutDisclaimer:
    'This only includes your Moravel accounts excluding transfers between them and pending transactions.',
  legalStuffFooter: 'Moravel is part of Quorrel Bank Limited<br>ABN 00 000 000 000',
  productsDisclaimer: 'Products operated by Moravel and issued by Quorrel',
  spendingFootprintDisclaimer:
    "Spending footprint doesn't include internal transfers or pending transactions.",
  transactionAccountName: 'Spend',
  version: 2,
};

export const builtInCmsContentV3: CmsContent = {
  ...builtInCmsContent,
  contactHours:
    'Monday to Friday 8.00am - 7.30pm<br>Saturday to Sunday 8.00am - 5.30pm<br>(Sydney time)',
  version: 3,
};
