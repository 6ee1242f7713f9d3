import { Story } from '../story';

export const foundationStories: Story[] = [
  {
    id: 'button',
    title: 'Button',
    load: () => import('./button.story').then((m) => m.ButtonStory),
  },
  { id: 'icon', title: 'Icon', load: () => import('./icon.story').then((m) => m.IconStory) },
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
];
