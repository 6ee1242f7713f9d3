/*
 * Fills the scroller with fixed-width buttons while its horizontal scroll bar is hidden.
 */
import { Component } from '@angular/core';
import { ScrollerComponent } from '../../design-system/foundation/scroller/scroller.component';

@Component({
  selector: 'story-scroller',
  imports: [ScrollerComponent],
  template: `
    <zt-scroller hideHorizontalScrollBar>
      @for (name of names; track name) {
        <button type="button">{{ name }}</button>
      }
    </zt-scroller>
  `,
  styles: `
    button {
      width: 143px;
      padding: 40px 14px;
      border: 0;
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      color: var(--zt-text-primary);
      font: var(--zt-font-h4);
    }
  `,
})
export class ScrollerStory {
  /**
   * Five buttons of 143px need at least 715px, so a narrow screen has something to scroll. The
   * loop tracks by name, so names must stay unique.
   */
  protected readonly names = ['Electricity', 'Gym', 'Mobile', 'Water', 'Internet'];
}
