type Json = Record<string, unknown>;

/**
 * What was changed on a copy, from `before` to `after`, on top of what the bank `held` when it was last asked. So two
 * phones that change different parts of a record don't undo each other; of the same part the later change counts.
 * The fields of `oneChoice` mean something only together, wherever they stand: a mixture of two is nobody's.
 */
export function withChanges<T>(held: T, before: T, after: T, oneChoice?: readonly string[]): T;
export function withChanges(
  held: unknown,
  before: unknown,
  after: unknown,
  oneChoice: readonly string[] = [],
): unknown {
  if (isSameJson(held, before)) {
    return after;
  }
  if (isSameJson(before, after)) {
    return held;
  }
  if (isObject(held) && isObject(before) && isObject(after)) {
    const isChosen = oneChoice.some((key) => !isSameJson(before[key], after[key]));
    return Object.fromEntries(
      Object.keys({ ...held, ...after }).map((key) => [
        key,
        isChosen && oneChoice.includes(key)
          ? after[key]
          : withChanges(held[key], before[key], after[key], oneChoice),
      ]),
    );
  }
  // A list of plain values, such as chosen accounts, is one choice: a mixture of two is nobody's.
  const old = before ?? []; // both may have begun the list
  return isRecords(held) && isRecords(old) && isRecords(after)
    ? listWithChanges(held, old, after)
    : after;
}

/** In the order that was chosen on the copy, if it was changed there. */
function listWithChanges(held: Json[], before: Json[], after: Json[]): unknown[] {
  const [now, old, changed] = [held, before, after].map(
    (list) => new Map(list.map((entry) => [idOf(entry), entry])),
  );
  const isReordered = !isSameJson(
    [...old.keys()].filter((id) => changed.has(id)),
    [...changed.keys()].filter((id) => old.has(id)),
  );
  const ids = isReordered ? [...changed.keys(), ...now.keys()] : [...now.keys(), ...changed.keys()];
  return [...new Set(ids)]
    .map((id) => withChanges(now.get(id), old.get(id), changed.get(id)))
    .filter((entry) => entry !== undefined);
}

/** What tells the entry of a list from the others. */
const idOf = (entry: Json): unknown => entry['id'] ?? entry['type'] ?? JSON.stringify(entry);

/** In whatever order the keys are. A key without a value is none, as in JSON. */
export function isSameJson(a: unknown, b: unknown): boolean {
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((entry, place) => isSameJson(entry, b[place]));
  }
  return isObject(a) && isObject(b)
    ? Object.keys({ ...a, ...b }).every((key) => isSameJson(a[key], b[key]))
    : a === b;
}

function isObject(value: unknown): value is Json {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

const isRecords = (value: unknown): value is Json[] =>
  Array.isArray(value) && value.every(isObject);
