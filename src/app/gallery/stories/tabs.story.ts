/*
 * Shows two sets of tabs with static text and keeps no state. The first set gives each tab a key;
 * the second has none and marks its middle tab as active, so a start away from the first tab can
 * be seen.
 */
import { Component } from '@angular/core';
import { TabComponent, TabsComponent } from '../../design-system/foundation/tabs/tabs.component';

@Component({
  selector: 'story-tabs',
  imports: [TabComponent, TabsComponent],
  template: `
    <zt-tabs>
      <zt-tab label="Active" key="Active">Two agreements pay from Everyday Spend.</zt-tab>
      <zt-tab label="Cancelled" key="Cancelled">No cancelled agreements.</zt-tab>
    </zt-tabs>
    <zt-tabs>
      <zt-tab label="Week">Seven days</zt-tab>
      <zt-tab label="Fortnight" active>Fourteen days</zt-tab>
      <zt-tab label="Month">A calendar month</zt-tab>
    </zt-tabs>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-10);
    }
  `,
})
export class TabsStory {}
