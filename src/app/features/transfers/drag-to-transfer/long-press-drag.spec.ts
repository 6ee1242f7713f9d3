/*
 * Tests the long-press drag with mouse events on a small list and a clock that moves when a test
 * says so. Callbacks and clicks write to one log, so comparing it checks their order and also that
 * nothing else happened.
 */
import { createLongPressDrag } from './long-press-drag';

const longPress = 400;

/** A list with a button in it, and what happens there. */
function list({ startsDrag = true } = {}) {
  const container = document.createElement('ul');
  container.style.overflowY = 'auto';
  // A fixed height, together with the overflow above, lets the nearly empty list pass for one that
  // scrolls.
  Object.defineProperty(container, 'scrollHeight', { value: 100 });
  const row = container.appendChild(document.createElement('button'));
  document.body.append(container);
  const log: string[] = [];
  const note = (what: string) => () => void log.push(what);
  row.addEventListener('click', note('click'));
  const detach = createLongPressDrag({
    container,
    longPressDuration: longPress,
    accepts: (target) => target === row,
    // push returns the new length, which is above 0 here, so this logs and then returns
    // startsDrag.
    onDragStart: () => log.push('start') > 0 && startsDrag,
    onDragMove: ({ position }) => log.push(`move to ${position.y}`),
    onDragEnd: note('drop'),
    onEnd: note('end'),
  });
  // Dispatched events don't bring about a click as a real press does, so the tests send it
  // themselves after mouseup.
  const mouse = (type: string, clientY = 0) =>
    row.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, clientY }));
  return { container, detach, log, mouse };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.runAllTimers(); // or the next click in this window, another file's, would be swallowed
  // Comes after the timers have run, since going back to the real clock drops those still pending.
  vi.useRealTimers();
  document.body.replaceChildren();
});

it('drags after a long press, and opens nothing when it is let go', () => {
  const { log, mouse } = list();
  mouse('mousedown');
  // A move of 5 pixels before the time is up neither breaks off the press nor shows in the log.
  mouse('mousemove', 5);
  vi.advanceTimersByTime(longPress);
  mouse('mousemove', 30);
  mouse('mouseup');
  mouse('click');
  expect(log).toEqual(['start', 'move to 30', 'drop', 'end']);

  // Clicks are swallowed until a timer has run; the next one has to arrive again.
  vi.runAllTimers();
  mouse('click');
  expect(log.at(-1)).toBe('click');
  expect(document.body.style.userSelect).toBe('');
});

it('leaves a short press to the browser', () => {
  const { log, mouse } = list();
  mouse('mousedown');
  // At 399 ms the press is still a normal one, so its click gets through.
  vi.advanceTimersByTime(longPress - 1);
  mouse('mouseup');
  mouse('click');
  vi.runAllTimers();
  expect(log).toEqual(['click']);
});

it.each<[string, (of: ReturnType<typeof list>) => void, string[]]>([
  ['a scroll before it began', ({ container }) => container.dispatchEvent(new Event('scroll')), []],
  [
    'Escape',
    () => {
      // Here the drag has begun, so 'end' must follow 'start'. The scroll above comes during the
      // press, and nothing is logged.
      vi.advanceTimersByTime(longPress);
      window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    },
    ['start', 'end'],
  ],
  [
    'a page that goes',
    ({ detach }) => {
      vi.advanceTimersByTime(longPress);
      detach();
    },
    ['start', 'end'],
  ],
])('%s ends it without a drop', (_, interrupt, expected) => {
  const lists = list();
  lists.mouse('mousedown');
  interrupt(lists);
  vi.runAllTimers();
  // Letting go after the interruption must not add a 'drop'.
  lists.mouse('mouseup');
  expect(lists.log).toEqual(expected);
});

it('can be refused, and then opens nothing either', () => {
  const { log, mouse } = list({ startsDrag: false });
  mouse('mousedown');
  vi.advanceTimersByTime(longPress);
  mouse('mousemove', 30);
  mouse('mouseup');
  mouse('click');
  // After a refusal there is no move, drop or end, and the click is swallowed as after a real
  // drag.
  expect(log).toEqual(['start']);
});
