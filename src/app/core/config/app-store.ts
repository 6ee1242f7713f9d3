import type { AppMetadataService } from './app-metadata.service';
import { environment } from './environment';

/** Opens addresses outside the app. */
interface LinkOpener {
  createLink(url: string): void;
}

/** A button's handler that opens the app's page in the phone's store. */
export function appStoreButtonClickHandler(
  appMetadataService?: AppMetadataService,
  inAppBrowserService?: LinkOpener,
): () => void {
  return () => {
    if (appMetadataService && inAppBrowserService) {
      const { isIosNative } = appMetadataService.metadata;
      inAppBrowserService.createLink(
        isIosNative ? environment.iosStoreUrl : environment.androidStoreUrl,
      );
    }
  };
}
