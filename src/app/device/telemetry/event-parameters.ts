export type EventParameters = Record<string, string | number | boolean>;

/** The first part of an attributed event's name, by outside service. */
export const TrackingProvider = { Appsflyer: 'af', FirebaseAnalytics: 'gf' } as const;

/** Both services expect these fields; an event may bring its own. */
const defaultMoney = { currency: 'AUD', revenue: '0' };

const camelCase = /^[a-z][a-z0-9]*([A-Z][a-z0-9]+)*$/;
const wordStart = /(?<=[a-z])(?=[A-Z])|(?<=\D)(?=\d)|(?<=\d)(?=\D)/g;

/** "contentId" goes out as "content_id". */
export function collectorParameters(parameters: EventParameters): EventParameters {
  return rename({ ...defaultMoney, ...parameters }, toSnakeCase);
}

/** "contentId" goes out as "af_content_id". */
export function attributionParameters(parameters: EventParameters): EventParameters {
  return rename({ ...defaultMoney, ...parameters }, (key) =>
    toSnakeCase(`${TrackingProvider.Appsflyer}${key[0].toUpperCase()}${key.slice(1)}`),
  );
}

function rename(parameters: EventParameters, newName: (key: string) => string): EventParameters {
  return Object.fromEntries(
    Object.entries(parameters)
      .filter(([key]) => key)
      .map(([key, value]) => [newName(key), value]),
  );
}

/** Keys that are not in camel case stay. */
function toSnakeCase(key: string): string {
  return camelCase.test(key) ? key.replace(wordStart, '_').toLowerCase() : key;
}
