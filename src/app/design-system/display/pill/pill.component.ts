import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { TruncatePipe } from '../../foundation/pipes/truncate.pipe';
import { RippleComponent } from '../../foundation/ripples/ripple.component';

/** A filter or a suggestion as a chip; it shows what is chosen and can clear it. */
@Component({
  selector: 'zt-pill',
  encapsulation: ViewEncapsulation.None,
  imports: [RippleComponent, TruncatePipe],
  template: `
    <button
      type="button"
      class="zt-pill"
      [class.zt-pill--active]="(active() || pillValue()) && !isTransparent()"
      [class.zt-pill--clearable]="canClear()"
      [class.zt-pill--transparent]="isTransparent()"
      [class.zt-pill--whiteBorder]="hasWhiteBorder()"
      [disabled]="disabled()"
      [attr.aria-disabled]="disabled() || null"
      (click)="pillClick.emit($event)"
    >
      {{ pillValue() || placeholder() | truncate: truncateLimit() }}
      @if (canClear()) {
        <!-- By pointer only: a button cannot hold another stop for the keyboard. -->
        <!-- eslint-disable-next-line @angular-eslint/template/click-events-have-key-events, @angular-eslint/template/interactive-supports-focus -->
        <span class="zt-pill__icon" (click)="clearPill($event)">
          <i class="zt-ico zt-ico-x" role="img" aria-label="clear"></i>
        </span>
      }
      <zt-ripple [showRipple]="!disabled()" />
    </button>
  `,
  styleUrl: './pill.component.scss',
})
export class PillComponent {
  readonly active = input(false, { transform: booleanAttribute });
  readonly clearable = input(true);
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly isTransparent = input(false, { transform: booleanAttribute });
  readonly hasWhiteBorder = input(false, { transform: booleanAttribute });
  readonly pillValue = input<string | null>();
  readonly placeholder = input<string | null>();
  readonly truncateLimit = input(15);

  readonly pillClick = output<Event>();
  readonly clearPillClick = output<Event>();

  protected readonly canClear = computed(() => !!this.pillValue() && this.clearable());

  protected clearPill(event: Event): void {
    event.stopPropagation();
    this.clearPillClick.emit(event);
  }
}
