import { Routes } from '@angular/router';
import { cardsRoutes } from '../../features/cards/cards.routes';

/** The tab "Cards". */
export const cardsTabRoutes: Routes = [...cardsRoutes];
