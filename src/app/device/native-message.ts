type Execute = (
  onSuccess: (reply: unknown) => void,
  onFailure: (reason: unknown) => void,
  service: string,
  action: string,
  args: unknown[],
) => void;

/**
 * Asks a native service that takes messages instead of being a plugin of its own. Some messages are
 * never answered: their promise stays open.
 */
export function sendNativeMessage<Reply>(
  service: string,
  action: string,
  args: unknown[] = [],
): Promise<Reply> {
  const { cordova } = window as { cordova?: { exec: Execute } };
  return new Promise((resolve, reject) => {
    if (!cordova) {
      throw new Error(`This device has no ${service}.`);
    }
    cordova.exec((reply) => resolve(reply as Reply), reject, service, action, args);
  });
}
