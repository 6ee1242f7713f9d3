import { bootstrapApplication } from '@angular/platform-browser';
import { AppRootComponent } from './app/shell/bootstrap/app-root.component';
import { appConfig } from './app/shell/bootstrap/app.config';

bootstrapApplication(AppRootComponent, appConfig).catch((error) => console.error(error));
