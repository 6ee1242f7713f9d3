/*
 * Draws the in-module loader once for each colour set in grounds, and offers two buttons for the
 * loaders that cover more than a module. Both buttons call show, which puts a name in the shown
 * signal; the template then creates the matching element, and a timer clears the signal to remove
 * it again.
 */
import { Component, signal } from '@angular/core';
import { InAppLoaderDirective } from '../../core/overlays/in-app-loader.directive';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { InModuleLoaderComponent } from '../../design-system/foundation/loader/in-module-loader.component';
import { LoadingIndicatorDirective } from '../../design-system/foundation/loader/loading-indicator.directive';

/** Over a module, over the screen, and as a small box that blocks it; the last two go after a moment. */
@Component({
  selector: 'story-loader',
  imports: [
    ButtonComponent,
    InAppLoaderDirective,
    InModuleLoaderComponent,
    LoadingIndicatorDirective,
  ],
  template: `
    @for (ground of grounds; track ground.backgroundColor) {
      <section>
        <p>{{ ground.backgroundColor }}</p>
        <zt-in-module-loader
          loading
          loadingText="Just a sec..."
          [backgroundColor]="ground.backgroundColor"
          [textColor]="ground.textColor"
          [loadingColor]="ground.loadingColor"
          [isTransparent]="ground.isTransparent"
        />
      </section>
    }
    <zt-button isSecondary (buttonClick)="show('layer')">Whole screen</zt-button>
    <zt-button isSecondary (buttonClick)="show('box')">Small box</zt-button>
    @if (shown() === 'layer') {
      <span
        zt-in-app-loader
        loadingText="Just a sec..."
        backgroundColor="color-neutral-9"
        textColor="color-neutral-0"
        [isTransparent]="true"
      ></span>
    }
    @if (shown() === 'box') {
      <span zt-loading-indicator loadingText="Validating address..."></span>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-4);
    }

    section {
      position: relative;
      height: 180px;
    }
  `,
})
export class LoaderStory {
  /**
   * The loop tracks by backgroundColor, so that value must differ between entries. With as const
   * the values keep their literal types, so they fit inputs that accept only certain names; plain
   * strings would be too wide for those.
   */
  protected readonly grounds = [
    { backgroundColor: 'none', textColor: '', loadingColor: 'default', isTransparent: false },
    {
      backgroundColor: 'color-neutral-9',
      textColor: 'color-neutral-0',
      loadingColor: 'color-aqua-light',
      isTransparent: true,
    },
    {
      backgroundColor: 'color-aqua',
      textColor: 'color-neutral-10',
      loadingColor: 'default',
      isTransparent: false,
    },
  ] as const;
  /**
   * One signal for both overlays, so they can't be shown together. With null neither is in the
   * DOM.
   */
  protected readonly shown = signal<'layer' | 'box' | null>(null);

  protected show(what: 'layer' | 'box'): void {
    this.shown.set(what);
    // Nothing else in this class clears the signal, so this timer is what ends the overlay, 3
    // seconds after the press.
    setTimeout(() => this.shown.set(null), 3000);
  }
}
