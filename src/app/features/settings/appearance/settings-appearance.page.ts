/*
 * Lets the customer pick a theme and keeps the pick under the `currentTheme` key of client
 * storage. The stored value is read once, when the page is created, and serves as the default of
 * the tiles. From then on the page follows its form: the radio group works on it, `chosen` reads
 * it, and each `change` event runs `save()`, which tracks the choice and dispatches it to the
 * store.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { ThemePreference } from '../../../core/model/widgets';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import {
  RadioTileGroupComponent,
  RadioTileOption,
} from '../../../design-system/display/radio-tile-group/radio-tile-group.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { getDefaultThemePreference } from '../../../design-system/foundation/theme/app-theme.service';

/** Light, dark, or as the phone has it. The choice applies at once and stays on this device. */
@Component({
  selector: 'page-settings-appearance',
  hostDirectives: [HideTabBarDirective],
  imports: [IconComponent, PageComponent, RadioTileGroupComponent],
  template: `
    <zt-page bigHeading heading="Appearance">
      <zt-radio-tile-group
        id="theme"
        label="Select a theme"
        direction="horizontal"
        zt-automation-id="page-settings-appearance-theme-radio"
        [options]="options"
        [required]="false"
        [defaultValue]="preference"
        [controlGroup]="form"
        (change)="save()"
      />
      @if (chosen() === 'system') {
        <p class="font-secondary" zt-automation-id="page-settings-appearance-system-message">
          <zt-icon iconName="info" isFilled />
          System automatically uses your phone's display settings
        </p>
      }
    </zt-page>
  `,
  styles: `
    p {
      display: flex;
      gap: var(--zt-space-2);
      align-items: center;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class SettingsAppearancePage {
  private readonly store = inject(Store);
  private readonly trackingService = inject(TrackingService);
  private readonly hasDarkMode = inject(AppMetadataService).hasDarkMode();

  /**
   * The signal is called at once, so this is a snapshot: it does not move when `save()` writes the
   * same key. With nothing stored, `??` falls back to a default that depends on `hasDarkMode`,
   * which is why that field has to be set first.
   */
  protected readonly preference =
    this.store.selectSignal(
      clientStorageSelectors.selectGetUnsecureClientStorageByKey('currentTheme'),
    )() ?? getDefaultThemePreference(this.hasDarkMode);
  /**
   * When `hasDarkMode` is false the spread adds nothing, and the customer sees two tiles instead
   * of three.
   */
  protected readonly options: RadioTileOption[] = [
    { label: 'Light', value: ThemePreference.light, image: 'settingsAppearanceLight' },
    { label: 'Dark', value: ThemePreference.dark, image: 'settingsAppearanceDark' },
    ...(this.hasDarkMode
      ? [
          {
            label: 'System',
            value: ThemePreference.system,
            image: 'settingsAppearanceSystem' as const,
          },
        ]
      : []),
  ];

  /**
   * Starts without controls. `chosen` looks for the key `theme`, the same word the template gives
   * the radio group as its `id`.
   */
  protected readonly form = new FormGroup({});
  /**
   * `valueChanges` does not emit on subscription, so this stays undefined until the form first
   * changes.
   */
  private readonly value = toSignal(this.form.valueChanges);
  /**
   * Falls back to `preference` while the form has no `theme`. With dark stored, this is dark from
   * the start, and it becomes light once the form reports light.
   */
  protected readonly chosen = computed(
    () => (this.value() as { theme?: ThemePreference } | undefined)?.theme ?? this.preference,
  );

  protected save(): void {
    const currentTheme = this.chosen();
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.toggle, {
      moravel_name: 'Switch theme',
      moravel_value: currentTheme,
    });
    // The key has to be the one `preference` reads, or the choice would not be found when the page
    // is next opened.
    this.store.dispatch(ClientStorageActions.setClientStorageItems({ payload: { currentTheme } }));
  }
}
