/*
 * Listens to the projected items and sets their `expanded` signals; an item reports a press
 * through `toggleEvent` and the decision falls here. An effect subscribes to the items and does so
 * anew when their list changes.
 */
import {
  booleanAttribute,
  Component,
  contentChildren,
  effect,
  input,
  untracked,
} from '@angular/core';
import { AccordionItemComponent } from './accordion-item.component';

/** Opens one of its items at a time; with `allExpanded` all start open and each goes its own way. */
@Component({
  selector: 'zt-accordion',
  template: '<ng-content />',
  styles: `
    :host {
      display: block;
    }
  `,
})
export class AccordionComponent {
  readonly allExpanded = input(false, { transform: booleanAttribute });

  private readonly items = contentChildren(AccordionItemComponent);
  /**
   * Items that had their first opening, so one that was closed since stays closed when the list
   * changes. Being weak, the set does not keep removed items alive.
   */
  private readonly opened = new WeakSet<AccordionItemComponent>();

  constructor() {
    effect((onCleanup) => {
      const items = this.items();
      const presses = items.map((item) => item.toggleEvent.subscribe(() => this.toggle(item)));
      // Without this, an item that stays in the list would be toggled twice per press.
      onCleanup(() => presses.forEach((press) => press.unsubscribe()));
      // Reading `expanded` and `allExpanded` here must not make the effect depend on them.
      untracked(() => items.forEach((item) => this.openAtFirst(item)));
    });
  }

  private openAtFirst(item: AccordionItemComponent): void {
    if (this.allExpanded() && !this.opened.has(item)) {
      this.opened.add(item);
      item.expanded.update((expanded) => !expanded);
    }
  }

  private toggle(item: AccordionItemComponent): void {
    // Read before the loop, which closes this item too; read afterwards, a second press would open
    // it again.
    const expanded = !item.expanded();
    if (!this.allExpanded()) {
      this.items().forEach((other) => other.expanded.set(false));
    }
    item.expanded.set(expanded);
  }
}
