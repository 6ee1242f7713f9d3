export { AccountSplitIncomeTileComponent } from './split-income-tile.component';
