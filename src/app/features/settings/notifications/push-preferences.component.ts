/*
 * Shows the email choices and passes each change straight to the preferences store. The store is
 * asked to load when the component is created, and the toggles then follow its signal. The parent
 * decides through an input which ids are left out.
 */
import { Component, computed, inject, input } from '@angular/core';
import {
  NotificationPreferenceId,
  PushPreferencesStore,
} from '../../../data/notifications/push-preferences.store';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { ToggleTileComponent } from '../../../design-system/foundation/toggle-tile/toggle-tile.component';

const marketingEmailOptions = [
  {
    id: NotificationPreferenceId.marketingEmails,
    title: 'Marketing emails',
    subText: 'Stay in the loop via email on product features and special offers.',
  },
];

/** What the bank sends by email. It belongs to the customer, not to the phone. */
@Component({
  selector: 'zt-push-preferences',
  imports: [GroupComponent, ToggleTileComponent],
  template: `
    <zt-group groupHeading="Emails" [stickyHeading]="false">
      @for (option of options(); track option.id) {
        <zt-toggle-tile
          whiteBackground
          alignTop
          [attr.zt-automation-id]="option.id + '-toggle-option'"
          [title]="option.title"
          [subText]="option.subText"
          [checked]="preferences()[option.id]"
          (toggleEvent)="
            pushPreferencesStore.updatePushPreferences({ id: option.id, value: $event })
          "
        />
      }
    </zt-group>
  `,
})
export class PushPreferencesComponent {
  protected readonly pushPreferencesStore = inject(PushPreferencesStore);

  /** Ids that are not shown. */
  readonly toggleExclusionList = input.required<string[]>();

  /**
   * A required input cannot be read before the parent has set it. The computed runs only when the
   * template asks, which is late enough. If the marketing id is in the exclusion list, no toggle
   * is left and the group shows just its heading.
   */
  protected readonly options = computed(() =>
    marketingEmailOptions.filter(({ id }) => !this.toggleExclusionList().includes(id)),
  );
  protected readonly preferences = this.pushPreferencesStore.currentPushPreferences;

  /**
   * Starts the load once for each instance; nothing here waits for it.
   */
  constructor() {
    this.pushPreferencesStore.getPushNotificationPreferences();
  }
}
