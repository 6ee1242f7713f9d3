import type { DashboardModule } from '../../../data/customer/customer-preferences';

/**
 * The customer's list after a change to a part of it. What the page does not list keeps its place and state:
 * other versions of the app may show it.
 */
export function withListed(
  stored: readonly DashboardModule[],
  listed: readonly DashboardModule[],
): DashboardModule[] {
  const types = listed.map(({ type }) => type);
  const inNewOrder = [...listed];
  return stored.map((module) => (types.includes(module.type) ? inNewOrder.shift()! : module));
}
