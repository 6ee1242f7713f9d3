/*
 * Shows a fixed explanation of how an offset account lowers the interest on a loan, with a worked
 * example and a link to read on. It takes no inputs and keeps no changing state;
 * OffsetNavigationService imports it on demand and opens it as an action sheet.
 */
import { Component } from '@angular/core';
import { ExternalLink } from '../../../core/content/external-link';
import { PageKey } from '../../../core/routing/page-key';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';

/**
 * The example in the call-out applies the rule of the first paragraph: 500K of loan minus 20K in
 * the offset leaves 480K that bears interest, so a change to one figure needs the others to
 * follow. The call-out needs display: block because custom elements are inline by default, and
 * vertical margins do not space inline boxes.
 */
@Component({
  selector: 'page-offset-account-breakdown',
  imports: [ActionSheetComponent, CallOutTileComponent, LinkExternalComponent],
  template: `
    <zt-action-sheet-v2 close title="How does an offset account work?">
      <p>
        Offsets work by reducing how much interest is charged on your loan. Put simply, the interest
        you're charged will be based on the amount remaining on your loan, minus the amount you keep
        in an offset.
      </p>
      <p>
        The more money in an offset, the more you can reduce your interest. As it's an everyday
        banking account you can use the cash anytime, but the less in the account, the less you'll
        reduce the interest on your loan.
      </p>
      <zt-call-out-tile
        theme="blue"
        [image]="lightBulb"
        description="For example if you have a $500K loan and $20K is kept in an offset account, you'll only get charged interest on $480K."
      />
      <p>
        While your loan repayments remain the same, more of your repayment will go towards paying
        off your principal, as your interest will be reduced. This can help you pay off your loan
        faster.
      </p>
      <p>
        For more info on offsets check out our
        <zt-link-external [linkHref]="offsetAccount">Offset accounts</zt-link-external>
      </p>
    </zt-action-sheet-v2>
  `,
  styles: `
    p,
    zt-call-out-tile {
      display: block;
      margin-bottom: var(--zt-space-4);
    }
  `,
})
export class OffsetAccountBreakdownPage {
  static readonly modalName = PageKey.OffsetAccountBreakdown;

  /**
   * A template reaches members of its component but not imported constants, so the image and the
   * link are repeated as fields.
   */
  protected readonly lightBulb = AssetImage.lightBulb;
  protected readonly offsetAccount = ExternalLink.offsetAccount;
}
