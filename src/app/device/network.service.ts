import { Service, signal } from '@angular/core';

/** Whether the phone has a link to a network. That the bank answers is another matter. */
@Service()
export class NetworkService {
  private readonly state = signal(true);
  readonly online = this.state.asReadonly();

  async watch(): Promise<void> {
    const { Network } = await import('@capacitor/network');
    await Network.addListener('networkStatusChange', ({ connected }) => this.state.set(connected));
    this.state.set((await Network.getStatus()).connected);
  }
}
