import type { DocumentNumberRule } from '../../../core/model/driver-licences';
import { InputType } from '../../../core/model/input-kinds';
import type { Settings } from '../base-form-control/base-form-control';
import type { InputComponent } from '../input/input.component';

/** The type comes first: the texts of the lengths count in its unit. */
export function documentNumberSettings(
  format: DocumentNumberRule['format'],
  [shortest, longest]: DocumentNumberRule['length'],
): Settings<InputComponent> {
  return {
    inputType: format,
    pattern: format === InputType.alphanumeric ? '[a-zA-Z0-9]+' : '[0-9]+',
    minLength: shortest || undefined,
    maxLength: longest,
  };
}
