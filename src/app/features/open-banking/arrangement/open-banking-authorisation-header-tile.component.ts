/*
 * Shows the logo and name of a data recipient with a badge for the state of the sharing. All
 * content comes in through inputs; the only state of its own is whether the logo failed to load,
 * which takes the image out of the template.
 */
import { Component, computed, input, signal } from '@angular/core';
import { BadgeTheme } from '../../../core/model/widgets';
import { AuthorisationStatus } from '../../../data/open-banking/open-banking';
import { BadgeComponent } from '../../../design-system/foundation/badge/badge.component';

/** Who gets the data, and whether they still do. */
@Component({
  selector: 'zt-open-banking-authorisation-header-tile',
  imports: [BadgeComponent],
  template: `
    @if (image() && !imageFailed()) {
      <img
        alt="Data recipient logo"
        zt-automation-id="open-banking-authorisation-header-tile-image"
        [src]="image()"
        (error)="imageFailed.set(true)"
      />
    }
    <h1 zt-automation-id="open-banking-authorisation-header-tile-title">
      {{ organisationName() }}
    </h1>
    <zt-badge
      zt-automation-id="open-banking-stop-authorisation-header-tile-badge"
      [label]="status()"
      [theme]="theme()"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--zt-space-2);
      justify-items: center;
      text-align: center;
      overflow-wrap: anywhere;
    }

    img {
      width: 64px;
      height: 64px;
      border-radius: 50%;
      object-fit: cover;
    }
  `,
})
export class OpenBankingAuthorisationHeaderTileComponent {
  /**
   * Optional: without an address no image element is rendered, and the name moves up.
   */
  readonly image = input<string>();
  readonly organisationName = input.required<string>();
  /**
   * Used twice: its value is the label of the badge as it stands, and it picks the colour.
   */
  readonly status = input.required<AuthorisationStatus>();

  /**
   * Set by the error event of the image, so that no broken picture is left on the page. Nothing in
   * this component sets it back.
   */
  protected readonly imageFailed = signal(false);
  /**
   * Only Active gets the default colour; any other status, including one added later, turns grey.
   */
  protected readonly theme = computed(() =>
    this.status() === AuthorisationStatus.Active ? BadgeTheme.default : BadgeTheme.grey,
  );
}
