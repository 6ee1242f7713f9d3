/*
 * Shows a full-width tile asking people to wait while their details are checked. It takes no
 * inputs and has no actions, so the pages that embed it supply the buttons themselves.
 */
import { Component } from '@angular/core';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';

/** For people who have done their part and must wait. */
@Component({
  selector: 'mb-checking-notice',
  imports: [AlertTileComponent],
  template: `
    <zt-alert-tile
      isFullWidth
      title="We're just checking a few things…"
      [description]="description"
    />
  `,
})
export class CheckingNoticeComponent {
  protected readonly description =
    "We've got all we need for now and are just checking a few things before we get you up and running.<br><br>We'll send you an SMS as soon as we're done - usually within 1 business day.";
}
