/*
 * Shows a static page of questions and answers about switching kinds of card use on and off. A
 * module-level array holds the headings and their paragraphs, the class hands that array to the
 * template, and two nested loops print it. The one value from elsewhere is the support number,
 * which is put into an answer when the module is first evaluated.
 */
import { Component } from '@angular/core';
import { SupportNumbers } from '../../../core/config/support-numbers';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { PageComponent } from '../../../design-system/foundation/page/page.component';

/**
 * Titles must differ from each other, and so must the paragraphs within one section, because the
 * template uses the texts themselves as track keys. An answer may have several paragraphs: the one
 * on the toggles becomes four `p` elements, and the `p + p` rule spaces them from the second on.
 */
const sections = [
  {
    title: 'Will my regular card payments be blocked?',
    paragraphs: [
      'No. If you have existing regular card payments like subscriptions, these will not be affected by any card controls.',
    ],
  },
  {
    title: 'What if I have suspicious activity on my card or it was stolen?',
    paragraphs: [
      `Lock your card immediately. This will block all payments from your card. Find 'Lock card' within 'Cards'. Call our team on ${SupportNumbers.domesticDisplay} to get help ASAP.`,
    ],
  },
  {
    title: 'How does turning off Overseas vs In Australia work?',
    paragraphs: [
      'You can choose to prevent certain payments or activities on your cards in In Australia or overseas for peace of mind.',
    ],
  },
  {
    title: 'How do online payment controls work?',
    paragraphs: [
      "Online payments work in currency. Turning off online payments in foreign currency will stop any payments made in currency other than Australian dollars. E.g. If you're on an American website with the foreign currency disabled, purchases in Australian dollars would be allowed, purchasing in American dollars would not be.",
    ],
  },
  {
    title: 'How do the toggles work?',
    paragraphs: [
      'Toggles work like this:',
      'toggle ON (purple/aqua) = payments active',
      'toggle OFF (grey) = payments inactive',
      "When payments are inactive, you won't be able to make this type of payment.",
    ],
  },
];

/** Questions about the switches for card use. */
@Component({
  selector: 'page-about-control-card-usage',
  hostDirectives: [HideTabBarDirective],
  imports: [PageComponent],
  template: `
    <zt-page largePadding>
      <h1>About Control card usage</h1>
      @for (section of sections; track section.title) {
        <h2 class="h3">{{ section.title }}</h2>
        @for (paragraph of section.paragraphs; track paragraph) {
          <p>{{ paragraph }}</p>
        }
      }
    </zt-page>
  `,
  styles: `
    h2 {
      margin: var(--zt-space-6) 0 var(--zt-space-2);
    }

    p + p {
      margin-top: var(--zt-space-2);
    }
  `,
})
export class AboutControlCardUsagePage {
  /**
   * A template reads the members of its class and not the constants of the module, so the array is
   * passed on here.
   */
  protected readonly sections = sections;
}
