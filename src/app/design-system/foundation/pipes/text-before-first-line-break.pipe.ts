/*
 * Passes the text, null and undefined included, straight to `removeNewLine` and gives its result
 * to the template unchanged.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { stringHelpers } from '../../../core/helpers/string-helpers';

@Pipe({ name: 'textBeforeFirstLineBreak' })
export class TextBeforeFirstLineBreakPipe implements PipeTransform {
  transform(text: string | null | undefined): string {
    return stringHelpers.removeNewLine(text);
  }
}
