/*
 * Joins the story lists into titled groups, in the order in which the gallery page shows them.
 */
import { Story } from './story';
import { displayStories } from './stories/display.stories';
import { foundationStories } from './stories/foundation.stories';
import { inputsStories } from './stories/inputs.stories';

export const storyGroups: { title: string; stories: Story[] }[] = [
  { title: 'Foundation, layout and overlays', stories: foundationStories },
  { title: 'Form inputs', stories: inputsStories },
  { title: 'Selection, tiles, lists and display', stories: displayStories },
];
