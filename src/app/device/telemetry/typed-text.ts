/**
 * What a customer typed, or the address of a page, fit for analytics: without account, card and phone numbers,
 * however they are grouped ("1234 5678", "082-140"). Our own labels and amounts don't pass here.
 */
export function withoutTypedNumbers(text: string): string {
  return text.replace(/\d(?:[\s-]*\d){5,}/g, '…');
}
