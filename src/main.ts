import { bootstrapApplication } from '@angular/platform-browser';
import { AppRootComponent } from './app/shell/bootstrap/app-root.component';
import { appConfig } from './app/shell/bootstrap/app.config';
import { openFirstPage } from './app/shell/landing/open-first-page';

/** The production build puts its styles to use when the start screen has shown, or here at the latest. */
async function useStyles(): Promise<void> {
  const styles = document.querySelector<HTMLLinkElement>('link[as="style"]');
  if (styles && !styles.sheet) {
    await new Promise((resolve) => {
      styles.onload = styles.onerror = resolve;
      // Only a new value has the browser load them.
      styles.rel = '';
      styles.rel = 'stylesheet';
    });
  }
}

useStyles()
  .then(() => bootstrapApplication(AppRootComponent, appConfig))
  .then(openFirstPage)
  .catch((error) => console.error(error));
