type Json = Record<string, unknown>;

/**
 * A new document with the changes in it. Objects merge key by key; a list, text, number or null takes the
 * place of what was there.
 */
export function mergeJsonDeep<T extends object>(current: T, changes: object): T {
  const merged: Json = { ...(current as Json) };
  for (const [key, value] of Object.entries(changes)) {
    const before = merged[key];
    merged[key] = isObject(value) ? mergeJsonDeep(isObject(before) ? before : {}, value) : value;
  }
  return merged as T;
}

function isObject(value: unknown): value is Json {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
