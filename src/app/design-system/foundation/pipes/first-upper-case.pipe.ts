/*
 * Raises the first character of a text and leaves the rest unchanged; no text gives an empty
 * string.
 */
import { Pipe, PipeTransform } from '@angular/core';

@Pipe({ name: 'firstUpperCase' })
export class FirstUpperCasePipe implements PipeTransform {
  transform(text: string | null | undefined): string {
    return text ? text[0].toUpperCase() + text.slice(1) : '';
  }
}
