export { MoneyRainService } from './money-rain.service';
export { PayCycleTileComponent } from './pay-cycle-tile.component';
