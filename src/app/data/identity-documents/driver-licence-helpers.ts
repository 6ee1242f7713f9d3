import { anyDocumentNumber, type DocumentNumberRule, driverLicenceRules } from './driver-licences';

type State = string | null | undefined;

/** Length and characters of licence and card numbers, by the state that issued the licence. */
export const driverLicenceHelpers = {
  getDriversLicenceLength: (state: State) => ruleOf(state, 'licence').length,
  getDriversLicenceFormat: (state: State) => ruleOf(state, 'licence').format,
  getDriversCardNumberLength: (state: State) => ruleOf(state, 'card').length,
  getDriversCardNumberFormat: (state: State) => ruleOf(state, 'card').format,
};

function ruleOf(state: State, number: 'licence' | 'card'): DocumentNumberRule {
  const rules: Partial<Record<string, (typeof driverLicenceRules)['ACT']>> = driverLicenceRules;
  return rules[state ?? '']?.[number] ?? anyDocumentNumber;
}
