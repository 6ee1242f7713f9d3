import { Component, inject } from '@angular/core';
import { DebugInfoService } from '../../../core/config/debug-info.service';
import { LogoComponent } from '../../../design-system/foundation/theme/logo.component';

/** The head of the pages on which the app may start: the logo, and the slogan or a heading of the page's own. */
@Component({
  selector: 'mb-landing-brand',
  imports: [LogoComponent],
  template: `
    <zt-logo
      logo="moravelLogoLanding"
      enableEasterEgg
      zt-automation-id="logo"
      (click)="debugInfoService.openDebugInfo()"
    />
    <h1 class="h2-alt" zt-automation-id="header">
      <ng-content>Your money, made simple</ng-content>
    </h1>
  `,
  styles: `
    :host {
      display: block;
      padding-top: 3.75rem; // room for a toast
      text-align: center;
    }

    h1 {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class LandingBrandComponent {
  protected readonly debugInfoService = inject(DebugInfoService);
}
