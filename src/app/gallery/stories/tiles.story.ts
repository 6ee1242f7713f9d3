/*
 * Lays out to-do tiles, call-out tiles, bar graphs and action tiles, nearly all with fixed inputs.
 * The exception is the Out bar, whose amount comes from a signal that the Change link switches
 * between two figures, so the graph can be seen moving from one value to another.
 */
import { Component, signal } from '@angular/core';
import { ActionTileComponent } from '../../design-system/display/action-tile/action-tile.component';
import { BarGraphComponent } from '../../design-system/display/bar-graph/bar-graph.component';
import { CallOutTileComponent } from '../../design-system/display/call-out-tile/call-out-tile.component';
import { ToDoTileComponent } from '../../design-system/display/to-do-tile/to-do-tile.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';

/**
 * The first two bars share a maximum of 5240, which makes them comparable: In reaches it exactly,
 * while Out is about 62% of it at 3248.15 and about 17% at 900. The next In bar gets neither value
 * nor maximum and shows the component's defaults. In the host grid, minmax(0, 1fr) lets the column
 * become narrower than its content, which a plain 1fr would not.
 */
@Component({
  selector: 'story-tiles',
  imports: [
    ActionTileComponent,
    BarGraphComponent,
    ButtonComponent,
    CallOutTileComponent,
    ToDoTileComponent,
  ],
  template: `
    <zt-to-do-tile
      isFeatured
      hasRemove
      icon="device-mobile"
      message="Get paid almost instantly using just your mobile or email address."
      linkText="Set up PayID"
    />
    <zt-to-do-tile isFeatured image="payCycleIntro" title="Set up your pay cycle" />
    <zt-call-out-tile
      image="graphicBolt"
      badgeText="New"
      title="Invite a friend"
      description="You both get <b>$10</b> when they join."
      buttonText="Invite"
    />
    <zt-call-out-tile theme="blue" image="lightBulb" description="Tasks that are done stay here." />
    <section class="bars zt-envelope--featured">
      <zt-bar-graph
        label="In"
        sign="+"
        color="color-aqua"
        showZeroBar
        [isRound]="false"
        [value]="5240"
        [maxValue]="5240"
      />
      <zt-bar-graph
        label="Out"
        sign="-"
        color="color-blue"
        showZeroBar
        [isRound]="false"
        [value]="-out()"
        [maxValue]="5240"
      />
      <zt-bar-graph label="In" showZeroBar [isRound]="false" />
      <zt-bar-graph maxValueText="$1K" [value]="40" />
      <zt-bar-graph graphHeight="small" phaseScale color="color-yellow" [value]="100" />
      <zt-button isLink isSmall (buttonClick)="out.set(out() === 3248.15 ? 900 : 3248.15)">
        Change
      </zt-button>
    </section>
    <section class="pair">
      <zt-action-tile
        iconName="plus"
        title="Add new account"
        description="Individual, shared and home loans"
      />
      <zt-action-tile
        iconName="bank"
        title="Connect account"
        description="See all your money in one place"
      />
    </section>
    <zt-action-tile
      expanded
      hasDismissAction
      iconName="calendar"
      title="Set up your pay cycle"
      description="And know what is left until payday"
      [additionalOptions]="['beta']"
    />
    <zt-action-tile hasSecondaryAction title="Lock your card" />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--zt-space-4);
    }
    .bars {
      display: grid;
      gap: 10px;
      padding: var(--zt-space-4);
    }
    .pair {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--zt-space-2);
    }
  `,
})
export class TilesStory {
  /**
   * Kept positive; the template negates it for the bar. The Change link compares with exactly
   * 3248.15, so the start value has to match the figure in the template: the first click gives 900
   * and the next one 3248.15 again. With another start value, the first click would lead to
   * 3248.15 instead.
   */
  protected readonly out = signal(3248.15);
}
