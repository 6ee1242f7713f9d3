import type { GreetingEntry } from './greetings';

/**
 * What fits the moment. A greeting for the day stands alone, the first of them, unless the customer asked
 * for another one (`includeAll`).
 */
export function getAvailableGreetings(
  entries: readonly GreetingEntry[],
  includeAll: boolean,
  now = new Date(),
): GreetingEntry[] {
  const fitting = entries.filter((entry) => fits(entry, now));
  const ofTheDay = fitting.find(({ date }) => date);
  return ofTheDay && !includeAll ? [ofTheDay] : fitting;
}

function fits({ date, hours: [from, to] = [0, 24], weekday }: GreetingEntry, now: Date): boolean {
  const hour = now.getHours();
  if (hour < from || hour >= to || (weekday ?? now.getDay()) !== now.getDay()) {
    return false;
  }
  const [day, month, year = now.getFullYear()] = date ?? [now.getDate(), now.getMonth() + 1];
  return day === now.getDate() && month === now.getMonth() + 1 && year === now.getFullYear();
}
