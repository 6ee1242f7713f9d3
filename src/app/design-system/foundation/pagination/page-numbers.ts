export interface PageEntry {
  page: number;
  /** Stands for the pages between; a tap on it still opens its own page. */
  ellipsis: boolean;
}

/** The numbers under a paged list, at most `maxSize` of them with the gaps. */
export function pageNumbers(current: number, total: number, maxSize: number): PageEntry[] {
  if (total <= maxSize) {
    return Array.from({ length: total }, (_, i) => ({ page: i + 1, ellipsis: false }));
  }
  const half = Math.ceil(maxSize / 2);
  const atStart = current <= half;
  const atEnd = !atStart && current > total - half;
  return Array.from({ length: maxSize }, (_, i) => {
    const entry = i + 1;
    if (entry === 1 || entry === maxSize) {
      return { page: entry === 1 ? 1 : total, ellipsis: false };
    }
    return {
      page: atStart ? entry : atEnd ? total - maxSize + entry : current - half + entry,
      ellipsis: (entry === 2 && !atStart) || (entry === maxSize - 1 && !atEnd),
    };
  });
}
