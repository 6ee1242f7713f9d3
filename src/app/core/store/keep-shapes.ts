type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  !!value && Object.getPrototypeOf(value) === Object.prototype;

/**
 * What a state begins with as a list or a record stays one: everybody who reads it counts on that, and an answer
 * may lack it. In its place the state keeps what it had before. `null` for a list says that there is nothing in it.
 */
export function keepShapes<State>(initial: State, before: State, next: State): State {
  if (next === before || !isRecord(initial) || !isRecord(next)) {
    return next;
  }
  const known = before as Fields | undefined;
  const mended: Fields = {};
  for (const [name, shape] of Object.entries(initial)) {
    const value = next[name];
    const fits = Array.isArray(shape) ? Array.isArray(value) : !isRecord(shape) || isRecord(value);
    const old = Array.isArray(shape) && value === null ? [] : (known?.[name] ?? shape);
    const kept = fits ? keepShapes(shape, old, value) : old;
    if (kept !== value) {
      mended[name] = kept;
    }
  }
  return Object.keys(mended).length > 0 ? { ...next, ...mended } : next;
}
