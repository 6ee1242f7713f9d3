/*
 * Checks the spoken label, the visible text and the roles around a number.
 */
import { render, screen } from '@testing-library/angular';
import { ReadDigitsDirective } from './read-digits.directive';

it('shows a number that is read digit by digit, together with the text around it', async () => {
  await render(
    `<p>BSB <span zt-read-digits="670-864"></span></p>
     <button>Card <span zt-read-digits="4242"></span></button>`,
    { imports: [ReadDigitsDirective] },
  );

  // Digits are spaced out while the hyphen stays: 670-864 is read as 6 7 0-8 6 4.
  const number = screen.getByLabelText('6 7 0-8 6 4');
  expect(number).toHaveTextContent('670-864');
  expect(number.parentElement).toHaveAttribute('role', 'text');
  expect(screen.getByRole('button')).toBeInTheDocument();
});
