import type { AnimationBuilder } from '@ionic/angular';
import { movingPages } from './loading-pages';
import { PageTransition } from './navigation-entry';

interface Movement {
  /** Where the page that lies above comes from, and goes to on the way back. */
  above: Keyframe;
  /** The same for the page beneath it. */
  below?: Keyframe;
  duration: number;
}

const slide: Movement = {
  above: { transform: 'translateX(100%)' },
  below: { transform: 'translateX(-33%)', opacity: 0.8 },
  duration: 300,
};
const movements: Record<PageTransition, Movement> = {
  vertical: { above: { transform: 'translateY(100%)' }, duration: 300 },
  search: { above: { opacity: 0 }, duration: 200 },
};

/**
 * How one page takes the other's place; without a name it is the app's ordinary slide. Played by the browser: of
 * an animation Ionic's outlet needs no more than stands here, and a page takes no taps until it has ended.
 */
export function pageTransition(name?: PageTransition): AnimationBuilder {
  const { above, below, duration } = name ? movements[name] : slide;
  return (_, { enteringEl, leavingEl, direction }) => {
    const back = direction === 'back';
    const running: Animation[] = [];
    const move = (page: HTMLElement | undefined, far: Keyframe | undefined, isLeaving: boolean) => {
      if (page && far) {
        const easing = 'cubic-bezier(0.32, 0.72, 0, 1)';
        const frames = [{ ...far, offset: isLeaving ? 1 : 0 }];
        running.push(page.animate(frames, { duration, easing, fill: 'both' }));
      }
    };
    let ended: (step: 1) => void;
    const animation = {
      onFinish: (callback: typeof ended) => (ended = callback),
      play: async () => {
        const [entering, leaving] = movingPages(enteringEl, leavingEl);
        enteringEl.classList.remove('ion-page-invisible');
        move(entering, back ? below : above, false);
        move(leaving, back ? above : below, true);
        await Promise.all(running.map(({ finished }) => finished));
        ended(1);
      },
      destroy: () => running.forEach((movement) => movement.cancel()),
    };
    return animation as unknown as ReturnType<AnimationBuilder>;
  };
}

/** Ionic takes the old page away a frame later: until then it would lie over the one that the customer goes back to. */
export function hideLeftPages(): void {
  document.addEventListener(
    'ionViewDidEnter',
    ({ target }) => {
      const entered = target as Element;
      if (entered.matches('ion-router-outlet > *')) {
        for (const page of entered.parentElement!.querySelectorAll(':scope > .ion-page')) {
          page.classList.toggle('ion-page-hidden', page !== entered);
        }
      }
    },
    true,
  );
}
