/*
 * Frames a list of links as an action sheet with an optional title, passing both inputs through
 * unchanged; what a choice does lies in the link's own callback.
 */
import { Component, input } from '@angular/core';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { type EntryLink, EntryLinksComponent } from './entry-links.component';

/** A sheet that asks one question. */
@Component({
  selector: 'zt-entry-action-sheet',
  imports: [ActionSheetComponent, EntryLinksComponent],
  template: `
    <zt-action-sheet-v2 [title]="title()">
      <zt-entry-links [links]="links()" />
    </zt-action-sheet-v2>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class EntryActionSheetComponent {
  readonly title = input<string>();
  readonly links = input.required<EntryLink[]>();
}
