import { inject, Service } from '@angular/core';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { VersionHelper } from '../../core/helpers/version-helper';
import { DialogService } from '../../core/overlays/dialog.service';
import { OPEN_WEB_PAGE } from '../../core/overlays/open-web-page';
import { appStoreButtonClickHandler } from '../../core/config/app-store';

/** Asks customers with an old version of the app to update it. */
@Service()
export class UpgradePromptsService {
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly dialogService = inject(DialogService);
  private readonly openWebPage = inject(OPEN_WEB_PAGE);

  /** Run it when the installed version is known. */
  async checkVersion(): Promise<void> {
    const { binaryVersion, forcedMinBinaryVersion, minBinaryVersion } =
      this.appMetadataService.metadata;
    const update = {
      text: 'Update app',
      // No "cancel": the question stays when the customer comes back from the store.
      role: 'update',
      handler: appStoreButtonClickHandler(this.appMetadataService, {
        createLink: (url) => void this.openWebPage(url),
      }),
    };
    if (VersionHelper.isOlderVersion(binaryVersion, forcedMinBinaryVersion)) {
      await this.dialogService.show(
        {
          type: 'info',
          title: 'Time for an update',
          message: 'This version of the Moravel app no longer works. Update it to keep banking.',
          withButtons: true,
          buttonsStacked: true,
          buttons: [update],
        },
        // A logout closes every dialog; this one comes back.
        { didDismiss: () => void this.checkVersion() },
        { backdropDismiss: false },
      );
    } else if (VersionHelper.isOlderVersion(binaryVersion, minBinaryVersion)) {
      await this.dialogService.show({
        type: 'info',
        title: 'A new version is here',
        message: 'Update the Moravel app to get the latest features and fixes.',
        buttonsStacked: true,
        buttons: [update, { text: 'Not now', role: 'cancel', secondary: true }],
      });
    }
  }
}
