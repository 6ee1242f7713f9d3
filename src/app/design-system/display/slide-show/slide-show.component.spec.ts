/*
 * Runs the slide show with fake timers and checks the order and timing of what it reports. `show`
 * renders three slides, writes the outputs as short strings into one `events` list and returns
 * helpers to pass time, press controls and see which slide plays. The expected times rest on a
 * slide duration of 5000 ms and a transition of 500 ms.
 */
import { Component, inject } from '@angular/core';
import { render } from '@testing-library/angular';
import { NEVER } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { A11yService } from '../../../device/a11y.service';
import { SlideShowItemComponent } from './slide-show-item.component';
import { SlideShowComponent } from './slide-show.component';

/**
 * Stands for content that moves: it injects the slide it is projected into and shows in its text
 * whether that slide is in front.
 */
@Component({
  selector: 'test-content',
  template: `
    {{ item.inFront() ? 'plays' : 'rests' }}
  `,
})
class ContentComponent {
  protected readonly item = inject(SlideShowItemComponent);
}

interface Setting {
  screenReader?: boolean;
  autoSliding?: boolean;
  loop?: boolean;
  startAtSlide?: number;
}

/**
 * The page class is declared inside so that it closes over the setting and the event list of this
 * one call.
 */
async function show(setting: Setting = {}) {
  const events: string[] = [];
  @Component({
    imports: [ContentComponent, SlideShowComponent, SlideShowItemComponent],
    template: `
      <zt-slide-show
        [autoSliding]="setting.autoSliding ?? true"
        [loop]="setting.loop"
        [startAtSlide]="setting.startAtSlide"
        (activeSlide)="tell('at ' + $event)"
        (closeClicked)="tell('close')"
        (lastButtonClicked)="tell('end ' + $event)"
        (nextSlideClicked)="tell('to ' + $event)"
        (skipClicked)="tell('skip')"
      >
        <zt-slide-show-item><test-content /></zt-slide-show-item>
        <zt-slide-show-item><test-content /></zt-slide-show-item>
        <zt-slide-show-item><test-content /></zt-slide-show-item>
      </zt-slide-show>
    `,
  })
  class Page {
    readonly setting = setting;
    readonly tell = (event: string) => events.push(event);
  }
  // Has no `initialize`, which the slide show calls after a change of route; `NEVER` below keeps
  // that from happening.
  const a11yService = {
    setTextZoom: async () => undefined,
    isScreenReaderRunning: async () => setting.screenReader,
  };
  const { fixture, container } = await render(Page, {
    providers: [
      { provide: A11yService, useValue: a11yService },
      { provide: RoutingService, useValue: { routeChanged: () => NEVER } },
    ],
  });
  // The async variant lets promises settle between timers, which the start needs as it awaits the
  // accessibility service.
  const wait = async (ms: number) => {
    await vi.advanceTimersByTimeAsync(ms);
    fixture.detectChanges();
  };
  const find = (hook: string) =>
    container.querySelector<HTMLElement>(`[zt-automation-id="${hook}"]`);
  // Two delays of 50 ms, one until the start and one until the first countdown. Times in the tests
  // count from here.
  await wait(100); // started
  return {
    events,
    wait,
    find,
    // Presses the button inside the hooked element if there is one, otherwise the element itself.
    press(hook: string) {
      const control = find(hook)!;
      (control.querySelector('button') ?? control).click();
      fixture.detectChanges();
    },
    // Number of the first slide that plays, counted from 1; 0 if none does.
    playing: () =>
      [...container.querySelectorAll('test-content')].findIndex(({ textContent }) =>
        textContent!.includes('plays'),
      ) + 1,
  };
}

const tapRight = 'zt-slide-show__tap-area-right';
const tapLeft = 'zt-slide-show__tap-area-left';
const skipButton = 'zt-slide-show-skip-button';
const bottomButton = 'zt-slide-show-next-button';

// Must come before the rendering, which already sets timers.
beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

// Moves fall due at 5500, 11000, 16500 and 22000 ms. The waits add up to 27499 ms, one short of
// the fifth, so the looping case sees exactly four.
it.each([
  ['stays on the last slide', {}, ['at 2', 'at 3']],
  ['goes round', { loop: true }, ['at 2', 'at 3', 'at 1', 'at 2']],
  ['waits for the customer', { autoSliding: false }, []],
])('%s', async (_, setting, expected) => {
  const { events, wait } = await show(setting);
  await wait(5499);
  expect(events).toEqual([]);
  await wait(4 * 5500);
  expect(events).toEqual(expected);
});

// The second tap falls into the move and is dropped. The old slide plays on for the 500 ms of the
// move; then the new one has its full 5000 ms, so nothing comes after 4999 and the next move one
// later.
it('waits its full time after a tap, and lets the content play once it is in front', async () => {
  const { events, wait, press, playing } = await show();
  await wait(4000);
  press(tapRight);
  press(tapRight); // under way already
  expect(events).toEqual(['to 2', 'at 2']);
  expect(playing()).toBe(1);
  await wait(500);
  expect(playing()).toBe(2);
  await wait(4999);
  expect(events).toHaveLength(2);
  await wait(1);
  expect(events.at(-1)).toBe('at 3');
});

// Going back from the first slide reports 0 and moves nothing. On the last slide the button
// reports its text and the tap area "next". After the step back the next move is due in 500 + 5000
// ms, within the 6000 waited.
it('rests after a skip until the customer goes back', async () => {
  const { events, wait, press, find } = await show();
  press(tapLeft);
  press(skipButton);
  // `splice(0)` empties the list, so the next check sees only newer events.
  expect(events.splice(0)).toEqual(['to 0', 'skip', 'to 3', 'at 3']);
  await wait(20_000);
  expect(find(skipButton)).toBeNull();
  press(bottomButton);
  press(tapRight);
  press(tapLeft);
  expect(events.splice(0)).toEqual(['end Got it!', 'end next', 'to 2', 'at 2']);
  await wait(6000);
  expect(events).toEqual(['at 3']);
});

// The pauses of 500 ms let each move end, since a press during a move would be dropped. The same
// control goes back from slide 2 and closes on slide 1.
it('leaves everything to the buttons while a screen reader runs', async () => {
  const { events, wait, press, find } = await show({ screenReader: true });
  await wait(20_000);
  expect(find(tapRight)).toBeNull();
  press(bottomButton);
  expect(document.activeElement).toBe(find('zt-slide-show__nav-control-2'));
  await wait(500);
  press('zt-slide-show-back-close-button');
  await wait(500);
  press('zt-slide-show-back-close-button');
  expect(events).toEqual(['to 2', 'at 2', 'to 1', 'at 1', 'close']);
});

// A start beyond the last slide is ignored.
it.each([
  [2, 2],
  [4, 1],
])('asked to begin at slide %i of 3, begins at %i', async (startAtSlide, first) => {
  const { find } = await show({ startAtSlide });
  expect(find(`zt-slide-show__nav-control-${first}`)!.ariaSelected).toBe('true');
});
