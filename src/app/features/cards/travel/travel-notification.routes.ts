/*
 * Maps the addresses of the travel flow to its pages, from the introduction through countries,
 * dates and contact details to the summary. Each page is loaded only when its route is opened, and
 * the daily limit guard sits on the introduction.
 */
import { Routes } from '@angular/router';
import { travelNotificationDailyLimitGuard } from './travel-notification.guard';

/**
 * The empty child path needs the full match, because an empty path is otherwise a prefix of every
 * address, 'travel-notification/travel-dates' included.
 */
export const travelNotificationRoutes: Routes = [
  {
    path: 'travel-notification',
    children: [
      {
        path: '',
        pathMatch: 'full',
        canActivate: [travelNotificationDailyLimitGuard],
        loadComponent: () =>
          import('./travelling-overseas-with-your-debit-card.page').then(
            (m) => m.TravellingOverseasWithYourDebitCardPage,
          ),
      },
      {
        path: 'destination-countries',
        loadComponent: () =>
          import('./countries-you-are-travelling-to.page').then(
            (m) => m.CountriesYouAreTravellingToPage,
          ),
      },
      {
        path: 'travel-dates',
        loadComponent: () =>
          import('./when-are-you-travelling.page').then((m) => m.WhenAreYouTravellingPage),
      },
      {
        path: 'contact-details',
        loadComponent: () =>
          import('./overseas-contact-details.page').then((m) => m.OverseasContactDetailsPage),
      },
      {
        path: 'trip-summary',
        loadComponent: () => import('./trip-summary.page').then((m) => m.TripSummaryPage),
      },
    ],
  },
];
