/*
 * Lists the display stories as data: an id, a title and a function that fetches the component.
 * Nothing is imported up front except the Story type, so a story's code is loaded when its load
 * function is called. That function waits for the module and picks the one class out of it.
 * Entries that set wholePage are marked apart from the rest.
 */
import { Story } from '../story';

/**
 * The ids differ from one another and also from those in foundationStories. In this list each id
 * is also the name of its story's module, so 'web-select' leads to './web-select.story'.
 */
export const displayStories: Story[] = [
  {
    id: 'notice',
    title: 'Groups and notices',
    // The import stands inside the function, which is what delays it. Its path must stay a literal
    // string so that the bundler can find the module and split it off. The import is typed, so a
    // class that is renamed without this line fails to compile.
    load: () => import('./notice.story').then((m) => m.NoticeStory),
  },
  {
    id: 'avatar',
    title: 'Initials and merchant logos',
    load: () => import('./avatar.story').then((m) => m.AvatarStory),
  },
  {
    id: 'switch-button',
    title: 'Switches and counts',
    load: () => import('./switch-button.story').then((m) => m.SwitchButtonStory),
  },
  {
    id: 'list-button',
    title: 'List button',
    load: () => import('./list-button.story').then((m) => m.ListButtonStory),
  },
  {
    id: 'resend-code',
    title: 'Resend-code countdown',
    load: () => import('./resend-code.story').then((m) => m.ResendCodeStory),
  },
  {
    id: 'selection',
    title: 'Tick boxes, radios and switch rows',
    load: () => import('./selection.story').then((m) => m.SelectionStory),
  },
  {
    id: 'choice-tiles',
    title: 'Choice tiles, toggles and pills',
    load: () => import('./choice-tiles.story').then((m) => m.ChoiceTilesStory),
  },
  {
    id: 'search',
    title: 'Search bar and results',
    load: () => import('./search.story').then((m) => m.SearchStory),
  },
  {
    id: 'search-filter',
    title: 'Search page',
    wholePage: true,
    // A separate module from './search.story' in the entry before, so loading one of the two
    // entries does not import the other story through this list.
    load: () => import('./search-filter.story').then((m) => m.SearchFilterStory),
  },
  {
    id: 'list-options',
    title: 'List options',
    load: () => import('./list-options.story').then((m) => m.ListOptionsStory),
  },
  {
    id: 'transactions',
    title: 'Transactions',
    load: () => import('./transactions.story').then((m) => m.TransactionsStory),
  },
  {
    id: 'account-group',
    title: 'Account group',
    load: () => import('./account-group.story').then((m) => m.AccountGroupStory),
  },
  {
    id: 'passcode',
    title: 'Passcode keypad',
    load: () => import('./passcode.story').then((m) => m.PasscodeStory),
  },
  {
    id: 'tiles',
    title: 'Tiles and bars',
    load: () => import('./tiles.story').then((m) => m.TilesStory),
  },
  {
    id: 'coming-up',
    title: 'Payments to come',
    load: () => import('./coming-up.story').then((m) => m.ComingUpStory),
  },
  {
    id: 'information-tiles',
    title: 'Information tiles',
    load: () => import('./information-tiles.story').then((m) => m.InformationTilesStory),
  },
  {
    id: 'date-picker',
    title: 'Date picker and wheel',
    // One story covers both the calendar and the wheel, since DatePickerStory uses both services.
    load: () => import('./date-picker.story').then((m) => m.DatePickerStory),
  },
  {
    id: 'schedule',
    title: 'When and how often',
    load: () => import('./schedule.story').then((m) => m.ScheduleStory),
  },
  {
    id: 'slide-show',
    title: 'Slide show with an introduction',
    wholePage: true,
    // This entry and 'search-filter' are the two in the list that set wholePage; the others leave
    // it undefined.
    load: () => import('./slide-show.story').then((m) => m.SlideShowStory),
  },
  {
    id: 'review-table',
    title: 'Review and confirmation',
    load: () => import('./review-table.story').then((m) => m.ReviewTableStory),
  },
  {
    id: 'floating-button',
    title: 'Floating button',
    load: () => import('./floating-button.story').then((m) => m.FloatingButtonStory),
  },
  {
    id: 'web-select',
    title: 'Select for wide screens',
    load: () => import('./web-select.story').then((m) => m.WebSelectStory),
  },
  {
    id: 'vertical-bar-chart',
    title: 'Bar chart',
    load: () => import('./vertical-bar-chart.story').then((m) => m.VerticalBarChartStory),
  },
  {
    id: 'card',
    title: 'Debit cards',
    load: () => import('./card.story').then((m) => m.CardStory),
  },
  {
    id: 'carousel',
    title: 'Carousel and the back of a card',
    load: () => import('./carousel.story').then((m) => m.CarouselStory),
  },
  {
    id: 'explanation',
    title: 'Points, terms and errors',
    load: () => import('./explanation.story').then((m) => m.ExplanationStory),
  },
  {
    id: 'insight-module',
    title: 'Modules of a dashboard, rows to reorder',
    // As with the other entries, a failed import rejects the promise that load returns. Nothing
    // here catches it, so the caller has to deal with it.
    load: () => import('./insight-module.story').then((m) => m.InsightModuleStory),
  },
];
