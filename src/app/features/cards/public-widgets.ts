export { MailingAddressSheetService } from './mailing-address/mailing-address-sheet.service';
