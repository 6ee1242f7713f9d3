import Fuse from 'fuse.js';

const settings = { ignoreDiacritics: true, ignoreLocation: true, threshold: 0.3 };

/**
 * The records that resemble the query in one of the keys, the best first. A key may lead into a record:
 * "details.bsb". A number is found however it is grouped: "0400 000" in "+61-400000111".
 */
export function fuzzySearch<Item extends object>(
  query: string,
  items: readonly Item[],
  keys: string[],
): Item[] {
  const digits = /^[\d\s()+-]{3,}$/.test(query) && query.replace(/\D/g, '').replace(/^(0|61)/, '');
  if (digits) {
    return items.filter((item) =>
      keys.some((key) => String(read(item, key)).replace(/\D/g, '').includes(digits)),
    );
  }
  return new Fuse(items, { ...settings, keys }).search(query).map(({ item }) => item);
}

const read = (item: object, key: string): unknown =>
  key
    .split('.')
    .reduce<unknown>(
      (value, part) => (value as Record<string, unknown> | undefined)?.[part],
      item,
    ) ?? '';
