import { Story } from '../story';

export const inputsStories: Story[] = [
  {
    id: 'text-field',
    title: 'Text field',
    load: () => import('./text-field.story').then((m) => m.TextFieldStory),
  },
  {
    id: 'contact-fields',
    title: 'Contact',
    load: () => import('./ready-made-fields.story').then((m) => m.ReadyMadeFieldsStory),
  },
];
