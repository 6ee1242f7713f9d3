/*
 * Draws the logo in each of the four sizes, from large to xsmall, and then once more animated,
 * without a size of its own.
 */
import { Component } from '@angular/core';
import { LogoComponent } from '../../design-system/foundation/theme/logo.component';

@Component({
  selector: 'story-logo',
  imports: [LogoComponent],
  template: `
    @for (size of sizes; track size) {
      <zt-logo [logoSize]="size" />
    }
    <zt-logo isAnimated />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-6);
    }
  `,
})
export class LogoStory {
  protected readonly sizes = ['large', 'medium', 'small', 'xsmall'] as const;
}
