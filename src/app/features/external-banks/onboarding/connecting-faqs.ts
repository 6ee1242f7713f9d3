import type { FaqEntry } from '../../../design-system/display/faq/faq.component';

/** What customers want to know before they give another bank's log-in to anybody. */
export const connectingFaqs: FaqEntry[] = [
  {
    title: 'How do you connect my accounts?',
    content:
      'We work with Yodlee, a company that connects accounts for banks around the world. You log in to your other bank through them, and they send us your balances and transactions.',
  },
  {
    title: 'Why do you need my online banking login details?',
    content:
      'Your other bank only shows your accounts to somebody who logs in. Yodlee uses your login details to do that for you, and to keep your balances up to date.',
  },
  {
    title: 'How are my login details stored?',
    content:
      'Yodlee stores them, encrypted. Moravel never sees your login details and never stores them.',
  },
  {
    title: 'Can anybody move my money?',
    content:
      'No. The service only reads your accounts.<br>It cannot make payments or change anything at your other bank.',
  },
  {
    title: 'What if I change my mind?',
    content:
      'You can remove your connected accounts at any time. Your login details are deleted with them.',
  },
];
