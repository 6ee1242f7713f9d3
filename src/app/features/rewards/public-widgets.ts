export { AchievementCategoryTileComponent } from './achievements/achievement-category-tile.component';
export { InterestTiersService } from './bonus-rate/interest-tiers.service';
export { PromotionService } from './promotions/promotion.service';
