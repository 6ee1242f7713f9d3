export { AccountDetailsSheetService } from './share-details/account-details-sheet.service';
