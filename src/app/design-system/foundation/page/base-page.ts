import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';

/** For pages that do something each time they are shown and left, not once for their life. */
export abstract class BasePage implements ViewWillEnter, ViewWillLeave {
  abstract ionViewWillEnterChild(): void;
  abstract ionViewWillLeaveChild(): void;

  ionViewWillEnter(): void {
    this.ionViewWillEnterChild();
  }

  ionViewWillLeave(): void {
    this.ionViewWillLeaveChild();
  }
}
