export {
  ModalAboutThisUpgradeAndroidComponent,
  ModalAboutThisUpgradeIosComponent,
  ModalAboutThisUpgradeIosDeviceComponent,
} from './modal-about-this-upgrade.components';
