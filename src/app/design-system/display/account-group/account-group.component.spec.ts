/*
 * Renders the account group together with its real rows and checks the texts that a customer reads
 * and the events that taps send. Two accounts, a loan and one at another bank, serve all the
 * tests, with copies where a different status is needed.
 */
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { Account } from '../../../data/accounts/account';
import { AccountGroupComponent } from './account-group.component';

const balance = { available: 1000, current: 250000, currency: 'AUD' };
const loan: Account = {
  id: 'l',
  bankId: 1,
  type: 'LOAN',
  label: 'Home',
  hasRedrawEnabled: true,
  balance,
};
/**
 * The provider id is the key by which a test swaps the error message.
 */
const external: Account = {
  id: 'e',
  bankId: 12,
  providerId: '3',
  type: 'TRANSACTION',
  label: 'Classic',
  externalInfo: { statusCode: 7004 },
};

it('shows a debt below zero and what can be redrawn', async () => {
  const { container } = await render(AccountGroupComponent, {
    inputs: { accounts: [loan], isVorneskBank: true },
  });
  // The current 250000 is a debt, hence the minus; the available 1000 shows because the loan has
  // redraw enabled.
  expect(container).toHaveTextContent('-$250,000.00 Available $1,000.00');
});

it('says what is wrong with an account, in the words that its provider has', async () => {
  const inputs = { accounts: [external], header: 'Quorrel', showExternalAccountError: true };
  const { rerender } = await render(AccountGroupComponent, { inputs });
  expect(screen.getByText(/log in to Quorrel's website/)).toBeInTheDocument();

  // The key '3' matches the account's provider, so 1004 takes the place of the account's own 7004
  // and the text changes.
  const codes = new Map([['3', 1004 as const]]);
  await rerender({
    inputs: { ...inputs, externalProviderAccountErrorMessageStatusCodeOverrides: codes },
  });
  expect(screen.getByText(/working on an issue/)).toBeInTheDocument();
});

it('shows no rows while one account is still being connected', async () => {
  const accounts = [
    external,
    { ...external, id: 'f', externalInfo: { statusCode: 7002 as const } },
  ];
  await render(AccountGroupComponent, { inputs: { accounts } });
  // The first account is ready, yet it is hidden as well: one that is still connecting holds back
  // the whole group. `queryByText` gives null where `getByText` would throw.
  expect(screen.queryByText('Classic')).toBeNull();
  expect(screen.getByText(/up to 24 hours/)).toBeInTheDocument();
});

it('opens accounts, and manages them once for a tap on the link or on the heading', async () => {
  const clickAccountItem = vi.fn();
  const clickManageAccount = vi.fn();
  await render(AccountGroupComponent, {
    inputs: { accounts: [external], header: 'Quorrel', providerId: '3' },
    on: { clickAccountItem, clickManageAccount },
  });
  await userEvent.click(screen.getByText('Classic'));
  expect(clickAccountItem.mock.calls).toEqual([['e']]);
  await userEvent.click(screen.getByLabelText('Manage Quorrel accounts'));
  // Exactly one call, although the tap could also bubble up to the heading, which has a handler of
  // its own.
  expect(clickManageAccount.mock.calls).toEqual([['3']]);
  await userEvent.click(screen.getByText('Quorrel'));
  expect(clickManageAccount).toHaveBeenCalledTimes(2);
});
