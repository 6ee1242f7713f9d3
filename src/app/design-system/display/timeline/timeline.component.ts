/*
 * Renders groups of title and description pairs as a two-column grid, with the heading on the left
 * and the group with its items on the right. The data flows one way, from the two inputs into
 * nested loops, and nothing is emitted or kept. Rows are tracked by position, so a changed list is
 * bound again to the elements at the same index. The styles are not encapsulated and apply to the
 * whole document, which is why their class names carry the component's prefix.
 */
import { Component, input, ViewEncapsulation } from '@angular/core';

/**
 * Both texts are printed by interpolation, so mark-up in them appears as plain characters.
 */
export interface TimelineItem {
  title: string;
  description: string;
}

/**
 * One block of the timeline. Its automation id ends in its index, and the item index starts again
 * in each block: the first item of the second group is "zt-timeline-group-item0" inside
 * "zt-timeline-subgroup-1".
 */
export interface TimelineGroup {
  title: string;
  /**
   * Left out or empty, its span isn't drawn and the title stands alone on the line.
   */
  description?: string;
  timelineItems: readonly TimelineItem[];
}

/** Dated lines in groups, such as a year's payments, joined by a rule. */
@Component({
  selector: 'zt-timeline',
  encapsulation: ViewEncapsulation.None,
  template: `
    @for (group of timeline(); track $index) {
      <div class="zt-timeline" [attr.zt-automation-id]="'zt-timeline-subgroup-' + $index">
        <h2 class="zt-timeline__heading h4" zt-automation-id="zt-timeline-heading">
          {{ heading() }}
        </h2>
        <div class="zt-timeline__group">
          <h3 class="zt-timeline__line h4">
            <span>{{ group.title }}</span>
            @if (group.description) {
              <span class="amount">{{ group.description }}</span>
            }
          </h3>
          <ul class="zt-timeline__items">
            @for (item of group.timelineItems; track $index) {
              <li
                class="zt-timeline__line"
                [attr.zt-automation-id]="'zt-timeline-group-item' + $index"
              >
                <span>{{ item.title }}</span>
                <span class="amount">{{ item.description }}</span>
              </li>
            }
          </ul>
        </div>
      </div>
    }
  `,
  styles: `
    zt-timeline {
      display: block;
    }
    .zt-timeline {
      display: grid;
      grid-template-columns: minmax(min-content, 3fr) minmax(0, 7fr);
      gap: var(--zt-space-3);
      padding: var(--zt-space-3) 0;
    }
    .zt-timeline__group {
      overflow-wrap: anywhere;
    }
    .zt-timeline__line {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--zt-space-3);
      justify-content: space-between;
    }
    .zt-timeline__items {
      margin: var(--zt-space-2) 0 0;
      padding: 0;
      list-style: none;
    }
    .zt-timeline__items > li {
      position: relative;
      padding: var(--zt-space-1) 0 var(--zt-space-1) var(--zt-space-5);
      &::before {
        content: '';
        position: absolute;
        inset: 0 auto 0 4px;
        width: 2px;
        background: var(--zt-line);
      }
      &::after {
        content: '';
        position: absolute;
        top: calc(var(--zt-space-1) + 0.75em - 5px);
        left: 0;
        width: 10px;
        height: 10px;
        border-radius: 50%;
        background: var(--zt-line-control);
      }
    }
  `,
})
export class TimelineComponent {
  readonly heading = input('');
  /**
   * Until a list is set the value is undefined, which the loop treats like an empty list, so
   * nothing is drawn.
   */
  readonly timeline = input<readonly TimelineGroup[]>();
}
