import { registerPlugin, WebPlugin } from '@capacitor/core';

/** What the app asks of the chat service's SDK, which shows its messenger over the app. */
export interface IntercomPlugin {
  logout(): Promise<void>;
  /** Proves who registers next. */
  setUserHash(options: { hmac: string }): Promise<void>;
  registerIdentifiedUser(options: { userId: string }): Promise<void>;
  updateUser(options: { customAttributes: Record<string, string>; name?: string }): Promise<void>;
  displayInAppMessages(): Promise<void>;
  hideInAppMessages(): Promise<void>;
  displayMessenger(): Promise<void>;
  hideMessenger(): Promise<void>;
  displayMessageComposer(options: { message: string }): Promise<void>;
  logEvent(options: { name: string; data: object }): Promise<void>;
  getUnreadConversationCount(): Promise<{ unreadMessages?: number } | undefined>;
}

class IntercomWeb extends WebPlugin implements IntercomPlugin {
  private readonly refuse = async (): Promise<never> => {
    throw this.unimplemented('Browsers have no chat.');
  };

  logout = this.refuse;
  setUserHash = this.refuse;
  registerIdentifiedUser = this.refuse;
  updateUser = this.refuse;
  displayInAppMessages = this.refuse;
  hideInAppMessages = this.refuse;
  displayMessenger = this.refuse;
  hideMessenger = this.refuse;
  displayMessageComposer = this.refuse;
  logEvent = this.refuse;
  getUnreadConversationCount = this.refuse;
}

export const Intercom = registerPlugin<IntercomPlugin>('Intercom', {
  web: () => new IntercomWeb(),
});
