import { booleanAttribute, Component, input, ViewEncapsulation } from '@angular/core';
import { BadgeFontSize, BadgeTheme } from '../../../core/model/widgets';

/** A small coloured label; without text there is nothing. */
@Component({
  selector: 'zt-badge',
  encapsulation: ViewEncapsulation.None,
  host: { '[hidden]': '!label()' },
  template: `
    @if (label()) {
      <span
        class="zt-badge zt-badge--theme-{{ theme() }} zt-badge--size-{{ fontSize() }}"
        [class.zt-badge--capitalized]="isCapitalized()"
      >
        @if (isChecked() || icon()) {
          <i
            class="zt-ico"
            aria-hidden="true"
            [class]="'zt-ico-' + (isChecked() ? 'check' : icon())"
          ></i>
        }
        {{ label() }}
      </span>
    }
  `,
  styles: `
    .zt-badge {
      display: inline-flex;
      align-items: center;
      gap: 4px;
      padding: 2px 6px;
      border-radius: var(--zt-radius-badge);
      background: var(--zt-color-blue-light);
      color: var(--zt-color-neutral-10);
      font: 500 0.875rem/1.35 var(--zt-font-family);
    }
    .zt-badge--capitalized {
      font: var(--zt-font-caption);
      text-transform: uppercase;
    }
    .zt-badge--size-small {
      font: 500 0.75rem/1.35 var(--zt-font-family);
    }
    .zt-badge--theme-grey {
      background: var(--zt-badge-theme-grey-background-color);
      color: var(--zt-badge-theme-grey-font-color);
    }
    .zt-badge--theme-orange {
      background: var(--zt-color-orange-light);
    }
    .zt-badge--theme-purple {
      background: var(--zt-color-purple-lightest);
    }
  `,
})
export class BadgeComponent {
  readonly label = input<string | null>();
  readonly isCapitalized = input(true);
  readonly isChecked = input(false, { transform: booleanAttribute });
  readonly icon = input<string | null>();
  readonly theme = input<BadgeTheme>(BadgeTheme.default);
  readonly fontSize = input<BadgeFontSize>(BadgeFontSize.default);
}
