/*
 * Shows a promotion in a dialog with a picture, a title and, where they are given, a message and a
 * link to the terms. Everything on display arrives through inputs, and the buttons bring their own
 * behaviour with them. The component itself only tracks the closing by the cross and the click on
 * the link.
 */
import { Component, inject, input } from '@angular/core';
import type { DialogButton } from '../../../core/overlays/dialog-data';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { PictureDialogComponent } from '../../../design-system/foundation/dialog/picture-dialog.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';

/** Tells of a promotion of the bank's, in the bank's words. */
@Component({
  selector: 'zt-promotion-info',
  imports: [LinkExternalComponent, PictureDialogComponent],
  template: `
    <zt-picture-dialog
      [image]="image()"
      [imageAltText]="imageAltText()"
      [buttons]="buttons()"
      (closed)="track('click x')"
    >
      <h2 zt-automation-id="promotion-info-header">{{ title() }}</h2>
      @if (message()) {
        <p zt-automation-id="promotion-info-text" [innerHTML]="message()"></p>
      }
      @if (link()) {
        <zt-link-external
          zt-dialog-footer
          zt-automation-id="promotion-info-link"
          [linkHref]="link()"
          (click)="track('click - terms and conditions')"
        >
          {{ linkDescription() || 'Terms and conditions' }}
        </zt-link-external>
      }
    </zt-picture-dialog>
  `,
  styles: `
    zt-link-external {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class PromotionInfoDialogComponent {
  private readonly trackingService = inject(TrackingService);

  readonly title = input('');
  /**
   * Bound as HTML, so markup in it takes effect, whereas the title is shown as plain text.
   */
  readonly message = input<string>();
  readonly image = input<string>();
  readonly imageAltText = input<string>();
  readonly link = input<string>();
  readonly linkDescription = input<string>();
  readonly GACategory = input<AnalyticsCategory>(AnalyticsCategory.promotion);
  /**
   * Holds only while the input is not set at all; setting it to undefined would replace it. A list
   * passed in takes the place of this button and is not added to it.
   */
  readonly buttons = input<DialogButton[]>([{ text: 'OK, great!', role: 'cancel' }]);

  /**
   * The category is read at each event, so it is the one set by then.
   */
  protected track(label: string): void {
    this.trackingService.trackAnonymousEvent(this.GACategory(), 'Competition modal', label);
  }
}
