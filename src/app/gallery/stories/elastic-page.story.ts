/*
 * Shows the elastic page twice: once with a large header and pull to refresh, once as a tab's page
 * that grows as it is scrolled. Both draw on one list of made-up rows. The first story answers a
 * refresh through a stream of booleans, the second answers the infinite event by raising a count
 * that cuts the list.
 */
import { Component, signal } from '@angular/core';
import { Subject } from 'rxjs';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../design-system/foundation/elastic-page/elastic-page.component';
import { IconComponent } from '../../design-system/foundation/icon/icon.component';

/**
 * Gives 'Payment 1' to 'Payment 60'. The templates track rows by their text, so the texts must
 * differ.
 */
const rows = Array.from({ length: 60 }, (_, i) => `Payment ${i + 1}`);

@Component({
  selector: 'story-elastic-page',
  imports: [ButtonComponent, ElasticPageComponent, IconComponent],
  template: `
    <zt-elastic-page
      heading="Everyday Spend"
      mainText="$4,218.60"
      fadeHeader
      hasBackToTopButton
      [headingBadgeOptions]="{ label: 'Spend', theme: 'grey', isCapitalized: false }"
      [refreshing$]="refreshing$"
      (refresh)="reload()"
    >
      <zt-button
        zt-page-header-right
        isTransparent
        buttonClass="zt-header__button"
        ariaLabel="Settings"
      >
        <zt-icon iconName="settings" />
      </zt-button>
      <zt-button zt-elastic-header-post-text iconLeft [isBlock]="false">
        <zt-icon iconName="dollar" />
        Send money
      </zt-button>
      <ul>
        @for (row of rows; track row) {
          <li>{{ row }}</li>
        }
      </ul>
    </zt-elastic-page>
  `,
  styleUrl: './elastic-page.story.scss',
})
export class ElasticPageStory {
  protected readonly rows = rows;
  /**
   * A Subject keeps no last value: a subscriber that comes late hears nothing until the next
   * refresh.
   */
  protected readonly refreshing$ = new Subject<boolean>();

  /**
   * Plays a refresh of 400 ms. The closing false matters as much as the true, since it is what
   * reports the end of the refresh to the page.
   */
  protected reload(): void {
    this.refreshing$.next(true);
    setTimeout(() => this.refreshing$.next(false), 400);
  }
}

@Component({
  selector: 'story-elastic-tab-page',
  imports: [ElasticPageComponent],
  template: `
    <zt-elastic-page
      hasInfiniteScroll
      [pageTitle]="{ message: 'Good morning Ruby', emoji: '☀️' }"
      [hasElasticHeader]="false"
      (infinite)="more(); $event.target.complete()"
    >
      <ul>
        @for (row of rows().slice(0, shown()); track row) {
          <li>{{ row }}</li>
        }
      </ul>
    </zt-elastic-page>
  `,
  styleUrl: './elastic-page.story.scss',
})
export class ElasticTabPageStory {
  protected readonly rows = signal(rows);
  protected readonly shown = signal(20);

  /**
   * The count goes 20, 40, 60 and may run past the list: slice(0, 80) on 60 rows still gives 60.
   * The template calls complete() right after this, as the rows are already in memory.
   */
  protected more(): void {
    this.shown.update((count) => count + 20);
  }
}
