import { Component, input, OnInit, ViewEncapsulation } from '@angular/core';
import { AssetImage } from '../../foundation/assets/asset-image';
import { BaseFormControl } from '../../inputs/base-form-control/base-form-control';
import { ErrorMessageComponent } from '../../inputs/error-message/error-message.component';
import { RadioTileComponent } from './radio-tile.component';

export interface RadioTileOption {
  label: string;
  labelSubtext?: string;
  value: unknown;
  disabled?: boolean;
  image?: AssetImage;
}

/** One choice out of a few tiles, below or beside each other. */
@Component({
  selector: 'zt-radio-tile-group',
  encapsulation: ViewEncapsulation.None,
  imports: [ErrorMessageComponent, RadioTileComponent],
  template: `
    <fieldset
      class="zt-radio-tile-group zt-option-group"
      [class]="'zt-radio-tile-group--' + direction()"
      [class.zt-radio-tile-group--theme-v2]="isThemeV2()"
      [class.zt-invalid]="isInvalid()"
      [attr.aria-labelledby]="groupId + '-label ' + errorId"
    >
      <legend
        class="zt-option-group__legend"
        tabindex="-1"
        [id]="groupId + '-label'"
        [class.sr-only]="!showLabel()"
        [attr.zt-error-summary-item]="isInvalid() ? nameInErrors() : null"
      >
        {{ label() }}{{ required() && !showLabel() ? ' required' : '' }}
      </legend>
      @if (subLabel()) {
        <span class="zt-option-group__sub-label">
          <span>{{ subLabel() }}</span>
        </span>
      }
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
    </fieldset>
    @if (isInvalid()) {
      <zt-error-message [id]="errorId" [errorMessages]="errorMessages()" [errors]="inputErrors()" />
    }
  `,
  styleUrls: ['../radio-group/option-group.scss', './radio-tile-group.component.scss'],
})
export class RadioTileGroupComponent extends BaseFormControl implements OnInit {
  readonly options = input<readonly RadioTileOption[]>([]);
  readonly showLabel = input(true);
  readonly direction = input<'vertical' | 'horizontal'>('vertical');
  /** Starts with `defaultValue` chosen, or else with the first option that can be. */
  readonly selectDefaultValue = input(true);

  protected groupId = '';
  protected errorId = '';

  constructor() {
    super();
    this.preset({ id: 'radioTileGroup' });
  }

  override ngOnInit(): void {
    this.requiredErrorLabel = `Select ${this.labelForError() || this.label()?.toLowerCase()}`;
    super.ngOnInit();
    this.groupId = `radio-group-${this.id()}`;
    this.errorId = `${this.groupId}-error`;

    const control = this.control()!;
    if (this.selectDefaultValue() && control.value == null) {
      const wanted = this.defaultValue();
      const option = this.options().find(({ value, disabled }) =>
        wanted === undefined ? !disabled : value === wanted,
      );
      if (option) {
        control.setValue(option.value);
      }
    }
  }
}
