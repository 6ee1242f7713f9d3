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
];
