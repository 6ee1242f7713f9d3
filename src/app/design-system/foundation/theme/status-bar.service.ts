import { inject, Service } from '@angular/core';
import { Capacitor, SystemBars, SystemBarsStyle, SystemBarType } from '@capacitor/core';
import { filter } from 'rxjs';
import { Theme } from '../../../core/model/widgets';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AppThemeService } from './app-theme.service';

/** Modals with a dark head. */
const darkModals: string[] = [
  PageKey.ActionSheetManageContactPage,
  PageKey.PaymentSelectorPage,
  PageKey.AccountSelectorPage,
];

/**
 * Keeps the signs of the phone's status bar legible on what lies beneath them. Pages reach under the bar
 * by themselves, and learn its height from `--ion-safe-area-top`.
 */
@Service()
export class StatusBarService {
  private readonly appThemeService = inject(AppThemeService);
  private readonly modalService = inject(ModalService);
  private readonly routingService = inject(RoutingService);

  private colour: Theme | undefined;
  private colourBeforeModal: Theme | undefined;

  /** Follows the theme, the pages and the modals from now on. */
  initSubscribers(): void {
    if (!Capacitor.isNativePlatform()) {
      return;
    }
    this.appThemeService.currentTheme$.subscribe(
      (theme) => void this.setStatusBarColor(theme === Theme.dark ? Theme.light : Theme.dark),
    );
    this.routingService
      .routeChanged()
      .pipe(filter(({ url }) => url === PageKey.NavigationRootPage))
      .subscribe(() => void this.setStatusBarColor(Theme.dark));
    this.modalService.modalDisplayed$
      .pipe(filter((name) => name !== PageKey.ActionSheetPage))
      .subscribe((name) => this.followModal(name));
  }

  /** The colour of the signs; on the dark theme they are always light. */
  async setStatusBarColor(wanted: Theme): Promise<void> {
    const dark = this.appThemeService.currentTheme$.value === Theme.dark;
    const colour = dark ? Theme.light : wanted;
    if (colour !== this.colour && Capacitor.isNativePlatform()) {
      this.colour = colour;
      // The platform names the ground, not the signs.
      const style = colour === Theme.light ? SystemBarsStyle.Dark : SystemBarsStyle.Light;
      await SystemBars.setStyle({ style, bar: SystemBarType.StatusBar });
    }
  }

  currentColor(): Theme | undefined {
    return this.colour;
  }

  private followModal(name: string): void {
    if (name) {
      this.colourBeforeModal = this.colour;
      void this.setStatusBarColor(darkModals.includes(name) ? Theme.light : Theme.dark);
    } else if (this.colourBeforeModal) {
      void this.setStatusBarColor(this.colourBeforeModal);
      this.colourBeforeModal = undefined;
    }
  }
}
