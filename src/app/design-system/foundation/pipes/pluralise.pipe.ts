/*
 * Leaves the form of the word to `makePlural` and, with `withCount`, puts the count and a blank in
 * front.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { stringHelpers } from '../../../core/helpers/string-helpers';

@Pipe({ name: 'pluralise' })
export class PluralisePipe implements PipeTransform {
  transform(word: string, count: number, withCount = false, suffix = 's'): string {
    const plural = stringHelpers.makePlural(word, count, suffix);
    return withCount ? `${count} ${plural}` : plural;
  }
}
