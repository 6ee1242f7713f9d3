/*
 * Supplies the fixed text that explains PayIDs, as one heading and a list of questions with
 * answers. The dashboard's info button hands the whole object to the FAQ page as modal data, so
 * nothing here is computed or loaded.
 */
import type { FaqEntry } from '../../../design-system/display/faq/faq.component';

/**
 * The annotation checks the entries against FaqEntry here, so a misshapen question fails to
 * compile at this spot and not where the modal is opened.
 */
export const aboutPayId: { heading: string; faqs: FaqEntry[] } = {
  heading: 'About PayID',
  faqs: [
    {
      title: 'What is a PayID?',
      content:
        "A PayID is your mobile number or email address, linked to one of your accounts. It's unique to you, easier to remember than a BSB and account number, and the money arrives almost instantly.",
    },
    {
      title: 'How do I get paid with it?',
      content:
        "Whoever pays you enters your PayID in their banking app and sees the name it's registered to, so they can check it's you. The money is usually in your account in under a minute.",
    },
    {
      title: 'How many accounts can I link?',
      content:
        'A PayID links to one account at a time. You can have two: one for your mobile number and one for your email address, each linked to a different account. Your available PayIDs are the contact details we hold for you.',
    },
    {
      title: "Can I pay someone else's PayID?",
      content:
        'Yes. When you send money, enter their email address or mobile number, then check the name before you confirm.',
    },
  ],
};
