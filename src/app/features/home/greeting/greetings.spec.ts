import { getAvailableGreetings } from './available-greetings';
import { surpriseGreetings } from './greetings';

// 4 March 2026 is a Wednesday, 6 March a Friday.
it.each([
  ['2026-03-04T03:30', false, ['Hey night owl', 'Hi there <NAME>', 'Hey <NAME>']],
  ['2026-03-04T04:00', false, ['Good morning early bird', 'Hi there <NAME>', 'Hey <NAME>']],
  [
    '2026-03-06T18:00',
    false,
    ['Hi there <NAME>', 'Hey <NAME>', 'Good evening <NAME>', 'TGIF', "Here's to the weekend"],
  ],
  ['2026-03-07T18:00', false, ['Hi there <NAME>', 'Hey <NAME>', 'Good evening <NAME>']],
  // A day of its own stands alone, the yearly one first, unless another greeting is wanted.
  ['2025-10-05T09:00', false, ["It's World Teacher Day"]],
  ['2025-12-25T09:00', true, ['Hi there <NAME>', 'Hey <NAME>', 'Merry Christmas']],
  ['2025-03-30T10:00', false, ['Hi there <NAME>', 'Hey <NAME>']],
  ['2025-03-30T19:00', false, ['Eid Mubarak']],
])('at %s, all of them: %s, offers %o', (now, includeAll, messages) => {
  const available = getAvailableGreetings(surpriseGreetings, includeAll, new Date(now));
  expect(available.map(({ message }) => message)).toEqual(messages);
});
