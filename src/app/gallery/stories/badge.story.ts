/*
 * Shows the badge in each of its listed themes, three to a row: a plain one, a small one with its
 * capitalisation turned off, and a checked one.
 */
import { Component } from '@angular/core';
import { BadgeComponent } from '../../design-system/foundation/badge/badge.component';

@Component({
  selector: 'story-badge',
  imports: [BadgeComponent],
  template: `
    @for (theme of themes; track theme) {
      <div>
        <zt-badge label="New" [theme]="theme" />
        <zt-badge
          label="2 bills spotted"
          fontSize="small"
          [theme]="theme"
          [isCapitalized]="false"
        />
        <zt-badge label="Data sharing enabled" isChecked [theme]="theme" [isCapitalized]="false" />
      </div>
    }
  `,
  styles: `
    div {
      display: flex;
      flex-wrap: wrap;
      gap: var(--zt-space-3);
      align-items: center;
      margin-bottom: var(--zt-space-4);
    }
  `,
})
export class BadgeStory {
  /**
   * The const assertion keeps the literal names as types; without it the elements would widen to
   * string.
   */
  protected readonly themes = ['default', 'grey', 'orange', 'purple'] as const;
}
