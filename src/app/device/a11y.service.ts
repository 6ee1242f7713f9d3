import { Service } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { ScreenReader } from '@capacitor/screen-reader';
import { TextZoom } from '@capacitor/text-zoom';

/** The phone's accessibility settings. Browsers tell nothing of theirs, and zoom by themselves. */
@Service()
export class A11yService {
  isPluginAvailable(name: string): boolean {
    return Capacitor.isNativePlatform() && Capacitor.isPluginAvailable(name);
  }

  /** Shows texts in the size that the customer has set on the phone. */
  async initialize(): Promise<void> {
    if (this.isPluginAvailable('TextZoom')) {
      await TextZoom.set(await TextZoom.getPreferred());
    }
  }

  /** For a screen that cannot grow with its text; 1 is the normal size. `initialize` takes it back. */
  async setTextZoom(value: number): Promise<void> {
    if (this.isPluginAvailable('TextZoom') && (await TextZoom.getPreferred()).value !== value) {
      await TextZoom.set({ value });
    }
  }

  /** Undefined where nobody can tell. */
  async isScreenReaderRunning(): Promise<boolean | undefined> {
    if (!this.isPluginAvailable('ScreenReader')) {
      return undefined;
    }
    return (await ScreenReader.isEnabled()).value;
  }

  async speak(text: string): Promise<void> {
    if (await this.isScreenReaderRunning()) {
      await ScreenReader.speak({ value: text });
    }
  }
}
