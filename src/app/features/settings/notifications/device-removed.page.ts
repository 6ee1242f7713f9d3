/*
 * Tells the customer that a passkey or device has been removed, and offers a call to the team, a
 * list of what remains, or the way home. Which of the kinds it speaks of comes from the state of
 * the navigation that opened it; that one choice sets the title, the text of the link and the
 * pages the link leads to.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { deviceKinds, type ReviewableType } from '../../../data/login-devices/device-kinds';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import { LottieAnimationFile } from '../../../design-system/foundation/assets/lottie-animation-file';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { CallUsButtonComponent } from '../help/call-us-button.component';

/** A message spoke of a new passkey or device which no longer logs in. */
@Component({
  selector: 'page-device-removed',
  imports: [
    ActionPageComponent,
    AnimationComponent,
    ButtonComponent,
    CallUsButtonComponent,
    LinkComponent,
  ],
  template: `
    <zt-action-page
      zt-automation-id="mb-device-removed-page"
      hideBackButton
      showCancelButton
      contentVerticallyCentered
      [actionText]="null"
      (cancelEvent)="openHome()"
    >
      <zt-animation startOn="didEnter" [autoplay]="false" [file]="tick" />
      <h1 zt-automation-id="title">The {{ kind.name }} has been removed</h1>
      <p>
        If you believe this was somebody else call our team urgently so we can help keep your
        accounts safe.
      </p>
      <zt-link zt-automation-id="devices-link" (linkClick)="viewDevices()">
        View all {{ kind.plural }}
      </zt-link>
      <zt-call-us-button zt-post-action marginBottom />
      <zt-button
        zt-post-action
        isSecondary
        zt-automation-id="acknowledge-button"
        (buttonClick)="openHome()"
      >
        OK, done
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    zt-animation {
      display: block;
      width: 86px;
      height: 86px;
      margin: 0 auto var(--zt-space-6);
    }

    h1,
    p,
    zt-link {
      display: block;
      text-align: center;
    }

    p,
    zt-link {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class DeviceRemovedPage {
  /**
   * Must stay above kind, whose initializer uses it; fields are set in the order they are written.
   */
  private readonly routingService = inject(RoutingService);

  protected readonly tick = LottieAnimationFile.Tick;
  /**
   * Read once, while the page is being created, and kept from then on. Without a deviceType in the
   * state it falls back to 'DEVICE', so the page still has its words when opened without one. The
   * type argument isn't checked at run time: whoever navigates here must pass a key of
   * deviceKinds, or the template finds no name to show.
   */
  protected readonly kind =
    deviceKinds[
      this.routingService.getCurrentNavigationStateValue<ReviewableType>('deviceType', 'DEVICE')
    ];

  protected viewDevices(): void {
    // Sets a whole stack and not just one page, so the list has its parent pages beneath it
    // although the customer came from a message and not through the settings.
    void this.routingService.setNavigationStackAndNavigate(this.kind.managementStack);
  }

  /**
   * Serves both the cancel button and "OK, done". Home becomes the root, so going back doesn't
   * return to this message.
   */
  protected openHome(): void {
    void this.routingService.navigateForward(PageKey.NavigationRootPage, { routeAsRoot: true });
  }
}
