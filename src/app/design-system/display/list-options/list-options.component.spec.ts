/*
 * Renders the list with one plain row and one switch row, taps both as a user would, and compares
 * everything emitted so far.
 */
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { ListOption, ListOptionsComponent } from './list-options.component';

it('hands back the chosen record, for a burst of taps on a switch once', async () => {
  // The extra `data` field shows that a caller's own fields survive the round trip.
  const listOptions: (ListOption & { data?: string })[] = [
    { id: 1, text: 'Statements', data: 'of the page' },
    { id: 2, text: 'Lock card', isSwitchButton: true, switchChecked: false },
  ];
  const chosen: ListOption[] = [];
  await render(ListOptionsComponent, {
    inputs: { listOptions },
    on: { optionSelected: (option) => chosen.push(option) },
  });
  await userEvent.click(screen.getByText('Statements'));
  expect(chosen).toEqual([listOptions[0]]);

  // A tap on the text counts as one on the switch.
  await userEvent.tripleClick(screen.getByText('Lock card'));
  // Three clicks add a single entry, so the list holds two records and not four.
  expect(chosen).toEqual(listOptions);
});
