/** Cards and travel. */
export const cardsPages = {
  CardsPage: '/home/tabs/cards',
  ActivateCardPage: '/home/tabs/cards/activate',
  CardActivationSuccessPage: '/home/tabs/cards/activation-success',
  CardRenewalInfoPage: '/home/tabs/cards/card-renewal-info',
  CardsReplacementOptions: '/home/tabs/cards/card-replace',
  CardsReplacementConfirm: '/home/tabs/cards/card-replace/confirm',
  CardsReplacementFraud: '/home/tabs/cards/card-replace/fraud',
  CardsReplacementSuccess: '/home/tabs/cards/card-replace/success',
  CardChooseNewPinPage: '/home/tabs/cards/choose-new-pin',
  ControlCardUsagePage: '/home/tabs/cards/control-card-usage',
  AboutControlCardUsagePage: '/home/tabs/cards/control-card-usage/about',
  CardsReportLostOrStolen: '/home/tabs/cards/report-lost-or-stolen',
  CardSetPinPage: '/home/tabs/cards/set-pin',
  TravelNotificationLandingPage: '/home/tabs/settings/travel-notification',
  TravelNotificationOverseasContactDetailsPages:
    '/home/tabs/settings/travel-notification/contact-details',
  TravelNotificationDestinationCountryPage:
    '/home/tabs/settings/travel-notification/destination-countries',
  TravelNotificationTravelDatesPage: '/home/tabs/settings/travel-notification/travel-dates',
  TravelNotificationTripSummary: '/home/tabs/settings/travel-notification/trip-summary',
} as const;
