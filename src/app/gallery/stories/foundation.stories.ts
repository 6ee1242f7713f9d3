import { Story } from '../story';

export const foundationStories: Story[] = [];
