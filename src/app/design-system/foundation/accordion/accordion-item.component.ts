import { booleanAttribute, Component, input, linkedSignal, output } from '@angular/core';
import { BadgeFontSize, BadgeTheme } from '../../../core/model/widgets';
import { BadgeComponent } from '../badge/badge.component';
import { IconComponent } from '../icon/icon.component';
import { RippleComponent } from '../ripples/ripple.component';

export const AccordionItemState = { expanded: 'expanded', collapsed: 'collapsed' } as const;
export type AccordionItemState = (typeof AccordionItemState)[keyof typeof AccordionItemState];

export interface AccordionItemBadge {
  label: string;
  theme?: BadgeTheme;
  fontSize?: BadgeFontSize;
  isCapitalized?: boolean;
}

/** A section that opens. Inside `zt-accordion` it does so by itself; alone, its page sets `state`. */
@Component({
  selector: 'zt-accordion-item',
  imports: [BadgeComponent, IconComponent, RippleComponent],
  templateUrl: './accordion-item.component.html',
  styleUrl: './accordion-item.component.scss',
})
export class AccordionItemComponent {
  /** Mark-up, shown sanitised. */
  readonly title = input<string>();
  readonly titleDescription = input('');
  readonly badgeProperties = input<AccordionItemBadge>();
  readonly state = input<AccordionItemState>(AccordionItemState.collapsed);
  readonly noPadding = input(false, { transform: booleanAttribute });

  readonly toggleEvent = output<void>();

  /** Follows `state`; the accordion around the item sets it in between. */
  readonly expanded = linkedSignal(() => this.state() === AccordionItemState.expanded);
}
