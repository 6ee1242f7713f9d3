import { stringHelpers } from './string-helpers';

it.each([
  ['alex citizen', 'AC'],
  ['Mary Anne van Dam', 'MD'],
  ['Émile', 'É'],
  ['(Mum) & 7-Eleven', 'M7'],
  ['🙂', ''],
  ['', ''],
])('gives the initials of "%s" as "%s"', (name, initials) => {
  expect(stringHelpers.getNameInitials(name)).toBe(initials);
});

it('takes only control characters out of what was typed', () => {
  expect(stringHelpers.sanitizeStringInput('Zoë\u0000’s \u0007café\n🙂')).toBe('Zoë’s café\n🙂');
});
