import { ExternalLink } from '../../../core/content/external-link';
import type { FaqEntry } from './faq.component';

export const aboutTaxDetails: { heading: string; faqs: FaqEntry[] } = {
  heading: 'About your tax details',
  faqs: [
    {
      title: 'Do I have to give you my tax file number?',
      content:
        'No, it’s up to you. Taxation laws allow us to ask for it. If we don’t have your tax file number or a reason for an exemption, we have to deduct tax from your interest at the highest rate, plus the Medicare levy.',
    },
    {
      title: 'Who can claim an exemption?',
      content:
        'Some people don’t need to give a tax file number, for example those who receive certain pensions or benefits, and children under 16.',
    },
    {
      title: 'Can I add my details later?',
      content:
        'Yes. You can add them in Settings at any time. Tax that was already deducted can be claimed in your tax return.',
    },
    {
      title: 'Where can I find out more?',
      content: 'The tax office explains how tax file numbers are used.',
      postLinkText: 'ATO website',
      postLinkUrl: ExternalLink.atoWebsite,
    },
  ],
};
