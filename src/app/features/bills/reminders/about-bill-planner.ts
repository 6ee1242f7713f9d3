/*
 * Holds the questions and answers about the planner as plain data, which the bill settings page
 * hands to the general FAQ modal.
 */
import type { FaqEntry } from '../../../design-system/display/faq/faq.component';

/**
 * Each entry needs a title and its content. The texts describe how spotting, amounts and due dates
 * work, so a change in that behaviour has to be carried over here by hand.
 */
export const billPlannerFaq: FaqEntry[] = [
  {
    title: 'What is Bill Planner?',
    content:
      'Bill planner is a tool to help you stay on track and see clearly what payments are coming up.',
  },
  {
    title: 'How do I track bills?',
    content:
      "Track your bills by adding ones we've spotted from scanning your accounts or by telling us the bill details yourself. Once you've tracked some bills, the planner shows you what's coming up by month or pay cycle. You'll then see what is “estimated to pay” in those time ranges.",
  },
  {
    title: 'How are bills spotted?',
    content:
      'We scan your past transactions across your Moravel and connected accounts for any regular bills and subscriptions. The bill amount and frequency suggested is based on your spending history with the biller.',
  },
  {
    title: 'Are the bill amounts and due date accurate?',
    content:
      "The bill amount and due date is based on what you've confirmed or told us when you added the bill. Always check your bill to check if anything's changed. If so, you can tap on a bill to edit its details.",
  },
];
