/** What is left of a stored choice of accounts since some were closed. None left means all. */
export function keepOwnAccounts(chosen: readonly string[], own: readonly string[]): string[] {
  // Until the accounts are there, the choice stands.
  return chosen.filter((id) => own.length === 0 || own.includes(id));
}
