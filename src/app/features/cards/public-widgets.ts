export { MailingAddressSheetService } from './mailing-address/mailing-address-sheet.service';
export { AddSpendCardComponent } from './wallets/add-spend-card.component';
