/*
 * Checks the scroll rules of ScrollTracking on plain numbers, then how ElasticPageComponent ends a
 * pull to refresh. The scroll cases need no page: each replays a list of events and compares the
 * exact sequence of reactions. The refresh cases create the component, pull it by hand and move a
 * fake clock, so the one-second minimum is tested without waiting.
 */
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { ElasticPageComponent } from './elastic-page.component';
import { ScrollTracking } from './scroll-tracking';

const down = (scrollTop: number) => ({ scrollTop, velocityY: 1 });
const up = (scrollTop: number) => ({ scrollTop, velocityY: -1 });

// Every case runs with a header 200 pixels high and 1000 pixels left below at the top. Going up to
// 150 brings back only the bar, being under 200 but not under the 100 where the heading returns.
// Down to 981 leaves 1000 - 981 = 19, under the limit of 20, so the bar returns at the stop.
it.each([
  ['down', [down(5)], ['header hidden', 'hide bar']],
  ['a bounce above the top', [down(-5)], []],
  ['down to a stop near the top', [down(80), 'end'], ['header hidden', 'hide bar']],
  ['down to a stop', [down(150), 'end'], ['header hidden', 'hide bar', 'top button']],
  ['up, far from the top', [up(500)], []],
  ['up to a stop', [up(500), 'end'], ['show bar']],
  ['up within the header', [up(150)], ['show bar']],
  ['up to the top', [up(90)], ['header shown', 'no top button', 'show bar']],
  [
    'in one jump to the top',
    [{ scrollTop: 0, velocityY: 0 }, 'end'],
    ['header shown', 'no top button', 'show bar'],
  ],
  ['down to the end', [down(981), 'end'], ['header hidden', 'hide bar', 'top button', 'show bar']],
] as const)('answers scrolling %s', (_, events, expected) => {
  const reactions: string[] = [];
  let scrollTop = 0;
  const tracking = new ScrollTracking(
    {
      headerHidden: (hidden) => reactions.push(hidden ? 'header hidden' : 'header shown'),
      backToTop: (active) => reactions.push(active ? 'top button' : 'no top button'),
      hideNavBar: () => reactions.push('hide bar'),
      showNavBar: () => reactions.push('show bar'),
    },
    () => 200,
    () => 1000 - scrollTop,
  );
  for (const event of events) {
    if (event === 'end') {
      tracking.scrollEnd();
    } else {
      // Set before the tracker hears of the event, because the remaining distance is worked out
      // from this variable when the scroll ends.
      scrollTop = event.scrollTop;
      tracking.scroll(event);
    }
  }
  expect(reactions).toEqual(expected);
});

describe('pull to refresh', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  async function pull(refreshing: BehaviorSubject<boolean>) {
    TestBed.configureTestingModule({
      providers: [{ provide: RoutingService, useValue: { routeChanged: () => refreshing } }],
    });
    const fixture = TestBed.createComponent(ElasticPageComponent);
    fixture.componentRef.setInput('refreshing$', refreshing);
    // Lets the component subscribe to the refresh state before the pull, so that a first false
    // does not count as the end of a refresh.
    fixture.detectChanges();
    const refreshed = vi.fn();
    fixture.componentInstance.refreshComplete.subscribe(refreshed);
    const control = { complete: vi.fn().mockResolvedValue(undefined) };
    // Brackets reach the protected method; of the event it reads only the target.
    fixture.componentInstance['pull']({ target: control } as never);
    return { refreshed, complete: control.complete };
  }

  it('shows a quick refresh for a second', async () => {
    const refreshing = new BehaviorSubject(false);
    const { refreshed, complete } = await pull(refreshing);
    refreshing.next(true);
    vi.advanceTimersByTime(200);
    refreshing.next(false);
    expect(refreshed).toHaveBeenCalledOnce();
    expect(complete).not.toHaveBeenCalled();
    // 200 + 800 reaches the 1000 ms minimum, though the refresh itself ended at 200.
    vi.advanceTimersByTime(800);
    expect(complete).toHaveBeenCalledOnce();
  });

  it('ends with a refresh that was running already', async () => {
    const refreshing = new BehaviorSubject(true);
    const { complete } = await pull(refreshing);
    // The minimum has long passed here, so only the running refresh holds the pull open.
    vi.advanceTimersByTime(3000);
    expect(complete).not.toHaveBeenCalled();
    refreshing.next(false);
    expect(complete).toHaveBeenCalledOnce();
  });

  it('ends where nothing reloads', async () => {
    const { complete } = await pull(new BehaviorSubject(false));
    vi.advanceTimersByTime(1000);
    expect(complete).toHaveBeenCalledOnce();
  });
});
