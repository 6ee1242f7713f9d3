import { Component } from '@angular/core';
import { IconComponent } from '../../design-system/foundation/icon/icon.component';

@Component({
  selector: 'story-icon',
  imports: [IconComponent],
  template: `
    <zt-icon iconName="bell" />
    <zt-icon iconName="bell" isLarge iconLabel="Notifications" />
    <zt-icon iconName="bell" isFilled />
    <zt-icon iconName="bell" isFilled isSmall />
    <zt-icon iconName="check" isOutlined />
    <zt-icon iconName="device-mobile" isLarge hasRoundedBox />
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--zt-space-4);
      align-items: center;
    }
  `,
})
export class IconStory {}
