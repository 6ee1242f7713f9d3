export { CashFlowTileComponent } from './cash-flow/cash-flow-tile.component';
export { SpendingFootprintTileComponent } from './footprint/spending-footprint-tile.component';
export { InAndOutChoiceService } from './in-and-out/in-and-out-choice.service';
export { PeriodPickerTitleComponent } from './periods/period-picker-title.component';
export { MoneyBarsComponent } from './periods/money-bars.component';
