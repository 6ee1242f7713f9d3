import { Component, inject, input } from '@angular/core';
import type { DialogButton } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { DialogComponent } from '../../../design-system/foundation/dialog/dialog.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';

/** Tells of a promotion of the bank's, in the bank's words. */
@Component({
  selector: 'zt-promotion-info',
  imports: [ButtonComponent, DialogComponent, IconComponent, ImgComponent, LinkExternalComponent],
  template: `
    <zt-dialog [buttons]="buttons()">
      <zt-button
        zt-dialog-header
        class="close"
        isTransparent
        isCircle
        noPadding
        ariaLabel="Close"
        zt-automation-id="close"
        [isBlock]="false"
        (buttonClick)="close()"
      >
        <zt-icon iconName="x" />
      </zt-button>
      @if (image()) {
        <zt-img [image]="image()" [imageAltText]="imageAltText()" />
      }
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
    </zt-dialog>
  `,
  styles: `
    .close {
      position: absolute;
      top: var(--zt-space-2);
      right: var(--zt-space-2);
    }

    zt-img {
      display: block;
      width: 140px;
      margin: 0 auto var(--zt-space-3);
    }

    h2 {
      margin-bottom: var(--zt-space-2);
    }

    zt-link-external {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class PromotionInfoDialogComponent {
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);

  readonly title = input('');
  readonly message = input<string>();
  readonly image = input<string>();
  readonly imageAltText = input<string>();
  readonly link = input<string>();
  readonly linkDescription = input<string>();
  readonly GACategory = input<AnalyticsCategory>(AnalyticsCategory.promotion);
  readonly buttons = input<DialogButton[]>([{ text: 'OK, great!', role: 'cancel' }]);

  protected close(): void {
    this.track('click x');
    void this.dialogService.dismiss();
  }

  protected track(label: string): void {
    this.trackingService.trackAnonymousEvent(this.GACategory(), 'Competition modal', label);
  }
}
