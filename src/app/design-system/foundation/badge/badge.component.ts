import { booleanAttribute, Component, input, ViewEncapsulation } from '@angular/core';
import type { BadgeFontSize, BadgeTheme } from '../../../core/model/widgets';
import { IconComponent } from '../icon/icon.component';

/** A small label beside the thing it speaks of. Without a text it takes no room. */
@Component({
  selector: 'zt-badge',
  imports: [IconComponent],
  encapsulation: ViewEncapsulation.None,
  host: { '[hidden]': '!label()' },
  template: `
    @if (label()) {
      <span
        class="zt-badge zt-badge--theme-{{ theme() }} zt-badge--size-{{ fontSize() }}"
        [class.zt-badge--capitalized]="isCapitalized()"
      >
        @if (isChecked() || icon()) {
          <zt-icon isBlock [iconName]="isChecked() ? 'check' : icon()" />
        }
        {{ label() }}
      </span>
    }
  `,
  styleUrl: './badge.component.scss',
})
export class BadgeComponent {
  readonly label = input<string | null>();
  readonly isCapitalized = input(true, { transform: booleanAttribute });
  /** A tick before the label; wins over `icon`. */
  readonly isChecked = input(false, { transform: booleanAttribute });
  readonly icon = input<string | null>();
  readonly theme = input<BadgeTheme>('default');
  readonly fontSize = input<BadgeFontSize>('default');
}
