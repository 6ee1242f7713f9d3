/*
 * Holds the texts, pictures and targets of promotions and of standing offers. A promotion is
 * looked up by its key and brings three parts that tell the same story: a dialog, a page and a
 * tile that opens a page by its path. Title, link and conditions are repeated in these parts, so a
 * change to one has to be made in the others.
 */
import type { Offer, PromotionContent } from '../../src/app/data/promotions/promotion.ts';

/** The flag "promotion" names one of them, and its days. */
export const promotions: Record<string, PromotionContent> = {
  'summer-draw': {
    infoDialogData: {
      title: 'Win a summer on us',
      message: "Pay with your card <strong>five times</strong> this month, and you're in.",
      image: 'referFriend',
      link: 'https://www.moravel.example/summer-draw',
      buttons: [{ text: 'Find out more', role: 'cancel', type: 'NavigateInfoPage' }],
    },
    infoPageData: {
      image: 'referFriend',
      headerLevelOne: 'Win a summer on us',
      paragraph: 'Every card payment counts once. We draw ten winners on the first of next month.',
      externalLinkUrl: 'https://www.moravel.example/summer-draw',
      actionButtonText: 'See my cards',
      navigateTo: 'CardsPage',
    },
    infoTileData: {
      id: 'SUMMER_DRAW',
      title: 'Win a summer on us',
      type: 'default',
      weight: 2,
      data: {
        description: "Five card payments, and you're in",
        imageId: 'referFriend',
        pagePath: '/home/promotion/info',
      },
    },
  },
};

/**
 * An offer has the shape of a promotion's tile, but no dialog or page of its own: its path leads
 * to the list of products.
 */
export const offers: Offer[] = [
  {
    id: 'OPEN_SAVE',
    title: 'Save for something',
    type: 'default',
    weight: 3,
    data: {
      description: 'Open a Save account for it',
      imageId: 'graphicBolt',
      pagePath: '/home/tabs/accounts/products-list',
    },
  },
];
