/*
 * Renders one announcement in an info box with whichever actions it supports: dismiss, an external
 * link or a page of the app. Two computed values decide whether the links appear, and the row of
 * actions is left out when there is none. Dismissing only emits the id, so the parent has to
 * remove the notice.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import type { Announcement } from '../../../data/insights/announcement';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';

/** A notice of the bank, with up to three ways on. */
@Component({
  selector: 'mb-announcement-tile',
  imports: [InfoBoxComponent, LinkComponent, LinkExternalComponent],
  template: `
    @let notice = announcement();
    <zt-info-box [type]="notice.type" [title]="notice.title" [message]="notice.message">
      @if (notice.dismissible || externalLink() || page()) {
        <div class="actions">
          @if (notice.dismissible) {
            <zt-link
              zt-automation-id="remove-announcement"
              [hasIcon]="false"
              (linkClick)="remove.emit(notice.alertId)"
            >
              OK, got it
            </zt-link>
          }
          @if (externalLink(); as url) {
            <zt-link-external [hasIcon]="false" [linkHref]="url">
              {{ notice.linkText }}
            </zt-link-external>
          }
          @if (page(); as page) {
            <zt-link [hasIcon]="false" (linkClick)="open(page)">{{ notice.navText }}</zt-link>
          }
        </div>
      }
    </zt-info-box>
  `,
  styles: `
    .actions {
      display: flex;
      flex-wrap: wrap;
      gap: var(--zt-space-1) var(--zt-space-4);
      margin-top: var(--zt-space-2);
      font-weight: 600;
    }
  `,
})
export class AnnouncementTileComponent {
  private readonly routingService = inject(RoutingService);

  readonly announcement = input.required<Announcement>();

  /** The announcement's id. */
  readonly remove = output<string>();

  /**
   * The result is the address, but only when there is also a text to show for it; if either is
   * missing the value is falsy and the template leaves the link out.
   */
  protected readonly externalLink = computed(() => {
    const { linkText, linkUrl } = this.announcement();
    return linkText && linkUrl;
  });
  /** Nothing for a page that this version does not know. */
  protected readonly page = computed(() => {
    // navPage holds the name of a PageKey member, not a route. 'FinancialClaimsSchemeDetailsPage'
    // yields that member's value, while a name such as 'NoSuchPage' yields undefined and no link.
    // The cast is what allows the lookup with an arbitrary string.
    const { navPage, navText } = this.announcement();
    return navText && navPage && (PageKey as Partial<Record<string, string>>)[navPage];
  });

  /**
   * Expects the value already looked up by the page signal, not the raw navPage name from the
   * announcement.
   */
  protected open(page: string): void {
    void this.routingService.navigateForward(page);
  }
}
