/*
 * Lists the stories by group and links each one to its own page under /gallery, using the story's
 * id as the last part of the address. The groups come from a constant, so a story shows up here
 * once it is in one of the lists behind it.
 */
import { Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { removeStartScreen } from '../shell/landing/start-screen';
import { storyGroups } from './stories';

/** The catalogue of every widget, for whoever builds the next page. */
@Component({
  selector: 'page-gallery',
  imports: [IonContent, RouterLink],
  template: `
    <ion-content>
      <main>
        <h1>Gallery</h1>
        @for (group of groups; track group.title) {
          <h2>{{ group.title }}</h2>
          <ul>
            @for (story of group.stories; track story.id) {
              <li>
                <a [routerLink]="['/gallery', story.id]">{{ story.title }}</a>
              </li>
            }
          </ul>
        }
      </main>
    </ion-content>
  `,
  styles: `
    main {
      padding: var(--zt-space-6) var(--zt-gutter);
    }
    h2 {
      margin-top: var(--zt-space-6);
    }
    a {
      display: block;
      padding: var(--zt-space-3) 0;
      color: var(--zt-link);
    }
  `,
})
export class GalleryPage {
  protected readonly groups = storyGroups;

  constructor() {
    // Called in the constructor, so it runs each time the page is created and before its template
    // is first rendered.
    removeStartScreen();
  }
}
