/*
 * Checks that withListed reorders and switches the listed modules while the unlisted ones stay
 * where they are.
 */
import { withListed } from './listed-modules';

it('leaves what the page does not list in its place and state', () => {
  const stored = [
    { type: 'PrimaryAccount', enabled: true },
    { type: 'BillPlanner', enabled: false },
    { type: 'InOut', enabled: true },
    { type: 'CashFlow', enabled: true },
    { type: 'Graph', enabled: true },
  ] as const;
  // Three of the five stored types are listed, so the first, third and fifth places are filled in
  // this order.
  const listed = [
    { type: 'Graph', enabled: true },
    { type: 'PrimaryAccount', enabled: true },
    { type: 'InOut', enabled: false },
  ] as const;
  const saved = withListed(stored, listed).map(({ type, enabled }) => `${type} ${enabled}`);
  expect(saved.join(', ')).toBe(
    'Graph true, BillPlanner false, PrimaryAccount true, CashFlow true, InOut false',
  );
});
