import { Location } from '@angular/common';
import { ApplicationRef } from '@angular/core';
import { Router } from '@angular/router';
import { galleryRoutes } from '../../gallery/gallery.routes';
import { StartPageService } from './start-page.service';

/**
 * The landing page, which plays the logo. Whichever other page is reloaded, the start page takes its
 * place at once: nobody is logged in yet.
 */
export function openFirstPage({ injector }: ApplicationRef): void {
  const location = injector.get(Location);
  const [path] = location.path().split('?');
  if (!path || galleryRoutes.some((route) => path.startsWith(`/${route.path}`))) {
    injector.get(Router).initialNavigation();
    return;
  }
  location.replaceState('/');
  void injector.get(StartPageService).open();
}
