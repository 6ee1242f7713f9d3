/*
 * Builds two lists of questions about the identity check from one template, so that they differ
 * only in the names put into two of the answers. The lists are made once, while the module loads,
 * and importers share the same arrays.
 */
import { ExternalLink } from '../../../core/content/external-link';
import type { FaqEntry } from './faq.component';

/** What a customer may want to know before a credit bureau confirms who they are. */
export const creditBureauFaqs = faqsAbout('Equifax', 'Equifax');

/**
 * The first argument completes "We use ... to help us", the second "share your details with ...",
 * so each has to read well in its own sentence.
 */
export const creditBureauFaqsWithDaon = faqsAbout(
  'Equifax or Daon and their partners, such as Experian',
  'Equifax and Daon',
);

/**
 * The constants above call this before its place in the file. That works because function
 * declarations are hoisted; an arrow function in a `const` here would throw while the module
 * loads.
 */
function faqsAbout(bureau: string, bureaus: string): FaqEntry[] {
  return [
    {
      title: 'Who we use',
      content: `We use ${bureau} to help us verify your identity.`,
    },
    {
      title: 'How does it work?',
      content: `<p>We match your full name, date of birth and residential address against your credit file.</p>
        <p>The bureau uses these details for nothing else, and we don't use your credit history.</p>
        <p>If you don't consent to the check with credit bureau data sources, we'll still share your details with ${bureaus}, and verify your ID with government or other sources.</p>`,
    },
    {
      title: 'Will you be able to see my credit score?',
      content: 'No. The bureau only tells us whether it could verify your identity.',
    },
    {
      title: 'Will this impact my credit score?',
      content: 'No, it has no effect on your credit rating.',
    },
    {
      title: 'Is my personal information safe?',
      content:
        'Yes. We protect it with encryption and other security methods. To find out more, read our {link}',
      contentLinkText: 'privacy policy.',
      contentLinkUrl: ExternalLink.privacyPolicy,
    },
    {
      title: "What happens if you can't verify my identity?",
      content: `<p>If you don't consent to the use of credit bureau data sources, we'll try to verify your identity with government sources.</p>
        <p>If we can't verify it there either, you won't be able to bank with us.</p>`,
    },
  ];
}
