/*
 * Works out light or dark from a preference, writes it to the root element and publishes it in
 * `currentTheme$`. `initialize` applies the default, then follows the saved preference and the
 * device's own setting. These all end in `setTheme`, which does nothing while the resulting theme
 * stays the same.
 */
import { DOCUMENT, inject, Service } from '@angular/core';
import { BehaviorSubject, distinctUntilChanged, filter, firstValueFrom, Observable } from 'rxjs';
import { Theme, ThemePreference } from '../../../core/model/widgets';

interface ThemeSources {
  /** Holds while the customer has saved no preference. */
  defaultThemePreference: ThemePreference;
  savedThemePreference$: Observable<ThemePreference | null | undefined>;
}

/** While the customer has chosen nothing. */
export const getDefaultThemePreference = (deviceHasDarkMode: boolean): ThemePreference =>
  deviceHasDarkMode ? ThemePreference.system : ThemePreference.light;

/** Applies the customer's appearance preference to the document, and follows the device where they ask for it. */
@Service()
export class AppThemeService {
  private readonly document = inject(DOCUMENT);

  /**
   * Starts at light without touching the document, so `setTheme` writes no attribute until the
   * theme first differs from light.
   */
  readonly currentTheme$ = new BehaviorSubject<Theme>(Theme.light);
  readonly darkModeMedia = '(prefers-color-scheme: dark)';

  private sources: ThemeSources | null = null;

  /** Called once at start-up; later calls change nothing. */
  initialize(sources: ThemeSources): void {
    // Nothing here unsubscribes, so a second run would double the subscription and the listener.
    if (this.sources) {
      return;
    }
    this.sources = sources;
    // Comes before the subscription, so that a saved preference overrides the default and not the
    // reverse.
    this.setTheme(sources.defaultThemePreference);
    // A preference that becomes empty is dropped by the filter: the theme on screen stays, and the
    // default is not applied again.
    sources.savedThemePreference$
      .pipe(
        distinctUntilChanged(),
        filter((preference) => !!preference),
      )
      .subscribe((preference) => this.setTheme(preference));
    this.darkMode()?.addEventListener('change', () => void this.triggerSystemThemeUpdate());
  }

  setTheme(preference: ThemePreference): void {
    const theme = this.computeTheme(preference);
    if (theme !== this.currentTheme$.value) {
      // The attribute is written first, because subscribers of `currentTheme$` run at once and may
      // rely on the new styles.
      this.applyTheme(theme);
      this.currentTheme$.next(theme);
    }
  }

  computeTheme(preference: ThemePreference | null | undefined): Theme {
    // `system` is dark only while the media query matches. Where there is no `matchMedia` it gives
    // light, as does an empty preference.
    const dark =
      preference === ThemePreference.dark ||
      (preference === ThemePreference.system && !!this.darkMode()?.matches);
    return dark ? Theme.dark : Theme.light;
  }

  applyTheme(theme: Theme): void {
    this.document.documentElement.setAttribute('app-theme', theme);
  }

  /** The device changed between light and dark. */
  async triggerSystemThemeUpdate(): Promise<void> {
    if (!this.sources) {
      return;
    }
    const { savedThemePreference$, defaultThemePreference } = this.sources;
    // Waits for a value if the source has none ready; a source that completes without one counts
    // as no saved preference.
    const saved = await firstValueFrom(savedThemePreference$, { defaultValue: null });
    if ((saved || defaultThemePreference) === ThemePreference.system) {
      this.setTheme(ThemePreference.system);
    }
  }

  private darkMode(): MediaQueryList | undefined {
    return this.document.defaultView?.matchMedia?.(this.darkModeMedia);
  }
}
