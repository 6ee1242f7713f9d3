import { Directive, input } from '@angular/core';
import { InputType } from '../../../core/model/input-kinds';
import type { DocumentNumberRule } from '../../../data/identity-documents/driver-licences';
import { InputComponent } from '../input/input.component';

/** The base of the fields for the numbers on a driver licence: each state has rules of its own. */
@Directive()
export abstract class LicenceNumberInput extends InputComponent {
  /** Who issued the licence. Until it is known any number is taken. */
  readonly stateOrTerritory = input<string | null>();

  protected abstract readonly formatIn: (state: string) => DocumentNumberRule['format'];
  protected abstract readonly lengthIn: (state: string) => DocumentNumberRule['length'];

  protected override settingChanged(name: string): void {
    super.settingChanged(name);
    const state = this.stateOrTerritory();
    if (name === 'stateOrTerritory' && state) {
      const format = this.formatIn(state);
      const [shortest, longest] = this.lengthIn(state);
      // The type comes first: the texts of the lengths count in its unit.
      this.preset({
        inputType: format,
        pattern: format === InputType.alphanumeric ? '[a-zA-Z0-9]+' : '[0-9]+',
        minLength: shortest || undefined,
        maxLength: longest,
      });
    }
  }
}
