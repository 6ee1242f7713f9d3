/*
 * Lets templates format a number with numberMaskFormatter, which gets it as a string along with
 * the optional kind.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { formatters } from '../../../core/helpers/formatters';
import type { NumberMaskKind } from '../../../core/model/input-kinds';

/** A number in the form that its field shows. */
@Pipe({ name: 'numberMask' })
export class NumberMaskPipe implements PipeTransform {
  transform(value: string | number | null | undefined, kind?: NumberMaskKind | null): string {
    // The number 0 counts as no value here, while the string "0" is formatted.
    return value ? formatters.numberMaskFormatter(String(value), kind) : '';
  }
}
