import { Routes } from '@angular/router';
import { galleryRoutes } from '../../gallery/gallery.routes';

export const rootRoutes: Routes = [...galleryRoutes];
