/*
 * Draws one tile with a heading, a description and its switches, and reports which switch the
 * customer wants moved. It keeps no state of its own: positions and loading marks come in with the
 * tile, and a press goes out as an event. The parent has to pass a changed tile for `checked` to
 * differ.
 */
import { booleanAttribute, Component, input, output } from '@angular/core';
import { ListSwitchComponent } from '../../../design-system/display/list-switch/list-switch.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

export interface MultiToggleTile {
  /**
   * Without it the header shows only the texts.
   */
  titleIcon?: string;
  title: string;
  description: string;
  /**
   * `toggleId` must be unique within the tile, since the loop tracks by it. `loading` is kept for
   * each switch, so one can wait while its neighbour still takes a press.
   */
  toggles: { toggleId: string; label: string; checked: boolean; loading: boolean }[];
}

/** Switches that belong together, with a word on what they are for. */
@Component({
  selector: 'zt-multi-toggle-tile',
  imports: [IconComponent, ListSwitchComponent],
  template: `
    <section>
      <header>
        @if (tile().titleIcon; as icon) {
          <zt-icon hasRoundedBox [iconName]="icon" />
        }
        <div>
          <h2 class="h4">{{ tile().title }}</h2>
          <p class="font-secondary">{{ tile().description }}</p>
        </div>
      </header>
      @for (toggle of tile().toggles; track toggle.toggleId) {
        <zt-list-switch
          role="group"
          [attr.aria-label]="tile().title"
          [label]="toggle.label"
          [checked]="toggle.checked"
          [loading]="toggle.loading"
          [disabled]="disabled()"
          (buttonClick)="ask(toggle)"
        />
      }
    </section>
  `,
  styles: `
    section {
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }

    header {
      display: flex;
      gap: var(--zt-space-3);
      padding: var(--zt-space-4) var(--zt-space-4) var(--zt-space-2);
    }

    p {
      margin-top: 2px;
      color: var(--zt-text-secondary);
    }

    zt-list-switch {
      display: block;

      & + & {
        border-top: 1px solid var(--zt-line);
        margin-inline-start: var(--zt-space-4);

        ::ng-deep .zt-list-switch {
          padding-inline-start: 0;
        }
      }
    }
  `,
})
export class MultiToggleTileComponent {
  readonly tile = input.required<MultiToggleTile>();
  /**
   * Applies to all switches of the tile. The transform lets the bare attribute `disabled` count as
   * true.
   */
  readonly disabled = input(false, { transform: booleanAttribute });

  /** The position that the customer wants. */
  readonly toggleAction = output<{ toggleId: string; checked: boolean }>();

  protected ask({ toggleId, checked, loading }: MultiToggleTile['toggles'][number]): void {
    // A press on a switch that is still being saved is dropped, so the same control isn't asked
    // for twice at once.
    if (!loading) {
      // A switch drawn with `checked: true` emits `checked: false`; the tile itself isn't changed
      // here.
      this.toggleAction.emit({ toggleId, checked: !checked });
    }
  }
}
