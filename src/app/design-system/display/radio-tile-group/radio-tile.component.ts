/*
 * Draws one option as a tile: a visually hidden native radio whose label carries the picture, the
 * text and the sign of being chosen. The chosen state is derived by comparing the control's value
 * with the tile's own, and a change hands that value to `choose`. The tile keeps no choice itself,
 * so it also follows changes made elsewhere. The theme decides between a radio mark on the tile
 * and a check icon that appears with the choice.
 */
import { booleanAttribute, Component, computed, input, ViewEncapsulation } from '@angular/core';
import { FormControl } from '@angular/forms';
import { AssetImage } from '../../foundation/assets/asset-image';
import { RippleComponent } from '../../foundation/ripples/ripple.component';
import { ImgComponent } from '../../foundation/theme/img.component';
import { choose, controlState } from '../control-state';

/** One option of `zt-radio-tile-group`. */
@Component({
  selector: 'zt-radio-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [ImgComponent, RippleComponent],
  template: `
    <div
      class="zt-radio-tile"
      zt-automation-id="zt-radio-tile-wrapper"
      [class]="'zt-radio-tile--' + direction()"
      [class.zt-radio-tile--theme-v2]="isThemeV2()"
    >
      <input
        type="radio"
        class="zt-radio-tile__input sr-only"
        [id]="inputId()"
        [name]="groupId()"
        [value]="value()"
        [checked]="selected()"
        [disabled]="disabled() || state.disabled()"
        [attr.aria-invalid]="state.invalid()"
        [attr.zt-automation-id]="'radio-tile-input-' + id() + '-' + value()"
        (change)="select()"
      />
      <label
        class="zt-radio-tile__label"
        [attr.for]="inputId()"
        [class.zt-radio-tile__label--selected]="selected()"
        [class.zt-radio-tile__label--disabled]="disabled()"
        [attr.zt-automation-id]="'radio-tile-label-' + id() + '-' + value()"
      >
        @if (image()) {
          <zt-img class="zt-radio-tile__image" [image]="image()" />
        }
        <span class="zt-radio-tile__text">
          {{ label() }}
          @if (labelSubtext()) {
            <span class="zt-radio-tile__sub-text">{{ labelSubtext() }}</span>
          }
        </span>
        @if (!isThemeV2()) {
          <span class="zt-radio-tile__mark zt-radio-mark"></span>
        } @else if (selected()) {
          <i class="zt-ico zt-ico-check" aria-hidden="true"></i>
        }
        @if (!disabled()) {
          <zt-ripple />
        }
      </label>
    </div>
  `,
  styleUrls: ['../radio-group/radio-mark.scss', './radio-tile.component.scss'],
})
export class RadioTileComponent {
  /**
   * The same for the tiles of a group; together with `value` it forms the automation ids.
   */
  readonly id = input('radio-field');
  readonly isThemeV2 = input(false, { transform: booleanAttribute });
  /** The name that the tiles of a group share. */
  readonly groupId = input('radio-group');
  readonly label = input('Radio Button');
  readonly image = input<AssetImage>();
  readonly labelSubtext = input<string | undefined>('');
  /**
   * Concerns this tile, while a disabled control disables the input too. The transform turns the
   * undefined of an option without this setting into false.
   */
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly value = input<unknown>();
  readonly control = input<FormControl>();
  /**
   * The group passes its own direction, which starts as vertical, so this default counts for a
   * tile used alone.
   */
  readonly direction = input<'vertical' | 'horizontal'>('horizontal');

  protected readonly state = controlState(this.control);
  /**
   * Strict, so 2 and '2' are different choices. The input, the label's highlight and the check
   * icon share this result.
   */
  protected readonly selected = computed(() => this.state.value() === this.value());

  /**
   * Keeps the element ids of tiles with the same `id` apart, so that a label activates its own
   * input.
   */
  private readonly hash = crypto.randomUUID();

  protected inputId(): string {
    return `${this.id()}-${this.hash}`;
  }

  /**
   * Takes the value from the input signal, not from the DOM, where it would be a string: 2 stays a
   * number.
   */
  protected select(): void {
    choose(this.control(), this.value());
  }
}
