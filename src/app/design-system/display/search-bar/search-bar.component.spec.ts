/*
 * Drives the search field on faked timers and records what it emits. `searchBar` sets the inputs
 * and subscribes before the first `detectChanges`, because that call runs `ngOnInit`, which reads
 * some of them. `type` and `pressEnter` work through DOM events, and the tests move the clock on
 * to let the default pause of 250 ms pass.
 */
import { TestBed } from '@angular/core/testing';
import { SearchBarComponent } from './search-bar.component';

function searchBar(inputs: Record<string, unknown> = {}) {
  const fixture = TestBed.createComponent(SearchBarComponent);
  Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
  const emitted: Record<'changed' | 'submitted' | 'cleared', unknown[]> = {
    changed: [],
    submitted: [],
    cleared: [],
  };
  for (const name of ['changed', 'submitted', 'cleared'] as const) {
    (fixture.componentInstance[name] as { subscribe(f: (v: unknown) => void): unknown }).subscribe(
      (value) => emitted[name].push(value),
    );
  }
  fixture.detectChanges();
  const screen: HTMLElement = fixture.nativeElement;
  const field = screen.querySelector('input')!;
  return {
    emitted,
    screen,
    type(text: string) {
      field.value = text;
      field.dispatchEvent(new Event('input'));
      fixture.detectChanges();
    },
    pressEnter: () => screen.querySelector('form')!.dispatchEvent(new Event('submit')),
  };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

// After 200 ms the pause isn't over, so "coffee" replaces "cof" before it is reported. "coffee "
// is cleaned to the text already known and dropped.
it('reports the cleaned text once, after a pause in typing', () => {
  const { emitted, type } = searchBar();
  type('cof');
  vi.advanceTimersByTime(200);
  type('coffee');
  vi.advanceTimersByTime(250);
  type('coffee ');
  vi.advanceTimersByTime(250);
  expect(emitted.changed).toEqual(['coffee']);
});

// "ab " has exactly 3 characters and keeps its space; the other two have 4 and are trimmed.
it.each([
  ['ab ', 'ab '],
  ['ab  ', 'ab'],
  ['abc ', 'abc'],
])('with a minimum of 3 characters, "%s" is searched as "%s"', (typed, searched) => {
  const { emitted, type } = searchBar({ searchTermMinlength: 3 });
  type(typed);
  vi.advanceTimersByTime(250);
  expect(emitted.changed).toEqual([searched]);
});

it('waits for "Search" where there is such a button, and submits no empty field', () => {
  const { emitted, type, pressEnter } = searchBar({ hasSearch: true });
  pressEnter();
  type(' rent ');
  vi.advanceTimersByTime(1000);
  pressEnter();
  expect(emitted).toEqual({ changed: [], submitted: ['rent'], cleared: [] });
});

it('clears the field', () => {
  const { emitted, screen, type } = searchBar();
  type('coffee');
  screen.querySelector<HTMLElement>('[zt-automation-id="clear"]')!.click();
  vi.advanceTimersByTime(250);
  // The field is cleared before the pause after "coffee" is over, so the null takes its place and
  // is the only change reported.
  expect(emitted).toEqual({ changed: [null], submitted: [], cleared: [undefined] });
  expect(screen.querySelector('input')!.value).toBe('');
});
