/*
 * An empty route list, so the gallery has no address here.
 */
import { Routes } from '@angular/router';

export const galleryRoutes: Routes = [];
