import type { Animation } from '@ionic/angular';
import { AnimationController } from '@ionic/angular/animation-controller';
import { PageTransition } from './navigation-entry';

interface TransitionElements {
  enteringEl: HTMLElement;
  leavingEl?: HTMLElement;
  direction?: 'forward' | 'back';
}

/** How the page on top looks at the far end of its movement. */
const hidden: Record<PageTransition, Partial<CSSStyleDeclaration>> = {
  vertical: { transform: 'translateY(100%)' },
  search: { opacity: '0' },
};
const shown: Record<PageTransition, Partial<CSSStyleDeclaration>> = {
  vertical: { transform: 'translateY(0)' },
  search: { opacity: '1' },
};

/** The page that lies above moves: the new one forward, the old one on the way back. */
export function pageTransition(
  name: PageTransition,
): (base: HTMLElement, elements: TransitionElements) => Animation {
  const animations = new AnimationController();
  return (_, { enteringEl, leavingEl, direction }) => {
    const back = direction === 'back';
    const moving = animations.create();
    const moved = back ? leavingEl : enteringEl;
    if (moved) {
      const [property] = Object.keys(shown[name]) as ['opacity'];
      const ends = [hidden[name][property], shown[name][property]] as [string, string];
      const [from, to] = back ? ends.reverse() : ends;
      moving.addElement(moved).fromTo(property, from, to);
    }
    return animations
      .create()
      .addElement(enteringEl)
      .beforeRemoveClass('ion-page-invisible')
      .duration(name === PageTransition.vertical ? 300 : 200)
      .easing('cubic-bezier(0.16, 1, 0.3, 1)')
      .addAnimation(moving);
  };
}
