/*
 * Replaces the native side of a Capacitor app with functions that run in the page, and lets tests
 * act as the phone around it. pretendPhone installs a table of native calls and a register of
 * listeners before the app's scripts run; the app's calls go through nativePromise, its listeners
 * through nativeCallback. tapPushMessage and openLink send events to those listeners, so they need
 * a page loaded after pretendPhone. What the phone remembers lies in the browser's storage and
 * outlives a reload.
 */
import type { Page } from 'playwright-core';

/**
 * What pretendPhone adds to the window for the helpers below. Both functions return whether the
 * app listens for the event yet.
 */
interface PhoneWindow {
  tapPushMessage: (data: object) => boolean;
  openLink: (url: string) => boolean;
}

/**
 * Makes the page believe that it runs on a phone, from its next load on: with a keychain, passkeys, face
 * recognition, push messages, and the SDK that pairs the phone with the bank. `refuse` names native calls that
 * then fail.
 */
export async function pretendPhone(page: Page, refuse: string[] = []): Promise<void> {
  // The function is sent to the browser as source text, so it can't use anything from this module;
  // the refused calls therefore travel as an argument. It runs anew at each load.
  await page.addInitScript((refused: string[]) => {
    // Accepts the options as JSON text or as an object and answers with JSON text under the given
    // name. A log-in that lists allowed credentials gets the first id of that list; without a
    // list, as when pairing, the id is passkey-of-this-phone. A list that is present needs at
    // least one entry.
    const sign = (options: unknown, name: string) => {
      const { challenge, allowCredentials } =
        typeof options === 'string' ? JSON.parse(options) : (options as never);
      const clientData = JSON.stringify({ challenge, origin: location.origin });
      const credential = {
        id: allowCredentials?.[0].id ?? 'passkey-of-this-phone',
        response: { clientDataJSON: btoa(clientData) },
      };
      return { [name]: JSON.stringify(credential) };
    };
    type Options = Record<string, string>;
    // Keyed by plugin and event, such as App.appUrlOpen. A reload starts with an empty register,
    // so the app has to listen again.
    const listeners: Record<string, ((event: object) => void)[]> = {};
    /** False where the app does not listen. */
    const emit = (event: string, value: object) => {
      listeners[event]?.forEach((listener) => listener(value));
      return event in listeners;
    };
    let isAskingForFace = false;
    const mayPush = () => ({ receive: localStorage.getItem('mayPush') ?? 'prompt' });
    // The one place where a native call is defined: the plugins and methods announced to Capacitor
    // further down are derived from these keys, so a new entry needs nothing else.
    const calls: Record<string, (options: Options) => unknown> = {
      'App.getInfo': () => ({ id: 'app', version: '9.0.0' }),
      'Device.getInfo': () => ({ name: 'Ruby’s phone', model: 'Phone', osVersion: '18.0' }),
      'TextZoom.getPreferred': () => ({ value: 1 }),
      'TextZoom.set': () => undefined,
      'SecureStorage.internalGetItem': ({ prefixedKey }) => ({
        data: sessionStorage.getItem(prefixedKey),
      }),
      'SecureStorage.internalSetItem': ({ prefixedKey, data }) =>
        sessionStorage.setItem(prefixedKey, data),
      'SecureStorage.internalRemoveItem': ({ prefixedKey }) => {
        sessionStorage.removeItem(prefixedKey);
        return { success: true };
      },
      'Passkeys.passkeyPair': (o) => sign(o['publicKeyCredentialCreationOptions'], 'attestation'),
      'Passkeys.passkeyAuthenticate': (o) =>
        sign(o['publicKeyCredentialRequestOptions'], 'assertion'),
      'PingMFA.configure': () => ({ value: true }),
      'PingMFA.generateMobilePayload': () => ({
        value: `from ${localStorage.getItem('pairingKey')}`,
      }),
      'PingMFA.manualPairing': ({ pairingKey }) => {
        // The key outlives a reload, so later payloads still name the pairing: after pairing with
        // abc the payload is "from abc", before any pairing "from null".
        localStorage.setItem('pairingKey', pairingKey);
        return { value: true };
      },
      'BiometricVault.isBiometricsEnabled': () => ({ value: true }),
      'BiometricVault.showBiometricPrompt': async () => {
        // A second prompt while the first is open fails with code 0, and the first goes on
        // undisturbed.
        if (isAskingForFace) {
          throw Object.assign(new Error('The phone asks already'), { code: 0 });
        }
        isAskingForFace = true;
        // Leaves the prompt open long enough for a second tap to fall into it.
        await new Promise((resolve) => setTimeout(resolve, 200));
        isAskingForFace = false;
      },
      'LocalNotifications.checkPermissions': () => ({ display: 'granted' }),
      'PushNotifications.checkPermissions': mayPush,
      'PushNotifications.requestPermissions': () => {
        // Asking always ends in consent. To start from another answer, a test has to store mayPush
        // beforehand.
        localStorage.setItem('mayPush', 'granted');
        return mayPush();
      },
      'PushNotifications.register': () =>
        emit('PushNotifications.registration', { value: 'push token of this phone' }),
      'Filesystem.stat': ({ path }) => {
        // Compares beginnings, so a folder exists as soon as a file lies in it: after writing
        // docs/a.pdf, both docs and docs/a.pdf are found. A folder that was only made, with
        // nothing written to it, is not.
        if (!Object.keys(sessionStorage).some((name) => name.startsWith(`file ${path}`))) {
          throw new Error('No such file');
        }
      },
      'Filesystem.mkdir': () => undefined,
      'Filesystem.writeFile': ({ path, data }) => {
        sessionStorage.setItem(`file ${path}`, data);
        return { uri: path };
      },
      'Filesystem.rmdir': ({ path }) =>
        Object.keys(sessionStorage)
          .filter((name) => name.startsWith(`file ${path}`))
          .forEach((name) => sessionStorage.removeItem(name)),
      'FileViewer.openDocumentFromLocalPath': () => undefined,
      'PrivacyScreen.enable': () => undefined,
      'PrivacyScreen.disable': () => undefined,
    };
    // App.getInfo yields App; the set keeps a plugin with several calls from being announced more
    // than once.
    const plugins = [...new Set(Object.keys(calls).map((call) => call.split('.')[0]))];
    Object.assign(window, {
      tapPushMessage: (data: object) =>
        emit('PushNotifications.pushNotificationActionPerformed', { notification: { data } }),
      openLink: (url: string) => emit('App.appUrlOpen', { url }),
      CapacitorCustomPlatform: { name: 'ios' },
      Capacitor: {
        PluginHeaders: plugins.map((name) => ({
          name,
          methods: [
            { name: 'addListener', rtype: 'callback' },
            { name: 'removeListener', rtype: 'callback' },
            ...Object.keys(calls)
              .filter((call) => call.startsWith(`${name}.`))
              .map((call) => ({ name: call.split('.')[1], rtype: 'promise' })),
          ],
        })),
        // Listeners are only ever added: a call to removeListener does nothing, and a listener
        // keeps receiving events until the next load.
        nativeCallback: (
          plugin: string,
          method: string,
          { eventName }: Options,
          listener: (event: object) => void,
        ) => {
          if (method === 'addListener') {
            (listeners[`${plugin}.${eventName}`] ??= []).push(listener);
          }
        },
        // Being async, it turns anything thrown into a rejected promise, as an app expects from a
        // native call. The refusal comes before the call itself, so a refused call leaves nothing
        // behind in storage.
        nativePromise: async (plugin: string, method: string, options: Options) => {
          const call = `${plugin}.${method}`;
          if (refused.includes(call)) {
            throw Object.assign(new Error('refused'), { code: 'refused' });
          }
          return calls[call](options);
        },
      },
    });
  }, refuse);
}

