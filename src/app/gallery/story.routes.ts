import { Routes } from '@angular/router';
import { provideAddressState } from '../data/addresses/provide-address-state';
import { StoryPage } from './story.page';

/** With the state that some widgets rely on. */
export const storyRoutes: Routes = [
  { path: '', component: StoryPage, providers: [provideAddressState()] },
];
