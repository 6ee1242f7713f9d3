/*
 * Shows the switch button and the notification badge in their states. The first switch is the only
 * one with a handler; the others keep fixed inputs. One badge follows a counter raised by the
 * link, the other has a fixed label.
 */
import { Component, signal } from '@angular/core';
import { NotificationBadgeComponent } from '../../design-system/display/notification-badge/notification-badge.component';
import { SwitchButtonComponent } from '../../design-system/display/switch-button/switch-button.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';

@Component({
  selector: 'story-switch-button',
  imports: [ButtonComponent, NotificationBadgeComponent, SwitchButtonComponent],
  template: `
    <section>
      <zt-switch-button
        label="Lock card"
        [checked]="checked()"
        (toggledSwitch)="checked.set($event)"
      />
      <zt-switch-button label="Travel notices" [checked]="true" />
      <zt-switch-button label="Not available" [disabled]="true" />
      <zt-switch-button label="Being saved" [loading]="true" />
    </section>
    <section>
      <zt-button isLink isSmall [isBlock]="false" (buttonClick)="count.set(count() + 1)">
        More
      </zt-button>
      <zt-notification-badge [label]="count()" />
      <zt-notification-badge label="128" />
    </section>
  `,
  styles: `
    section {
      display: flex;
      gap: var(--zt-space-4);
      align-items: center;
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class SwitchButtonStory {
  /**
   * The handler stores the emitted boolean as it comes and does not flip it itself.
   */
  protected readonly checked = signal(false);
  /**
   * Goes up by one with each click and has no upper limit, so the first click turns 3 into 4.
   */
  protected readonly count = signal(3);
}
