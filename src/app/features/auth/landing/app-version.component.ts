import { Component, inject, input } from '@angular/core';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { environmentHelpers } from '../../../core/config/environment-helpers';

/** The line at the foot of the pages on which the app may start. */
@Component({
  selector: 'mb-app-version',
  template: `
    <abbr title="Version">v</abbr>
    {{ metadata.version }}{{ isBeta && showInstance() ? ' [' + metadata.instance + ']' : '' }}
  `,
  styles: `
    :host {
      display: block;
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
      text-align: center;
    }

    :host-context(.on-lit) {
      color: var(--zt-lit-text-secondary);
    }

    abbr {
      text-decoration: none;
    }
  `,
})
export class AppVersionComponent {
  /** Whether testers see which build they have. */
  readonly showInstance = input(true);

  protected readonly metadata = inject(AppMetadataService).metadata;
  protected readonly isBeta = environmentHelpers.isBetaInstance(this.metadata.instance);
}
