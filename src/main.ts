import { bootstrapApplication } from '@angular/platform-browser';
import { AppRootComponent } from './app/shell/bootstrap/app-root.component';
import { appConfig } from './app/shell/bootstrap/app.config';
import { openFirstPage } from './app/shell/landing/open-first-page';

bootstrapApplication(AppRootComponent, appConfig)
  .then(openFirstPage)
  .catch((error) => console.error(error));
