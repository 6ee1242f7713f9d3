/*
 * Turns a dialog described by the back end into a call of the dialog service. A simple dialog has
 * its buttons translated one by one into roles and handlers; a step-up dialog is loaded on demand
 * and brings its own content. A dialog of another type shows nothing.
 */
import { inject, Service } from '@angular/core';
import { AppMetadataService } from '../config/app-metadata.service';
import { environment } from '../config/environment';
import type { CmsDialog, CmsDialogButton } from '../content/cms.actions';
import type { DialogButton } from './dialog-data';
import { DialogService } from './dialog.service';
import { OPEN_WEB_PAGE } from './open-web-page';
import { STEP_UP_DIALOG } from './overlay-components';

/** Shows the dialogs that the back end sends. */
@Service()
export class CmsDialogService {
  private readonly dialogService = inject(DialogService);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly loadStepUpDialog = inject(STEP_UP_DIALOG);
  private readonly openWebPage = inject(OPEN_WEB_PAGE);

  async showDialog({ type, data, buttons }: CmsDialog): Promise<void> {
    if (type === 'Simple') {
      await this.dialogService.show({
        title: data?.title,
        message: data?.message,
        type: data?.type,
        buttons: buttons?.map((button) => this.toButton(button)),
      });
    } else if (type === 'StepUp') {
      // The loader may yield nothing, and then no dialog appears.
      const dialog = await this.loadStepUpDialog();
      if (dialog) {
        await this.dialogService.show({ ...dialog, withButtons: true });
      }
    }
  }

  private toButton({ type, data }: CmsDialogButton): DialogButton {
    const { text, secondary, url } = data;
    const { isAndroidNative } = this.appMetadataService.metadata;
    switch (type) {
      case 'ToAppStore':
        return {
          text,
          secondary,
          role: 'store',
          // The role is not "cancel", so pressing the button leaves the dialog open. Whatever is
          // not native Android gets the iOS store.
          handler: () =>
            this.openWebPage(
              isAndroidNative ? environment.androidStoreUrl : environment.iosStoreUrl,
            ),
        };
      case 'ToWeb':
        // Without a url the press does nothing.
        return { text, secondary, role: 'web', handler: () => url && this.openWebPage(url) };
      // A button of an unknown type still closes the dialog.
      default:
        return { text, secondary, role: 'cancel' };
    }
  }
}
