/*
 * Holds the heading and the questions of a help text on tax details as plain data. Each entry has
 * the shape that FaqComponent shows, and the two properties carry the names of inputs of FaqPage.
 * The last entry sets both the text and the address of its link, because FaqComponent leaves the
 * link out if either is missing.
 */
import { ExternalLink } from '../../../core/content/external-link';
import type { FaqEntry } from './faq.component';

export const aboutTaxDetails: { heading: string; faqs: FaqEntry[] } = {
  heading: 'About your tax details',
  faqs: [
    {
      title: 'Do I have to provide my tax details?',
      content:
        "No, it's optional. The Income Tax Assessment Act 1936 allows us to collect your tax file number (TFN), and we use it to report your interest to the Australian Taxation Office (ATO). Without it, we have to withhold tax from your interest at the highest rate, plus the Medicare levy.",
    },
    {
      title: 'Who could claim an exemption?',
      content:
        'Some people can, for example those who receive certain government pensions, benefits or allowances.',
    },
    {
      title: 'Can I add my tax details later?',
      content: 'Yes, you can give us your TFN or an exemption at any time.',
    },
    {
      title: 'Where can I find out more?',
      content: 'The Australian Taxation Office has more about tax file numbers on its website.',
      postLinkText: 'ATO website',
      postLinkUrl: ExternalLink.atoWebsite,
    },
  ],
};
