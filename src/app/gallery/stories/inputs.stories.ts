import { Story } from '../story';

export const inputsStories: Story[] = [];
