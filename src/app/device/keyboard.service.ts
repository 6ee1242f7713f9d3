import { Service, signal } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Keyboard, KeyboardResize } from '@capacitor/keyboard';
import { Subject } from 'rxjs';

/** The on-screen keyboard. Browsers don't tell about theirs: there it counts as closed. */
@Service()
export class KeyboardService {
  private readonly open = signal(false);
  private readonly willShow = new Subject<true>();
  private readonly didShow = new Subject<true>();
  private readonly willHide = new Subject<true>();
  private readonly didHide = new Subject<true>();

  readonly isOpen = this.open.asReadonly();
  readonly onKeyboardWillShow$ = this.willShow.asObservable();
  readonly onKeyboardDidShow$ = this.didShow.asObservable();
  readonly onKeyboardWillHide$ = this.willHide.asObservable();
  readonly onKeyboardDidHide$ = this.didHide.asObservable();

  constructor() {
    if (this.isPluginInstalled()) {
      void this.listen();
    }
  }

  isPluginInstalled(): boolean {
    return Capacitor.isPluginAvailable('Keyboard');
  }

  isVisible(): boolean {
    return this.isPluginInstalled() && this.isOpen();
  }

  /** How the page makes room for the keyboard; only iOS can be told. */
  async setResizeMode(mode: KeyboardResize): Promise<void> {
    if (this.isPluginInstalled() && Capacitor.getPlatform() === 'ios') {
      await Keyboard.setResizeMode({ mode });
    }
  }

  async hideKeyboard(): Promise<void> {
    if (this.isVisible()) {
      await Keyboard.hide();
    }
  }

  private async listen(): Promise<void> {
    const tell = (open: boolean, events: Subject<true>) => () => {
      this.open.set(open);
      events.next(true);
    };
    await Keyboard.addListener('keyboardWillShow', tell(true, this.willShow));
    await Keyboard.addListener('keyboardDidShow', tell(true, this.didShow));
    await Keyboard.addListener('keyboardWillHide', tell(false, this.willHide));
    await Keyboard.addListener('keyboardDidHide', tell(false, this.didHide));
  }
}
