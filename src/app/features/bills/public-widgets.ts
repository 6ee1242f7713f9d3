export { BillPlannerTileComponent } from './home-tile/bill-planner-tile.component';
