import { afterNextRender, Component, DestroyRef, inject, signal } from '@angular/core';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';

/** Milliseconds that the page has for itself before the animation's player is loaded. */
const settlingTime = 2500;

/** The large scene of the start pages. A still picture stands in until there is time to load the player. */
@Component({
  selector: 'mb-welcome-art',
  imports: [AnimationComponent],
  template: `
    <img src="assets/images/dark/welcome.svg" alt="" />
    @if (settled()) {
      <zt-animation file="onboarding-welcome-default" loop [allowDarkTheme]="false" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template: minmax(0, 1fr) / minmax(0, 1fr);
      height: clamp(120px, 100vh - 20rem, 440px);
      margin-inline: calc(-1 * var(--gutter));
    }

    // They lie on each other; the still goes when the player has drawn.
    img,
    zt-animation {
      grid-area: 1 / 1;
      justify-self: center;
      height: 100%;
      max-width: none; // also where the page is narrower
      aspect-ratio: 39 / 44;
    }

    :host:has(svg) img {
      visibility: hidden;
    }

    // Its parts float beyond their frame.
    zt-animation ::ng-deep svg {
      overflow: visible;

      > g {
        clip-path: none;
      }
    }
  `,
})
export class WelcomeArtComponent {
  protected readonly settled = signal(false);

  constructor() {
    let timer: ReturnType<typeof setTimeout>;
    afterNextRender(() => {
      timer = setTimeout(() => this.settled.set(true), settlingTime);
    });
    inject(DestroyRef).onDestroy(() => clearTimeout(timer));
  }
}
