/*
 * Lists the foundation stories in the same shape as the display ones: data to show at once, and a
 * function that loads the component on demand. Several entries may lead to one module and pick
 * different classes from it, so an id does not always match a module's name. Stories that fill a
 * page of their own carry wholePage.
 */
import { Story } from '../story';

/**
 * The order is simply that of the array. Ids must stay unique, since two entries can share a
 * module and then differ just in id, title and class.
 */
export const foundationStories: Story[] = [
  {
    id: 'button',
    title: 'Button',
    load: () => import('./button.story').then((m) => m.ButtonStory),
  },
  { id: 'icon', title: 'Icon', load: () => import('./icon.story').then((m) => m.IconStory) },
  { id: 'link', title: 'Link', load: () => import('./link.story').then((m) => m.LinkStory) },
  { id: 'badge', title: 'Badge', load: () => import('./badge.story').then((m) => m.BadgeStory) },
  {
    id: 'header',
    title: 'Header',
    load: () => import('./header.story').then((m) => m.HeaderStory),
  },
  {
    id: 'page',
    title: 'Page',
    wholePage: true,
    // This entry and the next import the same module. The module system evaluates it once, so the
    // second load reuses what the first one fetched.
    load: () => import('./page.story').then((m) => m.PageStory),
  },
  {
    id: 'page-moon',
    title: 'Page with a curved header',
    wholePage: true,
    // The class picked in then is what sets this entry apart: MoonPageStory here, PageStory above.
    load: () => import('./page.story').then((m) => m.MoonPageStory),
  },
  {
    id: 'action-page',
    title: 'Action page',
    wholePage: true,
    load: () => import('./action-page.story').then((m) => m.ActionPageStory),
  },
  {
    id: 'action-page-form',
    title: 'Action page as a form',
    wholePage: true,
    load: () => import('./action-page.story').then((m) => m.ActionPageFormStory),
  },
  {
    id: 'action-page-v2',
    title: 'Action page as a form, theme v2',
    wholePage: true,
    // Third entry on './action-page.story', after the plain page and the form; the three need its
    // three exported classes.
    load: () => import('./action-page.story').then((m) => m.ActionPageV2Story),
  },
  {
    id: 'elastic-page',
    title: 'Elastic page',
    wholePage: true,
    load: () => import('./elastic-page.story').then((m) => m.ElasticPageStory),
  },
  {
    id: 'elastic-tab-page',
    title: "Elastic page, a tab's first",
    wholePage: true,
    // ElasticTabPageStory shares its module with ElasticPageStory, and with it the list of 60 rows
    // that both show.
    load: () => import('./elastic-page.story').then((m) => m.ElasticTabPageStory),
  },
  { id: 'logo', title: 'Logo', load: () => import('./logo.story').then((m) => m.LogoStory) },
  {
    id: 'scroller',
    title: 'Scroller',
    load: () => import('./scroller.story').then((m) => m.ScrollerStory),
  },
  {
    id: 'modal-frames',
    title: 'Modal frames',
    load: () => import('./modal-frames.story').then((m) => m.ModalFramesStory),
  },
  {
    id: 'confirmation',
    title: 'Confirmation',
    wholePage: true,
    // Comes from the modal frames' module but sets wholePage, which the 'modal-frames' entry does
    // not. The flag belongs to the entry, not to the module.
    load: () => import('./modal-frames.story').then((m) => m.ConfirmationStory),
  },
  { id: 'image', title: 'Pictures', load: () => import('./image.story').then((m) => m.ImageStory) },
  {
    id: 'animation',
    title: 'Animations and spinners',
    load: () => import('./animation.story').then((m) => m.AnimationStory),
  },
  {
    id: 'skeleton',
    title: 'Skeletons',
    load: () => import('./skeleton.story').then((m) => m.SkeletonStory),
  },
  { id: 'tabs', title: 'Tabs', load: () => import('./tabs.story').then((m) => m.TabsStory) },
  {
    id: 'loader',
    title: 'Loaders',
    load: () => import('./loader.story').then((m) => m.LoaderStory),
  },
  {
    id: 'layout-helpers',
    title: 'Columns, steps, flip card, search button',
    load: () => import('./layout-helpers.story').then((m) => m.LayoutHelpersStory),
  },
  {
    id: 'dialog',
    title: 'Dialogs',
    // Loading this also brings in the dialog service and card that DialogStory imports, unless
    // another module has loaded them already.
    load: () => import('./dialog.story').then((m) => m.DialogStory),
  },
  {
    id: 'accordion',
    title: 'Accordion',
    load: () => import('./accordion.story').then((m) => m.AccordionStory),
  },
  {
    id: 'toggle-tile',
    title: 'Toggle tile and slider',
    load: () => import('./toggle-tile.story').then((m) => m.ToggleTileStory),
  },
  {
    id: 'pagination',
    title: 'Pagination',
    load: () => import('./pagination.story').then((m) => m.PaginationStory),
  },
  {
    id: 'tree-menu',
    title: 'Tree menu and route toggle',
    load: () => import('./tree-menu.story').then((m) => m.TreeMenuStory),
  },
  {
    id: 'action-sheet',
    title: 'Action sheets',
    load: () => import('./action-sheet.story').then((m) => m.ActionSheetStory),
  },
];
