/*
 * Puts small layout components under each other: a search button, two columns with a button each,
 * a list of steps and a card with two faces. The only interaction is the flip: the button below
 * the card calls toggleFlip on it through the template variable #card, so this class keeps no flip
 * state of its own.
 */
import { Component } from '@angular/core';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import {
  ColComponent,
  ColsComponent,
} from '../../design-system/foundation/layout-helpers/cols.component';
import { FlipContentComponent } from '../../design-system/foundation/layout-helpers/flip-content.component';
import { SearchButtonComponent } from '../../design-system/foundation/layout-helpers/search-button.component';
import { StepListComponent } from '../../design-system/foundation/layout-helpers/step-list.component';

/**
 * The two faces are projected into the card but declared here, so Angular scopes them to this
 * component and the .face rules below reach them.
 */
@Component({
  selector: 'story-layout-helpers',
  imports: [
    ButtonComponent,
    ColComponent,
    ColsComponent,
    FlipContentComponent,
    SearchButtonComponent,
    StepListComponent,
  ],
  template: `
    <zt-search-button />
    <zt-cols>
      <zt-col><zt-button isSecondary>Share</zt-button></zt-col>
      <zt-col><zt-button>Pay</zt-button></zt-col>
    </zt-cols>
    <zt-step-list [stepList]="steps" />
    <zt-flip-content #card [height]="120">
      <div zt-flip-front class="face">Front of the card</div>
      <div zt-flip-back class="face face--back">Back of the card</div>
    </zt-flip-content>
    <zt-button isTertiary (buttonClick)="card.toggleFlip()">Turn the card</zt-button>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-6);
    }

    .face {
      display: grid;
      place-items: center;
      height: 100%;
      border-radius: var(--zt-radius-control);
      background: var(--zt-color-aqua);
      color: var(--zt-color-aqua-darker);
    }

    .face--back {
      background: var(--zt-color-purple-lighter);
    }
  `,
})
export class LayoutHelpersStory {
  /**
   * The entries cover three shapes: name with description, name alone and description alone. The
   * first description carries markup inside its string.
   */
  protected readonly steps = [
    { name: "Open the other bank's app", description: 'Find <b>PayID</b> in its settings.' },
    { name: 'Close the PayID there' },
    { description: 'Come back here and choose “Try again”.' },
  ];
}
