import { inject, Service } from '@angular/core';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { ExternalLink } from '../../core/content/external-link';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { DialogService } from '../../core/overlays/dialog.service';
import { ModalService } from '../../core/overlays/modal.service';
import { OPEN_WEB_PAGE } from '../../core/overlays/open-web-page';
import {
  CompatibilityBlockLevel,
  compatibilityOf,
  SignOnType,
  SupportedSystems,
} from './compatibility';

/** Tells whether this phone can still run the app, and warns the customer in time. */
@Service()
export class ForceUpgradeService {
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly dialogService = inject(DialogService);
  private readonly modalService = inject(ModalService);
  private readonly openWebPage = inject(OPEN_WEB_PAGE);

  /** As the last check found it. */
  isCompatibleDevice = true;
  /** Days until this phone is left out, as the last check found it; none when it is not. */
  countdown?: number;

  checkCompatibilities(signOnType: SignOnType): CompatibilityBlockLevel {
    const systems = this.featureFlagService.getFeatureFlagJsonValue<SupportedSystems | null>(
      'supportedDevicesAndFirmware',
      null,
    );
    const { metadata } = this.appMetadataService;
    const result = compatibilityOf(metadata, systems?.[signOnType]?.[metadata.platform]);
    this.isCompatibleDevice = result.isCompatibleDevice;
    this.countdown = result.countdown;
    return result.level;
  }

  /** For a phone that the app no longer supports. Customers can still bank in a browser. */
  async showHardBlockDialog(isLogIn: boolean): Promise<void> {
    const onlineBanking = {
      text: 'Login via online banking',
      role: 'online-banking',
      handler: () => this.openWebPage(ExternalLink.onlineBanking),
    };
    await this.dialogService.show(
      {
        type: 'error',
        title: this.isCompatibleDevice ? 'Update your phone' : 'Your phone is too old',
        message: this.isCompatibleDevice
          ? "To keep your money safe, the Moravel app needs a newer version of your phone's system. Update it in your phone's settings, then try again."
          : "To keep your money safe, the Moravel app needs a system that this phone can't run.",
        withButtons: true,
        buttonsStacked: true,
        buttons: [
          ...(isLogIn ? [onlineBanking] : []),
          { text: 'OK', role: 'cancel', secondary: isLogIn },
        ],
      },
      {},
      { backdropDismiss: false },
    );
  }

  /** Warns a customer whose phone will be left out within two months: a sheet, later also a full page. */
  async showSoftBlockModal(level: CompatibilityBlockLevel): Promise<void> {
    if (level !== CompatibilityBlockLevel.HALFWAY && level !== CompatibilityBlockLevel.NEAREND) {
      return;
    }
    const { isAndroidNative } = this.appMetadataService.metadata;
    const isSheet =
      level === CompatibilityBlockLevel.HALFWAY || isAndroidNative || this.isCompatibleDevice;
    const widgets = await import('./modal-about-this-upgrade.components');
    const modalComponent = isAndroidNative
      ? widgets.ModalAboutThisUpgradeAndroidComponent
      : this.isCompatibleDevice
        ? widgets.ModalAboutThisUpgradeIosComponent
        : widgets.ModalAboutThisUpgradeIosDeviceComponent;
    await this.modalService.show({
      modalComponent,
      data: { signOnType: SignOnType.LOGIN },
      options: isSheet
        ? { breakpoints: [0, 1], initialBreakpoint: 1, cssClass: 'zt-action-sheet-v2-modal' }
        : {},
    });
  }
}
