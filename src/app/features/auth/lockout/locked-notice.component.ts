import { Component, input } from '@angular/core';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** What both lockout pages show. */
@Component({
  selector: 'mb-locked-notice',
  imports: [ImgComponent],
  template: `
    <zt-img image="lock" />
    <h1>App locked</h1>
    <p [innerHTML]="description()"></p>
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: var(--zt-space-2);
      padding-top: clamp(var(--zt-space-6), 12vh, 100px);
    }

    zt-img {
      width: 120px;
      height: 120px;
      margin-bottom: var(--zt-space-4);
    }

    p {
      color: var(--zt-text-secondary);
    }
  `,
})
export class LockedNoticeComponent {
  /** Mark-up. */
  readonly description = input.required<string>();
}
