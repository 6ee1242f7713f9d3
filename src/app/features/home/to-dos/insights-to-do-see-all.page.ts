/*
 * Lists all to-dos on a page of their own, in the order that HomeToDosService gives them. It reads
 * the service's signal, so a to-do that is done disappears without a reload. While a card is being
 * added to a wallet, a loader is shown as well. canDismiss is not set on the tiles, so none of
 * them can be hidden from here.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { InAppLoaderDirective } from '../../../core/overlays/in-app-loader.directive';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { selectAddingCardToWallet } from '../../../data/cards/cards.selectors';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { HomeToDosService } from './home-to-dos.service';
import { ToDoComponent } from './to-do.component';

/**
 * The tab bar is handled by the host directive, so the class needs no code for it.
 */
@Component({
  selector: 'page-insights-to-do-see-all',
  hostDirectives: [HideTabBarDirective],
  imports: [InAppLoaderDirective, PageComponent, ToDoComponent],
  template: `
    <zt-page bigHeading heading="To do">
      @if (addingCard()) {
        <span
          zt-in-app-loader
          loadingText="Please wait..."
          textColor="color-neutral-0"
          backgroundColor="color-neutral-9"
          [isTransparent]="true"
        ></span>
      }
      <ul>
        @for (todo of tiles(); track todo.id) {
          <li><mb-to-do [item]="todo" /></li>
        }
      </ul>
    </zt-page>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-3);
      margin: 0;
      padding: 0;
      list-style: none;
    }
  `,
})
export class InsightsToDoSeeAllPage {
  /**
   * Null until the data is known. The loop treats that as an empty list, so the page then shows
   * only its heading.
   */
  protected readonly tiles = inject(HomeToDosService).tiles;
  /** To a phone's wallet, which a to-do offers. */
  protected readonly addingCard = inject(Store).selectSignal(selectAddingCardToWallet);
}
