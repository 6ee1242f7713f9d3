/**
 * What a customer typed, fit for analytics: without account, card and phone numbers, however they are
 * grouped ("1234 5678", "082-140"). Our own labels may hold the bank's numbers, so they don't pass here.
 */
export function withoutTypedNumbers(text: string): string {
  return text.replace(/\d(?:[\s-]*\d){5,}/g, '…');
}
