export { BonusInterestTileComponent } from './interest-rates/bonus-interest-tile.component';
export { SavingsTargetComponent } from './savings-target/savings-target.component';
export { SavingsTargetService } from './savings-target/savings-target.service';
export { AccountDetailsSheetService } from './share-details/account-details-sheet.service';
