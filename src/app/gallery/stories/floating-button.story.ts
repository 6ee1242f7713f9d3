/*
 * Shows two floating buttons, one that is told whether the tab bar is hidden and one with its own
 * icon, label and centred position.
 */
import { Component, signal } from '@angular/core';
import { FloatingActionButtonComponent } from '../../design-system/display/floating-button/floating-action-button.component';
import { SwitchButtonComponent } from '../../design-system/display/switch-button/switch-button.component';

@Component({
  selector: 'story-floating-button',
  imports: [FloatingActionButtonComponent, SwitchButtonComponent],
  template: `
    <zt-switch-button label="Tab bar is hidden" (toggledSwitch)="hidden.set($event)" />
    <zt-floating-action-button
      [isNavbarHidden]="hidden()"
      [additionalCssClasses]="['zt-floating-chat-button__dot']"
    />
    <zt-floating-action-button
      [config]="{ ariaLabel: 'Add a payee', icon: 'plus' }"
      [position]="{ horizontal: 'center', vertical: 'center' }"
    />
  `,
})
export class FloatingButtonStory {
  /**
   * The switch writes this signal and the first button reads it. The second button is not bound to
   * it, so the switch passes it nothing.
   */
  protected readonly hidden = signal(false);
}
