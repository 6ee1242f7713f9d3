import { Service } from '@angular/core';
import { Capacitor, type PluginListenerHandle } from '@capacitor/core';
import { LocalNotifications } from '@capacitor/local-notifications';
import { PushNotifications } from '@capacitor/push-notifications';

/** An earlier version of the app on a phone may lack a plug-in. */
const isThere = (plugin: string) =>
  Capacitor.isNativePlatform() && Capacitor.isPluginAvailable(plugin);

/** What a push message carries for the app. */
export type PushMessageData = Record<string, unknown>;

/**
 * The phone's push messages. On iOS the native project hands over the token of the messaging service, as it
 * does on Android by itself. In a browser there are none: the permission is refused.
 */
@Service()
export class PushMessagingService {
  async hasPermission(): Promise<boolean> {
    return (
      isThere('PushNotifications') &&
      (await PushNotifications.checkPermissions()).receive === 'granted'
    );
  }

  /** May ask the customer. Nothing, when the customer left it open. */
  async requestPermission(): Promise<boolean | undefined> {
    if (!isThere('PushNotifications')) {
      return false;
    }
    const { receive } = await PushNotifications.requestPermissions();
    return receive === 'granted' ? true : receive === 'denied' ? false : undefined;
  }

  /** Whether the phone shows notifications of the app's own. */
  async canDisplay(): Promise<boolean> {
    return (
      isThere('LocalNotifications') &&
      (await LocalNotifications.checkPermissions()).display === 'granted'
    );
  }

  /** Empty when the phone has none within so many milliseconds. */
  async getToken(patience: number): Promise<string> {
    const handles: Promise<PluginListenerHandle>[] = [];
    try {
      return await new Promise<string>((resolve, reject) => {
        handles.push(
          PushNotifications.addListener('registration', ({ value }) => resolve(value)),
          PushNotifications.addListener('registrationError', ({ error }) =>
            reject(new Error(error)),
          ),
        );
        PushNotifications.register().catch(reject);
        setTimeout(() => resolve(''), patience);
      });
    } finally {
      handles.forEach((handle) => void handle.then((listener) => listener.remove()));
    }
  }

  /** Calls back with what a tapped message carries. Android shows no message while the app is open: we do. */
  async listen(onTap: (data: PushMessageData | undefined) => void): Promise<void> {
    if (!isThere('PushNotifications') || !isThere('LocalNotifications')) {
      return;
    }
    if (Capacitor.getPlatform() === 'android') {
      await PushNotifications.addListener('pushNotificationReceived', ({ title, body, data }) => {
        const notification = {
          id: 1,
          title: title ?? '',
          body: body ?? '',
          largeBody: body,
          extra: { data },
        };
        void LocalNotifications.schedule({ notifications: [notification] });
      });
    }
    await PushNotifications.addListener('pushNotificationActionPerformed', ({ notification }) =>
      onTap(notification.data as PushMessageData | undefined),
    );
    await LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) =>
      onTap((notification.extra as { data?: PushMessageData } | undefined)?.data),
    );
  }
}
