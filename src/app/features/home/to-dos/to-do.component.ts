/*
 * Picks one of two looks for a to-do: the prominent box for highPriority, the usual tile for the
 * others. Both get the same texts, and their taps end in the same place: action runs the function
 * that the to-do brings along, if it has one, and remove is passed up to the parent. Only the box
 * shows messageTwo, and only the usual tile shows icons and images.
 */
import { booleanAttribute, Component, input, output } from '@angular/core';
import { ToDoTileComponent } from '../../../design-system/display/to-do-tile/to-do-tile.component';
import { HighPriorityTileComponent } from './high-priority-tile.component';
import type { HomeToDoTile } from './to-do-tile';

/** One to-do, in the look of its kind. */
@Component({
  selector: 'mb-to-do',
  imports: [HighPriorityTileComponent, ToDoTileComponent],
  template: `
    @let todo = item();
    @if (todo.highPriority) {
      <zt-high-priority-tile
        isFeatured
        [message]="todo.message"
        [messageTwo]="todo.messageTwo"
        [buttonText]="todo.linkText"
        [hasRemove]="canDismiss() && !todo.cannotDismiss"
        (action)="todo.action?.()"
        (remove)="remove.emit()"
      />
    } @else {
      <zt-to-do-tile
        isFeatured
        [message]="todo.message"
        [icon]="todo.icon"
        [image]="todo.image"
        [imageAltText]="todo.imageAltText"
        [linkText]="todo.linkText"
        [linkIcon]="todo.linkIcon"
        [hasRemove]="canDismiss() && !todo.cannotDismiss"
        (action)="todo.action?.()"
        (remove)="remove.emit()"
      />
    }
  `,
})
export class ToDoComponent {
  readonly item = input.required<HomeToDoTile>();
  /**
   * The parent's half of the decision. The cross needs this to be true and the to-do's
   * cannotDismiss not to be: on the home page a PayID tile has one, an upgrade tile hasn't.
   */
  readonly canDismiss = input(false, { transform: booleanAttribute });

  /**
   * Comes without an id, as the parent knows which item it has bound.
   */
  readonly remove = output<void>();
}
