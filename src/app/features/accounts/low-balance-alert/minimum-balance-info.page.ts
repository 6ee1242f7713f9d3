/*
 * Introduces the low balance alert on a static screen and offers two ways out. The main action
 * goes on to the page where the amount is set, while the cancel button and the "No, go back"
 * button share one handler that returns to the previous page. Nothing is loaded or saved here, so
 * leaving has no effect beyond the navigation.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** What a low-balance alert is good for. */
@Component({
  selector: 'page-minimum-balance-info',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ButtonComponent, ImgComponent],
  template: `
    <zt-action-page
      hideBackButton
      showCancelButton
      contentVerticallyCentered
      actionText="Set up alert"
      (action)="setUp()"
      (cancelEvent)="goBack()"
    >
      <div class="content">
        <h1>Set a low balance alert</h1>
        <p>It's quick and easy</p>
        <zt-img [image]="image" />
        <p>
          Let us know how low you want to go and just like a car's empty fuel light, we'll send an
          alert when it's time to top up.
        </p>
      </div>
      <zt-button zt-post-action isSecondary (buttonClick)="goBack()">No, go back</zt-button>
    </zt-action-page>
  `,
  styles: `
    .content {
      display: grid;
      gap: var(--zt-space-4);
      justify-items: center;
      text-align: center;
    }

    h1,
    p {
      margin: 0;
    }
  `,
})
export class MinimumBalanceInfoPage {
  private readonly routingService = inject(RoutingService);

  protected readonly image = AssetImage.minimumBalance;

  protected setUp(): void {
    // The navigation state marks a new alert: isEditAlert is false and the amount is null, so no
    // earlier amount is handed over. The void drops the returned promise, so nothing here waits
    // for the navigation or handles its result.
    void this.routingService.navigateForward(PageKey.AccountMinimumBalanceSetAmountPage, {
      routeOptions: { state: { isEditAlert: false, minimumBalanceAmount: null } },
    });
  }

  protected goBack(): void {
    void this.routingService.navigateBackward();
  }
}
