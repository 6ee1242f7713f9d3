/*
 * Stacks header bars in different combinations of title, buttons, logo, account picker and curved
 * shape, so that they can be compared at a glance. It is all template: the class is empty and no
 * event is handled.
 */
import { Component } from '@angular/core';
import { HeaderComponent } from '../../design-system/foundation/header/header.component';
import { IconComponent } from '../../design-system/foundation/icon/icon.component';
import { LinkComponent } from '../../design-system/foundation/links/link.component';

/**
 * The column is minmax(0, 1fr) so that the overlong title cannot widen the grid; a plain 1fr would
 * not shrink below its content. The negative inline margin cancels the page's gutter: with a
 * gutter of 16px each side moves out by 16px, and the bars reach the edges.
 */
@Component({
  selector: 'story-header',
  imports: [HeaderComponent, IconComponent, LinkComponent],
  template: `
    <zt-header />
    <zt-header title="Bill planner" subTitle="3 bills due" />
    <zt-header title="Bill planner" showInfoButton />
    <zt-header title="A title too long for the room that there is in a bar" showCancelButton />
    <zt-header hideBackButton showCancelButton showInfoButton title="Security check" />
    <zt-header title="Accounts" hideBackButton hasHeaderLogo>
      <zt-link zt-header-end iconName="chevron-down">Group by bank</zt-link>
    </zt-header>
    <zt-header showAccountPicker>
      <zt-link zt-header-account-picker iconName="chevron-down">3 accounts</zt-link>
    </zt-header>
    <zt-header disableBackButton title="Busy" />
    <zt-header hasMoonHeader hideBackButton title="Curved" zt-moon-header="color-purple-darker">
      <zt-icon zt-header-end iconName="bell" isLarge />
    </zt-header>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-2);
      margin-inline: calc(-1 * var(--zt-gutter));
    }
  `,
})
export class HeaderStory {}
