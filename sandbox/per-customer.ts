import type { Customer } from './data/customers.ts';

/**
 * What an area of the bank holds of each customer, made when it is first asked for and gone with the bank:
 *
 *     const tripsOf = perCustomer((customer) => seedTrips(customer.cards));
 *     .get('/travel-notices', (c) => c.json(tripsOf(c.var.customer)))
 */
export function perCustomer<T extends object>(
  seed: (customer: Customer) => T,
): (customer: Customer) => T {
  const held = new WeakMap<Customer, T>();
  return (customer) => {
    const known = held.get(customer) ?? seed(customer);
    held.set(customer, known);
    return known;
  };
}
