import { Component, inject, input } from '@angular/core';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { CallUsService } from '../../settings/public-widgets';

/** For customers who need more than the app offers. */
@Component({
  selector: 'mb-higher-limit',
  imports: [LinkComponent],
  template: `
    For a limit over {{ limit() }}
    <zt-link [hasIcon]="false" (linkClick)="callUs()">call us</zt-link>
  `,
  styles: `
    :host {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class HigherLimitComponent {
  private readonly callUsService = inject(CallUsService);

  /** The largest on offer, in short: "$10K". */
  readonly limit = input.required<string>();

  protected callUs(): void {
    void this.callUsService.openActionSheet({ title: 'Give us a call', showContactHours: true });
  }
}
