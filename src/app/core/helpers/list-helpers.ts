/** Compares records by the place of their field's value in the list; values it lacks come first. */
export function sortByOrder<T, K extends keyof T>(
  order: readonly T[K][],
  field: K,
): (a: T, b: T) => number {
  const places = new Map(order.map((value, place) => [value, place]));
  const place = (record: T) => places.get(record[field]) ?? -1;
  return (a, b) => place(a) - place(b);
}

/** The largest weight first. */
export function sortObjectsByWeight<T extends { weight: number }>(list: readonly T[]): T[] {
  return list.toSorted((a, b) => b.weight - a.weight);
}

/** The records whose text holds what is looked for; none while nothing is. */
export function findByText<T>(
  list: readonly T[],
  query: string,
  text: (record: T) => string | undefined,
): T[] {
  const wanted = query.trim().toLowerCase();
  return wanted ? list.filter((record) => text(record)?.toLowerCase().includes(wanted)) : [];
}

export function arraysEqual(a: readonly unknown[], b: readonly unknown[]): boolean {
  return a.length === b.length && a.every((element, place) => element === b[place]);
}

/** A copy that shares nothing but functions with the original, which may refer to itself. */
export function deepClone<T>(value: T, copies = new Map<unknown, unknown>()): T {
  if (typeof value !== 'object' || value === null) {
    return value;
  }
  if (copies.has(value)) {
    return copies.get(value) as T;
  }
  const copy = emptyLike(value);
  copies.set(value, copy);
  if (value instanceof Map) {
    value.forEach((entry, key) => copy.set(deepClone(key, copies), deepClone(entry, copies)));
  } else if (value instanceof Set) {
    value.forEach((entry) => copy.add(deepClone(entry, copies)));
  }
  for (const key of Reflect.ownKeys(value)) {
    copy[key] = deepClone(value[key as keyof T], copies);
  }
  return copy;
}

function emptyLike(value: object) {
  if (value instanceof Date) {
    return new Date(value);
  }
  if (Array.isArray(value) || value instanceof Map || value instanceof Set) {
    return new (value.constructor as new () => object)();
  }
  return Object.create(Object.getPrototypeOf(value));
}
