import { Story } from '../story';

export const displayStories: Story[] = [];
