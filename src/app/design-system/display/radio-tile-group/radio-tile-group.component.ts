/*
 * Shows options as tiles that share one form control, and fills that control at the start if it is
 * still empty. Init runs the base class first, then looks for the option to begin with. From then
 * on the tiles write to the control themselves, and the group passes down settings such as
 * direction and theme.
 */
import { Component, computed, input, OnInit, ViewEncapsulation } from '@angular/core';
import { AssetImage } from '../../foundation/assets/asset-image';
import { BaseFormControl } from '../../inputs/base-form-control/base-form-control';
import { OptionGroupComponent } from '../option-group/option-group.component';
import { RadioTileComponent } from './radio-tile.component';

export interface RadioTileOption {
  label: string;
  labelSubtext?: string;
  value: unknown;
  /**
   * Skipped in the search for the first option; a default is matched by value alone.
   */
  disabled?: boolean;
  image?: AssetImage;
}

/** One choice out of a few tiles, below or beside each other. */
@Component({
  selector: 'zt-radio-tile-group',
  encapsulation: ViewEncapsulation.None,
  imports: [OptionGroupComponent, RadioTileComponent],
  template: `
    <zt-option-group
      [groupClass]="groupClass()"
      [field]="this"
      [groupId]="'radio-group-' + id()"
      [showLabel]="showLabel()"
      [invalid]="isInvalid()"
    >
      <div class="zt-radio-tile-group__options">
        @for (option of options(); track $index) {
          <zt-radio-tile
            [control]="control()"
            [id]="id()"
            [isThemeV2]="isThemeV2()"
            [direction]="direction()"
            [groupId]="hashId"
            [label]="option.label"
            [labelSubtext]="option.labelSubtext"
            [value]="option.value"
            [disabled]="option.disabled"
            [image]="option.image"
          />
        }
      </div>
    </zt-option-group>
  `,
  styleUrl: './radio-tile-group.component.scss',
})
export class RadioTileGroupComponent extends BaseFormControl implements OnInit {
  readonly options = input<readonly RadioTileOption[]>([]);
  readonly showLabel = input(true);
  readonly direction = input<'vertical' | 'horizontal'>('vertical');
  /** Starts with `defaultValue` chosen, or else with the first option that can be. */
  readonly selectDefaultValue = input(true);

  /**
   * Vertical with the second theme gives "zt-radio-tile-group zt-radio-tile-group--vertical
   * zt-radio-tile-group--theme-v2".
   */
  protected readonly groupClass = computed(() => {
    const name = 'zt-radio-tile-group';
    const theme = this.isThemeV2() ? `${name}--theme-v2` : '';
    return `${name} ${name}--${this.direction()} ${theme}`;
  });

  constructor() {
    super();
    this.preset({ id: 'radioTileGroup' });
  }

  override ngOnInit(): void {
    this.requiredErrorLabel = `Select ${this.labelForError() || this.label()?.toLowerCase()}`;
    super.ngOnInit();

    // Read after the base class's init, on which the `!` relies.
    const control = this.control()!;
    // Loose on purpose: null and undefined both count as empty, whereas '', 0 and false are
    // answers and stay.
    if (this.selectDefaultValue() && control.value == null) {
      // Undefined means that there is no default; null would look for an option whose value is
      // null.
      const wanted = this.defaultValue();
      const option = this.options().find(({ value, disabled }) =>
        wanted === undefined ? !disabled : value === wanted,
      );
      // A default of 3 among '2' and 2 finds nothing, and the control stays empty. As init runs
      // once, options that arrive later bring no starting choice.
      if (option) {
        control.setValue(option.value);
      }
    }
  }
}