/** The documents that the app has stored on the phone. */
export const filesOf = (page: Page) =>
  page.evaluate(() => Object.keys(sessionStorage).filter((name) => name.startsWith('file ')));

/** The customer taps a push message of the bank's, which carries `data`. */
export async function tapPushMessage(page: Page, data: object): Promise<void> {
  // The app listens a moment after its first page is there.
  await page.waitForFunction(
    (carried) => (window as unknown as PhoneWindow).tapPushMessage(carried),
    data,
  );
}

/** The customer taps a link outside the app. */
export async function openLink(page: Page, url: string): Promise<void> {
  // Tries again for as long as the result is false, that is, until the app listens. The first
  // delivery returns true and ends the wait, so the link is opened once.
  await page.waitForFunction(
    (address) => (window as unknown as PhoneWindow).openLink(address),
    url,
  );
}

/**
 * The phone's own button: everybody who wants the press registers, and the highest priority gets it, of equal ones
 * the last.
 */
export const pressBackButton = (page: Page) =>
  page.evaluate(() => {
    const handlers: { priority: number; handler: (next: () => void) => void }[] = [];
    const register = (priority: number, handler: () => void) =>
      handlers.push({ priority, handler });
    // Listeners run before dispatchEvent returns, so the list is complete when it is sorted.
    document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
    // The sort keeps the order of equals: of the priorities 10, 100 and 100, the second 100 ends
    // up last and is called. It gets an empty function to pass the press on with, so no other
    // handler runs. If nobody has registered, nothing happens.
    handlers
      .sort((a, b) => a.priority - b.priority)
      .at(-1)
      ?.handler(() => undefined);
  });
