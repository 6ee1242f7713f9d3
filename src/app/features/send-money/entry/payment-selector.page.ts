/*
 * Shows a sheet with three ways to pay somebody and hands the chosen one back to whoever opened
 * it. Each link closes the modal with its own `paymentType`, while cancelling closes it with a
 * button role instead, so the opener can tell the two apart by the property that is present.
 * Nothing is stored and no page is opened from here.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { ModalService } from '../../../core/overlays/modal.service';
import { PaymentType } from '../../../data/payments/payments';
import { ActionSheetButtonRole } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { EntryLinksComponent } from './entry-links.component';
import type { EntryLink } from './entry-links.component';

/** Asks the address book's question: by what is the payee paid? It closes with `{ paymentType }`. */
@Component({
  selector: 'page-payment-selector',
  imports: [ActionSheetComponent, EntryLinksComponent],
  template: `
    <zt-action-sheet title="Send money to a..." (cancelEvent)="cancel()">
      <zt-entry-links [links]="links" />
    </zt-action-sheet>
  `,
})
export class PaymentSelectorPage {
  static readonly modalName = PageKey.PaymentSelectorPage;

  private readonly modalService = inject(ModalService);

  /**
   * Built once, while the page is constructed. `link` only wraps the modal service in a callback,
   * so nothing is dismissed before a tap.
   */
  protected readonly links: EntryLink[] = [
    this.link('BPAY Biller', 'receipt', 'bpay', PaymentType.BPay),
    this.link('BSB and account number', 'card', 'bsb', PaymentType.BSB),
    this.link('PayID (mobile, email, ABN)', 'device-mobile', 'payid', PaymentType.PayId),
  ];

  protected cancel(): void {
    void this.modalService.dismiss({ buttonClicked: ActionSheetButtonRole.cancel });
  }

  /**
   * `id` only ends the automation id: 'bpay' gives `zt-payment-selector-menu-item-bpay`.
   */
  private link(label: string, iconName: string, id: string, paymentType: PaymentType): EntryLink {
    return {
      label,
      iconName,
      ztAutomationId: `zt-payment-selector-menu-item-${id}`,
      linkClick: () => void this.modalService.dismiss({ paymentType }),
    };
  }
}
