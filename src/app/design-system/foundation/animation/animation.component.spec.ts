/*
 * Runs the animation widget with a fake player and checks, in a single log, the order of what the
 * player is told and what the widget emits. The play helper stubs the motion setting and the
 * fetch, creates the widget and waits for loading to finish. The tests then end a run or tap by
 * hand.
 */
import { TestBed } from '@angular/core/testing';
import { AnimationComponent, LOTTIE_PLAYER } from './animation.component';

/**
 * The end lies below the start, so this segment runs backwards.
 */
const segment = { frameStart: 74, frameEnd: 21, forceFlag: false };

interface Setting {
  inputs?: Record<string, unknown>;
  missing?: boolean;
  lessMotion?: boolean;
}

/** A player that records what it is told; `end` finishes the run. */
async function play({ inputs = {}, missing = false, lessMotion = false }: Setting) {
  // Has to be in place before the widget is created, as the playback reads the setting once, in
  // its constructor.
  vi.spyOn(globalThis, 'matchMedia').mockReturnValue({ matches: lessMotion } as never);
  vi.spyOn(globalThis, 'fetch').mockImplementation(
    async () => new Response(missing ? '' : '{}', { status: missing ? 404 : 200 }),
  );
  const log: string[] = [];
  let end!: () => void;
  const item = {
    totalFrames: 60,
    addEventListener: (_: string, listener: () => void) => (end = listener),
    goToAndPlay: (frame: number) => log.push(`play from ${frame}`),
    goToAndStop: (frame: number) => log.push(`show ${frame}`),
    playSegments: ([from, to]: number[]) => log.push(`play ${from} to ${to}`),
    play: () => log.push('play'),
    destroy: () => log.push('destroy'),
  };
  TestBed.configureTestingModule({
    providers: [{ provide: LOTTIE_PLAYER, useValue: async () => ({ loadAnimation: () => item }) }],
  });
  const fixture = TestBed.createComponent(AnimationComponent);
  // The missing file has a name of its own because loaded files are cached by path beyond a single
  // test: under the name tick it could be found there, and the 404 would never be seen.
  Object.entries({ file: missing ? 'error' : 'tick', ...inputs }).forEach(([name, value]) =>
    fixture.componentRef.setInput(name, value),
  );
  const { animationComplete, animationClick, animationStart } = fixture.componentInstance;
  // Subscribed before the first change detection, since that runs ngOnInit, which already emits
  // the start.
  animationStart.subscribe(() => log.push('started'));
  animationComplete.subscribe(() => log.push('complete'));
  animationClick.subscribe(() => log.push('click'));
  fixture.detectChanges();
  // Lets the promises of the player and the file settle, so that the calls kept back during
  // loading are in the log.
  await new Promise((resolve) => setTimeout(resolve));
  return { fixture, log, end: () => end(), tap: () => fixture.nativeElement.click() };
}

afterEach(() => vi.restoreAllMocks());

it('remembers what it is asked before the player is there', async () => {
  const { fixture, log } = await play({ inputs: { playSegmentOptions: [segment] } });
  // The start is emitted while the player is still loading, and the segment is played only once it
  // is ready.
  expect(log).toEqual(['started', 'play 74 to 21']);
  fixture.destroy();
  expect(log.at(-1)).toBe('destroy');
});

it('hides and tells at the end, if that is wanted', async () => {
  const { fixture, log, end } = await play({ inputs: { shouldHideAfterComplete: true } });
  end();
  fixture.detectChanges();
  expect(log).toEqual(['started', 'play from 0', 'complete']);
  expect(fixture.nativeElement.querySelector('figure').hidden).toBe(true);
});

it('plays again for a tap after the end only', async () => {
  const { log, end, tap } = await play({ inputs: { clickAnimationToReplay: true } });
  tap();
  end();
  tap();
  // The first tap leaves no trace, as the run is not over. On the replay the player is ready and
  // obeys at once, so its entry now comes before the start.
  expect(log).toEqual(['started', 'play from 0', 'click', 'play from 0', 'started']);
});

// With 60 frames the last one has the index 59. Without the file there is no player item, so no
// frame is shown, yet the end is still reported.
it.each([
  ['less motion is wanted', { lessMotion: true }, ['started', 'show 59', 'complete']],
  ['the file is missing', { missing: true }, ['started', 'complete']],
])('comes to its end when %s', async (_, setting, expected) => {
  const { log } = await play({ ...setting, inputs: { shouldHideAfterComplete: true } });
  expect(log).toEqual(expected);
});
