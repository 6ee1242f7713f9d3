/** The currency of amounts that come without one. */
export const DefaultCurrency = 'AUD';

/** The sign that an amount is shown with, whatever its own is. */
export const AmountSign = { positive: '+', negative: '-', none: 'none' } as const;
export type AmountSign = (typeof AmountSign)[keyof typeof AmountSign];

/** Colours of money that comes in and goes out. */
export const MoneyDirectionColour = { In: 'green', Out: 'blue' } as const;
export type MoneyDirectionColour = (typeof MoneyDirectionColour)[keyof typeof MoneyDirectionColour];
