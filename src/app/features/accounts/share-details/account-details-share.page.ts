/*
 * Offers an account's numbers as three rows: share both, copy the BSB, or copy the account number.
 * The rows are computed from the account, and each brings its own action along. The list hands the
 * chosen row back to `choose`, which tracks it and starts that action. Grouped digits are for
 * display; what leaves the app is built from the plain ones.
 */
import { Component, computed, inject, input } from '@angular/core';
import { formatters } from '../../../core/helpers/formatters';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { ClipboardService } from '../../../core/overlays/clipboard.service';
import { PageKey } from '../../../core/routing/page-key';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { ShareService } from '../../../device/share.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import type { Account } from '../../../data/accounts/account';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';

/**
 * Adds to a list row what `choose` needs, so that it doesn't have to tell the rows apart by id.
 */
interface ShareOption extends ListOption {
  /** For the analytics, as is the event's name. */
  details: string;
  /**
   * A function, so that nothing is shared or copied while the rows are being built. The result is
   * ignored.
   */
  run: () => Promise<unknown>;
}

/** The sheet from which customers give others the numbers they need to pay them. */
@Component({
  selector: 'page-account-details-share',
  imports: [ActionSheetComponent, ListOptionsComponent],
  template: `
    <zt-action-sheet-v2
      [title]="account().nickname || account().label"
      [subTitles]="['Copy or share to be paid.']"
    >
      <zt-list-options [listOptions]="options()" (optionSelected)="choose($event)" />
    </zt-action-sheet-v2>
  `,
})
export class AccountDetailsSharePage {
  static readonly modalName = PageKey.AccountDetailsShare;

  private readonly clipboardService = inject(ClipboardService);
  private readonly shareService = inject(ShareService);
  private readonly trackingService = inject(TrackingService);
  /**
   * Decides just which share icon is drawn; sharing itself goes the same way on each platform.
   */
  private readonly isIos = inject(AppMetadataService).metadata.isIosNative;

  /** Has a BSB and a number. */
  readonly account = input.required<Account>();

  /**
   * Computed again when the account changes, which also renews the actions: they hold the numbers
   * of the account they were built from.
   */
  protected readonly options = computed((): ShareOption[] => {
    // The defaults step in for undefined, so the formatters and the actions below get strings.
    const { bsb = '', number = '' } = this.account();
    // For display only: 000123 becomes 000-123 here, and 12345678 becomes 1234 5678 in the next
    // line.
    const shownBsb = formatters.numberMaskFormatter(bsb, NumberMaskKind.BSB);
    const shownNumber = formatters.numberMaskFormatter(number, NumberMaskKind.FourDigits);
    return [
      {
        id: 'share',
        text: 'Share account details',
        subText: `BSB ${shownBsb} • Acc ${shownNumber}`,
        iconRight: this.isIos ? 'share' : 'share-android',
        details: 'Share account details',
        // Hands over the plain `bsb` and `number`, and leaves the wording of the message to the
        // helper.
        run: () =>
          this.shareService.share({
            chooserTitle: 'Share Account number and BSB',
            subject: 'My account details',
            message: accountHelpers.accountShareMessage({ bsb, number }),
          }),
      },
      {
        id: 'bsb',
        text: 'BSB',
        subText: shownBsb,
        iconRight: 'copy',
        details: 'Copy BSB',
        // Copies `bsb` and not `shownBsb`, so the hyphen doesn't end up in the field where it is
        // pasted.
        run: () => this.clipboardService.copyToClipboard(bsb),
      },
      {
        id: 'number',
        text: 'Account number',
        subText: shownNumber,
        iconRight: 'copy',
        details: 'Account number',
        run: () => this.clipboardService.copyToClipboard(number),
      },
    ];
  });

  /**
   * The choice is tracked before its action starts, so it counts even if the customer then backs
   * out of sharing. The action isn't awaited.
   */
  protected choose({ details, run }: ShareOption): void {
    this.trackingService.trackButton('Copy BSB and account number button', details);
    void run();
  }
}
