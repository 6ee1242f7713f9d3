import { Component, input, output } from '@angular/core';
import { InsightModuleHeaderComponent } from '../../../design-system/display/insight-module/insight-module-header.component';
import type { HomeToDoTile } from './to-do-tile';
import { ToDoComponent } from './to-do.component';

/** The first of the to-dos. When it is hidden the next one takes its place. */
@Component({
  selector: 'zt-dismissible-to-do-tiles',
  imports: [InsightModuleHeaderComponent, ToDoComponent],
  template: `
    <section zt-automation-id="to-do-module">
      <zt-insight-module-header
        heading="To do"
        actionLabel="See all to-dos"
        zt-automation-id="zt-dismissible-to-do-tiles-header"
        [notificationLabel]="notificationLabel()"
        [showAction]="todosCount() > 1"
        (headerClick)="seeAllAction.emit()"
      />
      <div class="stack">
        @for (todo of [todoItem()]; track todo.id) {
          <mb-to-do
            canDismiss
            animate.enter="comes"
            animate.leave="goes"
            [item]="todo"
            (remove)="removeToDo.emit(todo.id)"
          />
        }
      </div>
    </section>
  `,
  styles: `
    .stack {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      min-height: 102px;
    }

    // One lies over the other while they change places.
    mb-to-do {
      grid-area: 1 / 1;
    }

    // The first one is there as soon as it is known.
    .stack:has(.goes) .comes {
      animation: to-do-fade var(--zt-duration-quick) var(--zt-duration-press) backwards;
    }

    .goes {
      animation: to-do-fade var(--zt-duration-quick) reverse forwards;
    }

    @keyframes to-do-fade {
      from {
        opacity: 0;
      }
    }
  `,
})
export class DismissibleToDoTilesComponent {
  /**
   * Required, so the parent renders this component only while it has a to-do to show.
   */
  readonly todoItem = input.required<HomeToDoTile>();
  /** Of the whole list. */
  readonly todosCount = input(1);
  /**
   * Handed to the header as it is, and undefined when the parent binds nothing.
   */
  readonly notificationLabel = input<string | number>();

  readonly seeAllAction = output<void>();
  /** The id of the one to hide. */
  readonly removeToDo = output<string>();
}
