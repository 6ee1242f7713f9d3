import type { AnimationItem, LottiePlayer } from 'lottie-web';

export interface PlaySegmentOption {
  frameStart: number;
  /** Below `frameStart` it plays backwards. */
  frameEnd: number;
  /** Play at once; otherwise the segment waits for the one in progress. */
  forceFlag: boolean;
}

interface PlaybackOptions {
  player: () => Promise<LottiePlayer>;
  path: string;
  container: () => Element;
  loop: boolean;
}

const files = new Map<string, Promise<string>>();

/** Each file is fetched once for the life of the app. */
function readFile(path: string): Promise<string> {
  let file = files.get(path);
  if (!file) {
    file = fetch(path).then((response) => {
      if (!response.ok) {
        throw new Error(`${path}: ${response.status}`);
      }
      return response.text();
    });
    file.catch(() => files.delete(path));
    files.set(path, file);
  }
  return file;
}

/**
 * One animation and its player, which loads while the page is already there. What is asked of it before
 * then happens once it is ready. The end is reported in every case: an animation that cannot be loaded,
 * or that stands still because the customer wants less motion, is over at once.
 */
export class AnimationPlayback {
  /** Called when a run ends; a looping animation never ends. */
  onComplete: () => void = () => undefined;

  private readonly still = matchMedia('(prefers-reduced-motion: reduce)').matches;
  private item: AnimationItem | null = null;
  private state: 'loading' | 'ready' | 'missing' | 'destroyed' = 'loading';
  private waiting: (() => void)[] = [];
  private running = false;
  private watcher?: IntersectionObserver;

  constructor(private readonly options: PlaybackOptions) {
    void this.load();
  }

  /** Starts, or goes on from where it stands. */
  play(): void {
    this.run((item) => item.play());
  }

  /** Plays the whole animation from its beginning, or the given segments in their order. */
  playFromStart(segments: PlaySegmentOption[] = []): void {
    this.run((item) => {
      if (!segments.length) {
        item.goToAndPlay(0, true);
      }
      for (const { frameStart, frameEnd, forceFlag } of segments) {
        item.playSegments([frameStart, frameEnd], forceFlag);
      }
    }, segments.at(-1)?.frameEnd);
  }

  /** Back to the first frame. */
  stop(): void {
    this.whenReady(() => {
      this.running = false;
      this.item?.stop();
    });
  }

  setSubframe(smooth: boolean): void {
    this.whenReady(() => this.item?.setSubframe(smooth));
  }

  destroy(): void {
    this.state = 'destroyed';
    this.waiting = [];
    this.watcher?.disconnect();
    this.item?.destroy();
    this.item = null;
  }

  private run(start: (item: AnimationItem) => void, lastFrame?: number): void {
    this.whenReady(() => {
      if (this.item && !this.still) {
        this.running = true;
        start(this.item);
        return;
      }
      this.item?.goToAndStop(lastFrame ?? this.item.totalFrames - 1, true);
      if (!this.options.loop) {
        queueMicrotask(() => this.state !== 'destroyed' && this.onComplete());
      }
    });
  }

  private whenReady(action: () => void): void {
    if (this.state === 'loading') {
      this.waiting.push(action);
    } else if (this.state !== 'destroyed') {
      action();
    }
  }

  private async load(): Promise<void> {
    const { player, path, container, loop } = this.options;
    try {
      const [lottie, file] = await Promise.all([player(), readFile(path)]);
      if (this.state === 'destroyed') {
        return;
      }
      this.item = lottie.loadAnimation({
        container: container(),
        renderer: 'svg',
        loop,
        autoplay: false,
        animationData: JSON.parse(file), // the player writes into it, so each has its own
      });
      this.item.addEventListener('complete', () => {
        this.running = false;
        this.onComplete();
      });
      this.state = 'ready';
      if (loop) {
        this.restWhileOutOfSight(container());
      }
    } catch {
      if (this.state === 'destroyed') {
        return;
      }
      this.state = 'missing'; // decoration only: the page does without it
    }
    this.waiting.splice(0).forEach((action) => action());
  }

  private restWhileOutOfSight(container: Element): void {
    this.watcher = new IntersectionObserver((entries) => {
      if (!this.running) {
        return;
      }
      if (entries.at(-1)?.isIntersecting) {
        this.item?.play();
      } else {
        this.item?.pause();
      }
    });
    this.watcher.observe(container);
  }
}
