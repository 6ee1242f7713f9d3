/*
 * Lays out the select in several states side by side: bound to a form group with a very long
 * option, optional, disabled, in two themes with a hidden label, and bound to a control that is
 * already touched. The template holds the variations, and the class supplies only the two form
 * objects that it binds.
 */
import { Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { WebOptionComponent } from '../../design-system/display/web-select/web-option.component';
import { WebSelectComponent } from '../../design-system/display/web-select/web-select.component';

@Component({
  selector: 'story-web-select',
  imports: [WebOptionComponent, WebSelectComponent],
  template: `
    <web-select id="state" label="State" defaultValue="VIC" [controlGroup]="group">
      <web-option label="Victoria" value="VIC" />
      <web-option label="Tasmania" value="TAS" />
      <web-option
        label="Lord Howe Island and all of the small islands around it, with their reefs"
        value="LHI"
      />
    </web-select>
    <web-select id="empty" label="Country" [displayOptional]="true" [required]="false">
      <web-option value="Australia" />
    </web-select>
    <web-select id="off" label="Not now" [disabled]="true" />
    <web-select id="category" label="Category" theme="category" [srOnlyLabel]="true">
      <web-option value="Groceries" />
    </web-select>
    <web-select
      id="menu"
      label="Sort by"
      theme="dropdown-menu"
      [srOnlyLabel]="true"
      placeholder="Sort"
    >
      <web-option value="Newest first" />
    </web-select>
    <web-select id="wrong" label="Street type" [control]="wrong">
      <web-option value="Road" />
    </web-select>
  `,
})
export class WebSelectStory {
  protected readonly group = new FormGroup({});
  protected readonly wrong = new FormControl('');

  constructor() {
    // A new control starts pristine and untouched. Setting both flags before the first drawing
    // shows the select as if someone had visited it and left it empty.
    this.wrong.markAsDirty();
    this.wrong.markAsTouched();
  }
}
