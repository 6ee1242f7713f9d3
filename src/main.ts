import { bootstrapApplication } from '@angular/platform-browser';
import { AppRootComponent } from './app/shell/bootstrap/app-root.component';
import { appConfig } from './app/shell/bootstrap/app.config';
import { openFirstPage } from './app/shell/landing/open-first-page';

/** The production build leaves it to the app to use its styles, so that the start screen need not wait for them. */
async function useStyles(): Promise<void> {
  const styles = document.querySelector<HTMLLinkElement>('link[rel="preload"][as="style"]');
  if (styles) {
    await new Promise((resolve) => {
      styles.onload = styles.onerror = resolve;
      styles.rel = 'stylesheet';
    });
  }
}

useStyles()
  .then(() => bootstrapApplication(AppRootComponent, appConfig))
  .then(openFirstPage)
  .catch((error) => console.error(error));
