/*
 * Draws the one story that the address names. The id is looked up in the story groups, the entry
 * found sets off the loading of its component, and the template puts that component either alone
 * across the screen or below a heading with a link back. The attribute data-story-ready exists
 * only once the component has loaded.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, computed, effect, inject, input, resource } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { KeyboardScrollDirective } from '../design-system/foundation/page/keyboard-scroll.directive';
import { AppThemeService } from '../design-system/foundation/theme/app-theme.service';
import { removeStartScreen } from '../shell/landing/start-screen';
import { storyGroups } from './stories';

/** One story. The address takes ?theme=dark. */
@Component({
  selector: 'page-story',
  imports: [IonContent, KeyboardScrollDirective, NgComponentOutlet, RouterLink],
  template: `
    @if (entry()?.wholePage) {
      @if (component.value(); as component) {
        <div class="whole-page" data-story-ready>
          <ng-container *ngComponentOutlet="component" />
        </div>
      }
    } @else {
      <ion-content ztKeyboardScroll>
        <main>
          <a routerLink="/gallery">Gallery</a>
          <h1>{{ entry()?.title ?? 'No such story' }}</h1>
          @if (component.value(); as component) {
            <div data-story-ready>
              <ng-container *ngComponentOutlet="component" />
            </div>
          }
        </main>
      </ion-content>
    }
  `,
  styles: `
    .whole-page {
      position: absolute;
      inset: 0;
    }
    main {
      padding: var(--zt-space-6) var(--zt-gutter) var(--zt-space-14);
    }
    a {
      color: var(--zt-link);
    }
    h1 {
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class StoryPage {
  /** The story's id, from the address. */
  readonly story = input('');
  readonly theme = input<string>();

  /**
   * An unknown id gives undefined, which the template turns into "No such story".
   */
  protected readonly entry = computed(() =>
    storyGroups.flatMap(({ stories }) => stories).find(({ id }) => id === this.story()),
  );
  protected readonly component = resource({
    // While this returns undefined the resource stays idle and the loader is not called, so the
    // loader needs no check for an unknown id.
    params: () => this.entry(),
    loader: ({ params }) => params.load(),
  });

  constructor() {
    removeStartScreen();
    const themes = inject(AppThemeService);
    // Runs again whenever the address changes the theme. Only the exact word counts: ?theme=Dark
    // or no theme at all gives light.
    effect(() => themes.setTheme(this.theme() === 'dark' ? 'dark' : 'light'));
  }
}
