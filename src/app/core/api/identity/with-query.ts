/** A path with its query, for calls that also have a body. What is missing is left out. */
export function withQuery(path: string, query: Record<string, string | undefined>): string {
  const given = Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(value!)}`);
  return given.length ? `${path}?${given.join('&')}` : path;
}
