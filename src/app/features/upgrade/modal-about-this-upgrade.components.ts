/*
 * Provides three modals that tell a customer their phone will soon be left out: an iPhone that can
 * be updated, an iPhone that can't, and an Android phone. Each one supplies fixed wording to the
 * same inner component and differs in heading, reason and steps. The sign-on type given as input
 * changes only the end of the reason. ForceUpgradeService imports them on demand and picks one by
 * platform and device.
 */
import { Component, computed, input } from '@angular/core';
import { AboutUpgradeComponent } from './about-upgrade.component';
import { SignOnType } from './compatibility';

const purpose = (signOnType: SignOnType) =>
  signOnType === SignOnType.ONBOARDING ? 'join Moravel' : 'keep using the Moravel app';

/**
 * The system version is written into the text, so it has to be kept in step with the minimum that
 * the compatibility check is given.
 */
@Component({
  selector: 'mb-modal-about-this-upgrade-ios',
  imports: [AboutUpgradeComponent],
  template: `
    <mb-about-upgrade
      heading="Update your iPhone"
      reason="You'll soon need iOS 16 or higher to {{ purpose() }}. It keeps your money safer."
      [steps]="['Open Settings', 'Tap General, then Software Update', 'Tap Update Now']"
    />
  `,
})
export class ModalAboutThisUpgradeIosComponent {
  static readonly modalName = 'ModalAboutThisUpgradeIosComponent';

  readonly signOnType = input<SignOnType>(SignOnType.LOGIN);
  /**
   * Inside the arrow function the bare name refers to the function at the top of the module, not
   * to this field, which needs "this".
   */
  protected readonly purpose = computed(() => purpose(this.signOnType()));
}

/**
 * Passes no steps, because no update helps this phone; the reason names other ways to bank
 * instead.
 */
@Component({
  selector: 'mb-modal-about-this-upgrade-ios-device',
  imports: [AboutUpgradeComponent],
  template: `
    <mb-about-upgrade
      heading="Upgrade your iPhone"
      reason="You'll soon need iOS 16 or higher to {{
        purpose()
      }}, and this iPhone can't run it. You can use another phone, or online banking in a browser."
    />
  `,
})
export class ModalAboutThisUpgradeIosDeviceComponent {
  static readonly modalName = 'ModalAboutThisUpgradeIosDeviceComponent';

  readonly signOnType = input<SignOnType>(SignOnType.LOGIN);
  protected readonly purpose = computed(() => purpose(this.signOnType()));
}

@Component({
  selector: 'mb-modal-about-this-upgrade-android',
  imports: [AboutUpgradeComponent],
  template: `
    <mb-about-upgrade
      heading="Update your phone"
      reason="You'll soon need Android 9 or higher to {{ purpose() }}. It keeps your money safer."
      [steps]="[
        'Open Settings',
        'Tap System, then System update',
        'Follow the steps on the screen',
      ]"
    />
  `,
})
export class ModalAboutThisUpgradeAndroidComponent {
  static readonly modalName = 'ModalAboutThisUpgradeAndroidComponent';

  readonly signOnType = input<SignOnType>(SignOnType.LOGIN);
  protected readonly purpose = computed(() => purpose(this.signOnType()));
}
