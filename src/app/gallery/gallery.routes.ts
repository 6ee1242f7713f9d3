import { Routes } from '@angular/router';

/** The widget catalogue; the production build replaces this file by an empty one. */
export const galleryRoutes: Routes = [
  {
    path: 'gallery',
    loadComponent: () => import('./gallery.page').then((m) => m.GalleryPage),
  },
  {
    path: 'gallery/:story',
    loadChildren: () => import('./story.routes').then((m) => m.storyRoutes),
  },
];
