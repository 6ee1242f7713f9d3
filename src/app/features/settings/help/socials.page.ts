/*
 * Lists the bank's social network pages in an action sheet. A tap passes the address of the chosen
 * entry to `InAppBrowserService` and then closes the sheet.
 */
import { Component, inject } from '@angular/core';
import { ExternalLink } from '../../../core/content/external-link';
import { PageKey } from '../../../core/routing/page-key';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { ActionSheetButtonRole } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { InAppBrowserService } from '../../../design-system/foundation/links/in-app-browser.service';

/** A sheet with the bank's pages in social networks. */
@Component({
  selector: 'page-socials',
  imports: [ActionSheetComponent, ListOptionsComponent],
  template: `
    <zt-action-sheet title="Give us some love on socials" (cancelEvent)="close()">
      <zt-list-options [listOptions]="socials" (optionSelected)="open($event.url)" />
    </zt-action-sheet>
  `,
})
export class SocialsPage {
  static readonly modalName = PageKey.SocialsPage;

  private readonly actionSheetService = inject(ActionSheetService);
  private readonly inAppBrowserService = inject(InAppBrowserService);

  /**
   * `name` is split off and used to build two texts, while the icon and address pass through as
   * they are. "TikTok" gives the id `zt-socials-menu-item-TikTok` and the label "Moravel TikTok",
   * so another network takes just one more short entry.
   */
  protected readonly socials: ListOption[] = [
    { name: 'Instagram', icon: 'instagram', url: ExternalLink.moravelInstagram },
    { name: 'TikTok', icon: 'tiktok', url: ExternalLink.moravelTikTok },
  ].map(({ name, ...page }) => ({
    ...page,
    id: `zt-socials-menu-item-${name}`,
    text: `Moravel ${name}`,
    iconRight: 'external-link',
  }));

  /**
   * The address is optional in the signature and is passed on as it comes; the sheet closes either
   * way.
   */
  protected open(url?: string): void {
    this.inAppBrowserService.createLink(url);
    this.close();
  }

  /**
   * Runs after a pick as well as on cancel, so the sheet reports the `cancel` role in both cases
   * and its result does not tell them apart.
   */
  protected close(): void {
    this.actionSheetService.dismiss({ buttonClicked: ActionSheetButtonRole.cancel });
  }
}
