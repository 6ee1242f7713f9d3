/*
 * Draws one row of a device list: name, creation time, an optional badge and a remove button. It
 * changes nothing itself; a tap on the button sends the device to the parent, which has to do the
 * removal. The computed values follow the inputs, so the row updates when the parent passes
 * another device or marks it as the current session.
 */
import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import {
  DeviceType,
  isNewlyAdded,
  type LoginDevice,
} from '../../../data/login-devices/login-device';
import { BadgeComponent } from '../../../design-system/foundation/badge/badge.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LastUpdatedPipe } from '../../../design-system/foundation/pipes/last-updated.pipe';

/** A passkey or a device that logs the customer in, in a list of them. */
@Component({
  selector: 'mb-device',
  imports: [BadgeComponent, ButtonComponent, IconComponent, LastUpdatedPipe],
  template: `
    <zt-icon hasRoundedBox [iconName]="deviceIcon()" />
    <div class="texts">
      <div class="name">
        <h3 class="h4" zt-automation-id="device-name-title">{{ device().deviceName }}</h3>
        @if (badge(); as badge) {
          <zt-badge
            fontSize="small"
            [isCapitalized]="false"
            [attr.zt-automation-id]="badge.id"
            [label]="badge.label"
            [theme]="badge.theme"
          />
        }
      </div>
      <p class="font-secondary" zt-automation-id="device-created-date">
        {{ device().dateCreatedTimestamp | lastUpdated: 'Created ' : true : true }}
      </p>
      @if (isPasskey() && device().deviceCreatedOn) {
        <p class="font-secondary" zt-automation-id="device-created-on">
          Created on {{ device().deviceCreatedOn }}
        </p>
      }
      @if (!thisSession()) {
        <zt-button
          isTertiary
          isTransparent
          noPadding
          zt-automation-id="device-remove-button"
          [isBlock]="false"
          (buttonClick)="removeClick.emit(device())"
        >
          {{ removeText() }}
          <span class="sr-only">Remove access for {{ device().deviceName }}</span>
        </zt-button>
      }
    </div>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--zt-space-3);
      padding-inline-start: var(--zt-space-4);
    }

    zt-icon {
      margin-top: var(--zt-space-3);
    }

    // The line between two rows starts where their text starts.
    .texts {
      flex: 1;
      min-width: 0;
      padding: var(--zt-space-3) var(--zt-space-4) var(--zt-space-3) 0;
      overflow-wrap: anywhere;
    }

    :host-context(li + li) .texts {
      border-top: 1px solid var(--zt-line);
    }

    .name {
      display: flex;
      flex-wrap: wrap;
      gap: 2px var(--zt-space-2);
      align-items: center;
    }

    p {
      margin-top: 2px;
    }

    zt-button {
      margin-top: var(--zt-space-1);
    }
  `,
})
export class DeviceComponent {
  /**
   * Required, so a template that leaves it out does not compile and the computed values below need
   * no check for a missing device.
   */
  readonly device = input.required<LoginDevice>();
  readonly deviceIcon = input('device-mobile');
  /**
   * Just the visible text. Screen readers also hear the device's name from the hidden span, which
   * tells the buttons of several rows apart.
   */
  readonly removeText = input('Remove device');
  /** The app runs on it: it cannot be removed from here. */
  readonly thisSession = input(false, { transform: booleanAttribute });

  /**
   * Carries the whole device, so one handler in the parent can serve all rows. It cannot fire for
   * the current session, whose row has no button.
   */
  readonly removeClick = output<LoginDevice>();

  /**
   * Chooses the wording of the badge, and lets the "Created on" line appear for passkeys that have
   * that value.
   */
  protected readonly isPasskey = computed(() => this.device().type === DeviceType.FIDO2);
  protected readonly badge = computed(() => {
    // The current session wins over newness: a passkey added a moment ago and in use now gets the
    // grey "This session", not the orange "Newly added".
    if (this.thisSession()) {
      const label = this.isPasskey() ? 'This session' : 'This device';
      return { id: 'device-session-badge', label, theme: 'grey' as const };
    }
    // Null makes the template leave the badge out. The const assertion keeps the theme a literal
    // type instead of widening it to string.
    return isNewlyAdded(this.device().dateCreatedTimestamp)
      ? {
          id: 'device-custom-badge',
          label: this.isPasskey() ? 'Newly added' : 'Newly registered',
          theme: 'orange' as const,
        }
      : null;
  });
}
