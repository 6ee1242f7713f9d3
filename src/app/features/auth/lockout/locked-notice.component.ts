import { Component, input } from '@angular/core';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LogoComponent } from '../../../design-system/foundation/theme/logo.component';

/** What both lockout pages show. */
@Component({
  selector: 'mb-locked-notice',
  imports: [AlertTileComponent, IconComponent, LogoComponent],
  template: `
    <zt-icon iconName="lock" isLarge hasRoundedBox />
    <zt-logo logo="moravelLogoLanding" logoSize="medium" />
    <h1>App locked</h1>
    <zt-alert-tile isFullWidth [description]="description()" />
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: var(--zt-space-6);
      padding-top: clamp(var(--zt-space-6), 12vh, 100px);
    }

    zt-alert-tile {
      width: 100%;
    }
  `,
})
export class LockedNoticeComponent {
  /** Mark-up. */
  readonly description = input.required<string>();
}
