/*
 * Keeps one signal in step with the connection, from the native plug-in on a phone and from the
 * window's events in a browser. Until `watch` has taken its first reading, `online` says true.
 */
import { DOCUMENT, inject, Service, signal } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Network } from '@capacitor/network';

/** Whether the phone has a link to a network. That the bank answers is another matter. */
@Service()
export class NetworkService {
  private readonly window = inject(DOCUMENT).defaultView!;
  private readonly state = signal(true);
  readonly online = this.state.asReadonly();

  async watch(): Promise<void> {
    if (Capacitor.isNativePlatform()) {
      // The listener is added before the status is read, so a change in between is not missed.
      await Network.addListener('networkStatusChange', ({ connected }) =>
        this.state.set(connected),
      );
      this.state.set((await Network.getStatus()).connected);
      return;
    }
    const update = () => this.state.set(this.window.navigator.onLine);
    this.window.addEventListener('online', update);
    this.window.addEventListener('offline', update);
    update();
  }
}
