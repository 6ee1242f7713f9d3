/*
 * Shows the accordion with its variations: plain titles, a title with a description, a title with
 * a badge, and a second accordion with all its items expanded. The content is fixed in the
 * template, so the class needs no members.
 */
import { Component } from '@angular/core';
import { AccordionItemComponent } from '../../design-system/foundation/accordion/accordion-item.component';
import { AccordionComponent } from '../../design-system/foundation/accordion/accordion.component';

/**
 * The two accordions are separate elements, so the expanded setting of the second leaves the first
 * as it is.
 */
@Component({
  selector: 'story-accordion',
  imports: [AccordionComponent, AccordionItemComponent],
  template: `
    <zt-accordion>
      <zt-accordion-item title="How does it work?">
        We look at the bills of the last 12 months.
      </zt-accordion-item>
      <zt-accordion-item title="What does it cost?" titleDescription="Nothing">
        It comes with your account.
      </zt-accordion-item>
      <zt-accordion-item title="Sharing" [badgeProperties]="{ label: 'New', isCapitalized: false }">
        Both owners of a joint account see the same bills.
      </zt-accordion-item>
    </zt-accordion>
    <zt-accordion allExpanded>
      <zt-accordion-item title="Everyday Spend">Acc 1234 5678</zt-accordion-item>
      <zt-accordion-item title="Rainy day Save">Acc 1234 5694</zt-accordion-item>
    </zt-accordion>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-8);
    }
  `,
})
export class AccordionStory {}
