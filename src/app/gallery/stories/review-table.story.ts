/*
 * Renders two review tables and three confirmation tiles from fixed data. An edit click in the
 * first table puts the event's value into a signal, and the status paragraph reads it back. The
 * second table shows a change from an old value to a new one, with its action switched off.
 */
import { Component, signal } from '@angular/core';
import { ConfirmationTileComponent } from '../../design-system/display/confirmation-tile/confirmation-tile.component';
import {
  ReviewSection,
  ReviewTableComponent,
} from '../../design-system/display/review-table/review-table.component';

@Component({
  selector: 'story-review-table',
  imports: [ConfirmationTileComponent, ReviewTableComponent],
  template: `
    <zt-review-table
      title="All about you"
      [reviewSections]="you"
      (editClick)="edited.set($event)"
    />
    <p role="status">{{ edited() ? 'Edit ' + edited() : '' }}</p>
    <zt-review-table [reviewSections]="changes" [showAction]="false" />
    <zt-confirmation-tile
      displayMode="notification"
      title="Your card is<br>ready to use"
      subtitle="Everyday Spend"
      description="It works in shops <b>right now</b>."
    />
    <zt-confirmation-tile title="Sent to Amara Osei" subtitle="$250.00" />
    <zt-confirmation-tile
      displayMode="pending"
      title="On its way"
      subtitle="$1,250.00"
      description="It can take until tomorrow."
    />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-6);
    }
  `,
})
export class ReviewTableStory {
  /**
   * As long as this is falsy, undefined included, the status line stays blank. An emitted 'tax'
   * makes it read "Edit tax".
   */
  protected readonly edited = signal<string | undefined>('');
  /**
   * Between them the rows cover a long address without spaces, a value flagged as HTML and a row
   * with no display value. Dropping one takes that case off the page.
   */
  protected readonly you: ReviewSection<string>[] = [
    {
      section: 'name',
      reviewItems: [
        { id: 'name', label: 'Name', display: 'Ruby Ellis' },
        { id: 'mail', label: 'Email', display: 'ruby.ellis.with.a.very.long.address@post.example' },
      ],
    },
    {
      section: 'tax',
      reviewItems: [
        {
          id: 'tax',
          label: 'Tax residency',
          isHtml: true,
          display:
            '<strong>Australia</strong><p>Tax file number given</p><ul class="zt-list"><li>Resident</li><li>Since 2001</li></ul>',
        },
        { id: 'none', label: 'Other countries' },
      ],
    },
  ];
  /**
   * The section has no name here, and its row carries previousValue and newValue in place of
   * display.
   */
  protected readonly changes: ReviewSection<string>[] = [
    {
      reviewItems: [
        { id: 'status', label: 'Status', previousValue: 'Disabled', newValue: 'Enabled' },
      ],
    },
  ];
}
