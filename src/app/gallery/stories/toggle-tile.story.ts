/*
 * Shows toggle tiles and sliders in several setups. Only the online payments tile is wired both
 * ways: its event sets a signal, which returns through checked. One slider is bound to a form
 * group, and the other is read-only and has none.
 */
import { Component, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { SliderComponent } from '../../design-system/foundation/slider/slider.component';
import { ToggleTileComponent } from '../../design-system/foundation/toggle-tile/toggle-tile.component';

@Component({
  selector: 'story-toggle-tile',
  imports: [SliderComponent, ToggleTileComponent],
  template: `
    <section>
      <zt-toggle-tile
        title="Online payments"
        iconName="shopping-cart"
        whiteBackground
        [checked]="on()"
        (toggleEvent)="on.set($event)"
      />
      <zt-toggle-tile
        title="Tap to pay"
        subText="In shops, with the card or your phone."
        whiteBackground
        badgeLabel="New"
        checked
        [link]="{ text: 'How it works', href: 'https://moravel.example/tap', hasIcon: true }"
      />
      <zt-toggle-tile title="Overseas" whiteBackground loading />
    </section>
    <zt-toggle-tile title="I agree to the terms" leftSwitch noPadding alignTop />
    <zt-slider
      id="share"
      ariaLabel="Rainy day Save"
      [controlGroup]="group"
      [defaultValue]="30"
      [buffer]="70"
    />
    <zt-slider id="rest" ariaLabel="Everyday Spend" readonly [buffer]="40" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-8);
    }
  `,
})
export class ToggleTileStory {
  /**
   * Starts off, unlike the tap to pay tile, which is checked by a fixed attribute.
   */
  protected readonly on = signal(false);
  /**
   * Passed in empty. The slider that receives it starts at 30 with a buffer of 70, two numbers
   * that add up to 100.
   */
  protected readonly group = new FormGroup({});
}
