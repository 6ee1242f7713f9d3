import { DOCUMENT, inject, Service } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { HideOptions, ShowOptions, SplashScreen } from '@capacitor/splash-screen';

/** The picture that the phone shows until the app has drawn something. */
@Service()
export class SplashScreenService {
  private readonly document = inject(DOCUMENT);

  isInstalled(): boolean {
    return Capacitor.isNativePlatform() && Capacitor.isPluginAvailable('SplashScreen');
  }

  async show(options?: ShowOptions): Promise<void> {
    if (this.isInstalled()) {
      await SplashScreen.show(options);
    }
  }

  async hide(options?: HideOptions): Promise<void> {
    if (this.isInstalled()) {
      await SplashScreen.hide(options);
    }
  }

  /** For styles: unlike `100vh` this height does not change while the keyboard is open. */
  setWindowHeight(): void {
    const { innerHeight } = this.document.defaultView!;
    this.document.documentElement.style.setProperty('--window-height', `${innerHeight}px`);
  }
}
